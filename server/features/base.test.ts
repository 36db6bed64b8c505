/** What a player does at his base: arms, production, training, and the rewards for it all. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { armslevelcfg } from '../../game/config/armslevelcfg';
import { arsenalscfg } from '../../game/config/arsenalscfg';
import { componentlevelcfg } from '../../game/config/componentlevelcfg';
import { sum } from '../../game/config/numbers';
import { range } from '../../game/config/rows';
import * as Arms from '../../game/proto/MessageArms_pb';
import { S2C_ITEM_MEDAL_LIST_RESPONSE } from '../../game/proto/MessageItem_pb';
import * as Task from '../../game/proto/MessageTask_pb';
import * as Training from '../../game/proto/MessageTraining_pb';
import { firePower, trainingBonuses, wornArms } from '../accounts/loadout';
import { Kind } from '../goods/goods';
import { openPackage } from '../goods/packages';
import { Random } from '../random';
import { startAs } from '../testServer';

test('an arm and its parts rise a level for each payment, and battles get their figures', async () => {
  const { ask, account } = await startAs('test001');
  const arm = (level: number, tid = 11001) => ask(Arms.C2S_ARMS_UPDATE_REQUEST, { tid, level });
  const part = (tid2: number, level: number) =>
    ask(Arms.C2S_ARMS_COMPONENT_UPDATE_REQUEST, { tid1: 11001, tid2, level });
  // Refused because the arm is still at level 1. The same request comes again as the last of the
  // refusals, after the arm has risen, and then gets past that check and fails at the price with
  // 15.
  assert.equal(await part(110012, 1), '42');
  assert.equal(await arm(1), 'ARMS NUMBER_CHANGE TASK_DAILY ACHIEVE_INFO');
  assert.equal(await part(110014, 1), 'ARMS NUMBER_CHANGE ACHIEVE_INFO');
  // In order: a level already left, an arm not owned, an arm at its last level, a part's level
  // already left, a part that this arm doesn't have, and a price too high.
  const refusals = [
    await arm(1),
    await arm(1, 11002),
    await arm(1, 15001),
    await part(110014, 1),
    await part(120011, 1),
    await part(110012, 1),
  ];
  assert.deepEqual(refusals, ['11', '18', '13', '11', '19', '15']);
  // Read after the six refusals, so a refused request that had taken something would show here.
  // The first index of held is the kind, the second the id.
  assert.deepEqual(
    [account.held[1][3], account.held[2][201001], account.held[2][200004]],
    [170000, 150, 130],
  );
  const { hurt, rate, cooling, clip_capacity, overheat } = wornArms(account)[0].figures;
  assert.deepEqual([hurt, rate, cooling, clip_capacity, overheat], [150, 134, 15000, 52, 20]);
  assert.equal(firePower(wornArms(account)), 5040);
});

test("one arm is worn in each slot, and any of the collector's pieces that are owned", async () => {
  const { ask, run, account, client } = await startAs('test001');
  // These fail for different reasons. 11002 isn't owned until the give below, while 11004 is
  // owned, as wearing it as a piece shows later, but isn't among the arms for the slots.
  for (const tid of [11002, 11004]) assert.equal(await ask(Arms.C2S_ARMS_WEAR_REQUEST, { tid }), '18');
  await run('give test001 3 11002 1');
  assert.equal(await ask(Arms.C2S_ARMS_WEAR_REQUEST, { tid: 11002 }), 'ARMS_LIST');
  // Just the first of the six slots has changed.
  assert.deepEqual(
    wornArms(account).map(({ id }) => id),
    [11002, 12001, 13001, 14001, 15001, 16001],
  );
  const pieces = (id: number) => ask(Arms.C2S_MEMORIAL_ARMS_WEAR_REQUEST, { type: 1, list: [{ id }] });
  assert.equal(await pieces(11004), 'MEMORIAL_ARMS_LIST');
  // 11001 is owned and still refused, because it is no collector's piece. The list follows each
  // refusal, and the last one still names 11004.
  for (const id of [11001, 12004]) assert.equal(await pieces(id), '18 MEMORIAL_ARMS_LIST');
  assert.deepEqual(client.last(Arms.S2C_MEMORIAL_ARMS_LIST_RESPONSE).list, [{ id: 11004 }]);
});

test("each victory in hegemony brings a collector's piece that no shop has, until he has them all", async () => {
  const { run, account } = await startAs('test001');
  // He owns 12005 before the first battle, so it has to be passed over when the pieces are handed
  // out.
  await run('give test001 3 12005 1');
  // Six battles: a win in the tower, a defeat in hegemony and then four victories there. The first
  // two must bring no mail.
  for (const [mode, end] of ['tower win', 'hegemony lose', ...Array(4).fill('hegemony win')].map((one) =>
    one.split(' '),
  )) {
    await run(`battle ${mode} test001`);
    await run(`end test001 ${end}`);
    for (const _second of range(1, 5)) await run('clock +0');
    // The account begins with two mails, and that number must not have grown yet. This is why the
    // slice below skips two.
    if (mode === 'tower' || end === 'lose') assert.equal(account.mails.length, 2);
  }
  // Four victories bring three mails: 12005 was owned already, and after 13005 there is nothing
  // left for the fourth.
  assert.deepEqual(
    account.mails.slice(2).map(({ items }) => items[0].id),
    [11005, 13004, 13005],
  );
});

test('supplies are finished one after the other, also when more are ordered behind finished ones', async () => {
  const { ask, run, account, client } = await startAs('test001');
  const order = (tid: number, count: number) => ask(Arms.C2S_PRODUCE_BEGIN_REQUEST, { tid, count });
  const collect = async () => `${await ask(Arms.C2S_PRODUCING_GET_REQUEST)}, ${account.held[3][15001]}`;
  // The account begins with an order for recipe 1, so recipe 2 gets 55. The other three fail
  // earlier, at the check of the request itself: a count of 0, a count above the maximum and an
  // unknown recipe.
  assert.deepEqual(
    [await order(2, 1), await order(1, 0), await order(1, 11), await order(9, 1)],
    ['55', '11', '11', '11'],
  );
  // Long enough for the first order to be finished, but it isn't collected before the next two
  // pieces are ordered behind it.
  await run('clock +5000');
  assert.equal(await order(1, 2), 'NUMBER_CHANGE PRODUCING_PROGRESS_INFO');
  // Nine is an allowed count, so 15 means that the materials don't suffice.
  assert.equal(await order(1, 9), '15');
  assert.equal(await collect(), 'NUMBER_CHANGE PRODUCING_PROGRESS_INFO, 13');
  // Nothing more is ready. Had the two new pieces been timed from the end of the old order instead
  // of from now, they could have been done already.
  assert.equal(await collect(), '55, 13');
  // Each further 600 seconds finishes one piece, which raises the stock from 13 to 14 and then to
  // 15.
  await run('clock +600');
  assert.match(await collect(), /14$/);
  await run('clock +600');
  assert.match(await collect(), /15$/);
  // With the last piece fetched there is no order left, which arrives as a tid of 0. Asking again
  // then gets 16 instead of the 55 for an unfinished order.
  assert.equal(client.last(Arms.S2C_PRODUCING_PROGRESS_INFO_RESPONSE).tid, 0);
  assert.equal(await collect(), '16, 15');
});

test('every material that something costs comes out of some crate', () => {
  const random = new Random(1);
  // The remainder of the count picks one of three crates, 300001 to 300003, so each of them is
  // opened 500 times.
  const crates = range(1, 1500).flatMap((count) => openPackage(300001 + (count % 3), random));
  const found = new Set(crates.map(({ id }) => id));
  const levels = [...Object.values(armslevelcfg), ...Object.values(componentlevelcfg)];
  const needed = [
    ...levels.flatMap(({ ids }) => ids),
    ...Object.values(arsenalscfg).flatMap(({ ids1 }) => ids1),
  ];
  // Comparing sets, and not just their sizes, makes a failure name the materials that no crate
  // held.
  assert.deepEqual(new Set(needed.filter((id) => !found.has(id))), new Set());
});

test('a crate holds as much as its price promises', () => {
  const random = new Random(1);
  // The average number of items in a crate, over 100 openings. Contents of other kinds are left
  // out.
  const kitsIn = (id: number) => {
    const contents = range(1, 100).flatMap(() => openPackage(id, random));
    return sum(contents.filter(({ type }) => type === Kind.item).map(({ count }) => count)) / 100;
  };
  // Never sold; for 25 diamonds; for 10 medals; for 600 diamonds.
  const sizes = { 300001: 1, 300004: 2, 300067: 5, 300056: 30 };
  for (const [id, size] of Object.entries(sizes)) {
    // Each unit of size stands for about ten items, and rounding leaves room for chance: an
    // average from 5 to just under 15 per unit passes. For 300056, of size 30, that is from 150 to
    // just under 450. The id is the message, so a failure names its crate.
    assert.equal(Math.round(kitsIn(Number(id)) / size / 10), 1, id);
  }
});

test('a training ends by the clock or for diamonds, and its level is felt in battle', async () => {
  const { ask, run, account, client } = await startAs('test001');
  const begin = (type: number) => ask(Training.C2S_TRAINING_BEGIN_REQUEST, { type });
  const finish = (type: number) => ask(Training.C2S_TRAINING_ACCELERATE_REQUEST, { type });
  assert.match(await begin(1), /^NUMBER_CHANGE TASK_DAILY TRAINING_PROGRESS_INFO .*ACHIEVE_INFO$/);
  // While training 1 runs, neither it nor another can begin, and one that isn't running can't be
  // finished.
  assert.deepEqual([await begin(1), await begin(2), await finish(2)], ['11', '11', '11']);
  // Nobody asks for the result: moving the clock on by 5400 seconds is enough for the server to
  // send it.
  assert.ok((await run('clock +5400')).includes('S2C_TRAINING_INFO_RESPONSE'));
  assert.deepEqual(client.last(Training.S2C_TRAINING_INFO_RESPONSE), { type: 1, value: 100, level: 2 });
  assert.deepEqual(trainingBonuses(account), { change: 400, reload: 200, lane: 200, speed: 8 });

  await begin(3);
  // Stops 602 seconds short of 10800, so that the training is still running and can be ended for
  // diamonds.
  await run(`clock +${10800 - 602}`);
  assert.equal(await finish(3), 'NUMBER_CHANGE TRAINING_INFO TRAINING_PROGRESS_INFO');
  // The elements are evaluated from left to right, so the balance is read before the second
  // attempt, which gets 11 as nothing is running any more.
  assert.deepEqual([account.held[1][1], await finish(3)], [1996, '11']);
  // Set by hand to reach cases that would take long to play: a value of 1000 gets 56, and a small
  // balance gets 15 for a training that could otherwise begin. Type 9 doesn't exist.
  account.training.values[1] = 1000;
  account.held[1][4] = 4;
  assert.deepEqual([await begin(1), await begin(2), await begin(9)], ['56', '15', '11']);
});

test('a track rises from the level that it has, as far as its last', async () => {
  const { ask, account, enter } = await startAs('test001');
  const raise = (tid: number, level: number) =>
    ask(Training.C2S_TRAINING_ADVANCE_UPGRADE_REQUEST, { tid, level });
  assert.equal(await raise(2, 1), 'NUMBER_CHANGE TRAINING_ADVANCE_INFO ACHIEVE_INFO');
  await raise(2, 2);
  account.training.tracks[1] = 100;
  // Track 2 has risen twice and stands at 3, so naming level 2 again is refused with 11, and level
  // 3 fails at the price. Track 1 was set to its last level, 100, and gets 13.
  assert.deepEqual(
    [await raise(2, 2), await raise(2, 3), await raise(1, 100), await raise(3, 1)],
    ['11', '15', '13', '11'],
  );
  // The medal list is part of what is sent on entering, so he enters again to get it with the
  // present numbers.
  const { list } = (await enter('test001')).last(S2C_ITEM_MEDAL_LIST_RESPONSE);
  assert.deepEqual(list[1], { tid: 102, count: 1, total: 5 });
});

test('a daily task is paid once a day, and only when it is done', async () => {
  const { ask, run, account, client } = await startAs('test001');
  const claim = (tid: number) => ask(Task.C2S_TASK_DAILY_REWARD_REQUEST, { tid });
  // 401 is done from the start and is paid once; the second claim gets 72. 601 isn't done yet and
  // gets 1. Both refusals send the list again.
  assert.deepEqual(
    [await claim(401), await claim(401), await claim(601)],
    ['NUMBER_CHANGE TASK_DAILY', '72 TASK_DAILY', '1 TASK_DAILY'],
  );
  account.onlineToday = 1800;
  assert.equal(await claim(601), 'NUMBER_CHANGE TASK_DAILY');
  // One whole day passes midnight once, whatever the hour at which the test starts. Counts and
  // rewards begin at zero, so 401, paid yesterday, is now refused as not done.
  await run('clock +86400');
  assert.ok(
    client.last(Task.S2C_TASK_DAILY_LIST_RESPONSE).list.every(({ count, reward }) => !count && !reward),
  );
  assert.equal(await claim(401), '1 TASK_DAILY');
});

test('a raid counts for its daily task, and a floor of the tower does not', async () => {
  const { run, account } = await startAs('test001');
  // The tower comes first, because after the raid the count would be there already. The raid is
  // lost and counts all the same.
  for (const [mode, counted] of [
    ['tower', undefined],
    ['raid', 1],
  ]) {
    await run(`battle ${mode} test001`);
    await run('end test001 lose');
    for (const _second of range(1, 5)) await run('clock +0');
    assert.equal(account.tasks[301], counted);
  }
});

test('an achievement is believed as far as the server knows no better, and its own counts run on', async () => {
  const { ask, run, client } = await startAs('test001');
  // True if the last count that the server sent is the reported one, which means that it was
  // believed.
  const report = async (tid: number, count: number) => {
    await ask(Task.C2S_ACHIEVE_FINISH_REQUEST, { tid, count });
    return client.last(Task.S2C_ACHIEVE_INFO_RESPONSE).count === count;
  };
  const believed = [await report(4, 4), await report(37, 11), await report(12, 1000106)];
  const doubted = [
    await report(5, 1),
    await report(38, 16),
    await report(13, 1000208),
    await report(127, 10000),
    await report(56, 10),
  ];
  // Two checks in one: no believed report may have failed, and no doubted one may have passed.
  assert.deepEqual([believed.includes(false), doubted.includes(true)], [false, false]);
  const claim = (tid: number) => ask(Task.C2S_ACHIEVE_REWARD_REQUEST, { tid });
  assert.deepEqual(
    [await claim(37), await claim(37), await claim(38)],
    ['NUMBER_CHANGE ACHIEVE_INFO', '72 ACHIEVE_INFO', '1 ACHIEVE_INFO'],
  );
  await run('clock +86400');
  await claim(24);
  // After the claim for 24 the server tells of 25, with a count of 2: the count goes on into the
  // next achievement and isn't begun anew.
  assert.deepEqual(client.last(Task.S2C_ACHIEVE_INFO_RESPONSE), { tid: 25, count: 2, reward: 0 });
});

test('invited players bring the rewards of the day on which they came', async () => {
  const { ask, run } = await startAs('test001');
  const claim = (tid: number) => ask(Task.C2S_INVITATION_TASK_GET_REQUEST, { tid });
  await run('invited test001 2');
  // Two invited players are enough for 722 but not for 723, and 722 is paid once.
  assert.deepEqual(
    [await claim(722), await claim(722), await claim(723)],
    ['NUMBER_CHANGE', '72 INVITATION_TASK_LIST', '1 INVITATION_TASK_LIST'],
  );
  await run('clock +86400');
  // 721 was not claimed on its day and now gets 64. Yesterday's two players don't count for
  // today's 726, which gets 1.
  assert.deepEqual(
    [await claim(721), await claim(726)],
    ['64 INVITATION_TASK_LIST', '1 INVITATION_TASK_LIST'],
  );
});
