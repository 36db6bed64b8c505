/*
 * Checks the fake clock by moving it by hand and noting what time each timer sees.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createClock } from './clock';

test('timers run when they are due, each after everything that the one before set off', async () => {
  const clock = createClock(1000);
  const ran: string[] = [];
  const note = (what: string) => ran.push(`${what} ${clock.now()}`);
  clock.after(20, () => note('second'));
  clock.after(10, async () => {
    note('first');
    await null;
    await null;
    note('its promise');
    // Asked for at 10, so due at 20 like "second"; at a tie the one asked for earlier goes first.
    clock.after(10, () => note('third'));
  });
  clock.after(21, () => note('too late'));
  await clock.move(20);
  assert.deepEqual(ran, ['first 1010', 'its promise 1010', 'second 1020', 'third 1020']);
});

test('an interval keeps its mean rate, can end itself, and never holds time still', async () => {
  const clock = createClock(0);
  const ran: number[] = [];
  const pump = clock.every(0, () => {
    ran.push(clock.now());
    // A repeating timer is put back before it runs, so cancelling from inside removes the next
    // turn too.
    if (ran.length === 3) pump.cancel();
  });
  await clock.move(100);
  assert.deepEqual(ran, [4, 8, 12]);
});

test('another time of day changes no waiting', async () => {
  const clock = createClock(0);
  let ranAt = 0;
  clock.after(50, () => {
    ranAt = clock.now();
  });
  // Waiting is counted in time passed, not in time of day.
  clock.set(1_000_000);
  await clock.move(49);
  assert.equal(ranAt, 0);
  await clock.move(1);
  assert.equal(ranAt, 1_000_050);
});
