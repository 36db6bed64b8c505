/*
 * Plays shops, lottery, orders, events and ranking boards as one player who has already entered.
 * startAs gives him a client, his live account and two helpers that wait for the outcome: ask
 * sends a request and returns its answers in short, as message names or an error number, and run
 * carries out a command and returns the names of what was told. Tests change the account directly
 * to set up a purse, then read back both the messages and the account.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Gachacfg } from '../../game/config/Gachacfg';
import { day } from '../../game/config/numbers';
import {
  C2S_LONG_REQUEST,
  C2S_LOTTERY_REQUEST,
  S2C_LONG_INFO_RESPONSE,
  S2C_LOTTERY_RESPONSE,
} from '../../game/proto/MessageActivity_pb';
import {
  C2S_GET_RANK_REQUEST,
  S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE,
  S2C_GD_STAR_RANK_DATA_RESPONSE,
  S2C_LONG_DATA_RESPONSE,
} from '../../game/proto/MessageRank_pb';
import { C2S_CREATE_ORDER_REQUEST, S2C_CREATE_ORDER_RESPONSE } from '../../game/proto/MessageRecharge_pb';
import {
  C2S_SCORE_BOS_BUY_REQUEST,
  C2S_SHOP_COMMON_BUY_REQUEST,
  C2S_SHOP_MYSTERY_BUY_REQUEST,
  C2S_SHOP_MYSTERY_REFRESH_REQUEST,
  C2S_SHOP_TIMER_BUY_REQUEST,
  S2C_SHOP_COMMON_BUY_RESPONSE,
  S2C_SHOP_TIMER_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import {
  C2S_INVITATION_TASK_LIST_REQUEST,
  S2C_INVITATION_TASK_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { startAs } from '../testServer';

test('what the shops refuse costs nothing, and what they sell comes before its list', async () => {
  const { ask, account } = await startAs('test001');
  account.points = 20;
  const common = (tid: number, count = 1) => ask(C2S_SHOP_COMMON_BUY_REQUEST, { tid, count });
  const points = (tid: number) => ask(C2S_SCORE_BOS_BUY_REQUEST, { tid, count: 1 });
  // Functions rather than promises, so each request is sent only after the one before it is
  // answered; many rows depend on that. 11 is ERROR_PARAM. The second 1001 meets its limit, and
  // the second 10004 costs 15 points when only 5 of the 20 are left. Both refreshes name count 0,
  // which is right for the first, but by the second the account counts 1.
  const cases: [() => Promise<string>, string][] = [
    [() => common(1001), 'NUMBER_CHANGE SHOP_COMMON_BUY'],
    [() => common(1001), '40'],
    [() => common(1002, -1), '11'],
    [() => common(9), '11'],
    [() => common(1005), '17'],
    [() => common(1007), '15'],
    [() => ask(C2S_SHOP_TIMER_BUY_REQUEST, { tid: 261, count: 1 }), '43'],
    [() => points(10004), 'SCORE_BOS NUMBER_CHANGE SCORE_BOS_INFO'],
    [() => points(10004), 'SCORE_BOS 15'],
    [() => ask(C2S_SHOP_MYSTERY_BUY_REQUEST, { index: 0 }), '11'],
    [() => ask(C2S_SHOP_MYSTERY_REFRESH_REQUEST), 'SHOP_MYSTERY_INFO'],
    [() => ask(C2S_SHOP_MYSTERY_REFRESH_REQUEST), '11'],
    [() => ask(C2S_LOTTERY_REQUEST, { tid: 1, count: 1 }), '68'],
    [() => ask(C2S_LOTTERY_REQUEST, { tid: 14, count: 9 }), '11'],
  ];
  for (const [request, answer] of cases) assert.equal(await request(), answer, String(request));
  // Only three of the requests went through, and together they took 65 here and 15 points; no
  // refusal took anything.
  assert.deepEqual([account.held[1][1], account.points], [2000 - 25 - 40, 5]);
  await ask(C2S_SHOP_MYSTERY_BUY_REQUEST, { index: 9 });
  // Slots count from 1, so 9 is the last. A slot is noted as bought only after the trade has
  // succeeded, so 45 also proves that the first purchase worked.
  assert.equal(await ask(C2S_SHOP_MYSTERY_BUY_REQUEST, { index: 9 }), '45');
});

test('counts begin anew with their day or week or never, and what ends with the clock is told', async () => {
  const { ask, run, client } = await startAs('test001');
  for (const tid of [1001, 1002, 10010]) await ask(C2S_SHOP_COMMON_BUY_REQUEST, { tid, count: 1 });
  // Read anew at each call, because the server sends the list again when counts run out, without
  // being asked.
  const counted = () => client.last(S2C_SHOP_COMMON_BUY_RESPONSE).list.map(({ tid }) => tid);
  await run(`clock +${day}`);
  // 1002 counts by the day and is gone; 10010 counts by the week and goes with the next jump; 1001
  // outlasts both.
  assert.deepEqual(counted(), [1001, 10010]);
  const told = await run(`clock +${4 * day}`);
  assert.deepEqual(counted(), [1001]);
  assert.ok(told.includes('S2C_SHOP_TIMER_INFO_RESPONSE') && told.includes('S2C_LONG_INFO_RESPONSE'));
  // The wheel has closed in the meantime, so turning it is refused.
  assert.equal(await ask(C2S_LONG_REQUEST), '68');
});

test('a world that is played for years has a wheel, a sale and invitations every week', async () => {
  const { ask, run, client, account } = await startAs('test001');
  // Enough for all four rounds, so that no purchase fails for want of means. The spread keeps
  // whatever else he holds of this kind.
  account.held[1] = { ...account.held[1], 1: 1e6, 3: 1e6 };
  account.held[9] = { 101: 1000, 102: 1000 };
  const seen = new Set<string>();
  // The stops are 2, 3, 9 and 149 weeks from the start. The first and the third lie seven weeks
  // apart, where the same goods are on sale again.
  for (const weeks of [2, 1, 6, 140]) {
    await run(`clock +${weeks * 7 * day}`);
    const { longId, round, indexlist } = client.last(S2C_LONG_INFO_RESPONSE);
    const [{ tid }] = client.last(S2C_SHOP_TIMER_INFO_RESPONSE).list;
    await ask(C2S_INVITATION_TASK_LIST_REQUEST);
    const { taskid, list: tiers } = client.last(S2C_INVITATION_TASK_LIST_RESPONSE);
    // He turns the wheel at every stop, yet finds round 1 each time: a new wheel knows nothing of
    // the last.
    assert.deepEqual([round, indexlist.length, tiers.length], [1, 9, 5]);
    assert.equal(await ask(C2S_LONG_REQUEST), 'NUMBER_CHANGE LONG_INFO');
    // Twice is the limit of the first goods of each sale, and the seventh sale from now sells the same again.
    for (const _time of [1, 2])
      assert.equal(await ask(C2S_SHOP_TIMER_BUY_REQUEST, { tid, count: 1 }), 'NUMBER_CHANGE SHOP_TIMER_BUY');
    await ask(C2S_GET_RANK_REQUEST, { type: 6 });
    assert.ok(client.last(S2C_LONG_DATA_RESPONSE).list.some(({ userid }) => userid === account.id));
    for (const event of [`wheel ${longId}`, `sale ${tid}`, `day ${taskid}`]) seen.add(event);
  }
  // Four stops with three events each, and no id seen twice. Purchases are counted by tid, so a
  // sale that returns needs a new one for its limit to start afresh.
  assert.equal(seen.size, 12);
});

test('prizes come as often as the list of chances says', async () => {
  const { ask, account, client } = await startAs('test001');
  for (const pool of Object.values(Gachacfg)) {
    const chances = [...pool.showprobability1, ...pool.showprobability2];
    // Each prize of both pools has a chance of its own.
    assert.equal(chances.length, pool.pools1ids.length + pool.pools2ids.length);
    // The chances are in ten-thousandths; rounding forgives what adding fractions loses.
    assert.equal(Math.round(chances.reduce((sum, chance) => sum + chance)), 10_000);
  }
  account.held[1][1] = 20_000;
  for (let draws = 0; draws < 150; draws += 1) await ask(C2S_LOTTERY_REQUEST, { tid: 14, count: 10 });
  const prizes = client.all(S2C_LOTTERY_RESPONSE).flatMap(({ list }) => list);
  const rare = prizes.filter(({ id }) => Gachacfg[14].pools2ids.includes(id)).length;
  // 15% of 1500 is 225, and anything between 180 and 270 passes. The standard deviation is about
  // 14, so the margin is more than three of them.
  assert.ok(prizes.length === 1500 && Math.abs(rare / 1500 - 0.15) < 0.03, `${rare} of ${prizes.length}`);
  // After these 1500 draws even a single one is refused.
  assert.equal(await ask(C2S_LOTTERY_REQUEST, { tid: 14, count: 1 }), '61');
});

test("an order's number tells nothing of the next, and one that is paid offline is there afterwards", async () => {
  const { ask, client, server, account, clock } = await startAs('test001');
  for (const _order of [1, 2]) await ask(C2S_CREATE_ORDER_REQUEST, { id: 18 });
  const [first, second] = client.all(S2C_CREATE_ORDER_RESPONSE).map(({ orderId }) => orderId);
  // Compares the two numbers sign by sign. Numbers that were merely counted up would differ in
  // their last places only.
  assert.ok([...first].filter((sign, place) => sign !== second[place]).length > 12);
  server.run('drop test001');
  // Lets the dropped connection end, so that the payment finds him offline.
  await clock.move(1);
  server.visit(`/pay/${first}`, 'POST');
  // The account is changed at once, without a client to tell: 2000 + 300, the points, and a month
  // card that now has an end.
  assert.deepEqual([account.held[1][1], account.points, account.cards.month.until > 0], [2300, 530, true]);
});

test('a board shows what was played, and the last period what stood when it ended', async () => {
  const { ask, run, client, server, clock } = await startAs('test001');
  // His own row on a board, or undefined when he isn't on it.
  const own = <Row extends { name: string }>({ list }: { list: Row[] }) =>
    list.find(({ name }) => name === 'test001');
  // backup 0 asks for the running period and 1 for the one before. Both helpers read the newest
  // answer of their type, so they are awaited one after another, never together.
  const raid = async (backup: number) => {
    await ask(C2S_GET_RANK_REQUEST, { type: 1, areacode: 1, backup });
    return own(client.last(S2C_DUNGEON_SCORE_RANK_DATA_RESPONSE))?.score;
  };
  const stars = async (backup: number) => {
    await ask(C2S_GET_RANK_REQUEST, { type: 4, backup });
    return own(client.last(S2C_GD_STAR_RANK_DATA_RESPONSE))?.star;
  };
  assert.deepEqual([await raid(0), await stars(0), await stars(1)], [undefined, 39, undefined]);
  server.run('battle raid test001');
  server.run('end test001 win');
  await clock.move(5000);
  const score = await raid(0);
  // Two missing scores would be equal too, so the score must first exist.
  assert.ok(score && score === server.account('test001')?.bestRaidToday);
  await run(`clock +${day}`);
  assert.deepEqual([await raid(0), await raid(1)], [undefined, score]);
  await run(`clock +${7 * day}`);
  server.run('stage test001 1000206');
  // The new stage adds three stars to the running period. The last one keeps the 39 that stood
  // when it ended.
  assert.deepEqual([await stars(0), await stars(1)], [42, 39]);
  await ask(C2S_GET_RANK_REQUEST, { type: 4, areacode: 16 });
  assert.deepEqual(client.last(S2C_GD_STAR_RANK_DATA_RESPONSE).list, []);
});
