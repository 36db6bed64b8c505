/** What all features of one running server share. */
import type { Account } from './account';
import type { WorldClock } from './clock';
import type { Player } from './player';
import type { Random } from './random';
import type { Settings } from './settings';

export interface World {
  clock: WorldClock;
  random: Random;
  settings: Settings;
  /** Where the server's pages are, without a slash at the end. */
  http: string;
  /** By login name. */
  accounts: Map<string, Account>;
  online: Map<string, Player>;
  /** Tells whoever runs the server. */
  note(line: string): void;
}
