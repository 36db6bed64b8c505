/** Runs the tests: all of them, or those whose path holds one of the given words. */
import { spawnSync } from 'node:child_process';
import { findBrowser, installBrowser, missingBrowser } from './browser';
import { globSync } from './prepare/files';

const words = process.argv.slice(2);
const files = ['game', 'platform', 'play', 'server', 'start', 'tools']
  .flatMap((folder) => globSync(`${folder}/**/*.test.ts`))
  .filter((file) => words.length === 0 || words.some((word) => file.includes(word)));

if (files.length === 0) fail('No test has such a name.');
if (words.length === 0 && !findBrowser() && !installBrowser()) fail(missingBrowser);

// A test that never ends must not keep the others' results; a slow machine must not look like one.
const options = [
  '--import',
  'tsx',
  '--import',
  './tools/test/assertions.ts',
  '--test',
  '--test-reporter=spec',
  '--test-timeout=900000',
];
const run = spawnSync(process.execPath, [...options, ...files], { stdio: 'inherit' });
process.exitCode = run.status ?? 1;

function fail(reason: string): never {
  console.error(reason);
  process.exit(1);
}
