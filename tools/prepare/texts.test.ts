/*
 * Reads a small text file back through the splitting that precedes the joined modules.
 */
import assert from 'node:assert/strict';
import { mkdirSync, writeFileSync } from 'node:fs';
import { test } from 'node:test';
import { enterNewFolder } from '../test/newFolder';
import { wordings } from './texts';

test('a text file that an editor has saved in the manner of Windows has the same tags and words', (t) => {
  enterNewFolder(t);
  mkdirSync('game/texts', { recursive: true });
  // The mark and the blank line each leave an empty piece, which is dropped; a mark left in would
  // become part of the first tag.
  writeFileSync('game/texts/bag.english', '\uFEFF1\tBag\r\n\r\n2\tEmpty\r\n');
  assert.deepEqual(
    wordings('english').map(({ tag, text }) => [tag, text]),
    [
      ['1', 'Bag'],
      ['2', 'Empty'],
    ],
  );
});
