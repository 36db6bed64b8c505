import type { Account } from '../../accounts/account';
import type { Goods } from '../../goods/goods';
import type { Random } from '../../random';
import type { Settings } from '../../settings';
import type { BattleResult } from '../result';
import type { Fighter } from './actors';
import type { Bot } from './Bot';
import type { Field } from './Field';
import type { FieldType, Start } from './wire';

/** What a mode gets to set up its battle. */
export interface Setting {
  chance: Random;
  settings: Settings;
}

/** One battle of a mode: who is on its field, what happens at its times, when it ends and what it brings. */
export interface Course {
  type: FieldType;
  field: Field;
  bots: Bot[];
  /** Seconds after which it is lost for all who haven't won. */
  limit: number;
  /** What its start message says besides time and map. */
  start?(): Omit<Start, 'Stime' | 'Mapid'>;
  /** Takes somebody in while the battle runs, or refuses him. */
  admits?(account: Account): boolean;
  step?(): void;
  /** None while the battle goes on for him. */
  hasWon(fighter: Fighter): boolean | undefined;
  /** What he gets, and what the result says beyond his tally. */
  settle(fighter: Fighter, isWon: boolean): { gain: Goods[] } & Partial<BattleResult>;
}
