/*
 * Draws each frame that atlases lists through drawingOf, and checks that unknown names give null.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { atlases } from './atlases';
import { drawingOf } from './drawing';

test('every frame is drawn, in a colour of the game', async () => {
  for (const [path, frames] of Object.entries(atlases)) {
    for (const frame of frames) {
      const drawing = await drawingOf(`${path}#${frame}`);
      assert.match(drawing ?? '', /^<svg [^>]+>.*(<path|<text).*<\/svg>$/, `${path}#${frame}`);
      // A colour or icon missing from its table would stand in the SVG as the word undefined.
      assert.doesNotMatch(drawing ?? '', /undefined|NaN/, `${path}#${frame}`);
    }
  }
  assert.equal(await drawingOf('image/icons#no such icon'), null);
  assert.equal(await drawingOf('no such atlas#house'), null);
});
