/*
 * Compares the battle modes where they differ and where they must agree: who is announced, what
 * the menu offers, how a battle ends, and who hears whom. Each test opens a battle with a given
 * state, feeds it batches with `tell` or server messages with `says`, and makes gestures. It then
 * looks at what was heard, what was sent, or which nodes stand in the field. Tables of modes drive
 * several of the tests, so one body covers them all.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { PvepSkillcfg } from '../../game/config/PvepSkillcfg';
import { whole_soundcfg } from '../../game/config/whole_soundcfg';
import * as Ends from '../../game/proto/MessageBattle_pb';
import { S2C_SHENGWANG_TOKEN_RESPONSE } from '../../game/proto/MessageIm_pb';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import type { FakeServer } from '../driver/fakeServer';
import { spoken, timesHeard } from '../driver/transcript';
import { actors, at, fields, type ModeName, monster, nodesIn, onBattle, player } from '../onBattle';

/**
 * Player 1 is the one who plays; the others in a battle are seen from her side.
 */
const ann = player(1, at(200, 200));

/**
 * Only the tower keeps silent about a boss that comes, and only the raid about a player. The
 * `Record` type makes the compiler ask for a row for every mode.
 */
const differences: Record<ModeName, { boss: number; tellsBoss: boolean; tellsPlayer: boolean }> = {
  raid: { boss: 10102, tellsBoss: true, tellsPlayer: false },
  survival: { boss: 10108, tellsBoss: true, tellsPlayer: true },
  boss: { boss: 10108, tellsBoss: true, tellsPlayer: true },
  tower: { boss: 10108, tellsBoss: false, tellsPlayer: true },
  hegemony: { boss: 10301, tellsBoss: true, tellsPlayer: true },
};

for (const [mode, { boss, tellsBoss, tellsPlayer }] of Object.entries(differences)) {
  test(`${mode}: who comes during the battle is told of, who was there isn't`, async () => {
    const battle = await onBattle(mode as ModeName, {
      Players: [ann, player(2, at(200, 100))],
      Monsters: [monster(5, 300, 100, { Tid: boss })],
    });
    await battle.wait(1);
    await battle.tell({ MInits: [monster(6, 100, 100, { Tid: boss })] });
    await battle.wait(1);
    await battle.tell({ Inits: [player(3, at(250, 100))] });
    await battle.wait(1);
    // `Number` turns the flag into the expected count. In a raid that is 1: monster 6 came later
    // and is told, while monster 5 was there from the start and would make it 2. In the same way
    // Ben is there from the start and Cleo comes later.
    assert.equal(timesHeard(battle, 'KQ_Airdrop_Tank'), Number(tellsBoss));
    assert.deepEqual([timesHeard(battle, /Ben/), timesHeard(battle, /Cleo/)], [0, Number(tellsPlayer)]);
  });
}

test('the menu of a raid offers the mates who are left, and one can be followed', async () => {
  const battle = await onBattle('raid', { Players: [ann, player(2, at(200, 100)), player(3, at(400, 200))] });
  // Ben falls before the menu opens, so it must go from the position straight to Cleo. Health of
  // 333 is read as 33.30%, that is, out of 1000.
  await battle.tell({ Dies: [{ PlayerId: 2 }], MpUnders: [{ PlayerId: 1, Hp: 333 }] });
  await battle.rightZone.stroke('left', 'right');
  await battle.hears('Health 33.30%');
  await battle.focus('Position X:200, Y:200');
  await battle.slide('right');
  await battle.hears('Follow Cleo');
  await battle.doubleTap();
  await battle.wait(3);
  // Cleo stands at x 400, so following her takes Ann from 200_000 to beyond 210_000. No shot may
  // come from the gestures made in the menu.
  assert.ok(((await battle.sent('Moves')).at(-1)?.X ?? 0) > 210_000);
  assert.deepEqual(await battle.sent('PmAtts'), []);
});

test('the world boss counts its bosses, knows the own team and who leaves it, and can be left', async () => {
  // Ben has another group than the three others, so the menu mustn't offer him. The players come
  // in the order 4, 2, 3, 1, yet the menu names Cleo before Dan.
  const Players = [4, 2, 3, 1].map((id) =>
    player(id, { ...at(1400, 2900 - id * 30), Groupid: id === 2 ? 9 : 7 }),
  );
  // The third monster keeps the default kind and isn't counted, hence two bosses among three
  // monsters.
  const Monsters = [
    monster(5, 500, 500, { Tid: 10108 }),
    monster(6, 600, 500, { Tid: 10110 }),
    monster(7, 700, 500),
  ];
  const battle = await onBattle('boss', { Players, Monsters });
  await battle.hears('Bosses: 2');
  await battle.rightZone.stroke('left', 'right');
  await battle.focus('Position');
  for (const item of ['Bosses, 2 in all', 'Follow Cleo', 'Follow Dan', 'Leave the battle']) {
    await battle.slide('right');
    await battle.hears(item);
  }
  await battle.doubleTap();
  assert.deepEqual(fields(await battle.sent('Quits'), 'PlayerId'), [[1]]);
  await battle.tell({ Quits: [2, 3, 1].map((PlayerId) => ({ PlayerId })) });
  // Ben's leaving stands before Cleo's in the batch, and the pattern would fit either, so the
  // whole sentence is compared to make sure that it is Cleo's.
  assert.equal((await battle.hears('has left the team')).speech, 'Cleo has left the team');
});

test('the menu of survival has nothing to choose, and gives the hands back to the battle', async () => {
  const battle = await onBattle('survival', { Players: [ann, player(2, at(200, 100))] });
  await battle.rightZone.stroke('left', 'right');
  await battle.focus('Position');
  // This tap lands while the menu is open and must not shoot. The same tap after Back has been
  // chosen sends exactly one shot.
  await battle.rightZone.tap();
  await battle.focus('Position');
  await battle.slide('right');
  await battle.hears(/^Back$/);
  assert.deepEqual(await battle.sent('PmAtts'), []);
  await battle.doubleTap();
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);
});

/**
 * Each row holds the mode, the `type` that its reward message carries, and the message that ends
 * it. Only the tower's message needs a result of its own.
 */
const ends: [ModeName, number, (server: FakeServer) => void][] = [
  ['raid', 18, (server) => server.says(Ends.S2C_BATTLE_END_RESPONSE)],
  ['survival', 24, (server) => server.says(Ends.S2C_FISH_GAME_END_RESPONSE)],
  ['boss', 31, (server) => server.says(Ends.S2C_BAMBOO_FIGHT_END_RESPONSE)],
  ['tower', 33, (server) => server.says(Ends.S2C_TOWER_RESULT_RESPONSE, { result: 1 })],
];

for (const [mode, reason, end] of ends) {
  test(`${mode}: the result tells the last reward, and nothing of the battle goes on`, async () => {
    const battle = await onBattle(mode, { Players: [ann], Monsters: [monster(5, 200, 300)] });
    // Two rewards carry the mode's own type and one another type. All have the count 22, so only
    // the name in the result shows which one was taken.
    for (const [type, tid] of [
      [reason, 201002],
      [reason, 201001],
      [2, 201003],
    ]) {
      battle.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type, list: [{ type: 2, tid, count: 22 }] });
    }
    // Not awaited yet, so that the battle ends halfway through the hold, with the finger still
    // down.
    const holding = battle.rightZone.hold(1);
    await battle.wait(0.5);
    end(battle.server);
    await holding;
    // Counted only after the finger is up. Three seconds later there may be no further batch and
    // nothing more heard.
    const [batches, heard] = [battle.batches().length, battle.heard.length];
    await battle.wait(3);
    assert.deepEqual([battle.batches().length, battle.heard.slice(heard)], [batches, []]);
    await battle.focus('Z3 blueprint:22');
  });
}

test('a random raid team talks, whether its token comes before the scene or after it', async () => {
  for (const isEarly of [true, false]) {
    const token = (server: FakeServer) => server.says(S2C_SHENGWANG_TOKEN_RESPONSE, { Token: 'key' });
    const battle = await onBattle('raid', { Players: [ann] }, { before: isEarly ? token : undefined });
    const { voice } = battle.ends;
    assert.equal(voice.isMicrophoneOpen, isEarly);
    // Sent in both rounds. For the late one it opens the channel; for the early one it is a second
    // token, which must leave the same channel as before.
    token(battle.server);
    await battle.wait(0.1);
    assert.deepEqual(voice.channel, { name: 'pregroup7', talks: true, listens: true });
    await battle.leftZone.stroke('down', 'up');
    assert.equal(voice.channel?.talks, false);
    // The stroke goes through three states, so two more bring the microphone round to where it
    // began.
    for (const _state of ['deaf', 'on again']) await battle.leftZone.stroke('down', 'up');
  }
});

test('the stroke for the microphone works in survival and at the world boss, also for the fallen', async () => {
  const states = ['Microphone off, team heard', 'Microphone off, team muted', 'Microphone on, team heard'];
  for (const [mode, told] of [
    ['survival', states],
    ['boss', states],
    ['tower', []],
    ['hegemony', []],
  ] as const) {
    const battle = await onBattle(mode, { Players: [ann] });
    // Three rounds, one for each state; before the last stroke Ann herself falls. The empty
    // batches keep the rounds alike otherwise.
    for (const Dies of [[], [], [{ PlayerId: 1 }]]) {
      await battle.tell({ Dies });
      await battle.wait(5);
      await battle.leftZone.stroke('down', 'up');
      await battle.wait(1);
    }
    assert.deepEqual(
      spoken(battle).filter((text) => text.startsWith('Microphone')),
      told,
      mode,
    );
  }
});

test("of another's moves in one batch, hegemony follows the first and survival the last", async () => {
  for (const [mode, x] of [
    ['hegemony', 210],
    ['survival', 220],
  ] as const) {
    const battle = await onBattle(mode, { Players: [ann, player(2, at(200, 100))] });
    // Both moves belong to player 2 and arrive together, so the place where the node ends, 210 or
    // 220, shows which one the mode has taken.
    await battle.tell({ Moves: [210, 220].map((to) => ({ PlayerId: 2, ...at(to, 100) })) });
    await battle.wait(0.2);
    assert.equal(nodesIn(battle, 'player')[1].x, x, mode);
  }
});

test('at the world boss monsters use skills and hurt each other, and players leave', async () => {
  const Monsters = [monster(5, 250, 100, { Tid: 10108 }), monster(6, 150, 100)];
  const battle = await onBattle('boss', { Players: [ann, player(2, at(200, 100))], Monsters });
  // Whichever skill comes first in the table will do, since the expected words are looked up
  // through its own sound.
  const [skill] = Object.values(PvepSkillcfg);
  await battle.tell({
    MSkills: [{ MonsterId: 5, Skillid: skill.id }],
    MmUnders: [{ MonsterId: 6, MonsterIdAttack: 5, MHp: 70 }],
    Quits: [{ PlayerId: 1 }, { PlayerId: 2 }],
  });
  await battle.hears(whole_soundcfg[skill.sound].china);
  // Both players quit in the batch, but only the other one's node goes; the own player stays in
  // the field.
  assert.deepEqual(actors(battle), ['playerFBPrefab', 'monster5', 'monster6']);
  assert.equal(nodesIn(battle, 'monster')[1].monsterHp, 70);
});
