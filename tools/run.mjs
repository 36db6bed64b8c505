// The first step of every command: it needs nothing but Node.js, and brings the rest.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 11)) {
  console.error(`This needs Node.js 20.11 or newer; here runs ${process.version}.`);
  process.exit(1);
}

/** Whether every package stands in node_modules in the version that the lock file names. */
function isInstalled() {
  const installed = 'node_modules/.package-lock.json';
  if (!existsSync(installed)) return false;
  const read = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const present = read(installed);
  return Object.entries(read('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  );
}

if (!isInstalled()) {
  // Not `npm ci`: that empties the folder first, under the feet of whatever runs beside.
  execFileSync('npm', ['install', '--no-save', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
}

const [node, , command, ...given] = process.argv;
process.argv = [node, `tools/${command}.ts`, ...given];
await import('tsx');
await import('./prepare.ts');
await import(`./${command}.ts`);
