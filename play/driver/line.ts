/** One connection to the game server, as the server sees it. */
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import type { Socket, SocketEvents } from '../../platform/types';
import {
  type AnswerSchema,
  type Packed,
  packAnswer,
  type RequestSchema,
  readRequest,
  requestNames,
} from '../../server/connections/messages';

export class Line {
  private state: Socket['state'] = 'connecting';
  private waiting: Packed[] = [];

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
        const request = readRequest(frame.slice());
        if (request) line.waiting.push(request);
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
    return this.waiting.map(({ id }) => requestNames.get(id) ?? String(id));
  }

  /** All requests of one kind since the last look, oldest first. */
  asked<Message>(schema: RequestSchema<Message>): Message[] {
    const isMeant = ({ id }: Packed) => id === C2SMsgDefine[schema.$type];
    const found = this.waiting.filter(isMeant);
    this.waiting = this.waiting.filter((request) => !isMeant(request));
    return found.map(({ body }) => schema.decode(body));
  }

  says<Message, Fields>(schema: AnswerSchema<Message, Fields>, fields?: NoInfer<Fields>): void {
    this.push(packAnswer(schema, fields));
  }

  /** A frame as it stands on the wire. */
  push(frame: Uint8Array): void {
    this.client.received(frame);
  }
}
