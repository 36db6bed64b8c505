/** What all features of one running server share. */
import type { Account } from './accounts/account';
import type { Battles } from './battle/running';
import type { Clock, WorldClock } from './clock';
import type { Common } from './common';
import type { Feature } from './feature';
import type { Lobbies } from './lobby/lobbies';
import type { Player } from './player';
import type { Random } from './random';
import type { Settings } from './settings';
import type { ClipStore } from './voice/clipStore';
import type { VoiceDoor } from './voice/voiceDoor';

export interface World {
  clock: WorldClock;
  /** Battles and delayed answers go by this one, which can neither be set nor sped up. */
  real: Clock;
  random: Random;
  settings: Settings;
  /** Where the server's pages are, without a slash at the end. */
  http: string;
  /** For the modules that features import: importing the list there would close a circle. */
  features: readonly Feature[];
  /** By login name. */
  accounts: Map<string, Account>;
  common: Common;
  online: Map<string, Player>;
  battles: Battles;
  clips: ClipStore;
  voice: VoiceDoor;
  lobbies: Lobbies;
  /** Tells whoever runs the server. */
  note(line: string): void;
}
