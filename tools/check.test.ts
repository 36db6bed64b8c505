/*
 * Runs the checker in a process of its own and, unless it ends with 0, fails with its output.
 */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { test } from 'node:test';

test('format, lint and types have nothing to complain about', () => {
  const check = spawnSync(process.execPath, ['--import', 'tsx', 'tools/check.ts'], { encoding: 'utf8' });
  if (check.status !== 0) assert.fail(`\n${check.stdout}${check.stderr}`);
});
