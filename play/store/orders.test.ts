/** Orders and receipts when an answer is lost, late, doubled, or another's. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { BuildChannel } from '../../game/config/buildChannels';
import { Rechargecfg } from '../../game/config/Rechargecfg';
import { sendPendingReceipt } from '../../game/diamond/pendingReceipt';
import { GlobalData_SCENE_ENUM, globalData } from '../../game/Manager/core/globalData';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { LoginServer } from '../../game/net/LoginServer';
import {
  S2C_BATTLE_DATA_RESPONSE,
  S2C_ERROR_RESPONSE,
  S2C_HEARTBEAT_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  S2C_CREATE_ORDER_RESPONSE,
  S2C_RECHARGE_SUCCESS_RESPONSE,
} from '../../game/proto/MessageRecharge_pb';
import { desktopPage } from '../../start/builds';
import { diamondsOf, hostCalls } from '../driver/backstage';
import type { FakeServer } from '../driver/fakeServer';
import type { GamePlayer } from '../driver/gamePlayer';
import { picture } from '../driver/onScreen';
import { timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

const account = 'test001';
const screen = 'diamond/diamondMainPanel';
/**
 * Kept as a literal type, so that 'ios' is not widened to string.
 */
const build = { system: 'ios' } as const;
const [waiting, unknown] = ['Waiting for the server', /not known whether/];
const refusal = /receipt is not valid/;
/**
 * A delay that never runs out; the at helper below leaves such an answer unscheduled.
 */
const lost = Infinity;
/**
 * A fixed first day in milliseconds. Later logins are placed relative to it, so the age of a
 * stored receipt does not depend on the real date.
 */
const firstDay = Date.UTC(2026, 0, 1);
/** Has the server tell its time, so many days later. */
const inDays = (days: number) => (server: FakeServer) =>
  server.says(S2C_HEARTBEAT_RESPONSE, { stime: firstDay + days * 86_400_000 });

/**
 * One scenario of a player who chooses packs while answers go astray. Seconds count from the
 * moment when the first pack is in focus, except the delays, which count from their own order.
 */
interface Orders {
  /** The pack that is chosen, by the second. */
  chosen: Record<number, number>;
  /** How many seconds the first orders wait for their answers; the others are answered at once. */
  delays: number[];
  /** The second at which the first answer comes once more. */
  doubled?: number;
  /** An error, and the second at which it comes. */
  error?: [code: number, second: number];
  /**
   * The packs that reach the payment, in that order and named by their diamonds. An order that is
   * made but must not be paid is left out.
   */
  paid: number[];
  /** How often he has to wait with another pack, and hears that an answer is missing. */
  refused?: number;
  missing?: number;
}

/**
 * Take 'late, and the same is chosen': the order of second 0 is answered at 9, the one of second 4
 * at 13, and the one of second 15 at once. Three orders are made, but the two for 60 lead to one
 * payment, so paid is 60 and 300.
 */
const orders: Record<string, Orders> = {
  late: { chosen: { 0: 60 }, delays: [9], paid: [60] },
  'so late that he has heard of it': { chosen: { 0: 60 }, delays: [60], paid: [60], missing: 1 },
  'late, and another is chosen': { chosen: { 0: 60, 4: 300 }, delays: [9], paid: [60], refused: 1 },
  'late, and the same is chosen': { chosen: { 0: 60, 4: 60, 15: 300 }, delays: [9, 9], paid: [60, 300] },
  'late, with an unrelated error': {
    chosen: { 0: 60, 4: 300 },
    delays: [9],
    error: [12, 1],
    paid: [60],
    refused: 1,
  },
  'lost, then the same': { chosen: { 0: 300, 4: 300 }, delays: [lost], paid: [300] },
  'lost, then another': {
    chosen: { 0: 60, 50: 300, 75: 300 },
    delays: [lost],
    paid: [300],
    refused: 1,
    missing: 1,
  },
  refused: { chosen: { 0: 60 }, delays: [lost], error: [58, 1], paid: [] },
  'refused, then another': { chosen: { 0: 60, 4: 300 }, delays: [lost], error: [58, 1], paid: [300] },
  'refused while the same is under way': {
    chosen: { 0: 60, 4: 60 },
    delays: [9, lost],
    error: [58, 5],
    paid: [60],
  },
  doubled: { chosen: { 0: 60, 4: 300 }, delays: [0, 6], doubled: 5, paid: [60, 300] },
};

for (const [name, { chosen, delays, doubled, error, paid, refused = 0, missing = 0 }] of Object.entries(
  orders,
)) {
  test(`an order is paid once, as its own product: ${name}`, async () => {
    const player = await onPanel(screen, { build });
    const { server, ends } = player;
    // Counts from the moment of the call, and skips both a time that the scenario leaves out and
    // an answer that is lost.
    const at = (second: number | undefined, act: () => void) => {
      if (second !== undefined && second !== lost) ends.clock.after(second * 1000, act);
    };
    const made: { orderId: string; platformId: number }[] = [];
    // Polls for new orders, as the server here answers none by itself. The count at the end relies
    // on each request being handed over once.
    ends.clock.every(50, () => {
      for (const { id } of server.asked(C2S_CREATE_ORDER_REQUEST)) {
        const orderId = `order ${made.length}`;
        // The length is read before the push below, so it is the number of this order: the first
        // is 'order 0' and takes delays[0]. Orders beyond the list are answered without delay.
        at(delays[made.length] ?? 0, () => server.says(S2C_CREATE_ORDER_RESPONSE, { orderId }));
        made.push({ orderId, platformId: Rechargecfg[id].platformId });
      }
    });
    let focused = chosen[0];
    await player.focus(`${focused} Diamonds`);
    // In 'doubled' the second order is made at 4 and answered at 10. The repeated 'order 0' comes
    // at 5, while that one is still open, and must not be paid as the pack of 300.
    at(doubled, () => server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'order 0' }));
    // Code 58 refuses an order and ends the wait for it, while 12 stands for an error that has
    // nothing to do with orders and must change nothing.
    at(error?.[1], () => server.says(S2C_ERROR_RESPONSE, { errorcode: error?.[0] }));
    const start = ends.clock.now();
    for (const [second, pack] of Object.entries(chosen)) {
      if (pack !== focused) await player.focus(`${pack} Diamonds`);
      focused = pack;
      // Waits only for the rest, since moving the focus and the pause after an earlier tap have
      // already used part of the time.
      await player.wait(Number(second) - (ends.clock.now() - start) / 1000);
      // If the steps before took too long, the answers would fall between other taps than the
      // scenario means, so the test fails here instead of checking a different case.
      assert.ok(ends.clock.now() - start < Number(second) * 1000 + 200, 'the pack is reached in time');
      await player.doubleTap();
      await player.wait(2.1);
    }
    // Long enough for the answer that takes 60 seconds, and for a payment or a message that should
    // not come at all.
    await player.wait(130);

    const payments = hostCalls(player, /^IOSPay/).map(([, platformId, , , orderId]) => ({
      orderId,
      platformId,
    }));
    // The payment must carry the product for which its order was made. An order id that the server
    // never gave finds nothing and fails as well.
    for (const payment of payments)
      assert.deepEqual(
        payment,
        made.find(({ orderId }) => orderId === payment.orderId),
      );
    const packOf = (id: unknown) => Object.values(Rechargecfg).find((row) => row.platformId === id)?.count[0];
    assert.deepEqual(
      payments.map(({ platformId }) => packOf(platformId)),
      paid,
    );
    // A tap that was turned away makes no order. In 'lost, then another' three taps with one
    // turned away leave two orders, and the missing answer is told once.
    assert.deepEqual(
      [made.length, timesHeard(player, unknown)],
      [Object.keys(chosen).length - refused, missing],
    );
  });
}

test('an order that is answered only at the next start is not paid as the product that he wants now', async () => {
  // One map passed to both starts plays the storage of the device, so the second start knows what
  // the first has left open.
  const stored = new Map<string, string>();
  const before = await onPanel(screen, { build, stored });
  await before.choose('6480 Diamonds');
  const player = await onPanel(screen, { build, stored });
  await player.choose('60 Diamonds');
  await player.hears(waiting);
  // This answers the order for 6480 from the earlier start, although the player is now waiting for
  // 60. It must lead to no payment; only 'B', which answers the later tap, is paid, at the price
  // of the pack of 60.
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(2);
  await player.choose('60 Diamonds');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'B' });
  await player.wait(1);
  assert.deepEqual(
    hostCalls(player, /^IOSPay/).map(([, , price, , orderId]) => [orderId, price]),
    [['B', '0.99']],
  );
});

test('after an unanswered order he pays, hears and gets the next pack', async () => {
  const player = await onPanel(screen, { account, build });
  // Leaves the next order without an answer. The same command is given again further down, before
  // the purchase that has to succeed.
  player.server.run('silent 10076');
  await player.choose('6480 Diamonds');
  await player.hears(unknown, 30);
  player.server.run('silent 10076');
  await player.wait(45);
  await player.choose('60 Diamonds');
  await player.wait(4);
  assert.deepEqual(
    hostCalls(player, /^IOSPay/).map(([, , price]) => price),
    ['0.99'],
  );
  player.machine.host.reports.Host_ApplePay('proof');
  await player.hears('Received 60 Diamonds');
  // The account starts with 2000 diamonds and the first purchase of a pack counts twice: 2000 + 2
  // * 60 = 2120. Nothing is added for the pack of 6480.
  assert.equal(diamondsOf(player, account), 2120);
});

test('a desktop, whose order may count as paid, says that the outcome is unknown, and sells another pack', async () => {
  const player = await onPanel(screen, {
    account,
    build: desktopPage,
    before() {
      // Without the screen reader nothing is spoken, so this test presses what is drawn and reads
      // the picture.
      globalData.GlobalData_TouchExplor = false;
    },
  });
  const seen: string[] = [];
  // A message may be gone again before the wait is over, so a picture is kept for each second and
  // all of them are searched.
  player.ends.clock.every(1000, () => seen.push(picture(player.machine.platform)));
  player.server.run('silent 10076');
  await player.press('6480 X 2');
  await player.wait(30);
  assert.match(seen.join('\n'), unknown);
  player.server.run('silent 10076');
  await player.press('300 X 2');
  await player.wait(5);
  // 2000 + 2 * 300 = 2600: the second pack is credited, the unanswered one is not.
  assert.equal(diamondsOf(player, account), 2600);
});

test('a payment service that reports late is not heard as the pack that was chosen meanwhile', async () => {
  const player = await onPanel(screen, { build: { hotUpdataSele: BuildChannel.google } });
  await player.choose('300 Diamonds', 'Confirm');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(2);
  // Looks at another pack and calls it off, so that the last pack chosen is no longer the one
  // being paid. The report that follows names no product, and the game must still tell 300.
  await player.choose('6480 Diamonds', 'Cancel');
  player.machine.host.reports.Android_HostCallback('BuySuccess', '');
  await player.hears('Received 300 Diamonds');
});

/** Has the store asked to pay these orders, one after another. */
async function afterOrders(orderIds: string, stored = new Map<string, string>()) {
  // The string holds one letter for each order, the oldest first. The server's time is set to the
  // first day, from which the later logins count.
  const player = await onPanel(screen, { build, screenReader: false, stored, before: inDays(0) });
  for (const orderId of orderIds) {
    await player.press(orderId === 'A' ? '6480 X 2' : '680 X 2');
    player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId });
    await player.wait(2.1);
  }
  return player;
}

/**
 * Tells receipt and order in the order of sending. A further call returns just what was sent since
 * the one before, which the tests use to look at one step at a time.
 */
function handedIn(server: FakeServer): string[] {
  return server.asked(C2S_RECHARGE_IOS_REQUEST).map(({ orderId, receipt }) => `${receipt} under ${orderId}`);
}

/** A proof is named after its order; a strict server takes no other. Each answer takes a second. */
const receipts: [name: string, orders: string, proofs: string, isStrict: boolean, pause: number][] = [
  ['both are paid', 'AB', 'AB', false, 2],
  ['both come at once', 'AB', 'AB', false, 0],
  ['both are paid, and the server checks', 'AB', 'AB', true, 2],
  ['both come at once, and the server checks', 'AB', 'AB', true, 0],
  ['the newer is paid first, and the server checks', 'AB', 'BA', true, 0],
  ['three overlap, and the server checks', 'ABC', 'ABC', true, 1.5],
  ['the first is called off', 'AB', 'B', false, 2],
  ['the second is called off, and the server checks', 'AB', 'A', true, 2],
  ['one is reported twice', 'AB', 'BB', false, 2],
  ['it is refused under every order', 'AB', 'X', true, 0],
  ['one of two is refused', 'AB', 'XB', true, 0],
  ['eleven more are called off, and the server checks', 'ABCDEFGHIJKL', 'A', true, 0],
];

for (const [name, orderIds, proofs, isStrict, pause] of receipts) {
  test(`each receipt finds its order, and none stays for ever: ${name}`, async () => {
    const stored = new Map<string, string>();
    const paid: string[] = [];
    // Stands in for the shop's side of the server: it answers each receipt a second after it was
    // seen. It has to be started anew for each player, since a restart brings a new server.
    const answerReceipts = ({ server, ends }: GamePlayer<FakeServer>) =>
      ends.clock.every(50, () => {
        for (const { orderId, receipt } of server.asked(C2S_RECHARGE_IOS_REQUEST))
          ends.clock.after(1000, () => {
            // Refuses a receipt under a foreign order if the server is strict. Otherwise it notes
            // the order as paid; push returns the new length, so the index minus one is the order
            // just noted.
            if (isStrict && orderId !== receipt) server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
            else server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: paid[paid.push(orderId) - 1] });
          });
      });
    const player = await afterOrders(orderIds, stored);
    answerReceipts(player);
    for (const proof of proofs) {
      player.machine.host.reports.Host_ApplePay(proof);
      if (pause) await player.wait(pause);
    }
    // The longest case needs most of this: the proof 'A' is tried under twelve orders from 'L'
    // down to 'A', at a second each.
    await player.wait(15);
    // Compares without regard to the sequence, but an order paid twice would appear twice and
    // fail. For 'BB' the result is just 'B', and for 'X' it is empty.
    assert.deepEqual(
      paid.sort(),
      [...orderIds].filter((orderId) => proofs.includes(orderId)),
    );
    // After four days even a receipt that all orders have refused must have left the storage,
    // while the next test still finds it after two.
    const again = await onPanel('main/GameMainPanel', { build, stored, before: inDays(4) });
    answerReceipts(again);
    await again.wait(10);
    assert.equal(stored.get('7ios'), undefined);
  });
}

test('a receipt that every order has refused is told once, and tried again at each login, for that may pass', async () => {
  const stored = new Map<string, string>();
  const player = await afterOrders('AB', stored);
  player.machine.host.reports.Host_ApplePay('proof');
  // The first refusal comes under 'B' and only moves the receipt on to 'A', so nothing is told
  // yet. The second leaves no order to try, and then the player is told.
  for (const isLast of [false, true]) {
    player.server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
    await player.wait(1);
    assert.equal(refusal.test(picture(player.machine.platform)), isLast);
  }
  // Once all orders have refused, the same session makes no further try, and a refusal does not
  // count as a missing answer.
  await player.wait(100);
  assert.deepEqual(handedIn(player.server), ['proof under B', 'proof under A']);
  assert.doesNotMatch(picture(player.machine.platform), unknown);
  // Each login goes through both orders again, the newest first, but silently, as the player has
  // already been told.
  for (const days of [0, 1, 2]) {
    const again = await onPanel('main/GameMainPanel', { build, stored, before: inDays(days) });
    for (const _order of 'BA') again.server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
    await again.wait(1);
    assert.deepEqual(handedIn(again.server), ['proof under B', 'proof under A']);
    assert.equal(timesHeard(again, refusal), 0);
  }
  // On day 9 the receipt is still there, and one success is enough to clear the entry.
  const last = await onPanel('main/GameMainPanel', { build, stored, before: inDays(9) });
  last.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'B' });
  await last.wait(1);
  assert.equal(stored.get('7ios'), undefined);
});

test('a receipt that was refused in passing is tried again on the next connection, without a new start', async () => {
  const { server, machine, wait } = await afterOrders('A');
  machine.host.reports.Host_ApplePay('proof');
  server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
  await wait(1);
  assert.deepEqual(handedIn(server), ['proof under A']);
  // The game connects again by itself during the wait. The receipt is not reported a second time,
  // so the later request must come from what was kept.
  server.hangUp();
  await wait(3);
  server.says(S2C_BATTLE_DATA_RESPONSE);
  await wait(1);
  assert.deepEqual(handedIn(server), ['proof under A']);
});

test('a receipt that an earlier start has tried under the newest order only is tried there again', async () => {
  // The open orders are kept as lines, the newest last, and order_id is the order already tried.
  // The receipt has to go to 'A' once more before it moves on to 'B'.
  const stored = new Map([
    ['7iosOrder', 'B\nA'],
    ['7ios', JSON.stringify({ order_id: 'A', args1: 'proof', _stime: 1 })],
  ]);
  const { server, wait } = await onPanel('main/GameMainPanel', { build, stored });
  for (const _order of 'AB') server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
  await wait(1);
  assert.deepEqual(handedIn(server), ['proof under A', 'proof under B']);
});

test('a receipt that is refused late ends nothing else for which he waits', async () => {
  const data = { info: { id: 1, name: 'The shelter' }, stageDiff: 1 };
  const stored = new Map([['7ios', JSON.stringify({ order_id: 'A', args1: 'proof', _stime: 1 })]]);
  const player = await onPanel('battleLoneHero/LoneHeroStartCGPanel', {
    build,
    stored,
    data,
    scene: 'GameGDBattleScene',
  });
  // Hands in the stored receipt while the panel is already waiting for its own answer. The refusal
  // may end the wait for the receipt, but the panel's wait must still be heard four seconds later.
  sendPendingReceipt();
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
  await player.hears(refusal);
  await player.wait(4);
  await player.hears(waiting);
});

test('a receipt waits over restarts for the player who has paid, and pays for no other', async () => {
  // The number in front of the key is the player's id: player 8 has an open order, and player 9
  // has none.
  const stored = new Map([['8iosOrder', 'A']]);
  const enter = (id: number) =>
    onPanel('main/GameMainPanel', {
      build,
      stored,
      before: (server) => server.says(S2C_USER_INFO_RESPONSE, { id, name: 'Ben' }),
    });
  const other = await enter(9);
  other.machine.host.reports.Host_ApplePay('proof');
  // Player 9 gets an order only after the proof has come. At his next login it must not be taken
  // for his, as it was reported before that order existed.
  stored.set('9iosOrder', 'B');
  assert.deepEqual(handedIn((await enter(9)).server), []);
  const payer = await enter(8);
  assert.deepEqual(handedIn(payer.server), ['proof under A']);
  payer.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'A' });
  await payer.wait(1);
  // The store may report it once more, before anybody has logged in.
  stored.set('iosReceipts', '["proof"]');
  // Without this entry nothing noted for player 9 himself holds the receipt back; what else is on
  // the device has to show that it is already used.
  stored.delete('9iosKnown');
  assert.deepEqual(handedIn((await enter(9)).server), []);
});

test('a refused receipt does not send the next purchase to its order', async () => {
  const player = await afterOrders('A');
  const { server } = player;
  player.machine.host.reports.Host_ApplePay('bad');
  server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
  // Reading the requests here also clears them, so the last check sees only what is sent after the
  // second purchase.
  assert.deepEqual(handedIn(server), ['bad under A']);
  await player.wait(25);
  await player.press('680 X 2');
  server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'B' });
  await player.wait(5);
  player.machine.host.reports.Host_ApplePay('good');
  assert.deepEqual(handedIn(server), ['good under B']);
});

test('a receipt that comes while another plays on the phone is kept for the one who has paid', async () => {
  for (const theOtherOrders of ['before', 'after', 'never']) {
    const player = await afterOrders('A');
    const { server, machine } = player;
    // Changes the player within the same run, without a new device. The id has to arrive before
    // the scene is loaded, so that the shop opens for the new player.
    const enter = async (id: number) => {
      LoginServer.registAll();
      await player.wait(1);
      server.says(S2C_USER_INFO_RESPONSE, { id, name: 'Ben' });
      await player.wait(1);
      SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameStartScene, screen);
      await player.wait(1);
    };
    const order = async () => {
      await player.press('680 X 2');
      server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'B' });
      await player.wait(2.1);
    };
    await enter(8);
    // With an order of his own, the other player's 'B' is tried first and refused. If he orders
    // later or never, nothing may be sent while he plays. In all three cases the receipt goes to
    // 'A' when player 7 is back.
    if (theOtherOrders === 'before') await order();
    machine.host.reports.Host_ApplePay('proof');
    if (theOtherOrders === 'before') server.says(S2C_ERROR_RESPONSE, { errorcode: 59 });
    if (theOtherOrders === 'after') await order();
    await player.wait(1);
    assert.deepEqual(handedIn(server), theOtherOrders === 'before' ? ['proof under B'] : []);
    await enter(7);
    assert.deepEqual(handedIn(server), ['proof under A'], theOtherOrders);
  }
});

test('a delivered receipt that the store reports again after a restart pays no order that was called off', async () => {
  const stored = new Map<string, string>();
  const player = await afterOrders('AB', stored);
  player.machine.host.reports.Host_ApplePay('proof');
  player.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'B' });
  await player.wait(1);
  const again = await onPanel('main/GameMainPanel', { build, stored });
  // 'proof' was delivered under 'B' before the restart and must be passed over. 'another' is new
  // and takes 'A', which shows that the order itself is still open.
  for (const proof of ['proof', 'another']) again.machine.host.reports.Host_ApplePay(proof);
  assert.deepEqual(handedIn(again.server), ['another under A']);
});

test('an order that is confirmed twice pays for one receipt only', async () => {
  const { server, machine, wait } = await afterOrders('ABC');
  for (const proof of ['one', 'two', 'three']) machine.host.reports.Host_ApplePay(proof);
  // The receipts take the orders from the newest down. The second 'C' and the second 'B' repeat an
  // answer already used and must not settle the receipt that is then under way.
  for (const orderId of 'CCBB') server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId });
  await wait(1);
  assert.deepEqual(handedIn(server), ['one under C', 'two under B', 'three under A']);
});

test('a paid receipt is handed in although another player of the phone has tried it with success', async () => {
  const paid = { order_id: 'A', args1: 'proof', _stime: 1 };
  // Player 7 already holds the receipt together with his order 'A', before player 8 reports the
  // same proof under 'B'. The success of player 8 must not remove the entry of player 7.
  const stored = new Map([
    ['7ios', JSON.stringify(paid)],
    ['8iosOrder', 'B'],
  ]);
  const other = await onPanel('main/GameMainPanel', {
    build,
    stored,
    before: (server) => server.says(S2C_USER_INFO_RESPONSE, { id: 8, name: 'Ben' }),
  });
  other.machine.host.reports.Host_ApplePay('proof');
  other.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'B' });
  await other.wait(1);
  const { server } = await onPanel('main/GameMainPanel', { build, stored });
  assert.deepEqual(handedIn(server), ['proof under A']);
});

test('what the device holds by mistake in place of receipts stops neither the login nor the next receipt', async () => {
  // Covers text that is no JSON, JSON that is no list, and a list whose entries are no strings.
  for (const rubbish of ['', 'rubbish', 'null', '{}', '[1, null]']) {
    const stored = new Map([
      ['iosReceipts', rubbish],
      ['7iosOrder', 'A'],
    ]);
    const { server, machine } = await onPanel('main/GameMainPanel', { build, stored });
    machine.host.reports.Host_ApplePay('proof');
    // The exact list also shows that none of the wrong entries is sent as if it were a receipt.
    assert.deepEqual(handedIn(server), ['proof under A'], rubbish);
  }
});

test('a receipt without an answer is told, outlasts an unrelated error, and goes out again without a reconnect', async () => {
  const player = await onPanel(screen, { build });
  await player.choose('300 Diamonds');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(0.1);
  player.machine.host.reports.Host_ApplePay('proof');
  // This error does not concern the receipt, so it must not count as its answer: the missing
  // answer is still told afterwards.
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 1 });
  await player.hears(unknown, 30);
  await player.wait(45);
  // The second 'A' is the repeat. It goes to the same order, since silence, unlike a refusal, does
  // not say that the order was the wrong one.
  assert.deepEqual(
    player.server.asked(C2S_RECHARGE_IOS_REQUEST).map(({ orderId }) => orderId),
    ['A', 'A'],
  );
});

test('what earlier versions have stored is still handed in', async () => {
  const old = { order_id: 'A', args1: 'old', _stime: 1 };
  // Three stored shapes are read: a single receipt, a list with further order fields, and a list
  // with a receipt marked as refused. In each the receipt goes out under order_id, and neither
  // 'B', 'C' nor the mark changes that.
  for (const kept of [
    old,
    [{ ...old, otherOrders: ['B'], firstOrder: 'C' }],
    [{ ...old, isRefused: true }],
  ]) {
    const stored = new Map([['7ios', JSON.stringify(kept)]]);
    const { server } = await onPanel('main/GameMainPanel', { build, stored });
    assert.deepEqual(handedIn(server), ['old under A']);
  }
});
