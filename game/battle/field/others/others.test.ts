/*
 * These tests feed batches of server records into a simulated battle and check what the own player
 * then hears, is told and sees of other players. Each test sets up its own field with onSpot,
 * hands in records with tell, and lets time pass with wait before it looks at the outcome. Reading
 * sounds or said also uses up what was read, so each reading covers only what has come since the
 * last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SoundOutput } from '../../../../platform/ends';
import { arm, at, monster, player } from '../../../../play/onBattle';
import { onSpot } from '../../../../play/onSpot';

/**
 * Weapon 13002 is left out on purpose: a shot with it has to stay silent below.
 */
const Weapons = [arm(11001), arm(12001), arm(15001), arm(16001)];

test('a mate is heard walking on his own ground, turning on the spot, and not at all when he stands', async () => {
  const field = await onSpot([1025, 1150], { Players: [player(2, at(850, 1300))] });
  const move = async (x: number, Angle = 0) => {
    await field.tell({ Moves: [{ PlayerId: 2, ...at(x, 1300), Angle }] });
    await field.wait(0.7);
    return field.sounds(/Footstep|Movement_Turn/);
  };
  assert.deepEqual(await move(853), ['Play_KQ_Player_Footstep_Level1:Dirt:Forward']);
  assert.equal(field.node('player/player2')?.x, 853);
  assert.deepEqual(await move(853, 20_000), ['KQ_3P_Movement_Turn']);
  // Half a pixel and 100 of Angle are too little to count as a step or a turn.
  assert.deepEqual(await move(853.5, 20_100), []);
  // Now the own player walks: his steps must name the ground under himself, Brick, though the
  // mate's last step was on Dirt.
  await field.walk(90, 0.2);
  assert.match(field.sounds(/Footstep|Movement_Turn/).join(), /^Play\w+0:Brick/);
});

test('what he does sounds from where he stands', async () => {
  const Players = [player(2, { ...at(1200, 1000), Weapons })];
  // Seen from x 1025, the mate at 1200 is on the right and the monster at 525 on the left, so the
  // side tells whose place a sound has.
  const field = await onSpot([1025, 1000], { Players, Monsters: [monster(5, 525, 1000)] });
  await field.wait(1);
  // The cases share one field and run in order, so the mate's Hp goes from 900 to 500 to 0. The
  // pattern /^$/ demands that nothing at all is heard.
  const cases: [Parameters<typeof field.tell>[0], RegExp][] = [
    [{ PmAtts: [{ PlayerId: 2, WeaponId: 12001, Skillid: 1 }] }, /^\w+TPP\w+Mid\w* right,KQ_UI_Slay right$/],
    [{ PmAtts: [{ PlayerId: 2, WeaponId: 13002 }] }, /^$/],
    [{ PmAtts: [{ PlayerId: 2, WeaponId: 15001, MonsterIdLocked: 5 }] }, /Grenade_Use right,\w+Boom left$/],
    [{ Reloads: [{ PlayerId: 2, WeaponId: 12001 }] }, /^\w+reload\w*1 right$/],
    [{ Changes: [{ PlayerId: 2, WeaponId: 11001 }] }, /^\w+change1 right$/],
    [{ Rolls: [{ PlayerId: 2, RollTo: 1 }] }, /^KQ_3P_Roll_4 right$/],
    [{ PmUnders: [{ PlayerIdAttack: 2, MonsterId: -1, WeaponId: 16001, Hp: 900 }] }, /^\w+Medical\w+ right$/],
    [{ MpUnders: [{ PlayerId: 2, Hp: 500 }] }, /^\w+HealthUI\w* right,KQ_UI_UnderAttack_0 right$/],
    [{ MpUnders: [{ PlayerId: 2, Hp: 0 }] }, /^$/],
  ];
  for (const [batch, heard] of cases) {
    // Sounds of earlier cases stay in the list, so each case looks only past this length.
    const before = field.heard.length;
    await field.tell(batch);
    await field.wait(0.4);
    const sounds = field.heard.slice(before).map(({ sound, side }) => `${sound} ${side}`);
    assert.match(sounds.join(), heard, JSON.stringify(batch));
  }
  assert.deepEqual(field.said(), []);
  assert.equal((await field.hears('CUE_idle', 6)).side, 'right');
});

test('an opponent tells his health to who hits him, and comes back from death however late the server is', async () => {
  for (const serverSeconds of [0.1, 3]) {
    const field = await onSpot([1025, 2000], {
      mode: 'survival',
      ChangeId: 10002,
      Players: [player(2, at(1025, 2100))],
    });
    await field.hears('Ben, unhurt');
    // Throws away the greeting, so that the next reading holds only what the hits bring.
    field.said();
    // Three hits in a row may give only one sentence.
    for (const Hp of [900, 800, 700]) await field.tell({ Unders: [{ PlayerId: 2, PlayerIdAttack: 1, Hp }] });
    assert.deepEqual(field.said(), ['Ben, grazed']);
    await field.tell({ Dies: [{ PlayerId: 2, PlayerIdAttack: 1, ReviveNum: 1 }] });
    await field.wait(serverSeconds);
    await field.tell({ Revives: [{ PlayerId: 2, ...at(1050, 2050), Hp: 1000 }] });
    await field.wait(0.5);
    // Counted from the death, this is 0.6 s or 3.5 s: he isn't back yet in the first case, and
    // already locked in the second.
    assert.equal(field.own._lookEnemyNode?.name, serverSeconds < 2 ? undefined : 'player2');
    await field.wait(2);
    assert.equal(field.said().at(-1), 'Ben, unhurt');
    // 1050 comes from the revival record; he fell at 1025.
    assert.equal(field.own._lookEnemyNode?.x, 1050);
  }
});

test('the cue of a kill is for who takes the last life of a player', async () => {
  const Players = [2, 3, 4].map((id) => player(id, at(900 + 50 * id, 1900)));
  const field = await onSpot([1025, 2000], { mode: 'survival', ChangeId: 10002, Players });
  // The first victim still has a life left, the second falls to player 4, and only the third loses
  // his last life to the own player.
  for (const [death, cues] of [
    [{ PlayerId: 2, PlayerIdAttack: 1, ReviveNum: 1 }, 0],
    [{ PlayerId: 3, PlayerIdAttack: 4 }, 0],
    [{ PlayerId: 4, PlayerIdAttack: 1 }, 1],
  ] as const) {
    await field.tell({ Dies: [death] });
    assert.equal(field.sounds(/ALLKill/).length, cues, JSON.stringify(death));
  }
});

test('an opponent who comes back outside the cone is not drawn, however late the server is', async () => {
  for (const serverSeconds of [0.1, 3]) {
    const field = await onSpot([1025, 2000], { mode: 'survival', Players: [player(2, at(1025, 2100))] });
    await field.hears('Ben, unhurt');
    await field.tell({ Dies: [{ PlayerId: 2, ReviveNum: 1 }] });
    await field.wait(serverSeconds);
    // He was seen at y 2100, ahead of the own player at 2000; 1900 is behind his back.
    await field.tell({ Revives: [{ PlayerId: 2, ...at(1025, 1900), Hp: 1000 }] });
    await field.wait(3);
    assert.equal(field.node('player/player2/icon')?.opacity, 0, `after ${serverSeconds} s`);
  }
});

test('his cry comes from where he has fallen, and he is heard at his birthplace only when he is back', async () => {
  const places: number[] = [];
  const sound: SoundOutput = {
    // Notes x relative to the listener at 200: the place of the fall gives 300 - 200 = 100, the
    // birthplace 100 - 200 = -100.
    start: ({ object }) => ({ move: ({ at }) => object > 99_999 && places.push(at[0]), stop() {} }),
    suspend() {},
    resume() {},
  };
  const field = await onSpot([200, 225], { mode: 'tower', sound, Players: [player(2, at(300, 225))] });
  await field.wait(3);
  await field.tell({
    Dies: [{ PlayerId: 2, ReviveNum: 1 }],
    Revives: [{ PlayerId: 2, ...at(100, 225), Hp: 1000 }],
  });
  // Even a move to the birthplace must not shift the cry while he is still down.
  await field.tell({ Moves: [{ PlayerId: 2, ...at(100, 225) }] });
  await field.wait(0.5);
  assert.ok(!places.includes(-100));
  await field.wait(1.5);
  assert.ok(places.includes(-100));
});
