import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type TestContext, test } from 'node:test';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { createClock } from '../../platform/headless/clock';
import { startServer } from '../server';
import { startTestServer } from '../testServer';

function newFolder(t: TestContext): string {
  const folder = mkdtempSync(join(tmpdir(), 'world-'));
  t.after(() => rmSync(folder, { recursive: true }));
  return folder;
}

/** The folder as a server leaves it that is killed a second after a player has got some gold. */
async function leftByKilledServer(t: TestContext) {
  const [folder, left] = [newFolder(t), newFolder(t)];
  const { server, enter, clock } = await startTestServer({ folder, start: 1000_000 });
  const { gold } = (await enter('test051')).last(S2C_CURRENCY_INFO_RESPONSE);
  server.run('give test051 1 3 777');
  await clock.move(1000);
  cpSync(folder, left, { recursive: true });
  writeFileSync(join(left, 'in-use'), String(spawnSync(process.execPath, ['-e', '']).pid));
  await server.stop();
  return { folder: left, file: join(left, 'world.json'), gold: gold + 777 };
}

test('a player finds what he had, also in a world saved before the server knew all its fields', async (t) => {
  const { folder, file, gold } = await leftByKilledServer(t);
  const older = JSON.parse(readFileSync(file, 'utf8'));
  delete older.accounts[0].cards;
  writeFileSync(file, JSON.stringify(older));
  const { enter, server } = await startTestServer({ folder });
  assert.equal((await enter('test051')).last(S2C_CURRENCY_INFO_RESPONSE).gold, gold);
  await enter('test001');
  assert.deepEqual([server.account('test051')?.id, server.account('test001')?.id], [10001, 10002]);
  await server.stop();
});

test("the world's time has gone on while the server stood", async (t) => {
  const { folder } = await leftByKilledServer(t);
  const clock = createClock();
  await clock.move(3600_000);
  const server = await startServer({ folder, clock });
  assert.equal(JSON.parse(String(server.visit('/clock').body)).now, 1003_600_000);
  await server.stop();
});

test('a world is neither shared with a second server nor written over when it can not be read', async (t) => {
  const { folder, file } = await leftByKilledServer(t);
  const { server } = await startTestServer({ folder });
  await assert.rejects(startTestServer({ folder }), /Another game is using the world/);
  await server.stop();
  for (const broken of ['{"accounts":[{"login":"te', 'null', '{"accounts":[7],"clockAhead":0}']) {
    writeFileSync(file, broken);
    await assert.rejects(startTestServer({ folder }), /world.json can't be read/);
    assert.equal(readFileSync(file, 'utf8'), broken);
  }
});
