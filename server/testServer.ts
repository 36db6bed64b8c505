/** What the server's own tests stand on: a server, and clients that ask and keep what they are told. */
import assert from 'node:assert/strict';
import { C2S_ENTRY_GAME_REQUEST, S2C_ERROR_RESPONSE } from '../game/proto/MessageAccount_pb';
import { S2CMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import { createClock } from '../platform/headless/clock';
import {
  type AnswerSchema,
  answerNames,
  type Packed,
  packRequest,
  type RequestSchema,
  readAnswer,
} from './connections/messages';
import { type GameServer, type ServerOptions, startServer } from './server';

const android = 1;

interface TestClient {
  isOpen(): boolean;
  /** The frame as it stands on the wire. */
  push(frame: Uint8Array): void;
  ask<Message, Fields>(schema: RequestSchema<Message, Fields>, fields?: NoInfer<Fields>): void;
  /** The names of all messages since the last look. */
  told(): string[];
  /** The newest message of one kind. */
  last<Message>(schema: AnswerSchema<Message>): Message;
  /** All of one kind, oldest first. */
  all<Message>(schema: AnswerSchema<Message>): Message[];
}

/** A server and its clients on one clock, which moves only for them. */
export async function startTestServer(options: ServerOptions = {}) {
  const clock = createClock();
  const notes: string[] = [];
  const server = await startServer({ clock, note: (line) => notes.push(line), ...options });

  async function connect(): Promise<TestClient> {
    const client = connectTo(server);
    await clock.move(1);
    return client;
  }

  return {
    clock,
    notes,
    server,
    connect,
    async enter(loginname: string, logintype = 1): Promise<TestClient> {
      const client = await connect();
      client.ask(C2S_ENTRY_GAME_REQUEST, { logintype, loginname, fct: android });
      await clock.move(1);
      return client;
    },
  };
}

/** A player who has just entered, and what he is told when he asks for something: names, and why not. */
export async function startAs(login: string, seed?: number) {
  const world = await startTestServer({ seed });
  const client = await world.enter(login);
  client.told();
  return {
    ...world,
    client,
    account: world.server.account(login) ?? assert.fail(`${login} has not entered`),
    /** Runs a command, and answers what he is told within a second. */
    async run(command: string): Promise<string[]> {
      world.server.run(command);
      await world.clock.move(1000);
      return client.told();
    },
    async ask<Message, Fields>(
      schema: RequestSchema<Message, Fields>,
      fields?: NoInfer<Fields>,
    ): Promise<string> {
      client.ask(schema, fields);
      await world.clock.move(1);
      const told = client.told().map((name) => name.replace(/^S2C_|_RESPONSE$/g, ''));
      return told
        .map((name) => (name === 'ERROR' ? String(client.last(S2C_ERROR_RESPONSE).errorcode) : name))
        .join(' ');
    },
  };
}

function connectTo(server: GameServer): TestClient {
  const answers: Packed[] = [];
  let seen = 0;
  const link = server.connect({
    opened() {},
    received: (frame) => answers.push(readAnswer(frame)),
    closed() {},
    failed() {},
  });
  return {
    isOpen: () => link.state === 'open',
    push: (frame) => link.send(frame),
    ask: (schema, fields) => link.send(packRequest(schema, fields)),
    told() {
      const fresh = answers.slice(seen);
      seen = answers.length;
      return fresh.map(({ id }) => answerNames.get(id) ?? '?');
    },
    all: (schema) =>
      answers.filter(({ id }) => id === S2CMsgDefine[schema.$type]).map(({ body }) => schema.decode(body)),
    last(schema) {
      const found = answers.filter(({ id }) => id === S2CMsgDefine[schema.$type]).at(-1);
      if (!found) throw new Error(`The server has sent no ${schema.$type}.`);
      return schema.decode(found.body);
    },
  };
}
