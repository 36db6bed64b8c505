import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startCore } from '../../play/core';
import { pagesOf } from './pages';

test('a page has twelve lines, and a line ends between two words', async () => {
  await startCore();
  // Here a letter is 10 wide, and a Chinese sign 20.
  const line = 'x'.repeat(88);
  const cases: [text: string, pages: string[]][] = [
    ['', []],
    [line, [line]],
    [line.repeat(12), [Array(12).fill(line).join('\n')]],
    [`${line.repeat(12)}x`, [Array(12).fill(line).join('\n'), 'x']],
    [`${'word '.repeat(17)}kindness`, [`${'word '.repeat(17)}\nkindness`]],
    ['字'.repeat(45), [`${'字'.repeat(44)}\n字`]],
    // Two of the computer's letters make one sign here.
    [`x${'🙂'.repeat(44)}`, [`x${'🙂'.repeat(43)}\n🙂`]],
  ];
  for (const [text, pages] of cases) assert.deepEqual(pagesOf(text), pages);
});
