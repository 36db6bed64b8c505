import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createClock } from '../../platform/headless/clock';
import { openBrowser } from '../../tools/browser';
import { at, monster, onBattle, player } from '../onBattle';
import { createTape } from '../tape/tape';

test('a monster is heard on its side in a real browser, however the player turns and walks', async () => {
  const clock = createClock();
  const tape = createTape(clock, (event) => event.endsWith('_Marker'));
  const field = { Players: [player(1, at(1025, 1000))], Monsters: [monster(5, 925, 1000)] };
  const battle = await onBattle('raid', field, { clock, sound: tape.sound });
  await battle.tell({ MMoves: [{ MonsterId: 5, ...at(925, 1000), Role: 1, Controller: 2 }] });

  const moves: [string, () => Promise<void>, string][] = [
    ['as he stands', async () => {}, 'left'],
    ['turned back', () => battle.leftZone.stroke('up', 'down'), 'right'],
    ['turned towards it', () => battle.walk(0, 90 / 65), 'middle'],
    ['rolled to his right', () => battle.leftZone.stroke('left', 'right'), 'left'],
    ['walked past it', () => battle.walk(90, 7), 'left'],
    ['turned back again', () => battle.leftZone.stroke('up', 'down'), 'right'],
  ];
  const tenths: number[] = [];
  for (const [, move] of moves) {
    await move();
    await battle.wait(0.4);
    tenths.push(Math.round(tape.now() * 10));
    await battle.wait(1.5);
  }

  const browser = await openBrowser();
  const { left, right } = await tape.render(browser).finally(() => browser.close());
  const sides = tenths.map((from) => {
    const lean = Math.hypot(...left.slice(from, from + 14)) / Math.hypot(...right.slice(from, from + 14));
    if (Math.abs(lean - 1) < 0.1) return 'middle';
    return lean > 1.3 ? 'left' : lean < 1 / 1.3 ? 'right' : `in doubt: ${lean}`;
  });
  assert.deepEqual(
    moves.map(([what], place) => `${what}: ${sides[place]}`),
    moves.map(([what, , side]) => `${what}: ${side}`),
  );
});
