/*
 * Starts a headless game with a row and a column of three equal children, then hides children and
 * reads back their places, first with the layout on and then off.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../headless/testGame';
import { Layout } from '../widgets';

test('a layout closes the gaps of hidden children, unless it is switched off', async () => {
  const item = { width: 80, height: 40 };
  const children = ['a', 'b', 'c'].map((name) => ({ name, ...item }));
  const game = await startTestGame({
    scenes: {
      main: {
        name: 'main',
        children: [
          { name: 'row', layout: 'row', children },
          { name: 'column', layout: 'column', children },
        ],
      },
    },
  });
  const [row, column] = game.root.children;
  const places = (node: typeof row) => node.children.map(({ x, y }) => [x, y]);
  // The line is 3 * 80 + 2 * 20 = 280 long, so it begins at -140 and its first middle is at -100.
  assert.deepEqual(places(row), [
    [-100, 0],
    [0, 0],
    [100, 0],
  ]);
  assert.deepEqual(places(column), [
    [0, 60],
    [0, 0],
    [0, -60],
  ]);
  row.children[0].active = false;
  // Two children take 180, so their middles are at -50 and 50.
  assert.deepEqual(places(row).slice(1), [
    [-50, 0],
    [50, 0],
  ]);
  (row.component(Layout) as Layout).enabled = false;
  row.children[1].active = false;
  // Switched on, it would have moved the last child to 0.
  assert.deepEqual(places(row)[2], [50, 0]);
});
