/*
 * Plays prize draws and the lucky wheel as a player does, through taps, slides and spoken text,
 * and checks what is heard and what is held afterwards. A test opens a panel either with an
 * account, whose record shows the spending through heldBy, or with a before hook that puts the
 * server's messages in place by hand. Several start the clock close to the end of an event taken
 * from Gachacfg or Longcfg, so the dates follow the configuration. Sounds carry their time, which
 * lets soundsOf measure the pace or prove that a sound was absent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Gachacfg } from '../../game/config/Gachacfg';
import { Longcfg } from '../../game/config/Longcfg';
import { S2C_HEARTBEAT_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_LONG_INFO_RESPONSE } from '../../game/proto/MessageActivity_pb';
import {
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import { recordOf } from '../driver/backstage';
import type { FakeServer } from '../driver/fakeServer';
import type { GamePlayer } from '../driver/gamePlayer';
import { onPanel } from '../onPanel';
import { play } from '../play';

const account = 'test001';
/**
 * The record is indexed by kind and then by id: below, [1][1] is read as the diamonds and
 * [2][206001] as the draw tickets.
 */
const heldBy = (player: GamePlayer) => recordOf(player, account).held;
const soundsOf = ({ heard }: GamePlayer, name: string) => heard.filter(({ sound }) => sound === name);

test('a draw ticks for six seconds, slower and slower, and only then tells its prize', async () => {
  const player = await onPanel('shop/MallActivityPanel', { account });
  await player.choose('Lucky draw, \nTime left: 6 days');
  await player.choose('Draw once, for 1 Silver draw ticket. You have 5.');
  const start = await player.hears('KQ_UI_Raffle_Unlock');
  // Gestures made while the draw is ticking must not bring the prize forward; the 6000 ms measured
  // from the unlock sound would show it.
  await player.doubleTap();
  await player.slide('up');
  const prize = await player.hears(/^Received [^,]+,$/, 7);
  assert.ok(prize.at - start.at >= 6000);
  const ticks = soundsOf(player, 'KQ_UI_Raffle_Click').map(({ at }) => at);
  // The first gap is under 100 ms and the last at least 250 ms, which shows the slowing without
  // fixing each tick. The list of times is printed if this fails.
  assert.ok(
    ticks[1] - ticks[0] < 100 && ticks[ticks.length - 1] - ticks[ticks.length - 2] >= 250,
    String(ticks),
  );
  await player.choose('Confirm');
  await player.hears('You have 4.');
  await player.focus('1499 draws left today');
});

test('ten draws cost nine, missing tickets are paid with diamonds after a question, and each prize is told', async () => {
  const player = await onPanel('gacha/GachaMainPanel', { account });
  await player.choose('Draw ten times, for 9');
  // Ten draws cost 9 tickets and 5 are held, so 4 are short at 10 diamonds each. Cancel must leave
  // the 2000 diamonds alone; Confirm takes 40 and the 5 tickets, leaving 1960 and 0.
  await player.hears('You are 4 tickets short. Pay 40 diamonds instead?');
  await player.choose('Cancel');
  assert.equal(heldBy(player)[1][1], 2000);
  await player.choose('Draw ten times');
  await player.choose('Confirm');
  await player.hears('KQ_UI_Raffle_Unlock_10');
  await player.hears(/^Received ([^,]+:\d+,){10}$/, 7);
  assert.deepEqual([heldBy(player)[1][1], heldBy(player)[2][206001]], [1960, 0]);
});

test('who has too little, or has drawn enough today, hears so', async () => {
  const player = await onPanel('gacha/GachaMainPanel', {
    before({ says }) {
      says(S2C_HEARTBEAT_RESPONSE, { stime: (Gachacfg[13].endTime - 3600) * 1000 });
      // Both numbers fall just short: one missing ticket costs 10 diamonds, and ten draws need 10
      // tries. The item list that follows is sent without entries, so no ticket is held.
      says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 9, lottery: 9 });
      says(S2C_ITEM_COMMON_LIST_RESPONSE);
    },
  });
  await player.choose('Draw once');
  await player.hears('Not enough tickets');
  await player.choose('Draw ten times');
  await player.hears('Not enough tries. 9 left today.');
});

test('a pool that ends during a draw lets the player hear his prize, then leads back', async () => {
  // The pool has 4 seconds left and a draw takes six, so it ends while the ticks run. The later
  // wait of 5 seconds checks that the prize stays until it is confirmed.
  const player = await onPanel('gacha/GachaMainPanel', {
    account,
    serving: { start: Gachacfg[13].endTime - 4 },
  });
  await player.choose('Draw once');
  await player.hears('Received', 7);
  await player.wait(5);
  await player.choose('Confirm');
  await player.hears('This draw has ended', 10);
  await player.hears('Store');
  await player.slide('right');
  await player.hears('Back');
});

test('the chances are read in blocks, the rare prizes first, and never rounded up', async () => {
  const player = await onPanel('gacha/GachaTextPanel', { data: 1 });
  await player.hears(/^Z3 blueprint 2 units, chance 0\.55%\n(.+\n){13}$/);
  await player.focus('Gold 10000 units, chance 4.25%');
  await player.focus('chance 1.21%');
  for (const _block of [4, 5, 6]) await player.slide('right');
  await player.hears(/^(.+\n){4}.+2\.19%\n$/);
});

test('the wheel gives each prize once, says so when it gives none, and begins the next round with a fanfare', async () => {
  const player = await onPanel('luckyWheel/LuckyWheelPanel', { account, serving: { seed: 3 } });
  const told: string[] = [];
  while (soundsOf(player, 'KQ_UI_Raffle_TrophyMax').length === 0) {
    await player.choose('Spin. Price: Treasure ticket 1');
    // The first two spins go through unasked; from the third on a question has to be confirmed
    // first.
    if (told.length >= 2) await player.choose('Confirm');
    const { speech = '' } = await player.hears(/^Received|No prize/);
    told.push(speech);
    if (speech.startsWith('Received')) await player.choose('Confirm');
  }
  assert.equal(new Set(told).size, 9);
  // Nine spins reach the fanfare, all told in different words. Two cost no diamonds and seven cost
  // 25 each, so 2000 - 175 = 1825 remain.
  assert.equal(heldBy(player)[1][1], 2000 - 25 * 7);
  await player.focus('Round 2');
  await player.choose('Rank boards');
  await player.hears(/^You, place \d+\. Round 2/);
});

test('after a spin he hears how many tickets are left, whichever of its two answers comes first', async () => {
  const [state, change] = [
    ({ says }: FakeServer) =>
      says(S2C_LONG_INFO_RESPONSE, { longId: 1, round: 1, indexlist: [{ index: 3 }] }),
    ({ says }: FakeServer) =>
      says(S2C_NUMBER_CHANGE_RESPONSE, {
        list: [
          { type: 2, tid: 206013, count: 4 },
          { type: 2, tid: 200001, count: 20 },
        ],
      }),
  ];
  for (const answers of [
    [state, change],
    [change, state],
  ]) {
    const player = await onPanel('luckyWheel/LuckyWheelPanel', {
      before(server) {
        state(server);
        server.says(S2C_ITEM_COMMON_LIST_RESPONSE, { list: [{ tid: 206013, count: 5 }] });
      },
    });
    await player.choose('You have 5 ');
    for (const answer of answers) {
      answer(player.server);
      // The pause lets the game take in one answer before the next; without it the two orders
      // would hardly differ.
      await player.wait(0.1);
    }
    await player.hears('Received');
    await player.choose('Confirm');
    await player.hears('You have 4 ');
  }
});

test('beyond its last round the wheel counts on, and keeps the prizes of the last', async () => {
  const player = await onPanel('luckyWheel/LuckyWheelPanel', {
    before: (server) =>
      server.says(S2C_LONG_INFO_RESPONSE, { longId: 1, round: 7, indexlist: [{ index: 3 }] }),
  });
  assert.match(await player.read('Still to be won'), /won: Gold 10000,.*Round 7$/);
});

test('a wheel that has ended is shown for a day, and then is gone until the next begins', async () => {
  const player = await onPanel('shop/MallActivityPanel', {
    account,
    serving: { start: Longcfg[1].end_time + 60 },
  });
  // The wheel ended 60 seconds ago and is shown for 24 hours, so 23 hours and 59 minutes are left,
  // told as whole hours.
  await player.choose('Lucky wheel, \nEnded, on show for: 23 hours');
  await player.focus('Still to be won: Muzzle kit for long range 20');
  await player.choose('Spin');
  await player.hears('Not open yet');
  await player.choose('Rank boards');
  await player.hears(/^Place 1, /);
  player.server.run('clock +86400');
  await player.wait(6);
  await player.slide('up');
  await player.hears('Store');
  // The rejected focus is the proof of absence: the item can no longer be found.
  await assert.rejects(player.focus('Lucky wheel'));
  player.server.run(`clock =${Longcfg[2].start_time}`);
  await player.wait(6);
  await player.choose('Store');
  await player.slide('up');
  await player.choose('Lucky wheel, \nTime left: 2 days');
  await player.focus('Round 1');
  assert.deepEqual(soundsOf(player, 'KQ_UI_Raffle_Trophy'), []);
});

test('later wheels, sales and days of invitations are offered only where the configuration asks for them', async () => {
  const { start_time, end_time } = Longcfg[4];
  // In this week the sale is still on when the wheel has ended.
  for (const start of [start_time + 60, end_time + 60]) {
    for (const isAsked of [true, false]) {
      const settings = isAsked ? {} : { configuration: { recurringEvents: 0 } };
      const player = await play({ account, serving: { start, settings } });
      // Turns a focus that fails into false, so that absence can be compared like presence.
      const offers = (item: string) =>
        player.focus(item).then(
          () => true,
          () => false,
        );
      await player.choose('Invite friends');
      await player.hears(isAsked ? 'Copy your invitation link' : 'Not open yet');
      if (isAsked) await player.slide('up');
      await player.goTo('Store and events');
      assert.equal(await offers('Lucky wheel'), isAsked);
      await player.choose('Store');
      assert.equal(await offers('Limited-time shop'), isAsked);
    }
  }
});
