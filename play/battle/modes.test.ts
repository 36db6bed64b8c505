import assert from 'node:assert/strict';
import { test } from 'node:test';
import { PvepSkillcfg } from '../../game/config/PvepSkillcfg';
import { PvpArmscfg } from '../../game/config/PvpArmscfg';
import { whole_soundcfg } from '../../game/config/whole_soundcfg';
import * as Ends from '../../game/proto/MessageBattle_pb';
import { S2C_SHENGWANG_TOKEN_RESPONSE } from '../../game/proto/MessageIm_pb';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import type { FakeServer } from '../driver/fakeServer';
import { timesHeard } from '../driver/transcript';
import { actors, arm, at, fields, type ModeName, monster, nodesIn, onBattle, player } from '../onBattle';

const ann = player(1, at(200, 200));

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
    assert.equal(timesHeard(battle, 'KQ_Airdrop_Tank'), Number(tellsBoss));
    assert.deepEqual([timesHeard(battle, /Ben/), timesHeard(battle, /Cleo/)], [0, Number(tellsPlayer)]);
  });
}

test('the menu of a raid offers the mates who are left, and one can be followed', async () => {
  const battle = await onBattle('raid', { Players: [ann, player(2, at(200, 100)), player(3, at(400, 200))] });
  await battle.tell({ Dies: [{ PlayerId: 2 }], MpUnders: [{ PlayerId: 1, Hp: 333 }] });
  await battle.rightZone.stroke('left', 'right');
  await battle.hears('Health 33.30%');
  await battle.focus('Position X:200, Y:200');
  await battle.slide('right');
  await battle.hears('Follow Cleo');
  await battle.doubleTap();
  await battle.wait(3);
  assert.ok(((await battle.sent('Moves')).at(-1)?.X ?? 0) > 210_000);
  assert.deepEqual(await battle.sent('PmAtts'), []);
});

test('the world boss counts its bosses, knows the own team, and can be left', async () => {
  const Players = [4, 2, 3, 1].map((id) =>
    player(id, { ...at(1400, 2900 - id * 30), Groupid: id === 2 ? 9 : 7 }),
  );
  const Monsters = [
    monster(5, 500, 500, { Tid: 10108 }),
    monster(6, 600, 500, { Tid: 10110 }),
    monster(7, 700, 500),
  ];
  const battle = await onBattle('boss', { Players, Monsters });
  await battle.hears('Bosses: 2');
  await battle.rightZone.stroke('left', 'right');
  await battle.focus('Position');
  for (const item of ['Boss, 2 in all', 'Follow Cleo', 'Follow Dan', 'Leave the battle']) {
    await battle.slide('right');
    await battle.hears(item);
  }
  await battle.doubleTap();
  assert.deepEqual(fields(await battle.sent('Quits'), 'PlayerId'), [[1]]);
});

test('the menu of survival has nothing to choose, and gives the hands back to the battle', async () => {
  const battle = await onBattle('survival', { Players: [ann, player(2, at(200, 100))] });
  await battle.rightZone.stroke('left', 'right');
  await battle.focus('Position');
  await battle.rightZone.tap();
  await battle.focus('Position');
  await battle.slide('right');
  await battle.hears(/^Back$/);
  assert.deepEqual(await battle.sent('PmAtts'), []);
  await battle.doubleTap();
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);
});

const ends: [ModeName, number, (server: FakeServer) => void][] = [
  ['raid', 18, (server) => server.says(Ends.S2C_BATTLE_END_RESPONSE)],
  ['survival', 24, (server) => server.says(Ends.S2C_FISH_GAME_END_RESPONSE)],
  ['boss', 31, (server) => server.says(Ends.S2C_BAMBOO_FIGHT_END_RESPONSE)],
  ['tower', 33, (server) => server.says(Ends.S2C_TOWER_RESULT_RESPONSE, { result: 1 })],
];

for (const [mode, reason, end] of ends) {
  test(`${mode}: the result tells the last reward, and nothing of the battle goes on`, async () => {
    const battle = await onBattle(mode, { Players: [ann], Monsters: [monster(5, 200, 300)] });
    for (const [type, tid] of [
      [reason, 201002],
      [reason, 201001],
      [2, 201003],
    ]) {
      battle.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type, list: [{ type: 2, tid, count: 22 }] });
    }
    const holding = battle.rightZone.hold(1);
    await battle.wait(0.5);
    end(battle.server);
    await holding;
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
    token(battle.server);
    await battle.wait(0.1);
    assert.deepEqual(voice.channel, { name: 'pregroup7', talks: true, listens: true });
    await battle.leftZone.stroke('down', 'up');
    assert.equal(voice.channel?.talks, false);
    for (const _state of ['deaf', 'on again']) await battle.leftZone.stroke('down', 'up');
  }
});

const inArena = player(1, at(1000, 1600));

test('hegemony tells who is out and how many are left, and marks every tenth kill', async () => {
  const battle = await onBattle('hegemony', {
    Players: [inArena, player(2, at(900, 1500)), player(3, at(1100, 1500))],
  });
  const kill = { PlayerIdAttack: 1, WeaponId: 11005 };
  await battle.tell({ Dies: [{ PlayerId: 2, ReviveNum: 1, ...kill, WeaponKillNum: 9 }] });
  await battle.hears(/^Ann defeated Ben$/);
  assert.equal(timesHeard(battle, /Victory/), 0);
  await battle.tell({ Dies: [{ PlayerId: 3, ...kill, WeaponKillNum: 10 }] });
  await battle.hears('Ann defeated Cleo,5 left');
  await battle.tell({
    MDies: [
      { MonsterId: 5, ...kill, WeaponKillNum: 20 },
      { MonsterId: 6, ...kill, PlayerIdAttack: 2 },
    ],
  });
  assert.equal(timesHeard(battle, 'KQ_Gun_Update_Victory_Far_2510'), 2);
});

test('a weapon that is picked up is wielded at once, and a late shot from the old one still hits', async () => {
  const battle = await onBattle('hegemony', {
    Players: [{ ...inArena, Weapons: [arm(12001), arm(16001)] }],
    Resources: [{ ResourceId: 3, ...at(1000, 1650), Resources: [{ Type: 101, Id: 12003, Sum: 1 }] }],
  });
  const Weapons = [arm(12003)];
  await battle.tell({
    Picks: [
      { PlayerId: 1, ResId: 3, WeaponIdLast: 12001, WieldWeaponId: 12003, Weapons, Hp: 900, HpMax: 1000 },
    ],
  });
  await battle.tell({ PmAtts: [{ PlayerId: 1, WeaponId: 12001, MonsterIdLocked: 5 }] });
  assert.deepEqual(fields(await battle.sent('PmUnders'), 'WeaponId', 'Hp'), [[12001, 900]]);
  await battle.rightZone.tap();
  await battle.rightZone.stroke('up', 'down');

  await battle.tell({
    Revives: [
      { PlayerId: 1, ...at(1000, 1600), DropWeaponId: 12003, WeaponId: 12001, Weapons: [arm(12001)] },
    ],
  });
  await battle.rightZone.tap();
  assert.deepEqual(fields(await battle.sent('PmAtts'), 'WeaponId').flat(), [12003, 16001, 12001]);
});

test('in hegemony an opponent is heard with whatever he has found, got back or brought along', async () => {
  const battle = await onBattle('hegemony', {
    Players: [inArena, player(2, { ...at(1100, 1600), Weapons: [arm(11002), arm(12001), arm(15001)] })],
    Resources: [{ ResourceId: 3, ...at(1100, 1650), Resources: [{ Type: 101, Id: 12003, Sum: 1 }] }],
    Monsters: [monster(5, 900, 1600)],
  });
  const ben = { PlayerId: 2, Hp: 1000, HpMax: 1000 };
  await battle.tell({
    Picks: [{ ...ben, ResId: 3, WeaponIdLast: 12001, Weapons: [arm(11002), arm(12003)] }],
  });
  await battle.tell({
    Revives: [{ ...ben, ...at(1100, 1600), DropWeaponId: 11002, Weapons: [arm(11001), arm(12003)] }],
  });
  for (const WeaponId of [12003, 11001, 12001]) {
    await battle.tell({ Atts: [{ PlayerId: 2, WeaponId, PlayerIdLock: 1 }] });
    const shot = whole_soundcfg[PvpArmscfg[WeaponId].remote_other_sound].china;
    assert.equal((await battle.hears(shot)).side, 'right');
  }
  await battle.tell({ PmAtts: [{ PlayerId: 2, WeaponId: 15001, MonsterIdLocked: 5 }] });
  assert.equal((await battle.hears(/Boom/)).side, 'left');
});

test('a closing door moves the player and holds him for a second; it wakes nobody from the dead', async () => {
  const battle = await onBattle('hegemony', { Players: [inArena], ChangeId: 10001 });
  const walking = battle.walk(90, 0.6);
  await battle.wait(0.3);
  await battle.sent('Moves');
  const Moves = [
    { PlayerId: 1, ...at(1100, 1700) },
    { PlayerId: 1, ...at(1000, 1610) },
  ];
  await battle.tell({ Mapchanges: [{ Tid: 10002 }], Moves });
  await battle.sent('Moves');
  await walking;
  await battle.rightZone.tap();
  assert.deepEqual(await battle.sent('PmAtts'), []);
  assert.deepEqual(fields(await battle.sent('Moves'), 'X', 'Y').at(-1), [1_100_000, 1_700_000]);
  await battle.wait(0.5);
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);

  await battle.tell({ Mapchanges: [{ Tid: 10004 }], Dies: [{ PlayerId: 1 }] });
  await battle.wait(1.5);
  await battle.rightZone.tap();
  assert.deepEqual(await battle.sent('PmAtts'), []);
});

test('who is stopped by a closing door tells no old place while he waits for the new one', async () => {
  const battle = await onBattle('hegemony', { Players: [inArena] });
  await battle.tell({ Mapchanges: [{ Tid: 10002 }] });
  assert.deepEqual(await battle.sent('Moves'), []);
});

test("of another's moves in one batch, hegemony follows the first and survival the last", async () => {
  for (const [mode, x] of [
    ['hegemony', 210],
    ['survival', 220],
  ] as const) {
    const battle = await onBattle(mode, { Players: [ann, player(2, at(200, 100))] });
    await battle.tell({ Moves: [210, 220].map((to) => ({ PlayerId: 2, ...at(to, 100) })) });
    await battle.wait(0.2);
    assert.equal(nodesIn(battle, 'player')[1].x, x, mode);
  }
});

test('at the world boss monsters use skills and hurt each other, and players leave', async () => {
  const Monsters = [monster(5, 250, 100, { Tid: 10108 }), monster(6, 150, 100)];
  const battle = await onBattle('boss', { Players: [ann, player(2, at(200, 100))], Monsters });
  const [skill] = Object.values(PvepSkillcfg);
  await battle.tell({
    MSkills: [{ MonsterId: 5, Skillid: skill.id }],
    MmUnders: [{ MonsterId: 6, MonsterIdAttack: 5, MHp: 70 }],
    Quits: [{ PlayerId: 1 }, { PlayerId: 2 }],
  });
  await battle.hears(whole_soundcfg[skill.sound].china);
  assert.deepEqual(actors(battle), ['playerFBPrefab', 'monster5', 'monster6']);
  assert.equal(nodesIn(battle, 'monster')[1].monsterHp, 70);
});
