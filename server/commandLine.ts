/** What is typed for the server: how to start it, and then the commands for testers. */
import { createInterface } from 'node:readline';
import type { parseArgs } from 'node:util';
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
    start: start === undefined ? undefined : Number(start),
    speed: Number(speed),
    seed: seed === undefined ? Date.now() : Number(seed),
    settings: { loginType: login === '4' ? 4 : 1, update, ...(isQuick ? quick : {}) },
  };
}

export function readCommands(server: GameServer): void {
  createInterface({ input: process.stdin }).on('line', (line) => console.log(server.run(line)));
}
