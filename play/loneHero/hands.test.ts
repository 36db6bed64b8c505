/*
 * Works the player's hands by gestures and keys, then compares what he sends with what he hears. A
 * move, a reload or a change of gun is a request: it leaves in the next pack and takes effect when
 * the test answers with tell. Several tests leave out that answer on purpose, to show what is held
 * back meanwhile and for how long. Since sent and lately both start from the last look, their
 * order within a test matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_ROLE_CARD_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { arm, group, onLanes, startTime } from './onLanes';

/**
 * In turn: the loud shot, the dull one, the click of an empty gun, and the refusal of a gun that
 * is too hot.
 */
const shot = /Gun_Distance|Harm_Low|Fire_Dry|CLUE_Deny/;

test('a lane is asked for, and is his when the server says so; the lanes form a ring', async () => {
  const player = await onLanes({ Playerx: 1 });
  await player.leftZone.slide('left');
  await player.leftZone.slide('left');
  await player.rightZone.tap();
  // Two slides and a tap leave a single move and no shot: until the server answers the first
  // slide, the rest is dropped. From lane 1, left leads round to lane 3.
  const { packs } = await player.sent();
  const stamp = { Stime: startTime, Frame: 5, Index: 1 };
  const nothingElse = { Playerattack: [], Playerreload: [], Playerchangearms: [] };
  const Playermove = [{ ...stamp, XLast: 1, YLast: 0, X: 3, Y: 0 }];
  assert.deepEqual(packs, [{ Ctime: startTime, Frame: 5, Sum: 1, Playermove, ...nothingElse }]);
  assert.deepEqual(player.lately(/Lane|PlaceChange/), ['KQ_Player_PlaceChange0']);

  await player.tell({ Playermove: [{ X: 3 }] });
  await player.hears('Lane 3');
  // His own lane 3 stands at pos1, lane 2 to the left of it at pos3, and lane 1 to the right at
  // pos2, as the ring demands.
  assert.deepEqual(
    [3, 1, 2].map((place) => player.sees(`showNode/posNode/posLabelBG/pos${place}`)),
    ['2', '3', '1'],
  );
  await player.leftZone.slide('right');
  assert.deepEqual((await player.sent()).moves, [1]);
  await player.wait(2);
  // The unanswered move is not sent again, and a pack with nothing in it does not leave at all.
  assert.deepEqual((await player.sent()).packs, []);
});

test('whoever holds no gun, or an unknown one, draws his first; without any, nothing breaks', async () => {
  for (const Weaponid of [0, 99]) {
    // 12001 is drawn although it comes last, so the order of the list does not decide; 99 is
    // unknown and passed over.
    const player = await onLanes({ Weaponid, Armslist: [arm(13001), { Tid: 99, Lv: 1 }, arm(12001)] });
    assert.deepEqual((await player.sent()).changes, [12001]);
    await player.tell({ Playerchangearms: [{ Weaponid: 12001, Clipleft: 7 }] });
    await player.hears('Mid-range Y3, 7 rounds');
    // A change to an unknown gun is ignored along with its Clipleft: he keeps 12001 and its 7
    // rounds.
    await player.tell({ Playerchangearms: [{ Weaponid: 99, Clipleft: 1 }] });
    await player.hears('Mid-range Y3, 7 rounds');
  }
  // The start still names 11001 as the gun in his hands, but with an empty list he has none. The
  // one sound comes from the stroke for a supply.
  const unarmed = await onLanes({ Armslist: [] });
  await unarmed.rightZone.hold(0.5);
  for (const way of ['up', 'left'] as const) await unarmed.rightZone.slide(way);
  await unarmed.rightZone.stroke('up', 'down');
  assert.deepEqual((await unarmed.sent()).packs, []);
  assert.deepEqual(unarmed.lately(/./), ['KQ_UI_Property_CD']);
});

test('a shot is dull unless the gun suits the nearest enemy of his lane', async () => {
  // A limit belongs to the nearer range: 140.01 suits 11001 and 140 suits 12001. Beyond 200 the
  // enemy does not count yet, so all three guns are loud; at 0 none is.
  const fitting: [distance: number, guns: number[]][] = [
    [200.01, [11001, 12001, 13001]],
    [200, [11001]],
    [140.01, [11001]],
    [140, [12001]],
    [60, [13001]],
    [0, []],
  ];
  const player = await onLanes();
  // Groups 2 and 3 must not matter: one is nearer but in lane 1, the other in his lane but farther
  // off. If group 2 counted, 12001 would be loud throughout.
  await player.tell({ Enemyappear: [group(1, 2, 220), group(2, 1, 100), group(3, 2, 230)] });
  for (const [distance, guns] of fitting) {
    const loud: number[] = [];
    for (const Weaponid of [11001, 12001, 13001]) {
      // A fraction times 100 need not come out whole in floating point; rounding makes 140.01
      // exactly 14001.
      const Enemymove = [{ Id: 1, X: 2, Y: Math.round(distance * 100) }];
      // Nine rounds are told anew before each shot, so an empty clip cannot be taken for a dull
      // shot.
      await player.tell({ Enemymove, Playerchangearms: [{ Weaponid, Clipleft: 9 }] });
      await player.rightZone.tap();
      if (player.lately(shot).join().includes('Distance')) loud.push(Weaponid);
    }
    assert.deepEqual(loud, guns, `at ${distance}`);
  }
});

test('an empty gun clicks; a reload holds him until it is answered, but not for ever', async () => {
  const player = await onLanes({ Armslist: [arm(11001, { ClipLeft: 1 })] });
  await player.rightZone.tap();
  await player.rightZone.tap();
  assert.deepEqual(player.lately(shot), ['KQ_Gun_Distance_Far_Free', 'KQ_Gun_asmr_Fire_Dry']);

  await player.rightZone.slide('up');
  // The reload gets no answer. After 2 seconds it still holds him, after 3 he may fire again, and
  // the click shows that the clip has stayed empty.
  await player.wait(2);
  await player.rightZone.tap();
  assert.deepEqual(player.lately(shot), []);
  await player.wait(1);
  await player.rightZone.tap();
  assert.deepEqual(player.lately(shot), ['KQ_Gun_asmr_Fire_Dry']);

  await player.rightZone.slide('up');
  await player.tell({ Playerreload: [{ Weaponid: 11001, Clipleft: 48 }] });
  await player.rightZone.tap();
  assert.deepEqual(player.lately(shot), ['KQ_Gun_Distance_Far_Free']);
  assert.equal(player.sees('showNode/animation/bulletBg/bulletNum'), '47');
});

test('held fire hisses more and more until the gun is too hot; taps and other guns go on', async () => {
  const player = await onLanes();
  await player.rightZone.hold(4);
  const held = player.heard.filter(({ sound = '' }) => shot.test(sound));
  // A shot carries its heat as its first state. The refusal has no state and so appears under the
  // name of its sound.
  const forms = held.map(({ states, sound }) => states?.[0] ?? sound);
  const times = (count: number, form: string) => Array(count).fill(form);
  assert.deepEqual(forms, [...times(3, 'Cool'), ...times(3, 'Warm'), ...times(4, 'Hot'), 'KQ_CLUE_Deny']);
  assert.equal((await player.sent()).attacks.length, 10);

  await player.rightZone.tap();
  await player.rightZone.hold(1);
  // The one attack is the tap's; the held press is still refused for heat.
  assert.equal((await player.sent()).attacks.length, 1);
  // Heat belongs to the gun: 12001 starts cool, and 11001 is still hot when he takes it back.
  for (const [Weaponid, form] of [[12001, 'Cool'] as const, [11001, 'Hot'] as const]) {
    await player.tell({ Playerchangearms: [{ Weaponid, Clipleft: 30 }] });
    await player.rightZone.tap();
    assert.deepEqual(player.heard.at(-1)?.states, [form]);
  }
  await player.wait(16);
  await player.sent();
  await player.rightZone.hold(0.7);
  await player.wait(1);
  // After 16 seconds held fire works again. The second after the release adds no shot, so letting
  // go does end the fire.
  assert.equal((await player.sent()).attacks.length, 3);
});

test('a new press takes the place of the one before, however soon it comes', async () => {
  // An empty gun clicks at every try, and this one is tried once a second.
  const player = await onLanes({ Armslist: [arm(11001, { Rate: 2000, ClipLeft: 0 })] });
  await player.rightZone.hold(0.4);
  assert.equal(player.lately(shot).length, 1);
  // The second press clicks at 0, 1 and 2 seconds. Had the first one lived on, its own clicks
  // would come between them and raise the count above 3.
  await player.rightZone.hold(3);
  await player.wait(3);
  assert.equal(player.lately(shot).length, 3);
});

test('a week card reloads, and a month card takes the gun that fits, until they run out', async () => {
  for (const [until, reloads, changes] of [
    [startTime / 1000 + 1, [13001], [11001]],
    [startTime / 1000, [], []],
  ] as const) {
    const Armslist = [arm(11001), arm(13001, { ClipLeft: 1 })];
    const player = await onLanes({ Weaponid: 13001, Armslist }, (server) => {
      server.says(S2C_ROLE_CARD_INFO_RESPONSE, { monthcardtimeout: until, weekcardtimeout: until });
    });
    await player.tell({ Enemyappear: [group(1, 2, 150)] });
    // The first tap spends the last round of 13001, which does not suit an enemy at 150. With the
    // cards, the two taps bring a reload of 13001 and a change to 11001.
    await player.rightZone.tap();
    await player.wait(1);
    await player.rightZone.tap();
    const sent = await player.sent();
    assert.deepEqual([sent.reloads, sent.changes], [reloads, changes]);
  }
});

test('supplies are used even with busy hands, and again when the battle clock has moved on', async () => {
  const player = await onLanes();
  const used = /Property/;
  await player.rightZone.slide('up');
  await player.rightZone.stroke('down', 'up');
  await player.rightZone.stroke('down', 'up');
  assert.deepEqual(player.lately(used), ['KQ_Property_asmr_Grenade_Use', 'KQ_UI_Property_CD']);
  // This moves the battle clock by a minute without a wait, so it is this clock that the supplies
  // go by.
  await player.tell({ Stime: startTime + 60000 });
  await player.rightZone.stroke('down', 'up');
  await player.rightZone.stroke('up', 'down');
  assert.deepEqual((await player.sent()).attacks, [15001, 15001, 16001]);

  // 15003 does not stand in for 15001, and 16001 has no uses left, so both strokes are refused and
  // nothing is sent.
  const without = await onLanes({ Armslist: [arm(11001), arm(15003), arm(16001, { Num: 0 })] });
  await without.rightZone.stroke('down', 'up');
  await without.rightZone.stroke('up', 'down');
  assert.deepEqual(without.lately(used), ['KQ_UI_Property_CD', 'KQ_UI_Property_CD']);
  assert.deepEqual((await without.sent()).packs, []);
});

test('each new state of health is knocked once; a cure and a skill are heard as soon as they are confirmed', async () => {
  const player = await onLanes();
  for (const Playerhp of [800, 799, 501, 500, 200]) await player.tell({ Playerunderattack: [{ Playerhp }] });
  // The health in this record is not taken over, since 11001 is no cure: 200 stays. The same field
  // counts for 16001 below.
  await player.tell({ Playerattack: [{ Weaponid: 11001, Playerhp: 1000, Skillid: 2 }] });
  await player.hears('KQ_UI_Gun_HESH');
  assert.equal(player.sees('GameGDPlayerAudio/hp'), '200/1000');
  await player.tell({ Playerattack: [{ Weaponid: 16001, Playerhp: 600 }] });
  assert.equal(player.sees('GameGDPlayerAudio/hp'), '600/1000');
  await player.tell({ Playerdie: [{}] });
  const knocks = player.heard
    .filter(({ sound }) => sound?.includes('HealthUI'))
    .flatMap(({ states }) => states);
  // The second Soft is the cure from 200 to 600. Five hits bring fewer than five new states, yet
  // each hit is heard.
  assert.deepEqual(knocks, ['Healthy', 'Soft', 'Mid', 'Heavy', 'Soft', 'Dead']);
  assert.equal(player.lately(/UnderAttack_0/).length, 5);
  assert.ok(player.heard.some(({ sound, states }) => sound === 'KQ_PlayerHealth' && states?.includes('Bad')));
});

test('keys do all that the hands do', async () => {
  const player = await onLanes();
  for (const key of ['KeyA', 'KeyD', 'ArrowLeft', 'ArrowRight', 'Space', 'Enter', 'KeyW'] as const) {
    await player.key(key);
    await player.wait(1);
  }
  await player.hears('Lane 2');
  for (const arrows of [['ArrowDown', 'ArrowUp'] as const, ['ArrowUp', 'ArrowDown'] as const]) {
    await player.holdKey('KeyE', async () => {
      for (const arrow of arrows) await player.key(arrow);
    });
  }
  await player.key('ArrowUp');
  const { moves, changes, attacks, reloads } = await player.sent();
  // No request is answered here, so both moves start from lane 2 and both changes from 11001: 1
  // and 3, 13001 and 12001.
  assert.deepEqual(
    [moves, changes, attacks, reloads],
    [[1, 3], [13001, 12001], [11001, 15001, 16001], [11001]],
  );
});
