/** What the server's own tests stand on: a server, and clients that ask and keep what they are told. */
import { C2S_ENTRY_GAME_REQUEST } from '../game/proto/MessageAccount_pb';
import { C2SMsgDefine, S2CMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import type { Clock } from './clock';
import { readAnswer } from './link';
import { type AnswerSchema, answerNames, type Fields, type Message, type RequestSchema } from './messages';
import { type GameServer, type ServerOptions, startServer } from './server';

export interface TestClient {
  isOpen(): boolean;
  /** The frame as it stands on the wire. */
  push(frame: Uint8Array): void;
  ask<S extends RequestSchema>(schema: S, fields?: Fields<S>): void;
  /** The names of all messages since the last look. */
  told(): string[];
  /** The newest message of one kind. */
  last<S extends AnswerSchema>(schema: S): Message<S>;
  close(): void;
}

type TestClock = Clock & { move(ms: number): Promise<void> };

/** A server and its clients on one clock, which moves only for them. */
export async function begin(createClock: (start: number) => TestClock, options: ServerOptions = {}) {
  const clock = createClock(Date.UTC(2025, 11, 26, 10));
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
      client.ask(C2S_ENTRY_GAME_REQUEST, { logintype, loginname });
      await clock.move(1);
      return client;
    },
  };
}

function connectTo(server: GameServer): TestClient {
  const socket = server.connect();
  const frames: Uint8Array[] = [];
  let seen = 0;
  socket.onmessage = ({ data }) => frames.push(new Uint8Array(data));
  return {
    isOpen: () => socket.readyState === 1,
    push: (frame) => socket.send(frame),
    ask(schema, fields = {}) {
      const message = schema.encode(schema.fromPartial(fields)).finish();
      const frame = new Uint8Array(4 + message.length);
      new DataView(frame.buffer).setInt32(0, C2SMsgDefine[schema.$type]);
      frame.set(message, 4);
      socket.send(frame);
    },
    told() {
      const fresh = frames.slice(seen);
      seen = frames.length;
      return fresh.map((frame) => answerNames.get(readAnswer(frame).id) ?? '?');
    },
    last<S extends AnswerSchema>(schema: S) {
      const found = frames
        .map(readAnswer)
        .reverse()
        .find(({ id }) => id === S2CMsgDefine[schema.$type]);
      if (!found) throw new Error(`The server has sent no ${schema.$type}.`);
      return schema.decode(found.message) as Message<S>;
    },
    close: () => socket.close(),
  };
}
