/**
 * For tests: Node quotes a condition that fails by its place in the file. But `tsx` has joined the file's lines, and the
 * quotation would be another's, often from another test. Without one the message is "false == true", and the stack tells.
 */
import assert, { AssertionError } from 'node:assert';

function ok(actual: unknown, message?: string | Error): void {
  if (actual) return;
  if (message instanceof Error) throw message;
  throw new AssertionError({ message, actual, expected: true, operator: '==', stackStartFn: ok });
}

// `node:assert/strict` takes it from there, when the first test loads it.
Object.assign(assert, { strict: Object.assign(ok, assert.strict, { ok }) });
