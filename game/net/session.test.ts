import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { type Line, startShell } from '../../play/shell';
import { registEvent } from '../Manager/core/event';
import { globalData, type PlayerRecord } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import {
  C2S_ENTRY_GAME_REQUEST,
  C2S_HEARTBEAT_REQUEST,
  S2C_ENTRY_GAME_RESPONSE,
  S2C_ERROR_RESPONSE,
  S2C_HEARTBEAT_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../proto/MessageAccount_pb';
import { getStringByTag } from '../texts/stringGet';
import { useHandlers } from './handlers';
import { heartbeatHandler } from './heartbeatHandler';
import { LoginServer } from './LoginServer';
import { loginHandler } from './loginHandler';
import { userDataHandler } from './userDataHandler';

const ids = { entry: 10002, heartbeat: 10001, rename: 10005, error: 1, beat: 2, entered: 3, user: 5 };
const player = { id: 77, name: 'Ada', sex: 2, countrycode: 44, city: 44 };

beforeEach(() => {
  useHandlers({ loginHandler, heartbeatHandler, userDataHandler });
  Object.assign(globalData, {
    GlobalData_S2C_USER_INFO_RESPONSE: { name: '' },
    GlobalData_reconnnum: 0,
    GlobalData_GameReConPanelType: false,
    GlobalData_ReConetPanel: false,
  });
});

/** Logs in as a login panel does; with a role, the server describes the player too. */
async function login(role = true) {
  const shell = await startShell();
  LoginServer.loginInfo = { ticket: 'ticket-4711', device: 'phone' };
  GlobalTTSManager.linkServer();
  LoginServer.registAll();
  const line = shell.lines[0];
  if (role) {
    registEvent(ids.user, {}, (record: PlayerRecord) => {
      globalData.GlobalData_S2C_USER_INFO_RESPONSE = record;
    });
    enter(line);
  }
  return { ...shell, line };
}

function enter(line: Line): void {
  line.open();
  line.answer(ids.entered, S2C_ENTRY_GAME_RESPONSE.encode({ result: 0 }).finish());
  line.answer(ids.user, S2C_USER_INFO_RESPONSE.encode(player).finish());
}

function refuse(line: Line, errorcode: number, ...params: string[]): void {
  line.answer(ids.error, S2C_ERROR_RESPONSE.encode({ errorcode, params }).finish());
}

test('the server clock goes on by one a second, however often the player logs in', async () => {
  const { wait } = await login();
  LoginServer.registAll();
  LoginServer.registAll();
  const before = heartbeatHandler._stime;
  await wait(3);
  assert.equal(heartbeatHandler._stime - before, 3);
});

test('the entry request comes first, what was asked meanwhile follows in order', async () => {
  const { line, ends, wait } = await login(false);
  userDataHandler.C2S_RENAME_REQUEST('one');
  userDataHandler.C2S_RENAME_REQUEST('two');
  assert.equal(line.sent.length, 0);
  line.open();
  await wait(0.1);
  assert.deepEqual(
    line.sent.map(({ id }) => id),
    [ids.entry, ids.rename, ids.rename],
  );
  const entry = C2S_ENTRY_GAME_REQUEST.decode(line.sent[0].body);
  assert.deepEqual(
    [entry.loginname, entry.googleToken, entry.appleIdentitytoken],
    Array(3).fill('ticket-4711'),
  );
  assert.deepEqual([entry.logintype, entry.fct, entry.channel, entry.playmode], [4, 1, 'plom', 1]);
  assert.ok(!ends.logged.some((text) => text.includes('4711')), 'the ticket is never logged');
});

test('heartbeats count from each connect, and the clock follows the server', async () => {
  const { line, wait } = await login();
  await wait(10);
  const beats = line.sent.filter(({ id }) => id === ids.heartbeat);
  assert.deepEqual(
    beats.map(({ body }) => C2S_HEARTBEAT_REQUEST.decode(body).serialnum),
    [0, 1, 2],
  );
  const answer = S2C_HEARTBEAT_RESPONSE.fromPartial({ stime: 1_700_000_000_500, onlinetime: 60 });
  line.answer(ids.beat, S2C_HEARTBEAT_RESPONSE.encode(answer).finish());
  assert.equal(heartbeatHandler._stime, 1_700_000_001);
  assert.equal(heartbeatHandler._onLineTime, 60);
});

test('a lost connection comes back by itself, a second loss in a row is told', async () => {
  const { lines, line, opened, platform, wait } = await login();
  line.close();
  assert.equal(lines.length, 2);
  assert.equal(globalData.GlobalData_ReConetPanel, true);
  enter(lines[1]);
  assert.equal(globalData.GlobalData_reconnnum, 0);

  lines[1].close();
  lines[2].close();
  await wait(1);
  assert.equal(platform.scenes.root?.name, 'GameLoginScene');
  assert.deepEqual(opened, [{ panel: 'GameReConPanel', data: undefined }]);
  assert.equal(lines.length, 3);
});

test('what a forgotten connection still says changes nothing', async () => {
  const { lines, line } = await login();
  LoginServer.connectServer();
  await new Promise((done) => setImmediate(done));
  line.answer(ids.user, S2C_USER_INFO_RESPONSE.encode({ ...player, name: 'Eve' }).finish());
  line.close();
  assert.equal(lines.length, 2);
  assert.equal(globalData.GlobalData_reconnnum, 0);
  assert.equal(globalData.GlobalData_S2C_USER_INFO_RESPONSE.name, 'Ada');
});

test('a player without a role hears that the server is away, at every login', async () => {
  const { lines, line, opened, wait } = await login(false);
  line.close();
  await wait(1);
  LoginServer.registAll();
  lines[1].close();
  await wait(1);
  assert.deepEqual(
    opened.map(({ panel }) => panel),
    ['GameReConPanel', 'GameReConPanel'],
  );
});

test('a server that never answers leaves the player alone', async () => {
  const { line, opened, spoken, wait } = await login(false);
  line.open();
  await wait(60);
  assert.equal(line.sent.length, 1 + 12);
  assert.deepEqual([opened.length, spoken.length], [0, 0]);
});

test('frames that can not be read are logged and left, and the session goes on', async () => {
  const { line, ends } = await login();
  for (const frame of [[], [5], [5, 0, 0, 0, 8], [10, 0, 0, 0, 10, 200], [250, 255, 255, 255, 1]]) {
    line.push(Uint8Array.from(frame));
  }
  assert.ok(ends.logged.some((text) => text.endsWith('unreadable S2C_USER_INFO_RESPONSE, 1 bytes')));
  line.answer(ids.user, S2C_USER_INFO_RESPONSE.encode({ ...player, name: 'Eve' }).finish());
  assert.equal(globalData.GlobalData_S2C_USER_INFO_RESPONSE.name, 'Eve');
});

test('errors that end the session lead to the login, which says why', async () => {
  const inNinetyMinutes = () => String(GlobalTTSManager && Math.floor(heartbeatHandler._stime + 5400));
  const reasons: [code: number, text: string, said: boolean][] = [
    [2, getStringByTag(2010007), true],
    [5, getStringByTag(2010006), true],
    [6, getStringByTag(900007), true],
    [57, getStringByTag(900063), true],
    [60, getStringByTag(2150029, { num1: getStringByTag(1700015, { num1: 1 }) }), false],
    [65, getStringByTag(900071), true],
    [66, getStringByTag(900072), true],
  ];
  for (const [code, text, said] of reasons) {
    const { line, opened, spoken, wait } = await login(false);
    line.open();
    refuse(line, code, inNinetyMinutes());
    line.close();
    await wait(1);
    assert.deepEqual(opened, [{ panel: 'ErrorPanel', data: text }], `code ${code}`);
    assert.equal(spoken.length > 0, said, `code ${code}`);
  }
});

test('a busy server is left alone', async () => {
  const { lines, line } = await login();
  refuse(line, 57);
  line.close();
  assert.equal(lines.length, 1);
});

test('a ban is told once, and nothing else covers it', async () => {
  const { lines, line, opened, spoken, wait } = await login();
  refuse(line, 3, '100', '200', '2200001');
  refuse(line, 3, '100', '200', '2200001');
  await wait(1);
  line.close();
  lines.at(-1)?.close();
  await wait(1);
  assert.deepEqual(opened, [{ panel: 'BanExitGame', data: ['100', '200', '2200001'] }]);
  assert.deepEqual(spoken, []);
  assert.equal(GlobalTTSManager.errorCode, 3);
  refuse(line, 57);
  assert.equal(GlobalTTSManager.errorCode, 3);
});
