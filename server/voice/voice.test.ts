import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { startServer } from '../server';
import { ClipStore, largestClip, mostClips } from './clipStore';
import { VoiceDoor } from './voiceDoor';

test('a clip comes back under its id alone, and what is too large is not taken', async (context) => {
  const server = await startServer({ port: 0 });
  context.after(server.stop);
  const post = (body: string) => fetch(`${server.http}/clip`, { method: 'POST', body });
  const id = await (await post('<script>')).text();
  const clip = await fetch(`${server.http}/clip/${id}`);
  assert.deepEqual(
    [clip.headers.get('Content-Type'), await clip.text()],
    ['application/octet-stream', '<script>'],
  );
  assert.equal((await fetch(`${server.http}/clip/${'0'.repeat(32)}`)).status, 404);
  assert.equal((await post('x'.repeat(largestClip + 1))).status, 413);
});

test('clips outlast the server, and the oldest make room', (context) => {
  const folder = mkdtempSync(join(tmpdir(), 'clips-'));
  context.after(() => rmSync(folder, { recursive: true }));
  const store = new ClipStore(folder);
  const ids = Array.from({ length: mostClips + 1 }, (_, number) => store.add(Uint8Array.of(number)));
  const restarted = new ClipStore(folder);
  assert.deepEqual(
    [store.get(ids[0]), restarted.get(ids[0]), restarted.get(ids[7])?.[0]],
    [undefined, undefined, 7],
  );
  assert.equal(readdirSync(folder).length, mostClips);
});

function knock(door: VoiceDoor, first: unknown) {
  const client = { heard: [] as unknown[], isOpen: true };
  const receiver = door.accept({
    send: (text) => client.heard.push(JSON.parse(text)),
    close: () => Object.assign(client, { isOpen: false }),
  });
  const says = (what: unknown) => receiver.received(Buffer.from(JSON.stringify(what)));
  says(first);
  return Object.assign(client, { says, hangsUp: receiver.closed });
}

test('a token opens its own channel to its own player', () => {
  const door = new VoiceDoor();
  const place = { channel: 'pregroup7', id: 7 };
  const token = door.issueToken(place);
  const wrong = [
    null,
    place,
    { ...place, token: 'guess' },
    { ...place, token, id: 8 },
    { ...place, token, channel: 'other' },
  ];
  for (const ticket of wrong) {
    const { isOpen, heard } = knock(door, ticket);
    assert.deepEqual([isOpen, heard], [false, []], JSON.stringify(ticket));
  }
  assert.deepEqual(knock(door, { ...place, token }).heard, [{ members: [] }]);
});

test('members are told of each other, and nothing passes from one channel to another', () => {
  const door = new VoiceDoor();
  const enter = (id: number, channel: string) =>
    knock(door, { id, channel, token: door.issueToken({ id, channel }) });
  const [ann, bob, cy] = [enter(1, 'ours'), enter(2, 'ours'), enter(3, 'theirs')];
  cy.says({ to: 1, signal: 'let me in' });
  bob.says({ to: 1, from: 3, signal: 'hello' });
  bob.hangsUp();
  assert.deepEqual(bob.heard, [{ members: [1] }]);
  assert.deepEqual(ann.heard, [{ members: [] }, { from: 2, signal: 'hello' }, { left: 2 }]);
  enter(1, 'theirs');
  assert.equal(ann.isOpen, false, 'a player is in one channel');
});
