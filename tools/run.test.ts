/*
 * Starts tools/run.mjs as a child process and judges it by what it prints and, where that matters,
 * by its exit code. Copies of the folder without packages show how the installation goes; the
 * repository's own folder, already installed, gets as far as the checks of the port.
 */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { join } from 'node:path';
import { type TestContext, test } from 'node:test';
import { newFolder } from './test/newFolder';

/** The game's folder as it comes, with nothing installed. */
function newGame(t: TestContext): string {
  const folder = newFolder(t);
  // The script changes to the folder above its own, so a copy installs into the copied folder and
  // leaves the repository alone.
  for (const file of ['tools/run.mjs', 'package.json', 'package-lock.json']) cpSync(file, join(folder, file));
  return folder;
}

test('a first start without internet, one that npm breaks off, and a port that is none are explained in a sentence', (t) => {
  const notInstalled = /^The game can't be installed\. .* room(; npm says E\w+)?\.\n$/;
  const offline = { npm_config_registry: 'http://127.0.0.1:1/', npm_config_fetch_retries: '0' };
  for (const [root, told, npm] of [
    [newGame(t), notInstalled, offline],
    // It reports success, and has installed nothing.
    [newGame(t), notInstalled, { ...offline, npm_config_dry_run: 'true' }],
    ['.', /^--port takes a whole number .*\.\n$/, offline],
  ] as const) {
    // Only the installed folder gets far enough to read "abc"; the two new ones end at the
    // installation.
    const start = [join(root, 'tools/run.mjs'), 'start', '--port', 'abc'];
    const { stderr, status } = spawnSync(process.execPath, start, {
      env: { ...process.env, ...npm },
      encoding: 'utf8',
    });
    assert.match(stderr, told);
    assert.equal(status, 1);
  }
});

test('a folder that another kind of computer has filled gets the programs for this one', (t) => {
  const folder = newGame(t);
  mkdirSync(join(folder, 'node_modules'));
  const list = 'node_modules/.package-lock.json';
  // A path that ends in "linux-x64" on such a computer now ends in "other", so isInstalled misses
  // the program for this one, though the list is there.
  const otherSystem = readFileSync(list, 'utf8').replaceAll(`${process.platform}-${process.arch}`, 'other');
  writeFileSync(join(folder, list), otherSystem);
  const { stdout } = spawnSync(process.execPath, [join(folder, 'tools/run.mjs'), 'start'], {
    env: { ...process.env, npm_config_registry: 'http://127.0.0.1:1/', npm_config_fetch_retries: '0' },
    encoding: 'utf8',
  });
  assert.match(stdout, /^Installing /);
});

test('who starts the game on a port of another program is advised to choose another', async (t) => {
  const other = createServer().listen(0, '127.0.0.1');
  t.after(() => other.close());
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  // The pages' port, and the game server's above it.
  for (const chosen of [port, port - 1]) {
    // With 5000 taken, the second round asks for 4999, and it is the game server's port, 5000,
    // that isn't free.
    const start = ['tools/run.mjs', 'start', '--fresh', '--no-open', '--port', String(chosen)];
    const { stderr } = spawnSync(process.execPath, start, { encoding: 'utf8' });
    assert.match(stderr, /^Port \d+ or \d+ isn't free; choose another: .*\n$/);
  }
});
