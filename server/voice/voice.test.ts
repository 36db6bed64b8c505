/*
 * Tries out voice messages and live voice channels at three depths: the clip store alone, the door
 * with made-up teams and links, and whole servers reached over HTTP and web sockets. Where players
 * enter the game, the test server's clock stands still until it is moved, so a request is followed
 * by a move before its answer is read. The sockets and fetches run in real time beside it and are
 * awaited instead.
 */
import assert from 'node:assert/strict';
import { on, once } from 'node:events';
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { WebSocket } from 'ws';
import { S2C_ERROR_RESPONSE } from '../../game/proto/MessageAccount_pb';
import * as battle from '../../game/proto/MessageBattle_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_CHAT_SEND_MESSAGE_REQUEST,
  C2S_SHENGWANG_TOKEN_REQUEST,
  S2C_CHAT_LIST_RESPONSE,
  S2C_SHENGWANG_TOKEN_RESPONSE,
} from '../../game/proto/MessageIm_pb';
import { people } from '../accounts/people';
import { MessageKind } from '../accounts/talks';
import { startServer } from '../server';
import { startTestServer } from '../testServer';
import { ClipStore, largestClip, mostClips } from './clipStore';
import { VoiceDoor } from './voiceDoor';

test('a clip comes back under its id alone, and what is too large is not taken', async (context) => {
  const server = await startServer({ port: 0 });
  context.after(server.stop);
  const post = (body: string) => fetch(`${server.http}/clip`, { method: 'POST', body });
  const id = await (await post('<script>')).text();
  const clip = await fetch(`${server.http}/clip/${id}`);
  // Markup comes back byte for byte, but under a type that no browser shows as a page.
  assert.deepEqual(
    [clip.headers.get('Content-Type'), await clip.text()],
    ['application/octet-stream', '<script>'],
  );
  assert.equal((await fetch(`${server.http}/clip/${'0'.repeat(32)}`)).status, 404);
  // These are 524,289 characters of one byte each, one more than the limit.
  assert.equal((await post('x'.repeat(largestClip + 1))).status, 413);
});

test('clips outlast the server, and the oldest make room', (context) => {
  const folder = mkdtempSync(join(tmpdir(), 'clips-'));
  context.after(() => rmSync(folder, { recursive: true }));
  const store = new ClipStore(folder);
  // With 201 clips for 200 places, the last one pushes out the first. Each holds its own number as
  // its single byte, which shows below whose content came back.
  const ids = Array.from({ length: mostClips + 1 }, (_, number) => store.add(Uint8Array.of(number)));
  const restarted = new ClipStore(folder);
  assert.deepEqual(
    [store.get(ids[0]), restarted.get(ids[0]), restarted.get(ids[7])?.[0]],
    [undefined, undefined, 7],
  );
  // This also shows that the pushed-out clip's file is gone and that no unfinished "new" file is
  // left.
  assert.equal(readdirSync(folder).length, mostClips);
});

test('a clip that can not be written is refused, and the server goes on', async (context) => {
  context.mock.method(console, 'error', () => {});
  const folder = mkdtempSync(join(tmpdir(), 'world-'));
  const server = await startServer({ port: 0, folder });
  context.after(() => server.stop().then(() => rmSync(folder, { recursive: true })));
  const post = async () => (await fetch(`${server.http}/clip`, { method: 'POST', body: 'hello' })).status;
  // A plain file under the folder's name makes mkdirSync throw inside add, before the clip is kept
  // in memory.
  writeFileSync(join(folder, 'clips'), 'a file where the folder should be');
  assert.equal(await post(), 500);
  // The folder is made anew with each add, so the same server can store clips again without a
  // restart.
  rmSync(join(folder, 'clips'));
  assert.equal(await post(), 200);
});

test('a computer player whose whistle can not be written answers with a meme', async (context) => {
  const folder = mkdtempSync(join(tmpdir(), 'world-'));
  const { server, enter, clock } = await startTestServer({ folder });
  context.after(() => server.stop().then(() => rmSync(folder, { recursive: true })));
  const client = await enter('test001');
  const Id = people.find(({ isOnline }) => isOnline)?.id;
  // The whistle is stored through the same add as a player's recording, so it fails too, and
  // whistle returns null instead of throwing.
  writeFileSync(join(folder, 'clips'), 'a file where the folder should be');
  client.ask(C2S_CHAT_SEND_MESSAGE_REQUEST, {
    Id,
    Type: MessageKind.voice,
    Content: '0'.repeat(32),
    Duration: 900,
  });
  await clock.move(4000);
  const [answer] = client.last(S2C_CHAT_LIST_RESPONSE).List;
  assert.deepEqual([answer.Userid, answer.Type], [Id, MessageKind.meme]);
});

// If stopping did wait for the silent socket, the timeout would turn the hang into a failure.
test("the server's end doesn't wait for a socket that has shown no token", {
  timeout: 60_000,
}, async (context) => {
  const server = await startServer({ port: 0 });
  const socket = new WebSocket(`ws://${server.address}/voice`);
  context.after(() => socket.terminate());
  await once(socket, 'open');
  // The wait for the close begins before stop is called, so the event can't slip by unheard.
  await Promise.all([once(socket, 'close'), server.stop()]);
});

function knock(door: VoiceDoor, first: unknown) {
  const client = { heard: [] as unknown[], isOpen: true };
  const receiver = door.accept({
    send: (text) => client.heard.push(JSON.parse(text)),
    close: () => Object.assign(client, { isOpen: false }),
  });
  const says = (what: unknown) => receiver.received(Buffer.from(JSON.stringify(what)));
  says(first);
  // Object.assign hands back client itself, not a copy, so heard and isOpen keep changing after
  // knock has returned.
  return Object.assign(client, { says, hangsUp: receiver.closed });
}

/** Players 1 and 2 are one team and player 3 another, until the test says otherwise. */
function doorWithTeams() {
  // Teams are compared by identity: players 1 and 2 share this very object, while another empty
  // one counts as a different team.
  const ours = {};
  const teams: Record<number, object | undefined> = { 1: ours, 2: ours, 3: {} };
  // The door looks a player up afresh each time, so a test moves him by assigning to teams.
  const door = new VoiceDoor((id) => teams[id]);
  const ticketOf = (id: number) => ({ id, channel: 'ours', token: door.issueToken(id, 'ours') });
  return { door, teams, ticketOf };
}

test('a token opens its own channel to its own player, while he is in his team', () => {
  const { door, teams, ticketOf } = doorWithTeams();
  // Both tickets must be drawn before player 2 changes teams; his token then still names the old
  // one.
  const [ticket, outdated] = [ticketOf(1), ticketOf(2)];
  teams[2] = {};
  const wrong = [
    null,
    ticketOf(4),
    outdated,
    { ...ticket, token: 'guess' },
    { ...ticket, id: 3 },
    { ...ticket, channel: 'other' },
  ];
  for (const shown of wrong) {
    const { isOpen, heard } = knock(door, shown);
    assert.deepEqual([isOpen, heard], [false, []], JSON.stringify(shown));
  }
  // A token isn't used up by showing it, nor spoilt by the failed tries above.
  assert.deepEqual(knock(door, ticket).heard, [{ members: [] }]);
});

test('mates are told of each other, and nothing passes between teams that name the same channel', () => {
  const { door, ticketOf } = doorWithTeams();
  // They enter in this order, so Bob is told of Ann, but she isn't told of his coming.
  const [ann, bob, cy] = [1, 2, 3].map((id) => knock(door, ticketOf(id)));
  cy.says({ to: 1, signal: 'let me in' });
  // The sender named here is ignored: the door puts in the id under which Bob was admitted, 2.
  bob.says({ to: 1, from: 3, signal: 'hello' });
  bob.hangsUp();
  assert.deepEqual([bob.heard, cy.heard], [[{ members: [1] }], [{ members: [] }]]);
  assert.deepEqual(ann.heard, [{ members: [] }, { from: 2, signal: 'hello' }, { left: 2 }]);
  knock(door, ticketOf(1));
  assert.equal(ann.isOpen, false, 'a player is there once');
});

test('a party talks from its room into its battle, and with nobody who is not in it or no longer', async (context) => {
  const { server, clock, enter } = await startTestServer({ port: 0 });
  context.after(server.stop);
  const [ann, bob, cy] = [await enter('test001'), await enter('test002'), await enter('test003')];
  const [annId, bobId, cyId] = [10001, 10002, 10003];
  const channel = 'pregroup10001local';
  async function talks(client: typeof ann, id: number) {
    client.ask(C2S_SHENGWANG_TOKEN_REQUEST, { Channelname: channel });
    await clock.move(1);
    const socket = new WebSocket(`ws://${server.address}/voice`);
    // Listening starts before the socket opens, and messages queue up until they are asked for, so
    // none is lost.
    const news = on(socket, 'message');
    await once(socket, 'open');
    socket.send(JSON.stringify({ id, channel, token: client.last(S2C_SHENGWANG_TOKEN_RESPONSE).Token }));
    return async () => JSON.parse((await news.next()).value[0]);
  }

  server.account('test001')?.circle.friends.push(bobId);
  ann.ask(battle.C2S_BATTLE_CREATE_GROUP_REQUEST);
  for (const userid of [bobId, 20001]) ann.ask(battle.C2S_BATTLE_INVITE_REQUEST, { userid });
  bob.ask(battle.C2S_BATTLE_JOIN_GROUP_REQUEST, { groupid: annId });
  const annHears = await talks(ann, annId);
  assert.deepEqual(await annHears(), { members: [] });

  cy.ask(C2S_SHENGWANG_TOKEN_REQUEST, { Channelname: channel });
  await clock.move(1);
  assert.equal(cy.last(S2C_ERROR_RESPONSE).errorcode, ErrorCode.ERROR_NOTINGROUP);
  server.run('battle raid test003');
  assert.deepEqual(await (await talks(cy, cyId))(), { members: [] }, 'a stranger with a team of his own');

  await clock.move(8000);
  assert.ok(bob.told().includes('S2C_PVE_GROUP_START_RESPONSE'));
  // Ann's token dates from the room and Bob's from the battle, yet teamOf gives the same party for
  // both.
  assert.deepEqual(await (await talks(bob, bobId))(), { members: [annId] });
  server.run('end test002 lose');
  await clock.move(1000);
  // Bob's client never hangs up; the server ends his place once he has left the team.
  assert.deepEqual(await annHears(), { left: bobId });
});
