/*
 * Reads each result right after setting a text, with no frame between: a label without a given
 * size takes the size of its text, while one with a box keeps the box and wraps inside it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../headless/testGame';
import { Label } from '../widgets';

/** On the headless end a letter takes half of the font's size, a wide sign all of it. */
test('a text has its size at once, and breaks where its words end', async () => {
  const game = await startTestGame({
    scenes: {
      main: {
        name: 'main',
        children: [
          { name: 'free', label: { size: 20 } },
          { name: 'bound', width: 100, height: 30, label: { size: 20 } },
        ],
      },
    },
  });
  const [free, bound] = game.root.children.map((node) => node.component(Label) as Label);
  free.text = 'one\nthree';
  // The longer line, "three", is 5 × 10 wide; two lines of 25 make the height.
  assert.deepEqual(free.size, { width: 50, height: 50 });
  assert.equal(free.node.width, 50);
  free.node.width = 80;
  assert.equal(free.node.width, 80, 'the game may still decide');
  // The box holds ten letters or five wide signs; "unbreakable" has eleven and stays whole. A
  // no-break space keeps "là" with its question mark, though "On y va là" alone would fit.
  const cases: [string, string[]][] = [
    ['one two three', ['one two', 'three']],
    ['unbreakable words', ['unbreakable', 'words']],
    ['大家好大家好', ['大家好大家', '好']],
    ['a\n\nb', ['a', '', 'b']],
    ['Gold:20,Mira,', ['Gold:\u00a020,', 'Mira']],
    ['Walkie-Talkie', ['Walkie-', 'Talkie']],
    ['11:53 0,99', ['11:53 0,99']],
    ['Power ：400', ['Power:\u00a0400']],
    ['Now you have 200', ['Now you', 'have\u00a0200']],
    ['火力：400', ['火力：400']],
    ['On y va là\u00a0?', ['On y va', 'là\u00a0?']],
    ['Elite,\ngold, \narms, ', ['Elite', 'gold,', 'arms']],
    ['', ['']],
  ];
  for (const [text, lines] of cases) {
    bound.text = text;
    assert.deepEqual(bound.lines, lines);
  }
  // Three lines had come and gone by now.
  assert.equal(bound.node.height, 30);
});
