/*
 * Holds `assert` and `assert.ok` to the plain message and the caller's own stack, which needs
 * assertions.ts loaded beforehand.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

test('a condition that fails quotes no other, and its stack begins in its own line', () => {
  const numbers = [1];
  assert.ok(numbers.includes(1));
  assert(numbers.includes(1));
  // Both failing calls share this line because the pattern below names its place in the file.
  for (const fail of [() => assert.ok(numbers.includes(2)), () => assert(numbers.includes(2))])
    assert.throws(fail, { message: 'false == true', stack: /^.*\n.*assertions\.test\.ts:8:/ });
  assert.throws(() => assert.ok(numbers.includes(2), 'no two'), { message: 'no two' });
});
