/*
 * Fires, changes and reloads guns in staged battles and checks what the player hears and what the
 * game tells the server. A gesture leads to a record in a batch, which sent hands out once: a
 * later call for the same list gives just what has come since. The server's answer is played with
 * tell, and several effects, such as a new gun in hand, a filled clip or the hits of a shot, wait
 * for it. Most tests begin with range, which sets one monster at a given distance ahead.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Traininglvcfg } from '../../game/config/Traininglvcfg';
import { S2C_ROLE_CARD_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { S2C_TRAINING_LIST_RESPONSE } from '../../game/proto/MessageTraining_pb';
import type { FakeServer } from '../driver/fakeServer';
import { timesHeard } from '../driver/transcript';
import { arm, at, fields, monster, onBattle, player, startTime, type ToldPlayer } from '../onBattle';

const shot = 'KQ_Gun_Distance_Mid_Free';
const weak = 'KQ_Gun_Harm_Low';

/** Ann in a raid, with a monster so far straight ahead of her. */
async function range(distance: number | null, ann: ToldPlayer = {}, before?: (server: FakeServer) => void) {
  // Null leaves the raid without monsters. Otherwise the monster shares her X and stands that far
  // up in Y: a distance of 100 puts it at (300, 300).
  const Monsters = distance === null ? [] : [monster(5, 300, 200 + distance)];
  const battle = await onBattle(
    'raid',
    { Players: [player(1, { ...at(300, 200), ...ann })], Monsters },
    { before },
  );
  await battle.wait(0.3);
  return battle;
}

function cards(secondsLeft: { month?: number; week?: number }) {
  // The cards count in seconds and startTime in milliseconds, hence the division. A card that is
  // not named ends at the start time itself, so cards({}) stands for having neither.
  const until = (left = 0) => startTime / 1000 + left;
  return (server: FakeServer) =>
    server.says(S2C_ROLE_CARD_INFO_RESPONSE, {
      monthcardtimeout: until(secondsLeft.month),
      weekcardtimeout: until(secondsLeft.week),
    });
}

// Too near weakens the shot but keeps its target, while a monster out of range is not named at all
// and the record carries 0.
for (const [where, distance, sound, target] of [
  ['at nothing', null, shot, 0],
  ['within the range', 100, shot, 5],
  ['from too near', 50, weak, 5],
  ['from too far', 180, weak, 0],
] as const) {
  test(`a shot ${where} sounds ${sound === weak ? 'dull' : 'full'}, and names ${target ? 'its' : 'no'} target`, async () => {
    const battle = await range(distance, {}, cards({}));
    await battle.rightZone.tap();
    await battle.hears(sound);
    assert.deepEqual(fields(await battle.sent('PmAtts'), 'WeaponId', 'MonsterIdLocked'), [[12001, target]]);
    // The month card would have changed the gun at 50 and at 180; without it the choice is left to
    // the player.
    assert.deepEqual(await battle.sent('Changes'), []);
  });
}

test('ranges, rounds and rate are read through the value factor', async () => {
  // Each figure is multiplied by the 7 that Random holds, so the clip has 2 rounds and the gun
  // needs 400 ms between shots. Taps begin 0.3 s apart: those at 0 and 0.6 s shoot, those at 0.3
  // and 0.9 s come too early, and the one at 1.2 s clicks.
  const gun = arm(12001, { HurtMin: 61 * 7, HurtMax: 140 * 7, ClipLeft: 2 * 7, Rate: 400 * 7 });
  const battle = await range(100, { Random: 7, Speed: 22 * 7, Weapons: [gun] }, cards({}));
  // The second tap comes before the gun is ready, the fifth finds it empty.
  for (let tap = 0; tap < 5; tap++) {
    await battle.rightZone.hold(0.05);
    await battle.wait(0.25);
  }
  assert.equal(timesHeard(battle, shot), 2);
  assert.equal(timesHeard(battle, 'KQ_Gun_asmr_Fire_Dry'), 1);
  // With a single gun the slide takes the same one again. Its clip is told in the multiplied form,
  // 2 * 7 = 14, although both rounds have been fired.
  await battle.rightZone.slide('right');
  assert.deepEqual(fields(await battle.sent('Changes'), 'WeaponId', 'ClipSum'), [[12001, 14]]);
});

test('held fire overheats one gun, which cools down while another can shoot', async () => {
  const Weapons = [arm(12001, { Overheat: 4, Cooling: 5000 }), arm(13001)];
  const battle = await range(null, { Weapons });
  await battle.rightZone.hold(2);
  assert.equal((await battle.sent('PmAtts')).length, 4);
  // The hold goes on after the fourth shot, yet the refusal sounds once and not at the pace of the
  // gun.
  assert.equal(timesHeard(battle, 'KQ_CLUE_Deny'), 1);
  const shots = battle.heard.filter(({ sound }) => sound?.startsWith('KQ_Gun_Distance'));
  assert.deepEqual(
    shots.flatMap(({ states }) => states),
    ['Cool', 'Warm', 'Hot', 'Hot'],
  );

  // The change is played as the server's answer, with no gesture before it. The second gun shoots
  // at once, so heat belongs to a gun and not to the hands.
  await battle.tell({ Changes: [{ PlayerId: 1, WeaponId: 13001, ClipSum: 9 }] });
  await battle.rightZone.hold(0.3);
  assert.deepEqual(fields(await battle.sent('PmAtts'), 'WeaponId'), [[13001]]);

  await battle.tell({ Changes: [{ PlayerId: 1, WeaponId: 12001, ClipSum: 9 }] });
  await battle.rightZone.hold(0.3);
  // At most 2.6 s have passed since the gun grew hot, less than the 5000 ms of its Cooling. After
  // 4 s more it shoots a full four rounds again, so the heat has gone back to the beginning.
  assert.deepEqual(await battle.sent('PmAtts'), []);
  await battle.wait(4);
  await battle.rightZone.hold(2);
  assert.equal((await battle.sent('PmAtts')).length, 4);
});

test('holding again between two rounds starts no second stream', async () => {
  const battle = await range(null, { Weapons: [arm(12001, { Rate: 1000 })] });
  await battle.rightZone.hold(0.3);
  // One round a second: the first hold shoots at 0 s, and the second, which lasts from 0.3 to 3.5
  // s, adds those at 1, 2 and 3 s. A second stream would make more than four.
  await battle.rightZone.hold(3.2);
  assert.equal((await battle.sent('PmAtts')).length, 4);
});

test('a change and a reload keep the hands busy, and count when the server answers', async () => {
  const battle = await range(null, { WeaponId: 11001 });
  await battle.rightZone.slide('left');
  // The change is under way but not answered, so both the reload and the shot must come to
  // nothing.
  await battle.rightZone.slide('up');
  await battle.rightZone.tap();
  assert.deepEqual(fields(await battle.sent('Changes'), 'WeaponId', 'WeaponIdLast'), [[13001, 11001]]);
  assert.deepEqual([await battle.sent('Reloads'), await battle.sent('PmAtts')], [[], []]);

  await battle.tell({ Changes: [{ PlayerId: 1, WeaponId: 13001, ClipSum: 1 }] });
  await battle.hears('Close-range X3, 1 round');
  await battle.wait(1);
  await battle.rightZone.tap();
  await battle.rightZone.slide('up');
  assert.deepEqual(fields(await battle.sent('Reloads'), 'WeaponId', 'ClipSum'), [[13001, 0]]);
  // Time alone does not fill the clip. A second after the request the gun still clicks, and just
  // the server's record brings the 48 rounds.
  await battle.wait(1);
  await battle.rightZone.tap();
  await battle.hears('KQ_Gun_asmr_Fire_Dry');

  await battle.tell({ Reloads: [{ PlayerId: 1, WeaponId: 13001, ClipSum: 48 }] });
  await battle.rightZone.tap();
  // The two are the single round before the reload and the first one after it. Asking for the
  // Reloads in between has not used up the list of shots.
  assert.equal((await battle.sent('PmAtts')).length, 2);
});

test('the week card reloads an empty gun, the month card takes the gun that suits', async () => {
  const empty = await range(null, { Weapons: [arm(12001, { ClipLeft: 0 })] }, cards({ week: 60 }));
  await empty.rightZone.tap();
  assert.equal((await empty.sent('Reloads')).length, 1);

  // At 180 and 50 another gun suits better. At 100 the one in hand is right, and at 240 no change
  // is sent; these two have no gun in the table and expect an empty list.
  for (const [distance, gun] of [[180, 11001], [50, 13001], [100], [240]]) {
    const battle = await range(distance, {}, cards({ month: 60 }));
    await battle.rightZone.tap();
    assert.deepEqual(fields(await battle.sent('Changes'), 'WeaponId'), gun ? [[gun]] : [], `at ${distance}`);
  }
});

test('a plain or deadly shot hits its target, a piercing and a scattering one others too, and players only after the peace', async () => {
  const gun = arm(12001, { Skillparam1: 1, Skillparam2: 20, Distance: 140 });
  const battle = await onBattle('survival', {
    Players: [player(1, { ...at(350, 200), Weapons: [gun] }), player(2, at(350, 260))],
    // Straight ahead; to the right; a little to the left; ahead, but out of the gun's reach; behind her.
    Monsters: [
      monster(5, 350, 300),
      monster(6, 450, 330),
      monster(7, 335, 320),
      monster(8, 350, 430),
      monster(9, 350, 100),
    ],
  });
  await battle.wait(0.3);
  // Plays the server's word that a shot was fired, with Skillid for its kind, and gives back the
  // hits that the game then reports. '5,1 6,2' means monster 5 was hit first and monster 6 second.
  const hitBy = async (Skillid: number, MonsterIdLocked = 5) => {
    await battle.tell({ PmAtts: [{ PlayerId: 1, WeaponId: 12001, MonsterIdLocked, Skillid }] });
    return fields(await battle.sent('PmUnders'), 'MonsterId', 'AttackIndex').join(' ');
  };
  assert.equal(await hitBy(0), '5,1');
  assert.equal(await hitBy(1), '5,1');
  assert.equal(await hitBy(2), '5,1 6,2');
  // Monster 9 stands behind her and is not hit as the target. The other one still has index 2, so
  // the first index stays kept for the target.
  assert.equal(await hitBy(2, 9), '6,2');
  assert.equal(await hitBy(3), '5,1 7,2');
  assert.equal(await hitBy(4), '');
  assert.equal(await hitBy(0, 0), '');
  for (const sound of ['KQ_UI_Slay', 'KQ_UI_Gun_HESH', 'KQ_UI_Gun_Shrapnel']) await battle.hears(sound);
  // Ben stands between Ann and monster 5 all the while, yet no hit on a player has been reported
  // so far.
  assert.deepEqual(await battle.sent('Unders'), []);

  // The peace is over: Ben stands in the way.
  await battle.tell({ Mapchanges: [{ Tid: 10002 }] });
  await hitBy(3);
  assert.deepEqual(fields(await battle.sent('Unders'), 'PlayerId', 'PlayerIdAttack', 'Skillid'), [[2, 1, 3]]);
});

test('training makes the hands and the feet quicker', async () => {
  const topic = [1, 2, 3].map((type) => ({ type, level: 4 }));
  const trained = (server: FakeServer) => server.says(S2C_TRAINING_LIST_RESPONSE, { topic });
  const battle = await range(null, { Random: 3, Speed: 22 * 3, Weapons: [arm(12001)] }, trained);
  // A reload and a change must both be over within 0.2 s. She has one gun, so the slide to the
  // right takes it up anew.
  for (const way of ['up', 'right'] as const) {
    await battle.rightZone.slide(way);
    await battle.wait(0.2);
    await battle.rightZone.tap();
    assert.equal((await battle.sent('PmAtts')).length, 1, way);
  }
  await battle.walk(90, 2);
  // Y is told in thousandths and she starts at 200, so a last Y of 250_000 after two seconds would
  // mean (250 - 200) / 2 = 25. The training has to add its own speed to the plain 22.
  const speed = (((await battle.sent('Moves')).at(-1)?.Y ?? 0) / 1000 - 200) / 2;
  assert.equal(Math.round(speed), 22 + Traininglvcfg[304].speed);
});
