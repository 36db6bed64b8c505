import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { wordings } from './texts';

test('a text file that an editor has saved in the manner of Windows has the same tags and words', (t) => {
  const [home, folder] = [process.cwd(), mkdtempSync(join(tmpdir(), 'texts-'))];
  t.after(() => {
    process.chdir(home);
    rmSync(folder, { recursive: true });
  });
  process.chdir(folder);
  mkdirSync('game/texts', { recursive: true });
  writeFileSync('game/texts/bag.english', '\uFEFF1\tBag\r\n\r\n2\tEmpty\r\n');
  assert.deepEqual(
    wordings('english').map(({ tag, text }) => [tag, text]),
    [
      ['1', 'Bag'],
      ['2', 'Empty'],
    ],
  );
});
