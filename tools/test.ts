/** Runs the tests: all of them, or those whose path holds one of the given words. */
import { spawnSync } from 'node:child_process';
import { globSync } from './files';

const words = process.argv.slice(2);
const files = ['platform', 'game', 'server', 'play', 'tools']
  .flatMap((folder) => globSync(`${folder}/**/*.test.ts`))
  .filter((file) => words.length === 0 || words.some((word) => file.includes(word)));
if (files.length === 0) {
  console.error('No test has such a name.');
  process.exit(1);
}
const run = spawnSync(process.execPath, ['--import', 'tsx', '--test', ...files], { stdio: 'inherit' });
process.exitCode = run.status ?? 1;
