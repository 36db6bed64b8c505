/*
 * Mocks `Date.now` to check what `machineClock` tells after each jump.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { machineClock } from './clock';

test("the server's clock goes on when the machine's is set back, and catches up when the machine has slept", (t) => {
  const [minute, start] = [60_000, machineClock.now()];
  let time = start;
  t.mock.method(Date, 'now', () => time);
  // The hour back makes `setBack` 60 minutes, so raw offsets of -58 and 422 minutes read as 2 and
  // 482.
  const passes = [minute, -60 * minute, minute, 480 * minute].map((ms) => {
    time += ms;
    return machineClock.now() - start;
  });
  assert.deepEqual(passes, [minute, minute, 2 * minute, 482 * minute]);
});
