/*
 * Plays purchases of diamonds and cards from the pressed pack to the words or the picture that
 * confirm them. Tests that name an account leave the answers to a server that keeps balances,
 * where a POST to the opened page pays. The others put answers in with server.says and read the
 * client's requests with server.asked, so each answer comes exactly when the case needs it. What
 * reaches the host is checked as opened pages and recorded calls. Config tables and globalData are
 * shared state, so a test that changes a price row puts it back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { BuildChannel } from '../../game/config/buildChannels';
import { Rechargecfg } from '../../game/config/Rechargecfg';
import { globalData } from '../../game/Manager/core/globalData';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { UIManager } from '../../game/Manager/core/UIManager';
import { S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  S2C_CREATE_ORDER_RESPONSE,
  S2C_RECHARGE_SUCCESS_RESPONSE,
} from '../../game/proto/MessageRecharge_pb';
import type { BuildProfile } from '../../platform/platform';
import { diamondsOf, hostCalls } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { picture } from '../driver/onScreen';
import { timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

/**
 * The balance checks below count from the 2000 diamonds this account starts with: 2600 is 2000 +
 * 300 + 300, and 2120 is 2000 + 60 + 60.
 */
const account = 'test001';
const screen = 'diamond/diamondMainPanel';
const complete = /Purchase complete/;

/** What the payment services have been asked. */
function payments(player: GamePlayer<unknown>) {
  // Only calls whose names begin like this count as payments, so speech and other host calls do
  // not disturb the comparisons. A new payment service has to be added here, or a test that
  // expects no payment would pass in spite of it.
  return hostCalls(player, /^(openBrowser|GoogleOn|StartRustore|IOSPay|WXPay|Alipay)/);
}

/**
 * Goes as far as the sent order and no further: the caller still has to answer it or pay. It waits
 * for the question in its wording for screen readers, so it fails for a player who is not asked,
 * as in the iOS tests, which choose the pack directly.
 */
async function order(player: GamePlayer<unknown>, product: string): Promise<void> {
  await player.choose(product);
  await player.hears('Go on to the payment? You need your screen reader there.');
  await player.choose('Confirm');
  await player.wait(0.1);
}

/**
 * Goes through the start with an account before it jumps to the screen, so orders are answered by
 * the server itself and player.ends.pages holds a page that can be visited.
 */
async function inGame(): Promise<GamePlayer> {
  const player = await play({ account });
  JumpManager.getInstance().JumpPanelByName(screen);
  await player.wait(0.1);
  return player;
}

test('diamonds are paid on the page, come twice the first time, and once however often it is sent', async () => {
  const player = await inGame();
  await order(player, '300 Diamonds, and 300 more the first time, \n3.99');
  const [page] = player.ends.pages;
  // A visit without POST only shows the page; the unchanged 2000 in the next check proves that
  // looking does not pay.
  assert.match(String(player.server.visit(page).body), /300 diamonds.*no real money/);
  assert.equal(diamondsOf(player, account), 2000);
  // The same payment is sent twice. A second credit, even without the first-time bonus, would make
  // 2900 instead of 2600.
  for (const _time of [1, 2]) player.server.visit(page, 'POST');
  await player.hears('Purchase complete. Received 300 Diamonds');
  // Gives a second announcement time to be spoken; counting at once could miss it.
  await player.wait(5);
  assert.equal(timesHeard(player, complete), 1);
  assert.equal(diamondsOf(player, account), 2600);
  await player.slide('left');
  // The label must have lost its "300 more the first time" once the bonus has been used.
  await player.focus('300 Diamonds, \n3.99');
});

test('each card is bought on its own screen, brings its diamonds, and gives its gift once a day', async () => {
  const cards = [
    ['Weekly card', 7, 60, 'Parts crate:1,Diamonds:15,Gold:2000,Sweep ticket:5'],
    ['Monthly card', 30, 300, 'Weapon crate:1,Diamonds:50,Gold:5000,Sweep ticket:10'],
  ] as const;
  // Each card gets a new game, so pages[0] is the page of this card and the first claim is made
  // without a card from the previous round.
  for (const [card, days, diamonds, gift] of cards) {
    const player = await inGame();
    await player.choose(card);
    await player.choose('Claim');
    await player.hears(`You have no ${card.toLowerCase()}`);
    await order(player, `Buy ${days} days`);
    player.server.visit(player.ends.pages[0], 'POST');
    await player.hears(`Received Diamonds:${diamonds}`);
    await player.choose('Confirm');
    await player.focus(`${days} days left`);
    // The button reads the gift with spaces, the message with colons: "Parts crate:1,Diamonds:15"
    // is looked for as "Parts crate 1,Diamonds 15".
    await player.choose(`${gift.replaceAll(':', ' ')},`);
    await player.hears(`Received ${gift}`);
    await player.choose('Confirm');
    await player.choose('Claim');
    await player.hears('Already claimed today');
    // Leaves the card's screen; the pack of 680 shows that the diamond screen lies beneath it.
    await player.slide('up');
    await player.focus('680 Diamonds');
  }
});

test('a desktop has no payment service: its order counts as paid if the server is set so, and the player is told', async () => {
  for (const desktopsPay of [true, false]) {
    const player = await play({ account, start: 'page', serving: { settings: { desktopsPay } } });
    JumpManager.getInstance().JumpPanelByName(screen);
    await player.wait(0.1);
    await player.press('60 X 2');
    await player.wait(0.5);
    // No page is involved here: the order itself brings 60 and 60 more when desktopsPay is set,
    // and leaves the balance alone otherwise. The panel with the received items must appear in the
    // first case only.
    assert.equal(diamondsOf(player, account), desktopsPay ? 2120 : 2000);
    assert.equal(UIManager.getInstance().getPanel('ConfirmShowItemPanel'), desktopsPay);
    assert.deepEqual(player.ends.pages, []);
  }
});

test('each build orders its own row, and hands it to its own service', async () => {
  // Each entry holds the build, the row its order must name, and the expected host call flattened
  // to its name and arguments. A null row means that nothing may be ordered; a row with nothing
  // after it means an order that reaches no payment service.
  const builds: [Partial<BuildProfile>, row: number | null, ...payment: unknown[]][] = [
    [{ hotUpdataSele: BuildChannel.hongKong }, 40013, 'openBrowser', 'pay/A', '2001103'],
    [{ hotUpdataSele: BuildChannel.rustore }, 40023, 'StartRustorePay', '2001103', 'A'],
    [{ hotUpdataSele: BuildChannel.google }, 40033, 'GoogleOnBuyProduct', '3001103', 'G', 'A', false],
    [{ hotUpdataSele: BuildChannel.test, system: 'ios' }, 40003, 'IOSPay', 2001103, '9.99', 1, 'A', 7, 1],
    [{ hotUpdataSele: BuildChannel.google, system: 'windows', page: true }, 40033],
    [{ hotUpdataSele: BuildChannel.hongKongTest }, null],
  ];
  for (const [build, row, ...payment] of builds) {
    const player = await onPanel(screen, { build, screenReader: false });
    // The address is this prefix with the order id behind it, so order "A" gives "pay/A".
    globalData.GlobalData_Modify = { xsollaPayUrl: 'pay/' };
    await player.press('680 X 2');
    // The second press comes while the first order is still unanswered. The list of orders below
    // has one entry at most, so it must not order again.
    await player.press('680 X 2');
    const fct = build.system === 'ios' ? '2' : '1';
    const orders = player.server.asked(C2S_CREATE_ORDER_REQUEST).map(({ id, fct }) => ({ id, fct }));
    assert.deepEqual(orders, row ? [{ id: row, fct }] : []);
    if (row) player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A', googleorderno: 'G' });
    await player.wait(0.1);
    // Flattening turns one call into a plain list and no call into an empty one, which fits the
    // rest of the entry. A second call would lengthen the list and fail.
    assert.deepEqual(payments(player).flat(), payment);
  }
});

test('a pack costs what the payment service of its build asks', async (t) => {
  const { price } = Rechargecfg[40021];
  // The table is one object for all tests of this process; without this, later ones would find the
  // changed price, also after a failure here.
  t.after(() => {
    Rechargecfg[40021].price = price;
  });
  Rechargecfg[40021].price = 1.49;
  const player = await onPanel(screen, { build: { hotUpdataSele: BuildChannel.rustore } });
  await player.focus('1.49');
});

test('a wallet that sells the product gets its own part of the order', async (t) => {
  const wallets = [
    ['WeChat Pay', 6, 'WXPay', 'A', 'N', 'T', 'secret'],
    ['Alipay', 5, 'AlipaySubmitOrderfinal', 'A'],
  ] as const;
  for (const [wallet, platform_type, ...payment] of wallets) {
    // Adds a product for this wallet by copying a diamond row. Its id equals the platform type, so
    // the id in the order tells which row was picked.
    Rechargecfg[platform_type] = { ...Rechargecfg[40001], id: platform_type, platform_type };
    t.after(() => delete Rechargecfg[platform_type]);
    const player = await onPanel(screen, { build: { hotUpdataSele: BuildChannel.china } });
    await player.choose('60 Diamonds');
    await player.choose(wallet);
    assert.equal(player.server.asked(C2S_CREATE_ORDER_REQUEST)[0].id, platform_type);
    // Both wallets get the same full answer. WeChat Pay must pass on the order id, "N" and "T",
    // Alipay the order id alone. The sign "S" is not expected in the recorded call, where the word
    // "secret" stands in its place.
    player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A', noncestr: 'N', timestamp: 'T', sign: 'S' });
    await player.wait(0.1);
    assert.deepEqual(payments(player), [payment]);
  }
});

test('nothing is ordered when payments are closed, a wallet has no product, or the player says no or leaves', async () => {
  // In this build the pack leads to a choice of wallets, and the refusal comes after the wallet is
  // chosen because no row offers the product for it.
  const wallets = await onPanel(screen, { build: { hotUpdataSele: BuildChannel.main } });
  await wallets.choose('60 Diamonds');
  await wallets.choose('Alipay');
  await wallets.hears('Not open yet');
  assert.deepEqual(wallets.server.asked(C2S_CREATE_ORDER_REQUEST), []);

  const player = await onPanel(screen);
  await player.choose('60 Diamonds');
  await player.hears('Go on to the payment?');
  await player.choose('Cancel');
  await player.wait(2);
  // Presses the pack again and reopens the screen at once, before the question is put. A question
  // still pending from the old screen must not follow the player.
  await player.doubleTap();
  JumpManager.getInstance().JumpPanelByName(screen);
  await assert.rejects(player.hears('Go on to the payment?'));
  // The string '1' closes payments, while the number 1 further down leaves them open, so the type
  // matters and not just the value.
  globalData.GlobalData_Modify = { iszhifu: '1' };
  await player.choose('60 Diamonds');
  await player.hears('Not open yet');
  assert.deepEqual(player.server.asked(C2S_CREATE_ORDER_REQUEST), []);
  globalData.GlobalData_Modify = { iszhifu: 1 };
  await player.doubleTap();
  await player.hears('Go on to the payment?');
});

test('who has gone on to another pack when the voice has ended is not asked to pay the first', async () => {
  const player = await onPanel(screen);
  // The second entry is the counterpart: the same late voice, but the player stays, and the
  // question must come. Without it the test would also pass if the question were lost whenever the
  // voice is slow.
  for (const [pack, goesOn] of [
    ['60 Diamonds', true],
    ['300 Diamonds', false],
  ] as const) {
    await player.focus(pack);
    await player.wait(5);
    // Set before the press, so that the end of the speech the press causes is reported late. That
    // opens the gap in which the player can move on.
    player.machine.host.misreport(/onSpeakCompleted/, [4000]);
    await player.doubleTap();
    await player.wait(2.1);
    if (goesOn) await player.slide('right');
    const asked = player.hears('Go on to the payment?');
    await (goesOn ? assert.rejects(asked) : asked);
  }
});

test('who presses again while a slow voice speaks is asked once', async () => {
  const player = await onPanel(screen);
  await player.focus('60 Diamonds');
  await player.wait(5);
  // Both presses fall before the question is heard. After Confirm a second question would show
  // that each press had kept its own wait.
  for (const _press of [1, 2]) {
    player.machine.host.misreport(/onSpeakCompleted/, [3000]);
    await player.doubleTap();
    await player.wait(2.1);
  }
  await player.hears('Go on to the payment?');
  await player.choose('Confirm');
  await assert.rejects(player.hears('Go on to the payment?'));
});

test('who leaves before his order is answered hears that nothing was bought, and who is cut off that nobody knows', async () => {
  const left = await onPanel(screen);
  await order(left, '60 Diamonds');
  await left.hears('Waiting for the server', 8);
  // Leaving comes before the answer. The order "A" then exists, but its payment page must stay
  // closed, which the last check of this test confirms.
  await left.slide('up');
  left.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await left.hears('Nothing was bought');

  const cut = await inGame();
  // The server ignores requests with this id, so the order is still open when the connection is
  // cut and the client cannot tell whether it arrived.
  cut.server.run('silent 10076');
  await order(cut, '60 Diamonds');
  cut.server.run('drop test001');
  await cut.hears('not known whether', 30);
  assert.deepEqual([...payments(left), ...payments(cut)], []);
});

test('where a browser opens pages only at a press, the next one opens the payment page, unless he says no', async () => {
  for (const answer of ['yes', 'no', 'yes, in vain']) {
    const player = await onPanel(screen);
    const { ends, server } = player;
    globalData.GlobalData_Modify = { xsollaPayUrl: 'pay/' };
    const { openPage } = ends;
    // A false result stands for a browser that refuses to open a page outside a press. The real
    // function is kept so that the press can succeed later.
    ends.openPage = () => false;
    await order(player, '60 Diamonds');
    server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
    await player.hears('press Enter to go on');
    if (answer !== 'yes, in vain') ends.openPage = openPage;
    if (answer === 'no') await player.slide('up');
    else await player.doubleTap();
    if (answer === 'yes, in vain') await player.hears('Nothing was bought');
    await player.hears('60 Diamonds');
    // Whatever the answer was, the pack must be free for a new order; an order left hanging from
    // before would block it.
    await player.doubleTap();
    await player.hears('Preparing your order');
    // The address appears once and only after a yes. The new order has no answer yet and so adds
    // no page.
    assert.deepEqual(ends.pages, answer === 'yes' ? ['pay/A'] : []);
  }
});

test('who sees is first asked there whether he wants to pay', async () => {
  const player = await onPanel(screen, { screenReader: false });
  // The question is shown to a sighted player because the page was refused. The lookahead in the
  // pattern makes sure that the sentence about the screen reader is left out.
  player.ends.openPage = () => false;
  await player.press('680 X 2');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(0.1);
  assert.match(picture(player.machine.platform), /Go on to the payment\?(?! You need your screen reader)/);
});

test('who is cut off before he pays hears of his purchase when he is back, and not at the next cut again', async () => {
  const player = await inGame();
  await order(player, '680 Diamonds');
  player.server.run('drop test001');
  // The payment arrives while the player is cut off, so the news has to reach him through the
  // reconnect.
  player.server.visit(player.ends.pages[0], 'POST');
  await player.wait(9);
  assert.equal(timesHeard(player, complete), 1);
  player.server.run('drop test001');
  await player.wait(9);
  assert.equal(timesHeard(player, complete), 1);
});

test('who sees reads of his purchase, too, though the way back leads to another scene', async () => {
  const player = await play({ account, screenReader: false });
  JumpManager.getInstance().JumpPanelByName(screen);
  await player.wait(0.1);
  await player.press('680 X 2');
  await player.wait(0.1);
  // Refusing connections before the cut keeps the client from coming back by itself, so the player
  // has to press "try again". It must be lifted before that press.
  player.server.run('refuse on');
  player.server.run('drop test001');
  await player.wait(1);
  player.server.visit(player.ends.pages[0], 'POST');
  player.server.run('refuse off');
  await player.press('try again');
  await player.wait(1);
  assert.match(picture(player.machine.platform), complete);
});

test('a purchase of which no screen knows is told without its product', async () => {
  const player = await onPanel(screen);
  await order(player, '6480 Diamonds');
  for (const leaves of [false, true]) {
    if (leaves) await player.slide('up');
    await player.wait(3);
    // The sentence is the same in both rounds, so the count before and after is compared; hearing
    // it once would not show that the second message was told.
    const before = timesHeard(player, complete);
    player.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'from before the restart' });
    await player.wait(3);
    assert.equal(timesHeard(player, complete), before + 1);
  }
  assert.equal(timesHeard(player, /Received/), 0);
});

test('a purchase is heard out while the next order waits for its answer', async () => {
  const player = await onPanel(screen, { build: { system: 'ios' } });
  await player.choose('300 Diamonds');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(2.1);
  await player.doubleTap();
  await player.hears('Waiting for the server');
  await player.wait(2);
  player.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'A' });
  const { at } = await player.hears('Received 300 Diamonds');
  const waiting = await player.hears('Waiting for the server', 8);
  // The notice of waiting may not cut the purchase short: it has to start more than 3000 later on
  // the transcript's clock.
  assert.ok(waiting.at - at > 3000);
});

test('what the hosts report is told only when it is a payment', async () => {
  const player = await onPanel(screen, { build: { hotUpdataSele: BuildChannel.google } });
  const report = player.machine.host.reports.Android_HostCallback;
  // No order has been made, so the success is told without a product.
  report('BuySuccess', '');
  await player.hears('Purchase complete. ');
  await order(player, '1280 Diamonds');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(0.1);
  // These three reports tell of payments that did not go through. None of them may use up the
  // order, because the successes below must still name its 1280 diamonds.
  report('AlipayResult', '6001');
  report('WXPayRespErrorCode', '-2');
  report('ProductBuyCancled', '{"productId":"3001104"}');
  await assert.rejects(player.hears('Purchase complete'));
  for (const [kind, result] of [
    ['AlipayResult', '9000'],
    ['WXPayRespErrorCode', '0'],
    ['BuySuccess', ''],
    ['restoreSuccess', ''],
  ]) {
    report(kind, result);
    await player.hears('Received 1280 Diamonds');
  }
});

test('who pays for a card at a store hears of the diamonds that come with it', async () => {
  // The number after the underscore picks the card: with 2 the panel offers the 30 days, whose 300
  // diamonds are expected at the end.
  const data = { string: `${screen}_2` };
  const player = await onPanel('energy/monthCardPanel', {
    data,
    build: { hotUpdataSele: BuildChannel.rustore },
  });
  await order(player, 'Buy 30 days');
  player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId: 'A' });
  await player.wait(0.1);
  player.machine.host.reports.Android_HostCallback('restoreSuccess', '');
  await player.hears('Received 300 Diamonds');
});

test('receipts are kept wherever the player is, go out one by one until their orders are confirmed, and are never logged', async () => {
  const stored = new Map<string, string>();
  const player = await onPanel(screen, { build: { system: 'ios' }, screenReader: false, stored });
  // The server hands over each request once: after "A" has been read, the next call returns only
  // what has been sent since.
  const sent = ({ server }: typeof player) =>
    server.asked(C2S_RECHARGE_IOS_REQUEST).map(({ orderId, receipt }) => `${orderId} ${receipt}`);
  for (const orderId of ['A', 'B']) {
    JumpManager.getInstance().JumpPanelByName(screen);
    await player.wait(0.1);
    await player.press('60 X 2');
    player.server.says(S2C_CREATE_ORDER_RESPONSE, { orderId });
    await player.wait(2.1);
    // The screen that ordered is closed before the receipt comes, so keeping and sending it cannot
    // depend on that screen.
    await player.press('Main menu');
    player.machine.host.reports.Host_ApplePay(`proof-${orderId}`);
  }
  assert.deepEqual(sent(player), ['A proof-A']);
  // "B" may go out only when "A" itself is confirmed; the confirmation of an unknown order comes
  // first and must not disturb the queue.
  for (const orderId of ['other', 'A']) player.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId });
  await player.wait(0.1);
  assert.deepEqual(sent(player), ['B proof-B']);
  assert.doesNotMatch(JSON.stringify([player.ends.logged, player.machine.host.calls]), /proof-/);

  // The same map serves as the storage of a new start. "B" was sent but not confirmed, so it must
  // be sent again.
  const again = await onPanel('main/GameMainPanel', { build: { system: 'ios' }, stored });
  assert.deepEqual(sent(again), ['B proof-B']);
});

test('a receipt that comes at the next start, before the login, still finds its order', async () => {
  const stored = new Map([
    ['8iosOrder', 'A'],
    ['iosReceipts', '["late"]'],
  ]);
  const player = await onPanel('main/GameMainPanel', {
    build: { system: 'ios' },
    stored,
    before(server) {
      server.says(S2C_USER_INFO_RESPONSE, { id: 8, name: 'Ben' });
    },
  });
  const sent = player.server
    .asked(C2S_RECHARGE_IOS_REQUEST)
    .map(({ orderId, receipt }) => [orderId, receipt]);
  assert.deepEqual(sent, [['A', 'late']]);
});

test('a receipt that a cut connection has swallowed brings its diamonds after the reconnect', async () => {
  const player = await onPanel(screen, { account, build: { system: 'ios' } });
  await player.choose('60 Diamonds');
  await player.wait(0.1);
  player.server.run('silent 10092');
  player.machine.host.reports.Host_ApplePay('proof');
  await player.wait(1);
  assert.equal(diamondsOf(player, account), 2000);
  // The command works as a switch: given a second time, it lets the server answer these requests
  // again.
  player.server.run('silent 10092');
  // The first reconnect sends the receipt again and brings 60 + 60 diamonds. The second must find
  // nothing left to send, so the balance stays at 2120.
  for (const _cut of [1, 2]) {
    player.server.run('drop test001');
    await player.wait(3);
    assert.equal(diamondsOf(player, account), 2120);
  }
  assert.equal(player.ends.storage.get('10001ios'), null);
});
