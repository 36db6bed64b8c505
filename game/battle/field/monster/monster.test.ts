/*
 * Puts the own player and a few monsters on a battlefield and checks what his client sends, says
 * and sounds. The tests play the server by telling it messages, let seconds pass with wait or
 * relay, and read the results. What sent and said give is taken as what has come since the last
 * look, so a bare call to sent or doings throws away what came before. The own player has the
 * number 1, and roles are the numbers of states: 1 waits, 2 patrols, 4 searches, 5 pursues and 9
 * is unclaimed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { arm, at, monster, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';
import { PvepMonstercfg } from '../../../config/PvepMonstercfg';
import { distanceBetween } from '../geometry';

const ninja = 14003;
const tankBoss = 10101;

/** What it has been doing since the last look, and for whom, without repeats. */
async function doings(field: Field): Promise<string[]> {
  const all = (await field.sent('MMoves')).map(({ Role, Controller }) => `${Role} for ${Controller}`);
  // Neighbours that are alike are merged: 4, 4, 5, 5 gives two entries, but 4, 5, 4 keeps three,
  // so a return to an earlier state shows. The first is compared with undefined and stays.
  return all.filter((one, place) => one !== all[place - 1]);
}

test('it notices the player, turns, comes near with audible steps and attacks; his client confirms the hit', async () => {
  const field = await onSpot([1025, 1000], { Monsters: [monster(5, 875, 1000, { Tid: ninja })] });
  await field.relay(5);
  assert.deepEqual(await field.sent('MpAtts'), [], 'it is still beyond its range');
  await field.relay(3);
  assert.deepEqual(await doings(field), ['4 for 1', '5 for 1']);
  const step = await field.hears('KQ_Footstep');
  assert.equal(step.side, 'left');
  const [{ MonsterIdAttack, PlayerId, Hurt }] = await field.sent('MpUnders');
  assert.deepEqual([MonsterIdAttack, PlayerId, Hurt], [5, 1, 30]);
  assert.ok(field.sounds(/_Skills/).length > 0);

  await field.relay(2);
  assert.equal(field.own._lookEnemyNode?.name, 'monster5', 'however near it comes, it can be shot at');

  await field.tell({ Dies: [{ PlayerId: 1 }] });
  // Takes away the attacks sent before the death, so the next look covers what follows it.
  await field.sent('MpAtts');
  await field.relay(3);
  assert.deepEqual(await field.sent('MpAtts'), [], 'the dead are left alone');
});

test('a wall hides the player, whoever else stands between them, and no patrol leads through it', async () => {
  // Monster 5 is 170 from the player with the wall, y 1200 to 1250, between them; monster 6 stands
  // on the player's side of it.
  const Monsters = [monster(5, 750, 1290, { Tid: ninja }), monster(6, 750, 1170)];
  const field = await onSpot([750, 1120], { Monsters });
  const node = field.node('monster/monster5');
  await field.relay(1);
  const moves = (await field.sent('MMoves')).filter(({ MonsterId }) => MonsterId === 5);
  assert.deepEqual([...new Set(moves.map(({ Role }) => Role))], [2]);
  for (let second = 0; node && second < 90; second += 1) {
    await field.wait(1);
    const isInWall = node.x > 600 && node.x < 900 && node.y > 1200 && node.y < 1250;
    assert.ok(!isInWall, `${node.x}, ${node.y}`);
  }
});

test('it gives up the pursuit of a player who has got behind a wall', async () => {
  const field = await onSpot([750, 1170], { Monsters: [monster(5, 750, 1050, { Tid: ninja })] });
  await field.relay(2.5);
  // Going from 1170 to 1280 puts the wall between him and the hunter, which ends up waiting, role
  // 1.
  field.own.legs.standAt({ x: 750, y: 1280 });
  await field.relay(1);
  assert.deepEqual(await doings(field), ['4 for 1', '5 for 1', '1 for 1']);
});

test('it is claimed within its reach and let go once beyond it, also on the very edge', async () => {
  const field = await onSpot([1025, 1250], { Monsters: [monster(5, 1025, 1000)] });
  await field.wait(0.5);
  assert.equal((await doings(field)).at(-1)?.endsWith('for 1'), true);
  // At 250 he counted as 252.5 and was near. Now he is 298 away, counts as 300.5 with the error
  // that the monster adds, and is out of reach.
  field.own.legs.standAt({ x: 1025, y: 1298 });
  await field.wait(1);
  const releases = (await field.sent('MMoves')).filter(({ Controller }) => Controller === 0);
  assert.deepEqual(
    releases.map(({ Role }) => Role),
    [9],
  );
  await field.wait(1);
  assert.deepEqual(await doings(field), []);
});

test('another client takes it over: it follows the server, and is taken back when he lets it go', async () => {
  const field = await onSpot([1025, 1000], { Monsters: [monster(5, 1025, 880, { Tid: ninja })] });
  await field.wait(0.5);
  const move = (x: number, Controller: number) =>
    field.tell({ MMoves: [{ MonsterId: 5, ...at(x, 880), Role: Controller ? 5 : 9, Controller }] });
  await move(1100, 2);
  await doings(field);
  // The attack is player 2's to confirm; this client knows him as the driver and stays silent, and
  // it leaves the monster at 1100 instead of pursuing.
  await field.tell({ MpAtts: [{ MonsterId: 5, PlayerIdLocked: 2 }] });
  await field.wait(3);
  assert.equal(field.node('monster/monster5')?.x, 1100);
  assert.deepEqual([await doings(field), await field.sent('MpUnders')], [[], []]);
  await move(1100, 0);
  await field.wait(3);
  assert.deepEqual(await doings(field), ['4 for 1', '5 for 1']);

  await move(1100, 2);
  await doings(field);
  field.own.legs.standAt({ x: 300, y: 300 });
  // This second message clears a player who was noted as waiting while he was still near. He is
  // now about 988 away, so when player 2 lets go nobody here claims the monster.
  await move(1100, 2);
  await move(1100, 0);
  await field.wait(0.5);
  assert.deepEqual(await doings(field), [], 'who has walked off meanwhile has nothing to let go');
});

test('it breathes while it waits, and not when it hunts or is dead', async () => {
  const field = await onSpot([1025, 1000], { Monsters: [monster(5, 1025, 600)] });
  const does = (Role: number) =>
    field.tell({ MMoves: [{ MonsterId: 5, ...at(1025, 600), Role, Controller: 2 }] });
  // The first 1 starts the breath, the next two find it going, 5 ends it and the last 1 starts it
  // anew: two in all.
  for (const role of [1, 1, 1, 5, 1]) await does(role);
  assert.equal(field.sounds(/_Marker/).length, 2);
  await field.tell({ MDies: [{ MonsterId: 5, PlayerIdAttack: 2 }] });
  assert.equal(field.sounds(/Defeated|ALLKill/).length, 1, 'the cue of a kill is for the killer');
  // The effect hangs under animation, not under the monster, so it outlives the node and is itself
  // gone a second later.
  assert.equal(field.node('animation')?.children.length, 1);
  await field.wait(1);
  assert.deepEqual([field.node('monster')?.children, field.node('animation')?.children], [[], []]);
});

test('every hit sounds; its health is told when an own hit changes the band, and is true when it is seen again', async () => {
  const field = await onSpot([1025, 1000, 180], { Monsters: [monster(5, 1025, 1100)] });
  const hit = (percent: number, PlayerIdAttack = 1) =>
    field.tell({ PmUnders: [{ MonsterId: 5, MHp: 5 * percent, PlayerIdAttack }] });
  for (const health of [90, 80, 60, 50]) await hit(health);
  // Player 2 made this hit, so the drop to 50 points isn't told at once; it comes out when the own
  // player turns.
  await hit(10, 2);
  assert.deepEqual(field.sounds(/Hitmarker/), Array(5).fill('KQ_Hitmarker_3P_P_0'));
  const bands = () => field.said().map((text) => text.split(', ')[1]);
  assert.deepEqual(bands(), ['grazed', 'wounded']);
  field.own.node.angle = 0;
  await field.wait(0.1);
  assert.deepEqual(bands(), ['nearly dead']);

  // Role 9 makes the presence forget the band that it told last, so the band is told again; the
  // health behind it must have stayed.
  await field.tell({ MMoves: [{ MonsterId: 5, ...at(1025, 1100), Role: 9, Controller: 0 }] });
  await field.rightZone.slide('down');
  assert.deepEqual(bands(), ['nearly dead'], 'being let go heals nobody');
});

test('a grenade is heard to burst once, also when its target is dead before that', async () => {
  // Player 2 must carry the grenade: playerAttack looks the weapon up among those he has been seen
  // with, and without it nothing would burst.
  const Players = [player(2, { ...at(1200, 1000), Weapons: [arm(12001), arm(15001)] })];
  for (const secondsLeft of [0.1, 0.5]) {
    const field = await onSpot([1025, 1000], { Players, Monsters: [monster(5, 925, 1000)] });
    await field.tell({ PmAtts: [{ PlayerId: 2, WeaponId: 15001, MonsterIdLocked: 5 }] });
    await field.wait(secondsLeft);
    await field.tell({ MDies: [{ MonsterId: 5, PlayerIdAttack: 2 }] });
    await field.wait(1);
    assert.equal(field.sounds(/Boom/).length, 1, `dead after ${secondsLeft} s`);
  }
});

test('a boss who comes is announced three times, or until he has gone; one of an unknown kind is skipped', async () => {
  const field = await onSpot([1025, 1000], { Monsters: [monster(4, 200, 200, { Tid: tankBoss })] });
  await field.tell({
    MInits: [monster(9, 300, 300, { Tid: 77 }), monster(5, 1800, 1400, { Tid: tankBoss })],
  });
  // Monster 4 was there from the start and isn't announced, and 9 has no row, so the three lines
  // are those of monster 5.
  await field.wait(7);
  assert.deepEqual(
    field.said().map((text) => /^Boss! .+, Factory$/.test(text)),
    [true, true, true],
  );
  await field.tell({ MInits: [monster(6, 1800, 200, { Tid: tankBoss })] });
  await field.tell({ MDisappears: [{ MonsterId: 6 }] });
  await field.wait(7);
  assert.match(field.said().join('|'), /^Boss! .+, Forest\|[^|]+ has left$/);
  assert.deepEqual(
    field.node('monster')?.children.map(({ name }) => name),
    ['monster4', 'monster5'],
  );
});

test('a trap is laid beside the player, and a double changes places with its master', async () => {
  const [master, double, bomber, trap] = [10108, 10109, 10110, 10111];
  const Monsters = [monster(1, 1000, 700, { Tid: master }), monster(2, 1200, 500, { Tid: bomber })];
  const field = await onSpot([1000, 500], { mode: 'boss', Monsters });
  // Gives the server time to name this client as the driver of the summoners; summon reads that
  // from _controlPlayerID.
  await field.relay(0.5);
  const summoned = (id: number, kind: number, ParentId: number) => ({
    ...monster(id, 900, 700, { Tid: kind }),
    ParentId,
    Frame: 5,
  });
  await field.tell({ MInits: [summoned(3, double, 1), summoned(4, trap, 2), summoned(5, trap, 66)] });
  await field.wait(0.1);
  const apart = (id: number, x: number, y: number) =>
    distanceBetween(field.node(`monster/monster${id}`) ?? { x: 0, y: 0 }, { x, y });
  // The double lands on the master's spot. An offset of up to 75 on each axis comes to at most
  // about 106, hence 110 for the master; 85 for the trap makes about 120, hence 125.
  assert.ok(apart(3, 1000, 700) < 1 && apart(1, 900, 700) < 110 && apart(4, 1000, 500) < 125);
  assert.ok(apart(5, 900, 700) < 1, 'without its summoner it is where the server says');
  assert.equal(field.node('player/playerFBPrefab/line')?.active, true);
  await field.wait(0.2);
  assert.ok((await field.sent('MMoves')).some(({ MonsterId }) => MonsterId === 4));
  assert.equal(PvepMonstercfg[trap].bt_distance, 0, 'the table stays as it is');
});

test('a double that draws the lock on itself bears its mark', async (t) => {
  const field = await onSpot([1000, 500], {
    mode: 'boss',
    Monsters: [monster(1, 1000, 700, { Tid: 10108 })],
  });
  await field.relay(0.5);
  // The master is the nearer one and is locked first; this chance then takes the lock away.
  t.mock.method(field.machine.platform, 'random', () => 0.7);
  const double = { ...monster(3, 900, 690, { Tid: 10109 }), ParentId: 1, Frame: 5 };
  await field.tell({ MInits: [double] });
  await field.wait(0.2);
  // By now the 0.03 seconds are over, the two have changed places and the lock has passed on; the
  // mark must be off the master and on the double.
  const marks = [1, 3].map((id) => field.node(`monster/monster${id}/lock`)?.opacity);
  assert.deepEqual([field.own._lookEnemyNode?.name, marks], ['monster3', [0, 255]]);
});
