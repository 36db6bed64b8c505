/*
 * Plays production, collecting and equipping from the player's side: taps and slides go in, and
 * the spoken lines are compared with what the fake server holds, says or was asked. In the tests
 * with an account the stock carries over from step to step, so in the first one the later amounts
 * rest on the collecting and ordering before them. The other tests hand in their lists through the
 * before hook, so that the panel opens on known figures.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { arsenalscfg } from '../../game/config/arsenalscfg';
import { C2S_PRODUCE_BEGIN_REQUEST, S2C_ARMS_LIST_RESPONSE } from '../../game/proto/MessageArms_pb';
import { S2C_ITEM_COMMON_LIST_RESPONSE, S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

const account = 'test001';

test('grenades are ordered, and collected later as far as they are finished', async () => {
  const player = await onPanel('arsenals/ArsenalsMainPanel', { account });
  await player.choose('Production, ready to collect');
  await player.hears('Received Grenade 3');
  await player.doubleTap();
  await player.hears(/^Grenade\nCan be made\nYou have 13, \nHits your target/);
  await player.doubleTap();
  await player.focus('Makes 1 in 0.17 hours, \n, \nImpact fuse, 1 needed, you have 20.');
  await player.choose('Make all 10');
  // Ten grenades at ten minutes each, spoken as 0.17 hours, make 100 minutes, or 01:40:00. One
  // second may pass before the line is spoken, hence the second pattern.
  await player.hears(/In production, 10 to go. Time left, 01:(40:00|39:59)/);
  assert.ok(!hasHeard(player, 'Back'), 'he stands on the order, not on the way out');
  // With the powder the item is gone, and no silent stop stays in its place.
  await player.focus('Back');
  await player.slide('left');
  await player.hears('Make one');
  await player.doubleTap();
  await player.hears('Not enough materials');

  await player.slide('up');
  await player.choose('Medical kit');
  await player.choose('Make one');
  await player.hears('Something else is being made');
  for (const _panel of [1, 2]) await player.slide('up');
  // 1300 seconds cover two grenades of 600 seconds and part of a third, so just 2 can be
  // collected. All ten fuses were taken at the order, which leaves 10 of 20 below.
  player.server.run('clock +1300');
  await player.wait(7);
  await player.choose('Production, ready to collect');
  await player.hears('Received Grenade 2');
  await player.choose('Materials');
  await player.hears('Impact fuse, you have 10. Material for grenades');
});

test('an order is for ten at most, however many materials there are', async () => {
  // With 99 of each listed material the stock would allow more than ten, so the 10 in the request
  // comes from the limit on an order.
  const list = arsenalscfg[1].ids1.map((tid) => ({ tid, count: 99 }));
  const player = await onPanel('arsenals/ArsenalsMakeListPanel', {
    before: (server) => server.says(S2C_ITEM_COMMON_LIST_RESPONSE, { list }),
  });
  await player.choose('Grenade', 'Make all 10');
  assert.deepEqual(player.server.asked(C2S_PRODUCE_BEGIN_REQUEST), [{ tid: 1, count: 10 }]);
});

test('nothing is called received that the server has not handed over', async () => {
  const player = await onPanel('arsenals/ArsenalsMainPanel', { account });
  player.server.run('silent 10018');
  await player.choose('Production, ready to collect');
  await player.hears('Waiting for the server');
  player.server.run(`error ${account} 1`);
  await player.hears('That did not work');
  assert.ok(!hasHeard(player, /Received/));
  // The try that failed must not use up the grenades: once the server answers again, the same 3
  // are handed over.
  player.server.run('silent 10018');
  await player.doubleTap();
  await player.hears('Received Grenade 3');
});

test('what is collected is told even when the server calls it a change that nobody asked for', async () => {
  const player = await onPanel('arsenals/ArsenalsMainPanel', {
    before: (server) => server.says(S2C_ARMS_LIST_RESPONSE, { list: [{ tid: 15001, lv: 1, count: 1 }] }),
  });
  // The count is the new total and not the gain: 4 now against 1 in the list before gives the 3
  // that are told.
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type: 7, list: [{ type: 3, tid: 15001, count: 4 }] });
  await player.hears('Received Grenade 3');
});

test('a throwable is called equipped only when the list of arms says so', async () => {
  // Marks exactly one of the two throwables as worn, 1 for the match and 0 for the other.
  const wearing = (worn: number) => ({
    list: [15001, 15003].map((tid) => ({ tid, lv: 1, count: 1, isequip: Number(tid === worn) })),
  });
  const player = await onPanel('arsenals/ArsenalsListPanel', {
    data: 1,
    before: (server) => server.says(S2C_ARMS_LIST_RESPONSE, wearing(15001)),
  });
  await player.choose('Scout drone');
  // A list that still names the old throwable is no confirmation, even though it arrives after the
  // choice.
  player.server.says(S2C_ARMS_LIST_RESPONSE, wearing(15001));
  await player.wait(2);
  assert.ok(!hasHeard(player, 'This is equipped'));
  await player.doubleTap();
  player.server.says(S2C_ARMS_LIST_RESPONSE, wearing(15003));
  await player.hears('This is equipped');
});
