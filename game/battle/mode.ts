/** There is one battle; a mode is a record that says how it differs. */
import type { MonsterRow } from '../config/field/monsters';
import type { PhaseRow } from '../config/field/phases';
import type { RoleRow } from '../config/field/role';
import type { MonsterSkillRow } from '../config/PvepSkillcfg';
import type { MenuExtras } from './panels/GameMapBattleMenuPanel';
import type { Death, IncomingLists, Kill, Weapon } from './records';
import type { Roster } from './role/roster';
import type { BattleLink } from './wire/link';

export interface BattleMode {
  link: BattleLink;
  /** In which order the lists of a batch are applied. */
  order: readonly (keyof IncomingLists)[];
  field: FieldRules;
  /** Whether a player who comes during the battle is named. */
  announcesPlayers: boolean;
  /** Whether only the first of a player's moves in a batch counts. */
  firstMoveOnly: boolean;
  /** Whether the own place is told even when it lies off the map. */
  sendsOffMap: boolean;
  /** Whether the player is asked before he picks up an exit. */
  confirmsExit: boolean;
  /** Whether the sign of a shot also flashes for a tap that fires nothing. */
  animatesEveryTap: boolean;
  /** Whether the map stays as it is when the server tells the start again. */
  keepsFirstMap?: boolean;
  gunName(gun: Weapon): string;
  /** `quit` takes the player out of the battle. */
  menu?(roster: Roster, quit: () => void): MenuExtras;
  afterSnapshot?(roster: Roster): void;
  /** Comes when another player has left the battle. */
  afterQuit?(roster: Roster, playerId: number): void;
  /** What is added to the news that one player has defeated another. */
  afterKillText?(death: Death): string;
  /** Answers with a sound that marks the kill, or with 0. */
  ownKill?(kill: Kill): number;
  /** Tells a player that he is out, where the battle may go on without him and no news of a kill has told him. */
  fallenText?: string;
  /** Present where the player can switch microphone and speaker; with a channel, the battle itself joins it. */
  voice?: { channel?(): string };
  /** A change of the player's goods for one of these reasons is the battle's reward. */
  rewardReasons: readonly number[];
  /** The result panel for each message that ends the battle. */
  ends: Record<number, string>;
  /** What the result panel must know of the time before the battle. */
  atLoad?(): object;
}

export interface FieldTables {
  roles: Record<number, RoleRow>;
  monsters: Record<number, MonsterRow>;
  skills: Record<number, MonsterSkillRow>;
  phases: Record<number, PhaseRow>;
}

/** All that the field learns of the mode that it serves. */
export interface FieldRules {
  tables: FieldTables;
  /** What the other players look like. */
  others: 'mate' | 'opponent';
  /** Whether a weapon that appears, and that nobody has dropped, is told to everybody. */
  announcesWeaponLoot: boolean;
  /** What is said of a boss who comes during the battle; absent where he comes without a word. */
  bossText?(name: string, region: string): string;
}
