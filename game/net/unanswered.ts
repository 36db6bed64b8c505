/** For answers that don't say what they answer: the server keeps the order of the requests, and so does this. */
import { registEvent } from '../Manager/core/event';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

export class Unanswered<Asked> {
  private waiting: Asked[] = [];

  /** `lost` hears that a connection has taken requests with it. */
  constructor(private readonly lost?: () => void) {}

  get isWaiting(): boolean {
    return this.waiting.length > 0;
  }

  /** For the handler's `registAll`: a refusal comes in place of an answer, and a session takes its requests with it. */
  regist(): void {
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, this, this.take);
    registEvent('sessionEnded', this, this.forget);
  }

  /** Notes what a request that is leaving now is about. */
  add(asked: Asked): void {
    this.waiting.push(asked);
  }

  /** What the answer that has just come is about; nothing when nobody has asked. */
  take(): Asked | undefined {
    return this.waiting.shift();
  }

  private forget(): void {
    if (this.isWaiting) this.lost?.();
    this.waiting = [];
  }
}
