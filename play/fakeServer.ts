/** A game server that knows nothing: a test reads what the client asks, and says what it likes. */
import { C2SMsgDefine, S2CMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import type { Ends } from '../platform/ends';
import type { Clock, SocketEvents } from '../platform/types';

/**
 * The part of a message class that is needed here. `$type` is also the key to the message's
 * number, and by it the compiler keeps requests out of `says` and answers out of `asked`.
 */
interface Schema<Name extends string, Message> {
  readonly $type: Name;
  encode(message: Message): { finish(): Uint8Array };
  decode(body: Uint8Array): Message;
  fromPartial(fields: Partial<Message>): Message;
}

export interface FakeServer {
  connect: Ends['connect'];
  /** All requests of one kind since the last look, oldest first. */
  asked<Name extends keyof typeof C2SMsgDefine, Message>(schema: Schema<Name, Message>): Message[];
  says<Name extends keyof typeof S2CMsgDefine, Message>(
    schema: Schema<Name, Message>,
    fields?: Partial<Message>,
  ): void;
  hangUp(): void;
}

export function createFakeServer(clock: Clock): FakeServer {
  // There is one client at a time: a connection that opens takes the place of the one before.
  let client: SocketEvents | null = null;
  let frames: { id: number; body: Uint8Array }[] = [];

  return {
    connect(_address, on) {
      let state: 'connecting' | 'open' | 'closed' = 'connecting';
      clock.after(0, () => {
        state = 'open';
        client = {
          ...on,
          closed() {
            state = 'closed';
            on.closed();
          },
        };
        on.opened();
      });
      return {
        get state() {
          return state;
        },
        send(frame) {
          // The two directions differ in byte order. A request starts with its number big-endian,
          // an answer little-endian: 258 is 0, 0, 1, 2 in the first and 2, 1, 0, 0 in the second.
          // The offset is needed because a frame may be a view into a larger buffer.
          const id = new DataView(frame.buffer, frame.byteOffset).getInt32(0);
          frames.push({ id, body: frame.slice(4) });
        },
        close() {
          state = 'closed';
          client = null;
        },
      };
    },
    asked(schema) {
      const isMeant = ({ id }: { id: number }) => id === C2SMsgDefine[schema.$type];
      const found = frames.filter(isMeant);
      // Requests of other kinds stay for a later look.
      frames = frames.filter((frame) => !isMeant(frame));
      return found.map(({ body }) => schema.decode(body));
    },
    says(schema, fields = {}) {
      const body = schema.encode(schema.fromPartial(fields)).finish();
      const frame = new Uint8Array(4 + body.length);
      new DataView(frame.buffer).setInt32(0, S2CMsgDefine[schema.$type], true);
      frame.set(body, 4);
      // The client is looked up when the message is due, not when it is said. If nobody is
      // connected by then, the message is dropped.
      clock.after(0, () => client?.received(frame));
    },
    hangUp: () => clock.after(0, () => client?.closed()),
  };
}
