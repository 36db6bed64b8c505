/** The tiers of the hegemony, one for every hundred merit points. */
import { clamp } from './numbers';
import { byId, range } from './rows';

export interface TierRow {
  id: number;
  /** The merit points from which it is held. */
  level_exp: number;
  star: number;
  /** Text tags: its own name, and that of its group. */
  name: number;
  rankname: number;
  /** The emblem, 1 to 7, and its frame in "image/battle/RankPlist". */
  type: number;
  icon1: string;
  /** What its group gets at the end of a season: a row of `Mailcfg`. */
  mail: number;
}

/** The first tier of each group. The last four share the highest emblem, whose stars count on through them. */
const groups = [1, 26, 51, 76, 101, 126, 151, 170, 190, 210];
const groupNames = [...range(2211001, 2211006), ...range(2211009, 2211012)];
export const highestEmblem = 7;
const topTier = 229;
const meritPerTier = 100;

export const ranklevelcfg: Record<number, TierRow> = byId(
  range(1, topTier).map((id) => {
    const group = groups.filter((first) => first <= id).length - 1;
    const type = Math.min(group + 1, highestEmblem);
    return {
      id,
      level_exp: id * meritPerTier,
      star: id - groups[type - 1] + 1,
      name: 2210000 + id,
      rankname: groupNames[group],
      type,
      icon1: `rank${type}`,
      mail: 1401 + group,
    };
  }),
);

/** Nobody is below the first tier, and one that only a newer server knows is told as the top. */
export function tierById(id: number): TierRow {
  return ranklevelcfg[clamp(id, 1, topTier)];
}

/** The tier that so many merit points reach. */
export function tierOf(merit: number): TierRow {
  return tierById(Math.floor(merit / meritPerTier));
}
