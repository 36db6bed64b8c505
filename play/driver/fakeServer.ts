/** A game server that knows nothing: a test reads what the client asks, and says what it likes. */
import type { Ends } from '../../platform/ends';
import type { Clock } from '../../platform/types';
import type { AnswerSchema, RequestSchema } from '../../server/connections/messages';
import { Line } from './line';

export interface FakeServer {
  connect: Ends['connect'];
  /** All requests of one kind since the last look, oldest first. */
  asked<Message>(schema: RequestSchema<Message>): Message[];
  says<Message, Fields>(schema: AnswerSchema<Message, Fields>, fields?: NoInfer<Fields>): void;
  hangUp(): void;
}

/** Whoever connects last is the one it talks to. */
export function createFakeServer(clock: Clock): FakeServer {
  let line: Line | null = null;
  return {
    connect(address, on) {
      const next = new Line(address, on);
      line = next;
      clock.after(0, () => next.open());
      return next.socket;
    },
    asked: (schema) => line?.asked(schema) ?? [],
    says: (schema, fields) => clock.after(0, () => line?.says(schema, fields)),
    hangUp: () => clock.after(0, () => line?.hangUp()),
  };
}
