/**
 * Messages as they travel. A frame is a message's id in four bytes, and then its body; requests have the highest
 * byte of the id first, answers the lowest.
 */
import { C2SMsgDefine, S2CMsgDefine } from '../../game/proto/MessageTypeDefine_pb';

/** A message type as the schema compiler makes it; its name is also the name of its id. */
interface Schema<Name extends string, Message, Fields> {
  readonly $type: Name;
  encode(message: Message): { finish(): Uint8Array };
  decode(body: Uint8Array): Message;
  /** Any part may be left out. */
  create(fields?: Fields): Message;
}

export type RequestSchema<Message, Fields = unknown> = Schema<keyof typeof C2SMsgDefine, Message, Fields>;
export type AnswerSchema<Message, Fields = unknown> = Schema<keyof typeof S2CMsgDefine, Message, Fields>;

/** Counts and ids travel in 32 bits with a sign: a message with a larger one can't be packed. */
export const largestNumber = 2 ** 31 - 1;

export const requestNames = namesById(C2SMsgDefine);
export const answerNames = namesById(S2CMsgDefine);

/** A message whose body hasn't been read yet. */
export interface Packed {
  id: number;
  body: Uint8Array;
}

export function packRequest<Message, Fields>(
  schema: RequestSchema<Message, Fields>,
  fields?: NoInfer<Fields>,
): Uint8Array {
  return frameOf(C2SMsgDefine[schema.$type], schema.encode(schema.create(fields)).finish(), false);
}

export function packAnswer<Message, Fields>(
  schema: AnswerSchema<Message, Fields>,
  fields?: NoInfer<Fields>,
): Uint8Array {
  return frameOf(S2CMsgDefine[schema.$type], schema.encode(schema.create(fields)).finish(), true);
}

/** Null when the frame is too short to have an id. */
export function readRequest(frame: Uint8Array): Packed | null {
  return frame.length < 4 ? null : read(frame, false);
}

export function readAnswer(frame: Uint8Array): Packed {
  return read(frame, true);
}

function frameOf(id: number, body: Uint8Array, isLowestFirst: boolean): Uint8Array {
  const frame = new Uint8Array(4 + body.length);
  new DataView(frame.buffer).setInt32(0, id, isLowestFirst);
  frame.set(body, 4);
  return frame;
}

function read(frame: Uint8Array, isLowestFirst: boolean): Packed {
  const id = new DataView(frame.buffer, frame.byteOffset).getInt32(0, isLowestFirst);
  return { id, body: frame.subarray(4) };
}

function namesById(ids: Record<string, number>): ReadonlyMap<number, string> {
  return new Map(Object.entries(ids).map(([name, id]) => [id, name]));
}
