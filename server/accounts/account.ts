/** What the server keeps of a player. */
import { gameParam } from '../../game/config/GameParamscfg';
import { levelcfg } from '../../game/config/levelcfg';
import type { StageEnd } from '../battle/lanes/ending';
import type { BattleEnd } from '../battle/result';
import { Counter, type Goods, Kind } from '../goods/goods';
import type { Mystery } from '../store/mystery';
import type { Purchases } from '../store/purchases';
import type { Circle } from './circle';
import type { Seasons } from './seasons';
import type { Stage } from './stages';
import type { Talks } from './talks';

/** A gun, a piece of armour or supplies. */
export interface Arm {
  worn: boolean;
  level: number;
  /** Levels by component. */
  components: Record<number, number>;
}

export interface Mail {
  id: number;
  title: string;
  content: string;
  sent: number;
  expires: number;
  /** When it was opened and when its contents were taken; 0 before. */
  read: number;
  taken: number;
  items: Goods[];
}

/** How far a player is on one wheel; `left` are the places, from 1, that a spin can still hit. */
export interface Spins {
  round: number;
  left: number[];
}

interface Card {
  until: number;
  /** When the last daily gift was taken. */
  gift: number;
}

/** Every time is in seconds; 0 means never. */
export interface Account {
  /** What its owner logs in with. */
  login: string;
  id: number;
  /** Empty until the player has made his role. */
  name: string;
  sex: number;
  region: number;
  renamed: number;
  moved: number;
  /** Finished steps of the new player's guides. */
  guides: number[];
  /** Counts by kind and id. */
  held: Record<number, Record<number, number>>;
  /** By id; with those that he holds they are all that he has won. */
  spentMedals: Record<number, number>;
  /** When the last point of energy came back, or was not missing. */
  energyAt: number;
  arms: Record<number, Arm>;
  /** The collector's pieces that he wears. */
  wornPieces: number[];
  /** What he has ordered in the arsenal and not yet collected. */
  production: { recipe: number; count: number; ends: number } | null;
  training: {
    /** What each type of training has added up to. */
    values: Record<number, number>;
    running: { type: number; ends: number } | null;
    /** The levels of the advanced tracks that have been raised. */
    tracks: Record<number, number>;
  };
  stages: Record<number, Stage>;
  /** Only while it isn't sure that his client has got it. */
  unheardStageEnd?: StageEnd;
  /** The counts with which his client has reported achievements. */
  achievements: Record<number, number>;
  /** What the server counts itself, by ladder of achievements. */
  tallies: Record<number, number>;
  /** The rewards that he has had; those of tasks, today. */
  claimed: { achievements: number[]; tasks: number[]; invitations: number[] };
  mails: Mail[];
  /** How his last battle on the field has ended. */
  lastBattle?: BattleEnd;
  circle: Circle;
  talks: Talks;
  /** The floor of his next battle, and the floors of the milestones that he has claimed. */
  tower: { floor: number; claimed: number[] };
  seasons: Seasons;
  bestRaidToday: number;
  cards: { month: Card; week: Card };
  purchases: Purchases;
  mystery: Mystery;
  /** By the id of each wheel that he has spun. */
  wheels: Record<number, Spins>;
  /** What the points shop takes. */
  points: number;
  /** Orders for real money, by their number. */
  orders: Record<string, { product: number; paid: boolean; isUnheard?: boolean }>;
  /** How many others have followed the player's invitation, by the day of rewards on which they came. */
  invited: Record<number, number>;
  /** The day that the daily counts belong to, by its first second. */
  day: number;
  onlineToday: number;
  /** How far the day's tasks are. */
  tasks: Record<number, number>;
}

export function countOf(account: Pick<Account, 'held'>, type: number, id: number): number {
  return account.held[type]?.[id] ?? 0;
}

/** How much an account has of a counter, such as gold. */
export function counterOf(account: Pick<Account, 'held'>, id: number): number {
  return countOf(account, Kind.counter, id);
}

/** The list of what an account holds of one kind. */
export function heldOf(account: Account, type: number): { tid: number; count: number }[] {
  return Object.entries(account.held[type] ?? {}).map(([tid, count]) => ({ tid: Number(tid), count }));
}

export function energyCap(account: Account): number {
  return levelcfg[counterOf(account, Counter.level)].brawn_max;
}

/** Battles and draws come anew every day. */
export function renewDay(account: Account, midnight: number): void {
  const counters = account.held[Kind.counter];
  for (const entries of [Counter.raids, Counter.survivals, Counter.hegemonies, Counter.bosses]) {
    counters[entries] = 3;
  }
  counters[Counter.draws] = gameParam('drawsADay');
  account.onlineToday = 0;
  account.tasks = {};
  account.day = midnight;
}
