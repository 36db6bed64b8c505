/*
 * Checks which speech the ear keeps when its list is bounded.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createEnds } from './headless/ends';
import { listen } from './heard';

test('an ear that listens for hours keeps only the latest, and nothing that was cut at once', async () => {
  const ends = createEnds();
  const { heard } = listen(ends, 4);
  const say = (text: string) =>
    ends.speaker.speak(text, { language: 'en', rate: 0.5, pitch: 1, volume: 1 }, () => {});
  // In the fifth round 'cut' is entry 5 where 4 may stay, so 'one' and 'two' go; then 'five'
  // replaces 'cut'.
  for (const text of ['one', 'two', 'three', 'four', 'five']) {
    say('cut');
    say(text);
    await ends.clock.move(1000);
  }
  assert.deepEqual(
    heard.map(({ speech }) => speech),
    ['three', 'four', 'five'],
  );
});
