/**
 * How modules talk without knowing each other. Names are texts, or the numeric ids of server messages.
 * Every send reaches the present listeners before it returns.
 */
import { type Key, platform } from '../../../platform/platform';

/**
 * The events by their names, and what they carry. Whoever sends one adds it here from his own file, but a server
 * message only if others read what it carries:
 *
 *   declare module '../Manager/core/event' {
 *     interface EventData { [S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE]: Mail[] }
 *   }
 */
export interface EventData {
  /** A key has gone down, and up again. */
  keyDown1: Key;
  keyUp1: Key;
  /** The game has lost the server, and is about to connect again by itself. */
  connectionLost: unknown;
  /** Comes before every connect: nothing of the last session holds any more. */
  sessionEnded: unknown;
}

export type EventName = keyof EventData | number;

/** The data that comes with an event; unknown for a server message that `EventData` doesn't list. */
export type DataOf<Name> = Name extends keyof EventData ? EventData[Name] : unknown;

export function registEvent<Name extends EventName>(
  name: Name,
  target: object,
  handler: (data: DataOf<Name>) => void,
): void {
  platform.events.on(name, target, handler);
}

/** Without a handler: everything that this target hears under this name. */
export function unregistEvent<Name extends EventName>(
  name: Name,
  target: object,
  handler?: (data: DataOf<Name>) => void,
): void {
  platform.events.off(name, target, handler);
}

/** A record can only be left out where the event carries none. */
export function sendEvent<Name extends EventName>(
  name: Name,
  ...[data]: unknown extends DataOf<Name> ? [data?: unknown] : [data: DataOf<Name>]
): void {
  platform.events.emit(name, data);
}
