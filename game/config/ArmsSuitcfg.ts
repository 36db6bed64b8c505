/** Relations: three guns and a piece of armour that bring skills when they are worn together. */
import { ArmsSkillcfg, skillId } from './ArmsSkillcfg';
import { byId, listed, range } from './rows';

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
  Suit_effective: number[];
  Suit_name: number;
  iconid: number;
}

/** Type, quality, the four arms, and how far the skills rise. */
const sets = listed(`
1 5 11002 12003 13002 14003 10 10
1 4 11002 12003 13002 14002 10 8
1 3 11002 12001 13002 14003 8 6
1 2 11002 12001 13002 14002 8 6
1 1 11002 12001 13002 14001 6 4
2 5 11003 12002 13002 14003 10 10
2 4 11003 12002 13002 14002 10 8
2 3 11003 12002 13001 14003 8 6
2 2 11003 12002 13001 14002 8 6
2 1 11003 12002 13001 14001 6 4
3 5 11003 12003 13003 14003 10 10
3 4 11003 12003 13003 14002 10 8
3 3 11001 12003 13003 14003 8 6
3 2 11001 12003 13003 14002 8 6
3 1 11001 12003 13003 14001 6 4
4 1 11001 12001 13001 14001 4
`);

/** The guns that carry each type's skill. */
const carriers = [[11002, 13002], [11003, 12002], [12003, 13003], [0]];

/** The arms that everybody begins with have the shared skill alone, and it rises slowly. */
const beginners = 4;
const slowly = [1, 1, 1, 1, 2, 2, 2, 3, 3, 4];

export const ArmsSuitcfg: Record<number, RelationRow> = byId(
  sets.flatMap((words) => range(1, 10).map((level) => relation(words.map(Number), level))),
);

function relation([type, quality, ...rest]: number[], level: number): RelationRow {
  const caps = rest.slice(4);
  const effect_id =
    type === beginners
      ? [skillId(2, beginners, slowly[level - 1])]
      : [type, beginners].map((skill, place) => skillId(2, skill, Math.min(level, caps[place])));
  return {
    id: type * 10000 + (type === beginners ? 0 : (5 - quality) * 100) + level,
    Suit_type: type,
    Suit_quality: quality,
    Suit_level: level,
    demand_level: level,
    demand_id: rest.slice(0, 4),
    effect_id,
    Suit_content: caps,
    Suit_effective: carriers[type - 1],
    Suit_name: ArmsSkillcfg[effect_id[0]].skill_name,
    iconid: 10000 + type,
  };
}
