// The first step of every command: it needs nothing but Node.js, and brings the rest.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const installed = 'node_modules/.package-lock.json';
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
}

const [command, ...rest] = process.argv.slice(2);
const run = (script, given = []) =>
  spawnSync(process.execPath, ['--import', 'tsx', script, ...given], { stdio: 'inherit' }).status ?? 1;
process.exitCode = run('tools/prepare.ts') || run(`tools/${command}.ts`, rest);
