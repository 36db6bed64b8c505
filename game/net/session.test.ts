/*
 * Plays the server's side of a session by hand and checks how the game connects, reconnects and
 * gives up. Each connection the game opens appears as one more entry in `lines`, so most tests
 * hang up a line and then count the entries to see whether the game came back by itself. `login`
 * starts a core and opens the way to the first line, and `enter` answers until the player has a
 * name. The handlers and globalData are shared by all tests, so what they hold is set back before
 * each one.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { startCore } from '../../play/core';
import type { Line } from '../../play/driver/line';
import { ErrorCodecfg } from '../config/ErrorCodecfg';
import { globalData } from '../Manager/core/globalData';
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
import { heartbeatHandler } from './heartbeatHandler';
import { LoginServer } from './LoginServer';
import { userDataHandler } from './userDataHandler';

/**
 * The name is what matters: with one, a closed connection counts as a loss and may be mended;
 * without one, it counts as a refusal.
 */
const player = { id: 77, name: 'Ada', sex: 2, countrycode: 44, city: 44 };

beforeEach(() => {
  heartbeatHandler._stime = 0;
  // The empty name makes a close go to `refused` until a test enters with a role, and a count of 0
  // leaves room for one silent reconnection.
  Object.assign(globalData, {
    GlobalData_S2C_USER_INFO_RESPONSE: { name: '' },
    GlobalData_reconnnum: 0,
    GlobalData_GameReConPanelType: false,
    GlobalData_ReConetPanel: false,
  });
});

/** Logs in as a login panel does; with a role, the server describes the player too. */
async function login(role = true) {
  const core = await startCore();
  LoginServer.loginInfo = { ticket: 'ticket-4711', device: 'phone' };
  // The address has to be known before registAll, which opens the first line.
  GlobalTTSManager.linkServer();
  LoginServer.registAll();
  const line = core.lines[0];
  if (role) enter(line);
  return { ...core, line };
}

/**
 * The player's record comes last and sets the count of lost connections back to 0, so a line that
 * was entered can be lost once more in silence.
 */
function enter(line: Line): void {
  line.open();
  line.says(S2C_ENTRY_GAME_RESPONSE);
  line.says(S2C_USER_INFO_RESPONSE, player);
}

test('the server clock begins with the server, and goes on by one a second, however often the player logs in', async () => {
  const { lines, wait } = await login();
  LoginServer.registAll();
  LoginServer.registAll();
  await wait(3);
  assert.equal(heartbeatHandler._stime, 0);
  // Two further logins have made lines[2] the connection that counts. The time comes in
  // milliseconds and is kept in seconds; three more seconds give 1_700_000_003, where one ticker
  // for each login would give 1_700_000_009.
  lines[2].says(S2C_HEARTBEAT_RESPONSE, { stime: 1_700_000_000_000 });
  await wait(3);
  assert.equal(heartbeatHandler._stime, 1_700_000_003);
});

test('the entry request comes first, what was asked meanwhile follows in order', async () => {
  const { line, ends, wait } = await login(false);
  userDataHandler.C2S_RENAME_REQUEST('one');
  userDataHandler.C2S_RENAME_REQUEST('two');
  // The socket isn't open yet, so both renames wait as frames in GlobalData_network_SendArr.
  assert.deepEqual(line.requests, []);
  line.open();
  // Opening sends the entry request directly, before the timer for waiting frames starts. That
  // timer sends one frame a tick, so the renames need this short wait.
  await wait(0.1);
  assert.deepEqual(line.requests, ['C2S_ENTRY_GAME_REQUEST', 'C2S_RENAME_REQUEST', 'C2S_RENAME_REQUEST']);
  const [entry] = line.asked(C2S_ENTRY_GAME_REQUEST);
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
  const serials = line.asked(C2S_HEARTBEAT_REQUEST).map(({ serialnum }) => serialnum);
  assert.deepEqual(serials, [0, 1, 2]);
  line.says(S2C_HEARTBEAT_RESPONSE, { stime: 1_700_000_000_500, onlinetime: 60 });
  // The half second is rounded up: 1_700_000_000.5 becomes 1_700_000_001.
  assert.equal(heartbeatHandler._stime, 1_700_000_001);
  assert.equal(heartbeatHandler._onLineTime, 60);
});

test('a lost connection comes back by itself, a second loss in a row is told', async () => {
  const { lines, line, opened, platform, wait } = await login();
  line.hangUp();
  assert.equal(lines.length, 2);
  assert.equal(globalData.GlobalData_ReConetPanel, true);
  enter(lines[1]);
  assert.equal(globalData.GlobalData_reconnnum, 0);

  // The count is 0 again, so this loss makes it 1 and opens lines[2]. That line is lost before
  // anybody has entered, the count reaches 2, and `lost` is called instead of a third attempt.
  lines[1].hangUp();
  lines[2].hangUp();
  await wait(1);
  assert.equal(platform.scenes.root?.name, 'GameLoginScene');
  assert.deepEqual(opened, [{ panel: 'GameReConPanel', data: undefined }]);
  assert.equal(lines.length, 3);
});

test('a server that hangs up whenever it has let the player in is left to him after five times, a bad line never', async () => {
  const { lines, wait } = await login();
  /** Whether the game connects again by itself when its connection is lost so long after the entry. */
  const isMended = async (seconds: number) => {
    // The number of lines before the loss is also the index of the line that a reconnection would
    // add.
    const { length } = lines;
    await wait(seconds);
    lines[length - 1].hangUp();
    if (lines.length === length) return false;
    // Entering sets the ordinary count of losses back, so in this test only lostAtOnce can stop
    // the reconnecting.
    enter(lines[length]);
    return true;
  };
  // Two seconds are beyond the 1000 ms that count as lost at once, so lostAtOnce goes back to 0
  // each time.
  for (let losses = 0; losses < 12; losses += 1) assert.ok(await isMended(2));

  // The quick losses raise lostAtOnce to 1, 2, 3 and 4, each still mended; the fifth makes it 5,
  // which fails the test for less than 5.
  for (const expected of [true, true, true, true, false]) assert.equal(await isMended(0.1), expected);
  // Connecting by hand keeps lostAtOnce, so the next quick loss makes it 6. Only a loss after a
  // longer stay, or a new login, starts it from 0.
  LoginServer.connectServer();
  enter(lines[lines.length - 1]);
  assert.equal(await isMended(0.1), false, 'it is no better yet');
  LoginServer.connectServer();
  enter(lines[lines.length - 1]);
  assert.ok(await isMended(2), 'it is well again');

  for (const expected of [true, true, true, true, false]) assert.equal(await isMended(0.1), expected);
  LoginServer.registAll();
  enter(lines[lines.length - 1]);
  assert.ok(await isMended(0.1), 'a login begins anew');
});

test('what a forgotten connection still says changes nothing', async () => {
  const { lines, line } = await login();
  LoginServer.connectServer();
  // One turn of the event loop lets anything still pending from the new connection run before the
  // old line speaks.
  await new Promise((done) => setImmediate(done));
  // The old socket is no longer the one that network holds, so neither its frame nor its closing
  // gets past isHeld.
  line.says(S2C_USER_INFO_RESPONSE, { ...player, name: 'Eve' });
  line.hangUp();
  assert.equal(lines.length, 2);
  assert.equal(globalData.GlobalData_reconnnum, 0);
  assert.equal(globalData.GlobalData_S2C_USER_INFO_RESPONSE.name, 'Ada');
});

test('a player without a role hears that the server is away, at every login', async () => {
  const { lines, line, opened, wait } = await login(false);
  line.hangUp();
  await wait(1);
  // A refusal returns before the loss is counted, so the second login meets the same state and
  // opens the same panel.
  LoginServer.registAll();
  lines[1].hangUp();
  await wait(1);
  assert.deepEqual(
    opened.map(({ panel }) => panel),
    ['GameReConPanel', 'GameReConPanel'],
  );
});

test('a server that never answers gets its heartbeats, and the player is not troubled', async () => {
  const { line, opened, spoken, wait } = await login(false);
  line.open();
  await wait(60);
  assert.equal(line.asked(C2S_HEARTBEAT_REQUEST).length, 12);
  assert.deepEqual([opened.length, spoken.length], [0, 0]);
});

test('frames that can not be read are logged and left, and the session goes on', async () => {
  const { line, ends } = await login();
  // The first two frames are too short for an id and are dropped without a log entry. The third
  // has id 5, lowest byte first, and a body of one byte that can't be decoded; the last reads as
  // -6, because ids are signed.
  for (const frame of [[], [5], [5, 0, 0, 0, 8], [10, 0, 0, 0, 10, 200], [250, 255, 255, 255, 1]]) {
    line.push(Uint8Array.from(frame));
  }
  assert.ok(ends.logged.some((text) => text.endsWith('unreadable S2C_USER_INFO_RESPONSE, 1 bytes')));
  line.says(S2C_USER_INFO_RESPONSE, { ...player, name: 'Eve' });
  assert.equal(globalData.GlobalData_S2C_USER_INFO_RESPONSE.name, 'Eve');
});

test('errors that end the session lead to the login, which says why', async () => {
  const reasons: [code: number, text: string][] = [
    [2, getStringByTag(2010007)],
    [5, getStringByTag(2010006)],
    [6, getStringByTag(900007)],
    [57, getStringByTag(900063)],
    [60, getStringByTag(2150029, { num1: getStringByTag(1700015, { num1: 1 }) })],
    [65, getStringByTag(900071)],
    [66, getStringByTag(900072)],
  ];
  for (const [code, text] of reasons) {
    const { line, opened, platform, spoken, wait } = await login(false);
    await wait(2);
    line.open();
    // 5400 seconds are an hour and a half, and the expected text names 1: only whole hours are
    // told.
    const inNinetyMinutes = Math.ceil(platform.clock.now() / 1000) + 5400;
    line.says(S2C_ERROR_RESPONSE, { errorcode: code, params: [`${inNinetyMinutes}`] });
    // Without a role this would open GameReConPanel, but after a farewell ErrorPanel must stay the
    // only one.
    line.hangUp();
    await wait(1);
    assert.deepEqual(opened, [{ panel: 'ErrorPanel', data: text }], `code ${code}`);
    // Code 60 isn't spoken as a tip; its text with the time left appears only in the panel.
    assert.deepEqual(spoken, code === 60 ? [] : [getStringByTag(ErrorCodecfg[code].text_id)]);
  }
});

test('a player who is put out twice still hears why', async () => {
  const { lines, line, opened, wait } = await login();
  line.says(S2C_ERROR_RESPONSE, { errorcode: 65 });
  line.hangUp();
  LoginServer.registAll();
  lines[1].open();
  lines[1].says(S2C_ERROR_RESPONSE, { errorcode: 65 });
  lines[1].hangUp();
  await wait(1);
  // The panel may open more than once; what counts is that no other kind covers it.
  assert.deepEqual([...new Set(opened.map(({ panel }) => panel))], ['ErrorPanel']);
});

test('a server that puts the player out is not connected to again by itself, whatever it answers, until he logs in', async () => {
  for (const errorcode of [2, 5, 6, 57, 60, 65, 66]) {
    const refuse = (line: Line) => line.says(S2C_ERROR_RESPONSE, { errorcode, params: ['2000000000'] });
    const answer = (line: Line) => line.says(S2C_ENTRY_GAME_RESPONSE, { result: 1 });
    const refuseMore = (line: Line) => line.says(S2C_ERROR_RESPONSE, { errorcode: 34 });
    // The refusal must hold alone, before or after the entry answer, and when a milder error
    // follows, which may not replace the code already kept.
    for (const words of [[refuse], [refuse, answer], [answer, refuse], [refuse, refuseMore]]) {
      const { lines, line } = await login();
      for (const say of words) say(line);
      line.hangUp();
      assert.equal(lines.length, 1, `code ${errorcode}`);
      LoginServer.registAll();
      // The new login has lifted the refusal, so this loss is mended and a third line appears.
      enter(lines[1]);
      lines[1].hangUp();
      assert.equal(lines.length, 3);
    }
  }
});

test('whoever logs in again after he was put out keeps his second try on a bad line', async () => {
  const { lines, line } = await login();
  line.says(S2C_ERROR_RESPONSE, { errorcode: 65 });
  LoginServer.registAll();
  // This line closes before any entry. A third one opens only if the login has forgotten error 65
  // and the loss counts as the first.
  lines[1].hangUp();
  assert.equal(lines.length, 3);
});

test('a server that is still loading, and then lets the player in on the same line, is connected to again', async () => {
  const { lines, line } = await login();
  line.says(S2C_ERROR_RESPONSE, { errorcode: 2 });
  // Here the player's record follows the refusal, and the error no longer holds reconnect back.
  enter(line);
  line.hangUp();
  assert.equal(lines.length, 2);
});

test('a ban is told once, and nothing else covers it', async () => {
  const { lines, line, opened, spoken, wait } = await login();
  line.says(S2C_ERROR_RESPONSE, { errorcode: 3, params: ['100', '200', '2200001'] });
  line.says(S2C_ERROR_RESPONSE, { errorcode: 3, params: ['100', '200', '2200001'] });
  line.says(S2C_ERROR_RESPONSE, { errorcode: 34 });
  await wait(1);
  line.says(S2C_ENTRY_GAME_RESPONSE);
  line.hangUp();
  // If the game has stayed away, this is the same line again; had it connected once more, the new
  // line would be lost too and its panel would show up below.
  lines.at(-1)?.hangUp();
  await wait(1);
  assert.deepEqual(opened, [{ panel: 'BanExitGame', data: ['100', '200', '2200001'] }]);
  assert.deepEqual(spoken, []);
  assert.equal(GlobalTTSManager.errorCode, 3);
});
