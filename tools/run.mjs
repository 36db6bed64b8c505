// The first step of every command: it needs nothing but Node.js, and brings the rest.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 11)) {
  fail(`This needs Node.js 20.11 or newer; here runs ${process.version}.`);
}

// Every path in the tools counts from the root of the repository.
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const [node, , command, ...given] = process.argv;
const commands = [...Object.keys(readJson('package.json').scripts), 'prepare'];
if (!commands.includes(command)) fail(`The commands are: ${commands.join(', ')}.`);

if (!isInstalled()) install();

process.argv = [node, `tools/${command}.ts`, ...given];
try {
  await import('tsx');
  await import('./prepare.ts');
  await import(`./${command}.ts`);
} catch (error) {
  // What the player can mend is no fault of the program: nobody needs its stack, which a screen reader reads out.
  if (error?.code?.startsWith?.('ERR_PARSE_ARGS')) fail(error.message);
  // A folder may belong to somebody else, as after a start with sudo, and a disk may be full. The schemas' compiler
  // has no codes for that, and names each file in a line of its own.
  const [reason] = /^(EACCES|EPERM|EROFS|ENOSPC|Failure: (mkdir|open|write)).*/.exec(error?.message) ?? [];
  if (reason) fail(`The game can't write everywhere in its folder: ${reason}.`);
  throw error;
}

function install() {
  console.log('Installing what the game needs from the internet; this can take some minutes.');
  // Not `npm ci`: that empties the folder first, under the feet of whatever runs beside.
  const quietly = '--no-save --no-audit --no-fund --loglevel=error';
  // Somebody's own settings for npm may leave packages out, or lay them elsewhere.
  const wholly = '--package-lock --include=dev --include=optional --install-strategy=hoisted';
  const { stderr } = spawnSync(`npm install ${quietly} ${wholly}`, { shell: true, encoding: 'utf8' });
  // npm can break off without saying why, and even report success.
  if (isInstalled()) return;
  const [, reason] = /code:? '?([A-Z]\w+)/.exec(stderr) ?? [];
  fail(
    `The game can't be installed. That needs the internet, and a folder of your own with enough room${reason ? `; npm says ${reason}` : ''}.`,
  );
}

/** Whether all that the game needs stands in node_modules, in the versions that the lock file names. */
function isInstalled() {
  const installed = 'node_modules/.package-lock.json';
  if (!existsSync(installed)) return false;
  const present = readJson(installed).packages;
  // The builder and the schemas' compiler have a program for each kind of computer, and another kind may have filled the
  // folder. The checks have some, too, but nobody needs these to play.
  const isNeeded = (path, { optional, os, cpu }) =>
    !optional ||
    (/@(esbuild|bufbuild)/.test(path) && os.includes(process.platform) && cpu.includes(process.arch));
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, wanted]) => !path || !isNeeded(path, wanted) || present[path]?.version === wanted.version,
  );
}

function readJson(file) {
  return JSON.parse(readFileSync(file, 'utf8'));
}

function fail(reason) {
  console.error(reason);
  process.exit(1);
}
