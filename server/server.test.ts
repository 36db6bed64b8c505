/*
 * Plays the whole server through its clients: once over a real socket, otherwise inside this
 * process with a clock that the test moves by hand. Each test but the last starts a server of its
 * own, so no world leaks into the next. What a client sends with ask is answered when clock.move
 * lets time pass. told() gives the names of the messages that have come since it was last called,
 * which is why tests call it once just to empty it; last() gives the newest message of one type.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { build } from 'esbuild';
import WebSocket from 'ws';
import {
  C2S_HEARTBEAT_REQUEST,
  S2C_BATTLE_DATA_RESPONSE,
  S2C_ERROR_RESPONSE,
  S2C_HEARTBEAT_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../game/proto/MessageAccount_pb';
import { S2C_ARMS_LIST_RESPONSE } from '../game/proto/MessageArms_pb';
import { S2C_CURRENCY_INFO_RESPONSE, S2C_NUMBER_CHANGE_RESPONSE } from '../game/proto/MessageItem_pb';
import { C2S_EMAIL_GET_REQUEST } from '../game/proto/MessageMail_pb';
import { C2S_PVEP_BATTLE_INFO_PAK_GET_REQUEST } from '../game/proto/MessagePvep_pb';
import { largestNumber } from './connections/messages';
import { startServer } from './server';
import { startTestServer } from './testServer';

test('a client of another process enters by its first frame and is greeted, byte for byte', async (t) => {
  const server = await startServer({ port: 0 });
  t.after(server.stop);
  const socket = new WebSocket(`ws://${server.address}`);
  const frames: string[] = [];
  await new Promise<void>((done) => {
    // The first four bytes are the message's number, highest byte first: 0x2712 is the entry
    // request. The rest is protobuf: field 1 is 1, and field 2 is seven bytes of text, "test001".
    socket.on('open', () =>
      socket.send(Buffer.from('00002712 0801 1207 74657374303031'.replace(/ /g, ''), 'hex')),
    );
    // push returns the new length, so the promise resolves with the second frame, when both can be
    // compared.
    socket.on('message', (data: Buffer) => frames.push(data.toString('hex')) === 2 && done());
  });
  assert.equal(frames[0], '03000000');
  // 08914e is field 1 as a varint: 0x11 + 0x4e * 128 = 10001, the player's id.
  assert.equal(frames[1], '05000000 08914e 1207 74657374303031 1801 2001 2801'.replace(/ /g, ''));

  // A browser names the page's origin when it opens a socket. One that isn't among the server's
  // own pages is turned away during the handshake, which ws reports as an error with the status
  // 401.
  const stranger = new WebSocket(`ws://${server.address}`, { origin: 'http://example.com' });
  await assert.rejects(new Promise((_, fail) => stranger.on('error', fail)), /401/);
});

test('everything a client must know arrives in its order, the running battle last', async () => {
  const { enter } = await startTestServer();
  const order = (names: string[]) => names.map((name) => name.replace(/^S2C_|_RESPONSE$/g, '')).join(' ');
  const expected = [
    'ENTRY_GAME USER_INFO TIME_DATA GUIDE_LIST CURRENCY_INFO ITEM_COMMON_LIST ITEM_PACKAGE_LIST',
    'ITEM_PACKAGE_SELECTED ITEM_PIECE_LIST ITEM_MEDAL_LIST ARMS_LIST MEMORIAL_ARMS_LIST',
    'PRODUCING_PROGRESS_INFO TRAINING_LIST TRAINING_PROGRESS_INFO TRAINING_ADVANCE_LIST ROLE_CARD_INFO',
    'ACHIEVE_INFO_LIST TASK_DAILY_LIST LEVEL_INFO GD_STAGE_LIST TOWER_INFO TOWER_REWARD OPEN_SCHEDULE',
    'SEASON_INFO SEASON_HISTORY BATTLE_MAX_SCORE_TODAY SEND_ENERGY_COUNT CHAT_LIST CHAT_LIST',
    'SHOP_COMMON_BUY SHOP_TIMER_INFO SHOP_TIMER_BUY SHOP_MYSTERY_INFO SCORE_BOS_INFO RECHARGE_LIST',
    'LONG_INFO BATTLE_DATA',
  ].join(' ');
  assert.equal(order((await enter('test001')).told()), expected);
  // replace with a string takes out only the first match, so one of the two CHAT_LIST remains.
  const withoutPrivateTalk = expected.replace('CHAT_LIST ', '');
  for (const login of ['test051', 'test091'])
    assert.equal(order((await enter(login)).told()), withoutPrivateTalk);

  const { list } = (await enter('test002')).last(S2C_ARMS_LIST_RESPONSE);
  const spare = list.filter(({ isequip }) => !isequip).map(({ tid }) => tid);
  assert.deepEqual(spare, [11004, 15003], 'arms that nobody wears are told too');
});

test('a player who comes back takes his session over from the connection that he has lost', async () => {
  const { enter, clock, server } = await startTestServer();
  const lost = await enter('test001');
  // Empties the list, so that what is told below can only come from the takeover.
  lost.told();
  const back = await enter('test001');
  assert.equal(back.last(S2C_USER_INFO_RESPONSE).id, 10001);
  // The old connection hears exactly one error and is closed; the new one keeps the session.
  assert.deepEqual([lost.isOpen(), lost.told()], [false, ['S2C_ERROR_RESPONSE']]);
  await clock.move(1000);
  back.ask(C2S_HEARTBEAT_REQUEST, { serialnum: 7 });
  await clock.move(1);
  assert.equal(back.last(S2C_HEARTBEAT_RESPONSE).serialnum, 7);
  // The second that passed after the return is counted on the account.
  assert.equal(server.account('test001')?.onlineToday, 1);
});

test('nobody notices what somebody else sends wrongly', async () => {
  const { enter, connect, clock, notes } = await startTestServer();
  const other = await enter('test002');
  const clumsy = await enter('test001');
  other.told();
  clumsy.told();
  const hex = (text: string) => Buffer.from(text, 'hex');
  // In turn: nothing at all, too few bytes for a number, a number that no message has, a length
  // whose varint breaks off (ff announces another byte), and a field without its length.
  for (const frame of ['', '000027', '00009999', '00002715' + '0aff', '00002712' + '12'])
    clumsy.push(hex(frame));
  clumsy.ask(C2S_PVEP_BATTLE_INFO_PAK_GET_REQUEST);
  (await connect()).ask(C2S_HEARTBEAT_REQUEST);
  await clock.move(1);
  assert.deepEqual([clumsy.told(), other.told()], [[], []]);
  // An unknown message is noted with the size of the whole frame, an unreadable one with the size
  // of its body after the four bytes: 0aff counts 2. A connection that has not entered yet has no
  // login and is called "someone".
  assert.deepEqual(notes, [
    'test001: unknown message , 0 bytes',
    'test001: unknown message , 3 bytes',
    'test001: unknown message 39321, 4 bytes',
    'test001: unreadable C2S_RENAME_REQUEST, 2 bytes',
    'test001: unreadable C2S_ENTRY_GAME_REQUEST, 1 bytes',
    'test001: C2S_PVEP_BATTLE_INFO_PAK_GET_REQUEST has no answer',
    'someone: C2S_HEARTBEAT_REQUEST has no answer before the entry',
  ]);
  // After all these mistakes the connection is still open and answered.
  clumsy.ask(C2S_HEARTBEAT_REQUEST);
  await clock.move(1);
  assert.deepEqual(clumsy.told(), ['S2C_HEARTBEAT_RESPONSE']);
});

test('a ticket opens the account that it was made for, and its text is kept nowhere', async () => {
  const { enter, server } = await startTestServer();
  // 4 is the login type for tickets, as in Settings.loginType.
  const welcome = await enter('local-test001', 4);
  assert.equal(welcome.last(S2C_USER_INFO_RESPONSE).name, 'test001');
  // A bare login name is no ticket, and neither is a prefix without a name.
  for (const wrong of ['test001', 'local-', '']) {
    const refused = await enter(wrong, 4);
    assert.deepEqual(refused.told(), ['S2C_ERROR_RESPONSE']);
    assert.equal(refused.last(S2C_ERROR_RESPONSE).errorcode, 5);
  }
  // find takes the oldest entry, which is the ticket that was accepted. The log keeps the frame's
  // name but an empty body.
  const entry = server.log.find(({ name }) => name === 'C2S_ENTRY_GAME_REQUEST');
  assert.equal(entry?.body.length, 0);
});

test('energy comes back, a new day brings new battles, and the silent are dropped', async () => {
  const { enter, clock, server } = await startTestServer();
  const client = await enter('test001');
  const account = server.account('test001');
  assert(account);
  // Two points below the 54 that he starts with, so that there is something to win back.
  account.held[1][4] -= 2;
  account.held[1][9] = 0;
  client.told();
  await clock.move(80_000);
  // Commands move only the world's time, client timers go by the other clock. 80 + 280 = 360
  // seconds is the usual energyEvery, so exactly one point returns: 52 becomes 53.
  server.run('clock +280');
  // Ends the silence, from which the idle limit is counted anew.
  client.ask(C2S_HEARTBEAT_REQUEST);
  await clock.move(1000);
  assert.deepEqual(client.told(), ['S2C_HEARTBEAT_RESPONSE', 'S2C_NUMBER_CHANGE_RESPONSE']);
  assert.deepEqual(client.last(S2C_NUMBER_CHANGE_RESPONSE), {
    type: 7,
    list: [{ type: 1, tid: 4, count: 53 }],
  });

  server.run('clock +86400');
  await clock.move(1000);
  assert.equal(client.last(S2C_CURRENCY_INFO_RESPONSE).fbenternum, 3);

  // The silence since the heartbeat is now 1 + 1 + 80 = 82 seconds, below the limit of 90; ten
  // more make 92. The day that the command skipped doesn't count, or the client would be gone
  // already.
  await clock.move(80_000);
  assert(client.isOpen());
  await clock.move(10_000);
  assert(!client.isOpen());
  const back = await enter('test001');
  // A day would bring 86400 / 360 = 240 points, but winning back stops at 54.
  assert.equal(back.last(S2C_CURRENCY_INFO_RESPONSE).energy, 54);
  assert.equal(back.last(S2C_BATTLE_DATA_RESPONSE).battletype, 0);
});

test('commands that are not understood change nothing and show how they go', async () => {
  const { enter, server } = await startTestServer();
  await enter('test001');
  // A copy, since the account's own object would only be compared with itself.
  const held = structuredClone(server.account('test001')?.held);
  // Wrong arguments are answered with the command's usage alone. "toString" is there because every
  // plain object inherits that name, and a careless lookup would find it. 2147483647 is still a
  // permitted number, but too much on top of what he holds. The clock is set last, so that the
  // page read afterwards shows just that time.
  const cases: [command: string, answer: RegExp][] = [
    ['help', /^clock \+SECONDS\|=SECONDS +moves or sets/],
    ['toString', /^There is no "toString"/],
    ['clock soon', /^clock \+SECONDS\|=SECONDS$/],
    ['give test001 2 many 1', /^give NAME KIND ID COUNT$/],
    ['card test001 year 1', /^card NAME week\|month DAYS$/],
    ['drop test002', /^Nobody has entered as "test002" yet/],
    ['pay 1', /^No such order/],
    ['give test001 3 1 1', /^There is no thing 1 of kind 3/],
    ['stage test001 7', /^There is no stage 7/],
    ['give test001 1 3 9999999999', /^No number may be larger than 2147483647/],
    ['give test001 1 3 2147483647', /^That is too many: test001 can hold \d+ more/],
    ['clock +999999999', /^That is too late/],
    ['mail test001 9999999999', /^Done/],
    ['ban test001', /^Done/],
    ['clock =1766700000', /^Done/],
  ];
  for (const [command, answer] of cases) assert.match(server.run(command), answer);
  assert.equal(JSON.parse(String(server.visit('/clock').body)).now, 1766700000_000);
  assert.deepEqual(server.account('test001')?.held, held);
  assert.equal(server.run('refuse on'), 'Done.');
  // While entries are refused the client is cut off, and no account is made for the login.
  assert(!(await enter('test002')).isOpen());
  assert.equal(server.account('test002'), undefined);
});

test('gold and time stop where the wire ends, and the player can still enter', async () => {
  const { enter, server, clock } = await startTestServer();
  const client = await enter('test051');
  // Gives just what is missing, so the gold stands exactly at the largest number.
  server.run(`give test051 1 3 ${largestNumber - client.last(S2C_CURRENCY_INFO_RESPONSE).gold}`);
  server.run('mail test051');
  client.ask(C2S_EMAIL_GET_REQUEST, { id: server.account('test051')?.mails.at(-1)?.id });
  await clock.move(1);
  // Without this the last check would also pass if the mail had never been opened.
  assert.ok(server.account('test051')?.mails.at(-1)?.taken);
  // At this speed the two seconds below would carry the world 1,999,999,998 seconds on.
  server.run('speed 999999999');
  await clock.move(2000);
  assert.equal((await enter('test051')).last(S2C_CURRENCY_INFO_RESPONSE).gold, largestNumber);
});

test('no imports go round in a circle, so any module of the server can be loaded first', async () => {
  // esbuild only reads the modules here and writes nothing; its metafile lists what each file
  // imports. Imports of types alone vanish when TypeScript is compiled, so they close no circle.
  // Paths are relative to the working directory, which must be the one that holds server/.
  const { metafile } = await build({
    entryPoints: ['server/server.ts'],
    bundle: true,
    packages: 'external',
    metafile: true,
    write: false,
  });
  const checked = new Set<string>();
  // Walks the imports depth first. way holds the files from the entry down to this one, so meeting
  // one of them again is a circle, and the message shows it: a > b > a.
  function follow(file: string, way: string[]): void {
    assert.ok(!way.includes(file), [...way, file].join(' > '));
    if (checked.has(file) || !file.startsWith('server/')) return;
    for (const { path, external } of metafile.inputs[file].imports)
      if (!external) follow(path, [...way, file]);
    // Marked only when everything below it has been followed, so a file that many others import is
    // walked once.
    checked.add(file);
  }
  follow('server/server.ts', []);
});
