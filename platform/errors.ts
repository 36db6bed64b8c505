/** Errors of the game's own code: one broken screen must not take the others with it. */
import { stage } from './nodes/stage';

type Listener = (hook: 'event' | 'frame', message: string, stack: string) => void;

let listeners: Listener[] = [];
let reporting = false;

export function onScriptError(run: Listener): void {
  listeners.push(run);
}

/** A new game begins with nobody listening. */
export function forgetErrorListeners(): void {
  listeners = [];
}

/** Reports an error that has been caught, so that its neighbours can go on. Unheard errors are thrown again. */
export function scriptFailed(error: unknown): void {
  if (listeners.length === 0 || reporting) throw error;
  const { message, stack } = error instanceof Error ? error : { message: String(error), stack: '' };
  reportScriptError(stage.frameTime === null ? 'event' : 'frame', message, stack ?? '');
}

export function reportScriptError(hook: 'event' | 'frame', message: string, stack: string): void {
  reporting = true;
  try {
    for (const listener of listeners) listener(hook, message, stack);
  } finally {
    reporting = false;
  }
}
