/**
 * How modules talk without knowing each other. Names are texts, or the numeric ids of server messages.
 * Every send reaches the present listeners before it returns.
 */
import { type Handler, platform } from '../../../platform/platform';

export function registEvent(name: string | number, target: object, handler: Handler): void {
  platform.events.on(name, target, handler);
}

/** Without a handler: everything that this target hears under this name. */
export function unregistEvent(name: string | number, target: object, handler?: Handler): void {
  platform.events.off(name, target, handler);
}

export function sendEvent(name: string | number, data?: unknown): void {
  platform.events.emit(name, data);
}
