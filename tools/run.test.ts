import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';

test('a first start without internet, and a port that is none, are explained in a sentence', (t) => {
  const folder = mkdtempSync(join(tmpdir(), 'first-start-'));
  t.after(() => rmSync(folder, { recursive: true }));
  for (const file of ['tools/run.mjs', 'package.json', 'package-lock.json']) cpSync(file, join(folder, file));
  const offline = { npm_config_registry: 'http://127.0.0.1:1/', npm_config_fetch_retries: '0' };
  for (const [root, told] of [
    [folder, /^The game can't be installed; that needs the internet .*\.\n$/],
    ['.', /^--port takes a whole number .*\.\n$/],
  ] as const) {
    const start = [join(root, 'tools/run.mjs'), 'start', '--port', 'abc'];
    const { stderr, status } = spawnSync(process.execPath, start, {
      env: { ...process.env, ...offline },
      encoding: 'utf8',
    });
    assert.match(stderr, told);
    assert.equal(status, 1);
  }
});
