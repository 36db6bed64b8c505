/**
 * How hard the Lone Hero's stages are, and what they pay. Enemies are slow enough to be found by ear, and grow about as
 * fast as the guns of a player who spends what he wins.
 */
import {
  Difficulty,
  GdStagecfg,
  placeOfStage,
  type StageRow,
  termsOf,
} from '../../../game/config/GdStagecfg';
import { range } from '../../../game/config/rows';
import { experience, type Goods, gold, Kind } from '../../goods/goods';
import type { Random } from '../../random';

/** A group of enemies as it enters a lane. */
export interface Troop {
  tid: number;
  members: number;
  /** Of each member: its health, and its blow at the player's line. */
  health: number;
  blow: number;
  /** The distance that it covers in a second. */
  pace: number;
  /** What it takes from the player from afar; 0 for those who don't shoot. */
  shot: number;
  /** The distances at which it jumps into a neighbouring lane, the furthest first. */
  jumps: number[];
  /** Milliseconds until the next group follows, unless the field is cleared sooner. */
  lead: number;
}

/** In the first stage, by kind: infantry, cavalry, artillery, commandos, a tank, a boss. */
const kinds: Omit<Troop, 'tid' | 'lead'>[] = [
  { members: 4, health: 140, blow: 60, pace: 8, shot: 0, jumps: [] },
  { members: 2, health: 170, blow: 110, pace: 10, shot: 0, jumps: [170] },
  { members: 2, health: 210, blow: 100, pace: 5, shot: 20, jumps: [] },
  { members: 3, health: 140, blow: 80, pace: 9, shot: 0, jumps: [180, 110] },
  { members: 1, health: 900, blow: 350, pace: 5, shot: 20, jumps: [] },
  { members: 1, health: 3500, blow: 5000, pace: 4, shot: 25, jumps: [] },
];
const boss = 6;
/** A boss waits for an empty field, and so does the victory. */
const untilCleared = Number.POSITIVE_INFINITY;

export const playerHealth = 1000;
/** What a shot is worth at the wrong distance, and how often it has its gun's skill. */
export const weakShot = 0.1;
export const skillChance = 0.15;
/** The share of his full health that each medical kit gives back. */
export const cures: Record<number, number> = { 16001: 0.4, 16002: 0.7 };
/** Milliseconds: before the first enemy, after the field has been cleared, within a pair of groups, between shots. */
export const pauses = { opening: 5000, breather: 2500, pair: 3500, volley: 4000 };
/** Just out of reach. */
export const entryDistance = 208;

const order = Object.keys(GdStagecfg).map(Number);

/** The enemies of one battle in the order in which they come. */
export function assaultOn(stage: StageRow, difficulty: number, random: Random): Troop[] {
  const before = order.indexOf(stage.id);
  const { chapter } = placeOfStage(stage.id);
  const isElite = difficulty === Difficulty.elite;
  const tougher = (1 + 0.8 * Math.sqrt(before) + 0.025 * before) * (isElite ? 1.6 : 1);
  const fiercer = (1 + 0.004 * before) * (isElite ? 1.2 : 1);
  const met = stage.arm_services.map((name) => name % 10);
  const groups = 6 + Math.floor(before / 16);
  // Each kind that the stage promises comes at least once.
  const coming = range(1, groups).map((_, place) => met[place] ?? random.pick(met));
  if (placeOfStage(stage.next_id).stage === 1) coming.push(boss);
  const leadAt = (place: number) => {
    if (coming[place + 1] === undefined || coming[place + 1] === boss) return untilCleared;
    // Once the player knows his hands, every third group has another at its heels.
    return before >= 3 && place % 3 === 1 ? pauses.pair : 14000 - 40 * before - (isElite ? 2000 : 0);
  };
  return coming.map((kind, place) => {
    const usual = kinds[kind - 1];
    return {
      ...usual,
      tid: 1000000 + chapter * 1000 + kind,
      health: Math.round(usual.health * tougher),
      blow: Math.round(usual.blow * fiercer),
      shot: Math.round(usual.shot * fiercer),
      lead: leadAt(place),
    };
  });
}

/** What a stage's first clear pays, and what every clear and every sweep does. */
export function rewardsOf(stage: StageRow, difficulty: number): { first: Goods[]; always: Goods[] } {
  const { first, always, energy } = termsOf(stage, difficulty);
  const { chapter } = placeOfStage(stage.id);
  const items = (things: typeof first, count: number) =>
    things.filter(({ type }) => type === Kind.item).map((thing) => ({ ...thing, count: count * chapter }));
  return {
    first: [...items(first, 20), gold(3000 * chapter)],
    always: [...items(always, 3), gold(500 * difficulty * chapter), experience(energy)],
  };
}
