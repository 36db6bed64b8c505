/*
 * Plays the server in a running battle and checks what the player hears of his enemies: speech,
 * alarms, footsteps, and the side and strength of a sound. A test lets groups appear, then moves,
 * hurts or ends them by their Id. Looking with lately also marks the log as read, so a check sees
 * what has come since the look before it. The waits matter, because speech and sounds need time to
 * come.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_PVE_REJOIN_RESPONSE } from '../../game/proto/MessagePve_pb';
import { nodeAt } from '../driver/backstage';
import { group, onLanes, usualStart } from './onLanes';

const [cavalry, artillery, boss] = [2, 3, 6];
const speech = /lane/i;
/**
 * Y counts hundredths of the distance that is told and shown: at(1, 3, 150) sends Y 15000, and the
 * label reads 150.
 */
const at = (Id: number, X: number, distance: number) => ({ Id, X, Y: distance * 100 });

test('each group is announced, and the nearest is named when he asks', async () => {
  const player = await onLanes();
  const ask = async () => {
    await player.leftZone.slide('up');
    await player.wait(3);
    return player.lately(speech);
  };
  assert.deepEqual(await ask(), ['Lane 2, ']);
  await player.tell({ Enemyappear: [group(1, 3, 210, boss), group(2, 2, 220)] });
  await player.wait(5);
  assert.deepEqual(player.lately(/lane|Boss/i), [
    'KQ_CUE_Boss_Showup',
    'Lane 3, boss appears. Your lane, infantry appears',
  ]);
  // Group 1 at 210 is nearer than group 2 at 220, and beyond 200 no range is named. Once both
  // stand at 150, the tie goes to the group in his own lane.
  assert.deepEqual(await ask(), ['Lane 3, boss']);
  await player.tell({ Enemymove: [at(1, 3, 150), at(2, 2, 150)] });
  assert.deepEqual(await ask(), ['Your lane, infantry, long range']);
  assert.equal(player.sees('monsterNode/road3/1/icon/distance'), '150');
});

test('an enemy of a group beyond the table is known by its kind', async () => {
  const player = await onLanes();
  // The later Tid replaces the 1001003 that group gives by 1150003. Both end in the 3 of
  // artillery, which is what the speech must go by.
  await player.tell({ Enemyappear: [{ ...group(1, 3, 210), Tid: 1150000 + artillery }] });
  await player.hears('Lane 3, artillery appears');
});

test('one enemy at a time is warned of, once for each range, and the alarm follows the nearest', async () => {
  const player = await onLanes();
  const move = async (...Enemymove: ReturnType<typeof at>[]) => {
    await player.tell({ Enemymove });
    await player.wait(3);
    // An alarm may sound several times during the wait, so the Set keeps one of each, in the order
    // in which they were first heard.
    return [...new Set(player.lately(/range|Alarm/).map((one) => one.replace('KQ_CLUE_DistanceAlarm_', '')))];
  };
  await player.tell({ Enemyappear: [group(1, 2, 210), group(2, 3, 220, artillery)] });
  await player.wait(5);
  assert.deepEqual(await move(at(1, 2, 201)), []);
  assert.deepEqual(await move(at(1, 2, 200)), ['Far']);
  // Speech and alarm have different limits: at 50 the alarm is already Close while the speech
  // still says mid range, and at 49 the speech says close range too.
  assert.deepEqual(await move(at(1, 2, 50)), ['Lane 2, infantry, mid range', 'Close']);
  assert.deepEqual(await move(at(1, 2, 49)), ['Lane 2, infantry, close range', 'Close']);
  // Group 2 at 30 is now the nearest, but nothing is said of it while group 1, of which he has
  // been warned, still lives. Its warning comes once group 1 has ended.
  assert.deepEqual(await move(at(1, 2, 48), at(2, 3, 30)), ['Close']);

  await player.tell({ Enemydie: [{ Enemyid: 1, Sum: 0 }] });
  await player.hears('KQ_UI_ALLKill_Success');
  await player.hears('Lane 3, artillery, mid range');
  await player.tell({ Enemydie: [{ Enemyid: 2, Sum: 0 }] });
  // The first call reads away what sounded until now; the second one proves the silence.
  await move();
  assert.deepEqual(await move(), []);
});

test('only the nearest of his lane is heard walking, and a jump is heard going aside', async () => {
  const player = await onLanes();
  const steps = async () => {
    // Steps from before the change may still be in the log, so 0.7 seconds pass and are read away
    // before one second is listened to.
    await player.wait(0.7);
    player.lately(/./);
    await player.wait(1);
    return [...new Set(player.lately(/Footstep/))];
  };
  await player.tell({ Enemyappear: [group(1, 2, 190), group(2, 2, 150, cavalry), group(3, 1, 90, boss)] });
  // The boss at 90 is nearer but walks in lane 1, and the infantry at 190 is behind the cavalry at
  // 150, so the cavalry alone is heard.
  assert.deepEqual(await steps(), ['KQ_Footstep_Enemy_QQQQQ']);

  await player.tell({ Enemyskill: [{ Enemyid: 2, Skillid: 2, X: 3 }] });
  await player.hears('KQ_BossB_Skills_QQQQQ2');
  await player.wait(0.3);
  // Sum is what is left of the group, so nine walk on. They already sound from the right, 0.3
  // seconds after the jump from lane 2 to 3 and before a move record confirms it.
  await player.tell({ Enemydie: [{ Enemyid: 2, Sum: 9 }] });
  assert.equal((await player.hears('KQ_Enemy_Defeated_QQQQQ')).side, 'right');
  await player.tell({ Enemymove: [at(2, 3, 150)] });
  assert.deepEqual(await steps(), ['KQ_Footstep_Enemy_BBBBB']);
  await player.tell({ Playermove: [{ X: 1 }] });
  assert.deepEqual(await steps(), ['KQ_Footstep_BossA_BBBBB']);
  await player.tell({ Enemydie: [{ Enemyid: 3, Sum: 0 }] });
  assert.deepEqual(await steps(), []);
});

test('a jump that the server does not bear out leaves the enemy heard where he is', async () => {
  const player = await onLanes();
  await player.tell({
    Enemyappear: [group(1, 2, 150, cavalry)],
    Enemyskill: [{ Enemyid: 1, Skillid: 2, X: 3 }],
  });
  await player.wait(0.3);
  // The move still names lane 2 and so takes back the jump to lane 3: the defeat in the same pack
  // is heard ahead, not on the right.
  await player.tell({ Enemymove: [at(1, 2, 145)], Enemydie: [{ Enemyid: 1, Sum: 9 }] });
  assert.equal((await player.hears('KQ_Enemy_Defeated_QQQQQ')).side, 'ahead');
});

test('a gun in another lane is heard from its side, weaker with each lane, and its hit where he stands', async () => {
  const player = await onLanes({ Playerx: 3 });
  const heard: [string | undefined, number][] = [];
  for (const lane of [3, 2, 1]) {
    // The groups differ in their lane alone, so the falling gain comes from the lanes between, not
    // from the distance.
    await player.tell({ Enemyappear: [group(lane, lane, 200, artillery)], Enemyattack: [{ Enemyid: lane }] });
    const { side, gain = 0 } = await player.hears('PJP_Attack');
    heard.push([side, Math.round(gain * 100)]);
    assert.equal((await player.hears('PJP_Affected')).side, 'here');
  }
  assert.deepEqual(heard, [
    ['ahead', 43],
    ['left', 32],
    ['left', 17],
  ]);
});

test('the more reach his line, the harder it sounds', async () => {
  const player = await onLanes();
  for (const [Sum, blow] of [
    [2, 'Low'],
    [3, 'Mid'],
    [6, 'High'],
  ] as const) {
    // The death record sets how many of the ten are left, and that number decides the blow when
    // they reach his line.
    await player.tell({ Enemyappear: [group(Sum, 1, 5)], Enemydie: [{ Enemyid: Sum, Sum }] });
    await player.tell({ Enemydisappear: [{ Enemyid: Sum, Playerhp: 900 + Sum }] });
    assert.deepEqual(player.lately(/Slay|HitBottom/), ['KQ_UI_Enemy_HitBottom', `KQ_UI_Slay_${blow}`]);
    assert.equal(player.sees('GameGDPlayerAudio/hp'), `${900 + Sum}/1000`);
  }
});

test('records of what does not exist are passed over, and the rest of their pack counts', async () => {
  const player = await onLanes();
  const Enemyid = 77;
  // Lanes 4 and 0, Tid 5 and enemy 77 do not exist, so group 4 alone remains. Its move to lane 9
  // must not count either: a distance of 10 would bring a range warning, which the pattern below
  // would catch.
  await player.tell({
    Enemyappear: [group(1, 4, 100), group(2, 0, 100), { ...group(3, 2, 100), Tid: 5 }, group(4, 1, 190)],
    Enemymove: [at(Enemyid, 2, 10), at(4, 9, 10)],
    Enemyattack: [{ Enemyid }],
    Enemyunderattack: [{ Enemyid }, { Enemyid: 4, Weaponid: 15001, Skillid: 2 }],
    Enemyskill: [{ Enemyid, Skillid: 2 }],
    Enemydie: [{ Enemyid }],
  });
  await player.wait(3);
  assert.deepEqual(player.lately(/Lane|Hit|Boom|Kill/), [
    'Lane 1, infantry appears',
    'KQ_Hitmarker_3P_P_2',
    'KQ_Property_Grenade_Boom',
  ]);
});

test('an enemy of whom he is told twice is there once', async () => {
  const player = await onLanes();
  const Params = '{"stageId":1000203,"normal":1}';
  // No record tells the end of group 9. It has to go because the rejoin list leaves it out.
  await player.tell({ Enemyappear: [group(9, 1, 20)] });
  for (const _ of [1, 2]) {
    player.server.says(S2C_PVE_REJOIN_RESPONSE, {
      ...usualStart,
      Params,
      Enemylist: [group(1, 5, 150, boss)],
    });
  }
  await player.tell({ Enemyappear: [group(2, 2, 190), group(2, 2, 190)] });
  await player.tell({ Enemydie: [1, 2].map((Enemyid) => ({ Enemyid, Sum: 0 })) });
  await player.wait(8);
  assert.deepEqual(player.lately(/Boss_Showup/), []);
  const lanes = nodeAt(player, 'Canvas/monsterNode')?.children;
  // Were the node missing, lanes would be undefined, which does not equal the empty list, so the
  // check cannot pass by accident.
  assert.deepEqual(
    lanes?.flatMap(({ children }) => children.map(({ name }) => name)),
    [],
  );
  await player.leftZone.slide('up');
  await player.wait(3);
  assert.deepEqual(player.lately(/./), ['Lane 2, ']);
});
