/** Someone who is connected: his account, and the way to his client. */
import { S2C_ERROR_RESPONSE } from '../game/proto/MessageAccount_pb';
import type { ErrorCode } from '../game/proto/MessageError_pb';
import type { Account } from './accounts/account';
import type { Link } from './connections/link';
import { type AnswerSchema, packAnswer } from './connections/messages';
import type { World } from './world';

/** Milliseconds. What a client sends sooner than this after a message may have crossed it on the way. */
const roundTrip = 1000;

export class Player {
  private receipts: { due: number; confirm(): void }[] = [];

  constructor(
    readonly world: World,
    readonly account: Account,
    readonly link: Link,
    readonly isOnDesktop = false,
  ) {}

  send<Message, Fields>(schema: AnswerSchema<Message, Fields>, fields?: NoInfer<Fields>): void {
    this.link.send(packAnswer(schema, fields));
  }

  /** No client confirms a message, and a connection may be dead long before it closes. Only a later request tells. */
  whenReceived(confirm: () => void): void {
    this.receipts.push({ due: this.world.real.now() + roundTrip, confirm });
  }

  /** A request has come over his connection. */
  isStillThere(): void {
    const now = this.world.real.now();
    for (const { due, confirm } of this.receipts) if (due <= now) confirm();
    this.receipts = this.receipts.filter(({ due }) => due > now);
  }

  /** Says why a request isn't granted; its own answer is then not sent. */
  refuse(errorcode: ErrorCode, ...params: (string | number)[]): void {
    this.send(S2C_ERROR_RESPONSE, { errorcode, params: params.map(String) });
  }
}

/** Someone who may be offline: what is sent to him is then lost, and he finds the change when he comes back. */
export function reach(world: World, account: Account): Player {
  return world.online.get(account.login) ?? new Player(world, account, { send() {}, close() {} });
}
