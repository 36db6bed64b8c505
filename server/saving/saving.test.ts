import assert from 'node:assert/strict';
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type TestContext, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { createClock } from '../../platform/headless/clock';
import { newFolder } from '../../tools/test/newFolder';
import { startServer } from '../server';
import { startTestServer } from '../testServer';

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

test('an older save gets the fields that its parts lack, and nothing that the player has used up', async (t) => {
  const folder = newFolder(t);
  const { server, enter } = await startTestServer({ folder });
  await enter('test001');
  const account = server.account('test001') ?? assert.fail();
  Object.assign(account, { production: null, mails: [], tasks: {}, stages: {} });
  account.circle.gifts.received = [];
  await server.stop();

  const file = join(folder, 'world.json');
  const whole = JSON.parse(readFileSync(file, 'utf8'));
  const older = structuredClone(whole);
  const [{ tower, cards, seasons }] = older.accounts;
  delete tower.claimed;
  delete cards.week.gift;
  delete seasons.current.Win;
  delete older.common.boards.raids;
  writeFileSync(file, JSON.stringify(older));
  const later = await startTestServer({ folder });
  await later.clock.move(1000);
  assert.deepEqual(JSON.parse(readFileSync(file, 'utf8')), whole);
  await later.enter('test001');
  await later.server.stop();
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
  await assert.rejects(startTestServer({ folder }), /Another game is using the world .* delete .*in-use/);
  await server.stop();
  for (const broken of ['{"accounts":[{"login":"te', 'null', '{"accounts":[7],"clockAhead":0}']) {
    writeFileSync(file, broken);
    await assert.rejects(startTestServer({ folder }), /world.json can't be read/);
    assert.equal(readFileSync(file, 'utf8'), broken);
  }
  await assert.rejects(startTestServer({ folder: join(file, 'below') }), /can't be saved; play with --fresh/);
});

test('a world whose time has run out can be entered again, and its clock goes', async (t) => {
  const { folder, file, gold } = await leftByKilledServer(t);
  writeFileSync(file, JSON.stringify({ ...JSON.parse(readFileSync(file, 'utf8')), clockAhead: 999_999_999 }));
  const { enter, server, clock } = await startTestServer({ folder });
  assert.equal((await enter('test051')).last(S2C_CURRENCY_INFO_RESPONSE).gold, gold);
  assert.equal(JSON.parse(String(server.visit('/clock').body)).now, clock.now());
  await server.stop();
});

test("a left-over lock shuts nobody out when its number has become another process's", async (t) => {
  const { folder } = await leftByKilledServer(t);
  const onLinux = process.platform === 'linux' ? [`${process.ppid} 0`] : [];
  for (const lock of ['', `${process.pid}`, `${process.pid} 0`, ...onLinux]) {
    writeFileSync(join(folder, 'in-use'), lock);
    await (await startTestServer({ folder })).server.stop();
  }
  writeFileSync(join(folder, 'in-use'), `${process.ppid}`);
  await assert.rejects(startTestServer({ folder }), /Another game/, 'an older game may be running');
});

/** Lets every save fail, as a full disk does, and answers how to make room again. */
function blockSaving(folder: string): () => void {
  const inTheWay = join(folder, 'world.json.new');
  mkdirSync(inTheWay);
  return () => rmSync(inTheWay, { recursive: true });
}

test('a save that fails is told once, and tried again until it succeeds', async (t) => {
  const told = t.mock.method(console, 'error', () => {}).mock;
  const folder = newFolder(t);
  const { server, enter, clock } = await startTestServer({ folder });
  await enter('test051');
  const makeRoom = blockSaving(folder);
  server.run('drop test051');
  await clock.move(3000);
  assert.equal(told.callCount(), 1);
  makeRoom();
  await clock.move(1000);
  assert.match(readFileSync(join(folder, 'world.json'), 'utf8'), /"test051"/);
  assert.match(told.calls[1].arguments[0], /saved again/);
  await server.stop();
});

/** The server in a process of its own, in a new folder. */
async function startProcess(t: TestContext) {
  const cwd = newFolder(t);
  const main = fileURLToPath(new URL('../main.ts', import.meta.url));
  const running = spawn(process.execPath, ['--import', import.meta.resolve('tsx'), main, '--port', '0'], {
    cwd,
  });
  t.after(() => running.kill('SIGKILL'));
  let errors = '';
  running.stderr.on('data', (text) => {
    errors += text;
  });
  const ended = once(running, 'close').then(([status]) => ({ status, errors }));
  const answer = () => Promise.race([once(running.stdout, 'data'), ended.then(() => assert.fail(errors))]);
  await answer();
  return {
    folder: join(cwd, 'saved'),
    async type(command: string) {
      running.stdin.write(`${command}\n`);
      await answer();
    },
    end: (signal: NodeJS.Signals) => running.kill(signal) && ended,
  };
}

const withSignals = { skip: process.platform === 'win32' };

test(
  'a running game keeps its world to itself, and a closed terminal saves and frees it',
  withSignals,
  async (t) => {
    const { folder, type, end } = await startProcess(t);
    await assert.rejects(startTestServer({ folder }), /Another game/);
    await type('clock =1000000');
    assert.deepEqual(await end('SIGHUP'), { status: 0, errors: '' });
    assert.ok(JSON.parse(readFileSync(join(folder, 'world.json'), 'utf8')).clockAhead < -1e9);
    assert.ok(!existsSync(join(folder, 'in-use')));
  },
);

test('an end that can not save says so and fails', async (t) => {
  const folder = newFolder(t);
  const { server } = await startTestServer({ folder });
  blockSaving(folder);
  await assert.rejects(server.stop(), /can't be saved/);
  assert.ok(!existsSync(join(folder, 'in-use')));
});
