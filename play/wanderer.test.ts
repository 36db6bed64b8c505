/*
 * Wanders with one account, once by ear and once by sight, and fails on any fault.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { wander } from './wandering/wander';

for (const [way, screenReader] of [
  ['by ear', true],
  ['by sight', false],
] as const) {
  test(`whoever wanders through the game ${way} is always told what happens, and finds home`, async (t) => {
    const { seen, faults } = await wander({ account: 'test001', screenReader }, 1000);
    t.diagnostic(`Seen ${way}: ${[...seen].sort().join(', ')}`);
    // Comparing with an empty list makes a failure show the faults themselves.
    assert.deepEqual([...faults].sort(), []);
  });
}
