/** Events: who listens under a name hears what is sent under it. */

// biome-ignore lint/suspicious/noExplicitAny: each event name has its own data
export type Handler = (data: any) => void;

/** Synchronous and re-entrant; one (name, target, handler) counts once. */
export interface Events {
  on(name: string | number, target: object, handler: Handler): void;
  /** Without a handler: everything that this target hears under this name. */
  off(name: string | number, target: object, handler?: Handler): void;
  emit(name: string | number, data?: unknown): void;
}
