import assert from 'node:assert/strict';
import { test } from 'node:test';
import { BinaryWriter, WireType } from '@bufbuild/protobuf/wire';
import { C2SMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import { requestNames } from './connections/messages';
import { Random } from './random';
import { startTestServer } from './testServer';

/** The edges of numbers, and ids that mean something somewhere: players, arms, packages, stages, goods. */
const numbers = [
  ...[0, 1, 1, 1, 2, 3, 5, 9, 10, 99, -1, -5, 2 ** 31 - 1, -(2 ** 31)],
  ...[22, 260, 401, 10001, 10002, 11001, 11004, 15001, 16001, 20001, 300001, 400001, 1000101, 1000205],
];
const texts = ['', '1', '__proto__', 'constructor', 'x'.repeat(500)];
const requests = [...requestNames.keys()].filter((id) => id !== C2SMsgDefine.C2S_ENTRY_GAME_REQUEST);

function anyRequest(random: Random): Uint8Array {
  const writer = new BinaryWriter();
  for (let field = 1; field <= 4; field += 1) {
    if (random.next() < 0.85) writer.tag(field, WireType.Varint).int32(random.pick(numbers));
    else writer.tag(field, WireType.LengthDelimited).string(random.pick(texts));
  }
  const frame = new Uint8Array([0, 0, 0, 0, ...writer.finish()]);
  new DataView(frame.buffer).setInt32(0, random.pick(requests));
  return frame;
}

/** What a saved world would lose. */
function demandPlain(name: string, value: unknown): unknown {
  assert.ok(!(value instanceof Map || value instanceof Set || Number.isNaN(value)), name);
  return value;
}

test('no request, however absurd, stops the server or leaves an account that can not be saved', async () => {
  const { server, enter, clock } = await startTestServer({ start: 1766750000 });
  const logins = ['test001', 'test002', 'test051', 'test091'];
  const clients = [];
  for (const login of logins) clients.push(await enter(login));
  const random = new Random(3);
  for (let round = 0; round < 400; round += 1) {
    for (let asked = 0; asked < 100; asked += 1) random.pick(clients).push(anyRequest(random));
    await clock.move(200);
    if (round % 20 === 0) server.run('clock +40000');
    if (round % 5 === 0) server.run(`end ${random.pick(logins)} ${random.pick(['win', 'lose'])}`);
    for (const login of logins) {
      const account = server.account(login) ?? assert.fail(login);
      const counts = Object.values(account.held).flatMap((kind) => Object.values(kind));
      assert.deepEqual(
        counts.filter((count) => !Number.isInteger(count) || count < 0 || count > 1e7),
        [],
      );
      JSON.stringify(account, demandPlain);
    }
  }
  await server.stop();
});
