/** Records in, frames out. */
import { C2SMsgDefine, S2CMsgDefine } from '../game/proto/MessageTypeDefine_pb';
import { makeFrame } from './link';

/** A message type as the schema compiler makes it; its name is also the name of its id. */
export interface Schema<Name extends string = string> {
  readonly $type: Name;
  // biome-ignore lint/suspicious/noExplicitAny: each schema encodes its own record
  encode(message: any): { finish(): Uint8Array };
  decode(message: Uint8Array): unknown;
  // biome-ignore lint/suspicious/noExplicitAny: each schema has its own fields
  fromPartial(fields: any): unknown;
}

export type RequestSchema = Schema<keyof typeof C2SMsgDefine>;
export type AnswerSchema = Schema<keyof typeof S2CMsgDefine>;

export type Message<S extends Schema> = ReturnType<S['decode']>;
/** A record of which any part may be left out. */
export type Fields<S extends Schema> = Parameters<S['fromPartial']>[0];

/** A message as it goes to a client. */
export function pack<S extends AnswerSchema>(schema: S, fields: Fields<S>): Uint8Array {
  return makeFrame(S2CMsgDefine[schema.$type], schema.encode(schema.fromPartial(fields)).finish());
}

export const requestNames = namesById(C2SMsgDefine);
export const answerNames = namesById(S2CMsgDefine);

function namesById(ids: Record<string, number>): ReadonlyMap<number, string> {
  return new Map(Object.entries(ids).map(([name, id]) => [id, name]));
}
