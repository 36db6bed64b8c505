/** Errors of the game's own code: one broken screen must not take the others with it. */
import { stage } from './nodes/stage';
import type { ScriptErrorListener } from './types';

let listeners: ScriptErrorListener[] = [];
let reporting = false;

export function onScriptError(run: ScriptErrorListener): void {
  listeners.push(run);
}

/** A new game begins with nobody listening. */
export function forgetErrorListeners(): void {
  listeners = [];
}

/** Runs a piece of the game. An error is reported, and its neighbours go on; one that nobody would hear is thrown. */
export function attempt(run: () => void): void {
  try {
    run();
  } catch (error) {
    if (listeners.length === 0 || reporting) throw error;
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: '' };
    reportScriptError(stage.frameTime === null ? 'event' : 'frame', message, stack ?? '');
  }
}

/** Tells all who listen. */
export const reportScriptError: ScriptErrorListener = (hook, message, stack) => {
  reporting = true;
  try {
    for (const listener of listeners) listener(hook, message, stack);
  } finally {
    reporting = false;
  }
};
