/** What is typed for the server: how to start it, and then the commands for testers. */
import { closeSync } from 'node:fs';
import { createInterface } from 'node:readline';
import type { parseArgs } from 'node:util';
import { lastSecond } from './clock';
import { largestNumber } from './connections/messages';
import type { GameServer, ServerOptions } from './server';
import { quick } from './settings';

/** Where players' progress is kept. */
export const worldFolder = 'saved';

export const serverFlags = {
  /** Plays in a new world that is forgotten at the end, and leaves the saved one alone. */
  fresh: { type: 'boolean', default: false },
  /** The time and the pace of the game's world; see `ServerOptions`. */
  start: { type: 'string' },
  speed: { type: 'string', default: '1' },
  seed: { type: 'string' },
  /** How players log in: 1 by name, 4 by the ticket of the login page. */
  login: { type: 'string', default: '1' },
  quick: { type: 'boolean', default: false },
  /** Whether a newer version of the game is on offer. */
  update: { type: 'boolean', default: false },
} as const;

type Flags = ReturnType<typeof parseArgs<{ options: typeof serverFlags }>>['values'];

export function optionsOf({
  fresh,
  start,
  speed,
  seed,
  login,
  quick: isQuick,
  update,
}: Flags): ServerOptions {
  return {
    folder: fresh ? undefined : worldFolder,
    start: start === undefined ? undefined : numberOf('start', start, lastSecond),
    speed: numberOf('speed', speed, largestNumber),
    seed: seed === undefined ? Date.now() : Number(seed),
    settings: { loginType: login === '4' ? 4 : 1, update, ...(isQuick ? quick : {}) },
  };
}

/** A clock that is no number would be saved, and that world could never be read again. */
function numberOf(flag: string, text: string, most: number): number {
  const number = Number(text);
  return number >= 0 && number <= most ? number : fail(`--${flag} takes a number from 0 to ${most}.`);
}

/** Ends the process with a sentence for the player, and without a stack. */
export function fail(reason: unknown): never {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exit(1);
}

/** Ctrl and C, a closed terminal and a request to end all let `stop` save the world first. */
export function stopOnSignals(stop: () => Promise<void>): void {
  let isStopping = false;
  // Not once only: under npm a signal comes twice, from the terminal and from npm.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
    process.on(signal, () => {
      if (!isStopping) stop().then(() => process.exit(), fail);
      isStopping = true;
    });
  }
  process.once('SIGHUP', () => process.once('exit', leaveTerminal));
}

/** At its end Node resets the terminal that it still holds, and crashes when that terminal has been closed. */
function leaveTerminal(): void {
  for (const { fd } of [process.stdin, process.stdout, process.stderr]) closeSync(fd);
}

export function readCommands(server: GameServer): void {
  createInterface({ input: process.stdin }).on('line', (line) => {
    try {
      console.log(server.run(line));
    } catch (error) {
      // A fault in one command must not end the game for everybody.
      console.error(error);
    }
  });
}
