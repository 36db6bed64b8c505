/** Format, lint and types of the whole tree. It prints what is wrong, and ends at the first kind of fault. */
import { spawnSync } from 'node:child_process';

const checks = [
  ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '--reporter=concise'],
  ['node_modules/typescript/bin/tsc', '-p', '.'],
  ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.client.json'],
];

const failed = checks.some((check) => {
  const { status } = spawnSync(process.execPath, check, { stdio: 'inherit' });
  // With this status Windows ends a program that misses a library, and says nothing.
  if (status === 0xc0000135)
    console.error('Please install the Microsoft Visual C++ Redistributable: the linter needs it.');
  return status !== 0;
});
process.exitCode = failed ? 1 : 0;
