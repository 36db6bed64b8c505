/** What every handler does with the server: ask with a record, hear an answer as a record. */
import { sendEvent } from '../Manager/core/event';
import { gameLog } from '../Manager/core/log';
import { C2SMsgDefine, S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { network } from './network';

/** A message type as the schema compiler makes it; its name is also the name of its id. */
export interface Schema<Name extends string, Message> {
  readonly $type: Name;
  encode(message: Message): { finish(): Uint8Array };
  decode(body: Uint8Array): Message;
  fromPartial(fields: Partial<Message>): Message;
}

/**
 * Hears a server message for the whole run; the first to ask for an id keeps it.
 * What `heard` returns goes to the event bus under the message's id; nothing returned, nothing sent.
 */
export function receive<Name extends keyof typeof S2CMsgDefine, Message>(
  schema: Schema<Name, Message>,
  heard: (message: Message) => unknown,
): void {
  const id = S2CMsgDefine[schema.$type];
  network.regist(id, (body) => {
    let message: Message;
    try {
      message = schema.decode(body);
    } catch {
      gameLog(`unreadable ${schema.$type}, ${body.length} bytes`);
      return;
    }
    const news = heard(message);
    if (news !== undefined) sendEvent(id, news);
  });
}

/** Sends a request; fields that are left out have their zero value. */
export function request<Name extends keyof typeof C2SMsgDefine, Message>(
  schema: Schema<Name, Message>,
  fields: Partial<Message> = {},
): void {
  const message = schema.fromPartial(fields);
  network.send(C2SMsgDefine[schema.$type], schema.encode(message).finish());
}
