/*
 * Checks that the game and the server stay in step: when batches are sent and how they are
 * numbered, how the records of a batch take effect, and what a snapshot replaces. The snapshot is
 * the turning point, since nothing is sent or shown before it and a later one clears the field and
 * the state of the hands. After it, tell plays the server's batches, while sent and batches show
 * what the game has answered. Deaths and revivals run through many of the tests because they tie
 * the hands and must do so across batches and snapshots.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { enemyFBPrefab } from '../../game/battle/field/monster/enemyFBPrefab';
import { globalData } from '../../game/Manager/core/globalData';
import { network } from '../../game/net/network';
import { S2C_BATTLE_MATCH_RESPONSE } from '../../game/proto/MessageBattle_pb';
import { C2S_PVE_GROUP_REJOIN_REQUEST } from '../../game/proto/MessagePveGroup_pb';
import { sceneOf } from '../driver/backstage';
import { hasHeard, timesHeard } from '../driver/transcript';
import { actors, arm, at, fields, monster, nodesIn, onBattle, player, startTime } from '../onBattle';

const ann = player(1, at(300, 200));

test('nothing is sent before the snapshot; then twelve batches a second, counted from its frame', async () => {
  const battle = await onBattle('raid');
  // Neither this monster nor the tap may leave a trace, for without a snapshot there is no field
  // for them.
  await battle.tell({ MInits: [monster(5, 300, 300)] });
  await battle.rightZone.tap();
  assert.equal(battle.server.asked(C2S_PVE_GROUP_REJOIN_REQUEST).length, 1);
  assert.deepEqual([battle.batches(), actors(battle)], [[], []]);

  await battle.snapshot({ Frame: 500, Players: [ann] });
  await battle.tell({ Frame: 620, Stime: startTime + 5 });
  await battle.wait(1);
  const batches = battle.batches();
  // The count starts at the snapshot's 500 and reaches 511 after a second. The server's later
  // Frame of 620 does not move it, though its Stime is taken over.
  assert.deepEqual(
    fields(batches, 'Frame').flat(),
    Array.from({ length: 12 }, (_, sent) => 500 + sent),
  );
  assert.deepEqual(fields(batches, 'Stime', 'Sum')[0], [startTime + 5, 1]);
});

test('no batches pile up while a connection is being made', async () => {
  const battle = await onBattle('raid', { Players: [ann] });
  network._sock = { state: 'connecting', send() {}, close() {} };
  await battle.walk(90, 1);
  assert.deepEqual(globalData.GlobalData_network_SendArr, []);
});

test('steps are told while they last, the stop once, and one roll a batch', async () => {
  const battle = await onBattle('raid', { Players: [ann] });
  await battle.walk(90, 1);
  const moves = await battle.sent('Moves');
  assert.ok(moves.length >= 12);
  const { X, Y, Angle } = moves[moves.length - 1];
  // A walk at 90 leaves X alone and raises Y from 200, here to somewhere between 215 and 235 after
  // a second.
  assert.deepEqual([X, Angle], [300_000, 1]);
  assert.ok(Y > 215_000 && Y < 235_000, `${Y}`);
  // The stop was among the moves just read. Standing still sends nothing more.
  assert.deepEqual(await battle.sent('Moves'), []);

  await battle.leftZone.stroke('left', 'right');
  await battle.wait(0.7);
  // The roll has carried him 40 units, from 300 to 340.
  assert.equal((await battle.sent('Moves')).at(-1)?.X, 340_000);
  await battle.leftZone.stroke('right', 'left');
  await battle.wait(0.3);
  await battle.leftZone.stroke('up', 'down');
  // Three rolls give three records, though each one lasts longer than a batch.
  assert.deepEqual(fields(await battle.sent('Rolls'), 'RollTo').flat(), [1, 2, 3]);
});

test('nobody is on the field twice, and a second snapshot takes the place of the first', async () => {
  const loot = { ...at(300, 500), Resources: [{ Type: 2, Id: 201001, Sum: 1 }] };
  const battle = await onBattle('raid', {
    Players: [ann, player(2, at(400, 200))],
    Monsters: [monster(5, 300, 300), monster(6, 400, 400)],
    Resources: [{ ResourceId: 3, ...loot }],
  });
  // All three are on the field already, and the list below must not grow by them.
  await battle.tell({
    Inits: [ann, player(2, at(400, 200))],
    MInits: [monster(5, 300, 300)],
  });
  assert.deepEqual(actors(battle), ['playerFBPrefab', 'player2', 'monster5', 'monster6', 'resource3']);

  const holding = battle.rightZone.hold(2);
  await battle.wait(0.5);
  // The snapshot comes in the middle of held fire and leaves out Ben, monster 5 and the loot. They
  // must go, and the fire must stop although the thumb is still down.
  await battle.snapshot({ Frame: 900, Players: [ann], Monsters: [monster(6, 300, 300)] });
  await battle.sent('PmAtts');
  await holding;
  assert.deepEqual(actors(battle), ['playerFBPrefab', 'monster6']);
  assert.deepEqual(await battle.sent('PmAtts'), []);
  const frames = fields(battle.batches(), 'Frame').flat();
  // About 1.5 s remain after the snapshot, or 18 batches at twelve a second. If the old stream ran
  // on beside the new one there would be about 36.
  assert.ok(frames.length - frames.indexOf(900) < 24, 'one stream of batches');

  await battle.rightZone.tap();
  assert.deepEqual(fields(await battle.sent('PmAtts'), 'MonsterIdLocked'), [[6]]);
});

test("a raid's batch is heard in its order: who comes is there for the rest, a dead monster attacks no more", async () => {
  const battle = await onBattle('raid', {
    Players: [ann, player(2, at(400, 200))],
    Monsters: [monster(5, 300, 100)],
  });
  await battle.wait(1);
  const since = battle.heard.length;
  // Monster 5 dies and monster 6 arrives in this batch, and both are named in the hits and
  // attacks. Just one of each may sound, that of monster 6. Player 3 arrives here too and is
  // already heard shooting, reloading, changing and rolling.
  await battle.tell({
    MInits: [monster(6, 200, 100)],
    MDies: [{ MonsterId: 5, PlayerIdAttack: 2 }],
    PmUnders: [5, 6].map((MonsterId) => ({ MonsterId, PlayerIdAttack: 2, MHp: 400 })),
    MpAtts: [5, 6].map((MonsterId) => ({ MonsterId, PlayerIdLocked: 1 })),
    Inits: [player(3, at(200, 200))],
    Dies: [{ PlayerId: 2 }],
    PmAtts: [{ PlayerId: 3, WeaponId: 12001 }],
    MpUnders: [{ PlayerId: 1, Hp: 900 }],
    Reloads: [{ PlayerId: 3, WeaponId: 12001 }],
    Changes: [{ PlayerId: 3, WeaponId: 11001 }],
    Rolls: [{ PlayerId: 3, RollTo: 1 }],
  });
  assert.deepEqual(
    battle.heard.slice(since).map(({ sound }) => sound),
    [
      'KQ_Enemy_Defeated_BBBBB_ND',
      'KQ_Hitmarker_3P_P_0',
      'KQ_BossA_Skills_BBBBB',
      'KQ_UI_Player_Fall',
      'KQ_UI_Global_Revive',
      'KQ_Gun_TPP_Distance_Mid_Free',
      'KQ_UI_UnderAttack_0',
      'KQ_PlayerHealthUI_Cn_Amsr',
      'KQ_Gun_reload1',
      'KQ_Gun_change1',
      'KQ_3P_Roll_4',
    ],
  );
});

test('records that make no sense cost nothing of their batch', async () => {
  // A factor and a highest health of 0 would lead to divisions by zero, and the first weapon has a
  // number that no gun bears. The batch adds unknown kinds and ids that are not on the field.
  const battle = await onBattle('survival', {
    Players: [{ ...ann, Random: 0, HpMax: 0, WeaponId: 4, Weapons: [{ Tid: 99, Lv: 1 }, arm(12001)] }],
  });
  await battle.tell({
    MInits: [monster(4, 300, 300, { Tid: 77 })],
    MDies: [{ MonsterId: 0 }, { MonsterId: 4 }],
    MMoves: [{ MonsterId: 4 }, { MonsterId: 55 }],
    PmUnders: [{ MonsterId: -1, PlayerIdAttack: 1, Hp: 5 }, { MonsterId: -2 }, { MonsterId: 4 }],
    PmAtts: [{ PlayerId: 1, WeaponId: 15001, MonsterIdLocked: -2 }, { PlayerId: 9 }],
    Dies: [{ PlayerId: 9, PlayerIdAttack: 1 }],
    Picks: [{ PlayerId: 1, ResId: 8 }],
    Mapchanges: [{ Tid: 3 }],
    Changes: [{ PlayerId: 1, WeaponId: 5 }],
  });
  await battle.hears('Mid-range Y3, 48 rounds');
  await battle.rightZone.stroke('left', 'right');
  // Health of a player whose highest is 0 must be read as a number.
  await battle.hears('Health 0.00%');
});

test('a record that breaks its actor is reported, and the rest of its batch counts', async (t) => {
  const battle = await onBattle('raid', { Players: [ann], Monsters: [monster(5, 300, 600)] });
  // The death of the monster now throws. The mock belongs to this test's context and is undone
  // when the test ends.
  t.mock.method(enemyFBPrefab.prototype, 'enemyDie', () => assert.fail('It breaks'));
  const batch = { MDies: [{ MonsterId: 5 }], MpUnders: [{ PlayerId: 1, Hp: 900 }] };
  // The error must come out of tell and not be swallowed, while the hit on Ann in the same batch
  // is still heard.
  await assert.rejects(battle.tell(batch), /It breaks/);
  assert.ok(hasHeard(battle, /UnderAttack/));
});

test('a fallen raider is told so and can do nothing more, also after a snapshot', async () => {
  const battle = await onBattle('raid', { Players: [ann] });
  const fighting = Promise.all([battle.rightZone.hold(1), battle.walk(90, 1)]);
  await battle.wait(0.5);
  await battle.tell({ Dies: [{ PlayerId: 1 }] });
  // The first round falls in the middle of firing and walking. The second, with null, is a
  // snapshot that shows her with 0 Hp.
  for (const comeBack of [fighting, null]) {
    if (!comeBack) await battle.snapshot({ Players: [{ ...ann, Hp: 0 }] });
    // Takes away what was sent before the fall, so that the empty lists below speak of the time
    // after it.
    await Promise.all([battle.sent('PmAtts'), battle.sent('Moves')]);
    await battle.hears('You have fallen');
    // The thumbs from before the fall must be lifted before new gestures begin.
    await comeBack;
    await battle.rightZone.hold(0.5);
    await battle.leftZone.stroke('left', 'right');
    await battle.walk(90, 0.3);
    for (const list of ['PmAtts', 'Rolls', 'Moves'] as const)
      assert.deepEqual(await battle.sent(list), [], list);
  }
});

test('where players are revived only the last death is told as a fall, whoever has dealt it', async () => {
  for (const [mode, PlayerIdAttack] of [
    ['survival', 0],
    ['survival', 2],
    ['boss', 0],
  ] as const) {
    const battle = await onBattle(mode, { Players: [ann, player(2, at(400, 400))] });
    for (const ReviveNum of [1, 0]) {
      await battle.tell({ Dies: [{ PlayerId: 1, PlayerIdAttack, ReviveNum }] });
      await battle.wait(3);
      // The count runs over the whole battle: 0 after the death with a revival left, 1 after the
      // last one.
      assert.equal(timesHeard(battle, /You have fallen/), 1 - ReviveNum, mode);
    }
  }
});

test('who dies with lives left is away for a moment, and comes back where the server says', async () => {
  const battle = await onBattle('survival', { Players: [ann, player(2, at(400, 400))], ChangeId: 10002 });
  await battle.tell({
    Dies: [{ PlayerId: 1, PlayerIdAttack: 2, ReviveNum: 2 }],
    Revives: [{ PlayerId: 1, ...at(200, 300), Hp: 1000, HpMax: 1000 }],
  });
  await battle.hears('Ben defeated Ann');
  // The revival has arrived with the death, but it takes effect later. Until then a tap does
  // nothing.
  await battle.rightZone.tap();
  assert.deepEqual(await battle.sent('PmAtts'), []);
  await battle.wait(6);
  assert.deepEqual(fields(await battle.sent('Moves'), 'X', 'Y').at(-1), [200_000, 300_000]);
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);
  assert.equal(timesHeard(battle, /fallen/), 0);
});

test('a snapshot frees the hands of one who lay dead', async () => {
  const battle = await onBattle('survival', { Players: [ann] });
  await battle.tell({ Dies: [{ PlayerId: 1, ReviveNum: 2 }] });
  // No revival is sent here, so the snapshot alone has to lift what the death has tied.
  await battle.snapshot({ Players: [ann] });
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);
});

test('a battle without a snapshot is asked for again, and never given up while the server says to try again', async () => {
  const battle = await onBattle('raid');
  await battle.hears('Waiting for the server', 12);
  assert.equal(battle.server.asked(C2S_PVE_GROUP_REJOIN_REQUEST).length, 2);
  // Twelve answers, five seconds apart, stretch the wait to a minute, and each must put off the
  // moment of giving up.
  for (let seconds = 0; seconds < 60; seconds += 5) {
    battle.server.says(S2C_BATTLE_MATCH_RESPONSE, { result: 0 });
    await battle.wait(5);
  }
  await battle.snapshot({ Players: [ann] });
  const before = battle.heard.length;
  // A timer left over from the waiting would go off in these 40 s and speak, open the panel or
  // leave the scene.
  await battle.wait(40);
  assert.deepEqual(
    [sceneOf(battle), globalData.GlobalData_ReConetPanel, timesHeard(battle, /Waiting/, before)],
    ['GameFBPveScene', false, 0],
  );
});

test('a place off the map is told only in a raid, and its echo puts the player back where he began', async () => {
  for (const [mode, isTold] of [
    ['raid', true],
    ['survival', false],
  ] as const) {
    const battle = await onBattle(mode, { Players: [ann] });
    // Ann is put outside the map by hand, since walking alone might not get her there.
    nodesIn(battle, 'player')[0].x = -5;
    await battle.walk(0, 0.2);
    assert.equal((await battle.sent('Moves')).length > 0, isTold, mode);
    // The record names no place, and she must go back to where she began, (300, 200), and tell so
    // in both modes.
    await battle.tell({ Moves: [{ PlayerId: 1 }] });
    assert.deepEqual(fields(await battle.sent('Moves'), 'X', 'Y'), [[300_000, 200_000]], mode);
  }
});
