/** One connection to the game server, as the server sees it. */
import { C2SMsgDefine, S2CMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import type { Socket, SocketEvents } from '../platform/types';

export interface Schema<Name extends string, Message> {
  readonly $type: Name;
  encode(message: Message): { finish(): Uint8Array };
  decode(body: Uint8Array): Message;
  fromPartial(fields: Partial<Message>): Message;
}

export class Line {
  private state: Socket['state'] = 'connecting';
  private frames: { id: number; body: Uint8Array }[] = [];

  constructor(
    readonly address: string,
    private readonly client: SocketEvents,
  ) {}

  /** What the client holds in its hand. */
  get socket(): Socket {
    const line = this;
    return {
      get state() {
        return line.state;
      },
      send(frame) {
        const id = new DataView(frame.buffer, frame.byteOffset).getInt32(0);
        line.frames.push({ id, body: frame.slice(4) });
      },
      close() {
        line.state = 'closed';
      },
    };
  }

  open(): void {
    this.state = 'open';
    this.client.opened();
  }

  hangUp(): void {
    this.state = 'closed';
    this.client.closed();
  }

  /** The names of all requests since the last look, oldest first. */
  get requests(): string[] {
    const names = Object.entries(C2SMsgDefine);
    return this.frames.map(({ id }) => names.find(([, value]) => value === id)?.[0] ?? String(id));
  }

  /** All requests of one kind since the last look, oldest first. */
  asked<Name extends keyof typeof C2SMsgDefine, Message>(schema: Schema<Name, Message>): Message[] {
    const isMeant = ({ id }: { id: number }) => id === C2SMsgDefine[schema.$type];
    const found = this.frames.filter(isMeant);
    this.frames = this.frames.filter((frame) => !isMeant(frame));
    return found.map(({ body }) => schema.decode(body));
  }

  says<Name extends keyof typeof S2CMsgDefine, Message>(
    schema: Schema<Name, Message>,
    fields: Partial<Message> = {},
  ): void {
    const body = schema.encode(schema.fromPartial(fields)).finish();
    const frame = new Uint8Array(4 + body.length);
    new DataView(frame.buffer).setInt32(0, S2CMsgDefine[schema.$type], true);
    frame.set(body, 4);
    this.push(frame);
  }

  /** A frame as it stands on the wire. */
  push(frame: Uint8Array): void {
    this.client.received(frame);
  }
}
