/** Relations: three guns and a piece of armour that bring skills when they are worn together. */
import { ArmsSkillcfg, skillId } from './ArmsSkillcfg';
import { byId, listedNumbers, range } from './rows';

export interface RelationRow {
  id: number;
  Suit_type: number;
  /** The better the arms, the higher it is, and the further the skills rise. */
  Suit_quality: number;
  Suit_level: number;
  /** The level that all four arms must have. */
  demand_level: number;
  /** Long, medium and short gun, and armour. */
  demand_id: number[];
  /** Its own skill, and behind it the one that all relations share. */
  effect_id: number[];
  /** The highest level of each of them in this quality. */
  Suit_content: number[];
  /** The guns that carry its own skill. */
  Suit_effective: number[];
  Suit_name: number;
  /** A key of `Suitcfg`. */
  iconid: number;
}

/** Type, quality, and the four arms. */
const sets = listedNumbers(`
1 5 11002 12003 13002 14003
1 4 11002 12003 13002 14002
1 3 11002 12001 13002 14003
1 2 11002 12001 13002 14002
1 1 11002 12001 13002 14001
2 5 11003 12002 13002 14003
2 4 11003 12002 13002 14002
2 3 11003 12002 13001 14003
2 2 11003 12002 13001 14002
2 1 11003 12002 13001 14001
3 5 11003 12003 13003 14003
3 4 11003 12003 13003 14002
3 3 11001 12003 13003 14003
3 2 11001 12003 13003 14002
3 1 11001 12003 13003 14001
4 1 11001 12001 13001 14001
`);

/** How far its own skill and the shared one rise, by quality. */
const capsOf: Record<number, number[]> = { 5: [10, 10], 4: [10, 8], 3: [8, 6], 2: [8, 6], 1: [6, 4] };
const carriers = [[11002, 13002], [11003, 12002], [12003, 13003], [0]];

/** The arms that everybody begins with have the shared skill alone, and it rises slowly. */
const beginners = 4;
const slowly = [1, 1, 1, 1, 2, 2, 2, 3, 3, 4];

/** Grades count from 0, the best quality of a type. */
export function relationId(type: number, grade: number, level: number): number {
  return type * 10000 + grade * 100 + level;
}

export const ArmsSuitcfg: Record<number, RelationRow> = byId(
  sets.flatMap((set) => range(1, 10).map((level) => relation(set, level))),
);

function relation([type, quality, ...demand_id]: number[], level: number): RelationRow {
  const isBasic = type === beginners;
  const caps = isBasic ? slowly.slice(-1) : capsOf[quality];
  const effect_id = isBasic
    ? [skillId(2, beginners, slowly[level - 1])]
    : [type, beginners].map((skill, place) => skillId(2, skill, Math.min(level, caps[place])));
  return {
    id: relationId(type, isBasic ? 0 : 5 - quality, level),
    Suit_type: type,
    Suit_quality: quality,
    Suit_level: level,
    demand_level: level,
    demand_id,
    effect_id,
    Suit_content: caps,
    Suit_effective: carriers[type - 1],
    Suit_name: ArmsSkillcfg[effect_id[0]].skill_name,
    iconid: 10000 + type,
  };
}
