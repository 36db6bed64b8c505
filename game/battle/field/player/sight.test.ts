/*
 * Sets the own player on a chosen spot of a running battle and checks whom he sees, whom he locks
 * on to and what he hears of it. Monsters and players arrive as server messages, time is let pass,
 * and then the lock, the visible marks, the speech and the cues are compared. Angles grow to the
 * left: 0 faces north, 90 west, 180 south. Reading the sounds also takes them away, so each
 * reading covers only the time since the one before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { lastSpoken } from '../../../../play/driver/transcript';
import { at, monster, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';

const locked = ({ own }: Field) => own._lookEnemyNode?.name;
/**
 * Every monster and player carries a lock node that starts with opacity 0, so only visible ones
 * count. A mark left behind on a former target would show up here as a second name.
 */
const marked = ({ node }: Field) =>
  ['monster', 'player']
    .flatMap((kind) => node(kind)?.children ?? [])
    .filter((one) => one.find('lock')?.opacity)
    .map(({ name }) => name);

test('he sees what stands in his cone, but not behind a wall, beside him or too far off', async () => {
  // The north wall ends at x 900.
  const cases: [string, x: number, y: number, boolean][] = [
    ['ahead', 850, 1180, true],
    ['behind the wall', 850, 1290, false],
    ['half behind its end', 935, 1240, true],
    ['beside him', 1000, 1100, false],
    ['too far', 1040, 1330, false],
  ];
  // The line to 935, 1240 crosses y 1200 at x 911, just past the wall's end, so that monster is
  // seen. The far one has a free line too, but is 298 pixels away.
  for (const [where, x, y, isSeen] of cases) {
    const field = await onSpot([850, 1100]);
    await field.tell({ MInits: [monster(5, x, y)] });
    await field.wait(0.3);
    assert.equal(locked(field), isSeen ? 'monster5' : undefined, where);
    assert.equal(field.said().length, isSeen ? 1 : 0, `${where}: named once`);
    assert.equal(field.node('monster/monster5/icon')?.opacity, isSeen ? 255 : 0, where);
  }
});

test('the nearest is locked, a slide goes round, and the cue tells the range of the moment', async () => {
  // Facing west he has none of them in his cone. Once turned south he has monster 1 at 150 pixels
  // and monster 2 at 203, with monster 3 behind him.
  const Monsters = [monster(1, 1025, 850), monster(2, 1060, 800), monster(3, 1025, 1150)];
  const field = await onSpot([1025, 1000, 90], { Monsters });
  await field.wait(0.3);
  field.own.node.angle = 180;
  await field.wait(1);
  const cues = () => [...new Set(field.sounds(/DistanceAlarm/).map((sound) => sound.split('_')[3]))];
  assert.deepEqual([locked(field), marked(field), cues()], ['monster1', ['monster1'], ['Far']]);
  await field.rightZone.slide('down');
  await field.wait(2);
  assert.deepEqual([locked(field), marked(field), cues()], ['monster2', ['monster2'], []], 'beyond 200');
  await field.rightZone.slide('down');
  // At 50 pixels a second he comes from 150 pixels to about 25, and so passes through all three
  // ranges.
  await field.walk(90, 2.5);
  await field.wait(1);
  assert.deepEqual([locked(field), cues()], ['monster1', ['Far', 'Mid', 'Close']]);

  await field.tell({ MDies: [{ MonsterId: 1, PlayerIdAttack: 1 }] });
  await field.hears('ALLKill');
  assert.equal(locked(field), 'monster2');
  await field.leftZone.stroke('up', 'down');
  await field.wait(1);
  // Throws away the cues of monster 2, so that the next reading is of monster 3 alone, which is
  // 275 pixels off and must be silent.
  cues();
  await field.wait(2);
  assert.deepEqual([locked(field), marked(field), cues()], ['monster3', ['monster3'], []]);
});

test('the lock stays on its target when nearer ones come and go', async () => {
  const field = await onSpot([1025, 900], { Monsters: [monster(1, 1025, 1090)] });
  await field.wait(0.3);
  // Both newcomers are nearer, at 108 and 126 pixels against 190.
  await field.tell({ MInits: [monster(2, 1065, 1000), monster(3, 985, 1020)] });
  await field.wait(0.3);
  assert.deepEqual([locked(field), marked(field)], ['monster1', ['monster1']]);
  await field.tell({ MDies: [{ MonsterId: 2, PlayerIdAttack: 2 }] });
  await field.wait(0.3);
  assert.deepEqual([locked(field), marked(field)], ['monster1', ['monster1']]);
});

test('the cue tells the range of a monster that another client drives', async () => {
  const field = await onSpot([1025, 900], { Monsters: [monster(5, 1025, 1090)] });
  await field.hears('DistanceAlarm_Far');
  await field.tell({ MMoves: [{ MonsterId: 5, ...at(1025, 950), Role: 5, Controller: 2 }] });
  await field.hears('DistanceAlarm_Close');
});

test('of those who come into sight together each is named and the nearest is locked, whose name comes last', async () => {
  // The nearest is the Rider. On his right it is named first and must be repeated after the
  // Rifleman; on his left it comes last anyway and is named once.
  const cases: [x: number, names: string[]][] = [
    [1075, ['Rider', 'Rifleman', 'Rider']],
    [975, ['Rifleman', 'Rider']],
  ];
  for (const [x, names] of cases) {
    const field = await onSpot([1025, 900]);
    await field.tell({ MInits: [monster(1, 1025, 1100), monster(2, x, 1000, { Tid: 10002 })] });
    await field.wait(0.3);
    assert.deepEqual([locked(field), lastSpoken(field).match(/Rider|Rifleman/g)], ['monster2', names]);
  }
});

test('other players are only seen, until the phase makes them targets', async () => {
  // Player 3 is nearer, 50 pixels against 100, but has no health left, so the lock must pass him
  // over.
  const Players = [player(2, at(1025, 2100)), player(3, { ...at(1025, 2050), Hp: 0 })];
  const field = await onSpot([1025, 2000], { mode: 'survival', Players, ChangeId: 10001 });
  await field.hears('Ben, unhurt');
  assert.equal(locked(field), undefined);
  await field.tell({ Mapchanges: [{ Tid: 10002 }] });
  await field.wait(1);
  assert.deepEqual([locked(field), marked(field)], ['player2', ['player2']]);
  assert.equal(field.node('player/player2/icon')?.opacity, 255);
});
