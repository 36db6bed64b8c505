/*
 * The first call makes the key and renames it into place; the second reads that file.
 */
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';
import { test } from 'node:test';
import { enterNewFolder } from '../../tools/test/newFolder';
import { updateKey } from './update';

test('the key for updates is made once, also on a memory stick, which knows no links', (t) => {
  enterNewFolder(t);
  t.mock.method(fs, 'linkSync', () => {
    throw new Error('EISDIR');
  });
  // Named imports see the mock only after this.
  syncBuiltinESMExports();
  assert.equal(updateKey(), updateKey());
});
