/*
 * Uses the things a player carries or finds: medical kits, grenades, the drone, loot and the exit.
 * An item goes through two steps: the gesture sends a PmAtts record, and the effect starts when
 * the server sends it back, which echo plays. Loot is asked for with Picks and is gone once a
 * record says who has it. Some tests let the player fall between a question and its answer, where
 * neither the item nor the exit may be taken as used.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gameFBDataModel } from '../../game/battle/gameFBDataModel';
import { S2C_FISH_GAME_END_RESPONSE } from '../../game/proto/MessageBattle_pb';
import { S2C_PVE_GROUP_START_RESPONSE } from '../../game/proto/MessagePveGroup_pb';
import type { FakeServer } from '../driver/fakeServer';
import { timesHeard } from '../driver/transcript';
import { arm, at, type Battle, fields, monster, onBattle, player, startTime } from '../onBattle';

const refused = 'KQ_UI_Property_CD';
const ann = (...items: ReturnType<typeof arm>[]) =>
  player(1, { ...at(350, 200), Weapons: [arm(12001), ...items] });
/**
 * Plays the server's consent to the use of an item: the same weapon and target that the game has
 * asked with.
 */
const echo = (WeaponId: number, MonsterIdLocked: number) => ({
  PmAtts: [{ PlayerId: 1, WeaponId, MonsterIdLocked }],
});
/**
 * A target of -1 stands for the player himself, as with the kit, -2 for a place chosen for the
 * drone, and 0 for nobody.
 */
const attacks = async (battle: Battle) => fields(await battle.sent('PmAtts'), 'WeaponId', 'MonsterIdLocked');

test('a medical kit heals by way of the server, has a time between uses, and runs out', async () => {
  // Num is multiplied by Random like other values, so 2 * 7 means two kits.
  const Players = [{ ...ann(arm(16001, { Num: 2 * 7 })), Random: 7, Hp: 300 }];
  const battle = await onBattle('raid', { Players });
  // In each round the first stroke uses a kit and the second comes too soon. Moving the server's
  // clock on by two minutes ends the time between uses without waiting for it.
  for (const minutes of [2, 4]) {
    await battle.rightZone.stroke('up', 'down');
    await battle.rightZone.stroke('up', 'down');
    assert.deepEqual(await attacks(battle), [[16001, -1]]);
    await battle.tell(echo(16001, -1));
    assert.deepEqual(fields(await battle.sent('PmUnders'), 'WeaponId', 'MonsterId'), [[16001, -1]]);
    // The health rises with this record from the server and not with the stroke.
    await battle.tell({ PmUnders: [{ MonsterId: -1, PlayerIdAttack: 1, Hp: 875 }] });
    await battle.tell({ Stime: startTime + minutes * 60_000 });
  }
  await battle.rightZone.stroke('up', 'down');
  assert.deepEqual(await attacks(battle), []);
  // One refusal in each round for haste, and a third because both kits are used up.
  assert.equal(timesHeard(battle, refused), 3);
  await battle.rightZone.stroke('left', 'right');
  await battle.hears('Health 87.50%');
});

test('who reaches for a kit or a grenade and has brought none hears so', async () => {
  const battle = await onBattle('raid', { Players: [ann()] });
  await battle.rightZone.stroke('up', 'down');
  await battle.rightZone.stroke('down', 'up');
  assert.equal(timesHeard(battle, refused), 2);
});

test('a grenade hits all around its target; players only once the peace is over', async () => {
  const battle = await onBattle('survival', {
    Players: [ann(arm(15001)), player(2, at(250, 380))],
    Monsters: [monster(5, 350, 380)],
  });
  await battle.wait(0.3);
  // Monster 6 is 140 from the target and within the blast; monster 7 is 160 away and outside it.
  // Ben, at 100, is near enough but spared by the peace.
  await battle.tell({ MInits: [monster(6, 490, 380, { Hp: 120 }), monster(7, 350, 540)] });
  await battle.rightZone.stroke('down', 'up');
  assert.deepEqual(await attacks(battle), [[15001, 5]]);
  await battle.tell(echo(15001, 5));
  assert.equal(fields(await battle.sent('PmUnders'), 'MonsterId', 'MHp').join(' '), '5,500 6,120');
  assert.deepEqual(await battle.sent('Unders'), []);
  await battle.hears('KQ_Property_Grenade_Boom');

  await battle.tell({ Mapchanges: [{ Tid: 10002 }] });
  // The target is now Ben at (250, 380). Monster 5 is 100 from him and is hit, while monster 6 is
  // 240 away.
  await battle.tell({ Atts: [{ PlayerId: 1, WeaponId: 15001, PlayerIdLock: 2 }] });
  assert.deepEqual(fields(await battle.sent('Unders'), 'PlayerId'), [[2]]);
  assert.deepEqual(fields(await battle.sent('PmUnders'), 'MonsterId'), [[5]]);

  // There is no monster 99, so the blast has no middle and hits nobody.
  await battle.tell(echo(15001, 99));
  assert.deepEqual(await battle.sent('PmUnders'), []);
});

test('a grenade is not thrown beyond its reach', async () => {
  // The monster is 240 ahead. A throw over 180 was accepted in the test before.
  const battle = await onBattle('raid', { Players: [ann(arm(15001))], Monsters: [monster(5, 350, 440)] });
  await battle.wait(0.3);
  await battle.rightZone.stroke('down', 'up');
  await battle.hears(refused);
  assert.deepEqual(await attacks(battle), []);
});

test('the drone offers the places of the map, and leads when the server has taken it', async () => {
  const battle = await onBattle('raid', { Players: [ann(arm(15003))] });
  await battle.rightZone.stroke('down', 'up');
  await battle.hears('Fountain');
  // The last of nine is on the second page.
  for (let place = 1; place < 9; place++) await battle.slide('right');
  await battle.doubleTap();
  assert.deepEqual(await attacks(battle), [[15003, -2]]);
  // The choice alone does not set her walking; the way begins with the echo.
  assert.deepEqual(await battle.sent('Moves'), []);
  await battle.tell(echo(15003, -2));
  assert.deepEqual(fields(await battle.sent('PmUnders'), 'MonsterId'), [[-2]]);
  assert.notDeepEqual(await battle.sent('Moves'), []);

  // A step of her own ends the leading. The first reading takes away the moves of that step, and
  // the second shows that no more follow.
  await battle.walk(90, 0.1);
  await battle.sent('Moves');
  assert.deepEqual(await battle.sent('Moves'), []);
});

test('the drone says so where it knows no place', async () => {
  const Players = [ann(arm(15003))];
  // The start message names a map for which the drone has no places. It has to come before the
  // battle begins.
  const before = (server: FakeServer) => void server.says(S2C_PVE_GROUP_START_RESPONSE, { Mapid: 10006 });
  const battle = await onBattle('raid', { Players }, { before });
  await battle.rightZone.stroke('down', 'up');
  await battle.hears('No places are known here.');
});

test('the drone leads to the place that was chosen', async () => {
  // The farm at (300, 1300) is about 1100 units away. At 200 a second that takes some 6 s, while a
  // speed of 22 would need 50 and miss the limit of 30.
  const battle = await onBattle('raid', { Players: [{ ...ann(arm(15003)), Speed: 200 }] });
  await battle.rightZone.stroke('down', 'up');
  await battle.choose('Farm');
  await battle.tell(echo(15003, -2));
  await battle.hears('Arrived', 30);
  await battle.rightZone.stroke('left', 'right');
  await battle.focus('Position X:300, Y:1300');
});

test('who falls while he chooses a place keeps his drone', async () => {
  const battle = await onBattle('hegemony', { Players: [ann(arm(15003))] });
  await battle.rightZone.stroke('down', 'up');
  await battle.wait(1);
  // The list of places is open when the death arrives. It must close, so that the double tap below
  // chooses nothing.
  await battle.tell({
    Dies: [{ PlayerId: 1, ReviveNum: 2 }],
    Revives: [{ PlayerId: 1, ...at(200, 300), Hp: 1000, HpMax: 1000 }],
  });
  await battle.doubleTap();
  assert.deepEqual(await attacks(battle), []);

  await battle.wait(10);
  await battle.tell();
  await battle.rightZone.stroke('down', 'up');
  await battle.wait(1);
  await battle.doubleTap();
  // No drone was spent on the broken choice, so the same stroke opens the list again and its first
  // place is taken.
  assert.deepEqual(await attacks(battle), [[15003, -2]]);
});

/**
 * Lies 60 ahead of Ann, near enough to be picked up without a step.
 */
const loot = (ResourceId: number, Id: number) => ({
  ResourceId,
  ...at(350, 260),
  Resources: [{ Type: 2, Id, Sum: 1 }],
});

test('loot in reach is picked up, but not once another has taken it', async () => {
  const battle = await onBattle('raid', {
    Players: [ann(), player(2, at(300, 300))],
    Resources: [loot(3, 201001)],
  });
  await battle.wait(0.3);
  await battle.leftZone.doubleTap();
  assert.deepEqual(fields(await battle.sent('Picks'), 'PlayerId', 'ResId'), [[1, 3]]);
  // Her own request does not remove the loot; this record does, though it names the other player.
  await battle.tell({ Picks: [{ PlayerId: 2, ResId: 3 }] });
  await battle.leftZone.doubleTap();
  assert.deepEqual(await battle.sent('Picks'), []);
});

test('loot is picked up by a thumb that strays between its taps, on a phone that is held upright, too', async () => {
  const battle = await onBattle('raid', { Players: [ann()], Resources: [loot(3, 201001)] });
  await battle.wait(0.3);
  // The two taps land 240 apart, and each lasts 0.05 s with as long a pause after it. They must
  // still count as one double tap.
  for (const y of [-120, 120]) {
    battle.machine.touch('start', 1, { x: -500, y });
    await battle.wait(0.05);
    battle.machine.touch('end', 1, { x: -500, y });
    await battle.wait(0.05);
  }
  assert.deepEqual(fields(await battle.sent('Picks'), 'ResId'), [[3]]);
});

test('survival asks before the exit is taken', async () => {
  // Left over from an exit in the tower.
  gameFBDataModel.userQucikExit = true;
  const battle = await onBattle('survival', { Players: [ann()], Resources: [loot(3, 206006)] });
  await battle.wait(0.3);
  await battle.leftZone.doubleTap();
  await battle.hears('Take the exit');
  await battle.choose('Stay');
  assert.deepEqual(await battle.sent('Picks'), []);
  // Staying has to clear the mark that was set before the battle, or a later end would be taken
  // for an exit.
  assert.equal(gameFBDataModel.userQucikExit, false);

  await battle.leftZone.doubleTap();
  await battle.choose('Leave');
  assert.deepEqual(fields(await battle.sent('Picks'), 'ResId'), [[3]]);
  assert.equal(gameFBDataModel.userQucikExit, true);
});

/**
 * Death and revival share a batch, and the new place is far from the exit at (350, 260).
 */
const fall = {
  Dies: [{ PlayerId: 1, ReviveNum: 1 }],
  Revives: [{ PlayerId: 1, ...at(1025, 2000), Hp: 1000, HpMax: 1000 }],
};

test('who falls at the exit is asked no longer, and has not got out whatever he has answered', async () => {
  // Once the question is still open when she falls, and once she has said that she will leave but
  // the server has not yet let her out.
  for (const hasAnswered of [false, true]) {
    const battle = await onBattle('survival', { Players: [ann()], Resources: [loot(3, 206006)] });
    await battle.wait(0.3);
    await battle.leftZone.doubleTap();
    await battle.hears('Take the exit');
    if (hasAnswered) await battle.choose('Leave');
    await battle.tell(fall);
    await battle.wait(6);
    await battle.rightZone.tap();
    // The shot shows that the question no longer holds the hands. It has no target because there
    // are no monsters.
    assert.deepEqual(await attacks(battle), [[12001, 0]]);
    battle.server.says(S2C_FISH_GAME_END_RESPONSE);
    await battle.hears('The battle is over');
    // An answer given before the fall must not turn the end of the battle into an escape.
    assert.equal(timesHeard(battle, 'KQ_UI_Global_WinOut'), 0);
  }
});
