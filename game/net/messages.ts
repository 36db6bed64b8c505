/** What every handler does with the server: ask with a record, hear an answer as a record. */
import { type DataOf, sendEvent } from '../Manager/core/event';
import { gameLog } from '../Manager/core/log';
import { C2SMsgDefine, S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { mayAnswer } from './answers';
import { network } from './network';

declare module '../Manager/core/event' {
  interface EventData {
    /** The id of a request that has left, and of a message that may answer one, before anybody has heard it. */
    requestSent: number;
    answerArrived: number;
  }
}

/** A message type as the schema compiler makes it; its name is also the name of its id. */
export interface Schema<Name extends string, Message> {
  readonly $type: Name;
  encode(message: Message): { finish(): Uint8Array };
  decode(body: Uint8Array): Message;
  fromPartial(fields: Partial<Message>): Message;
}

/** Returned for a message of which no panel need hear. */
export const notWorthTelling = Symbol('not worth telling');

/**
 * Hears a server message for the whole run; the first to ask for an id keeps it.
 * Then it goes to the event bus, under its id and with what `heard` has made of it.
 */
export function receive<Name extends keyof typeof S2CMsgDefine, Message>(
  schema: Schema<Name, Message>,
  heard: (message: Message) => DataOf<(typeof S2CMsgDefine)[Name]> | typeof notWorthTelling,
): void {
  const id: number = S2CMsgDefine[schema.$type];
  network.regist(id, (body) => {
    let message: Message;
    try {
      message = schema.decode(body);
    } catch {
      gameLog(`unreadable ${schema.$type}, ${body.length} bytes`);
      return;
    }
    if (mayAnswer(id, message)) sendEvent('answerArrived', id);
    const news = heard(message);
    if (news !== notWorthTelling) sendEvent(id, news);
  });
}

/** Sends a request; fields that are left out have their zero value. */
export function request<Name extends keyof typeof C2SMsgDefine, Message>(
  schema: Schema<Name, Message>,
  fields: Partial<Message> = {},
): void {
  const message = schema.fromPartial(fields);
  const id: number = C2SMsgDefine[schema.$type];
  sendEvent('requestSent', id);
  network.send(id, schema.encode(message).finish());
}
