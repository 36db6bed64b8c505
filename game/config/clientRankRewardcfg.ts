/** What a place on a board is worth. The client only shows it. */
import { Mailcfg } from './Mailcfg';
import type { Triples } from './rows';

export interface RankRewardRow extends Triples {
  index: number;
  /** Which board: 5 and 6 arms, 7 dungeon, 9 and 10 hegemony, 11 the lucky wheel; of two, all servers come first. */
  rankType: number;
  /** The week of a hegemony season; 1 on other boards. */
  week: number;
  /** The last place of the tier. */
  rank: number;
  name: number;
}

/** The tiers of one board and week. They promise what the mails bring, whose ids follow each other. */
type Tiers = [rankType: number, week: number, bounds: number[], firstMail: number];

const wide = [1, 2, 3, 10, 20, 50, 100, 200];
const podium = [1, 2, 3];
const weeks = [1, 2, 3, 4];

const boards: Tiers[] = [
  [7, 1, wide, 1101],
  [5, 1, wide, 1001],
  [6, 1, [1, 2, 3, 10], 1301],
  ...weeks.map((week): Tiers => [9, week, wide, 1501 + 10 * week]),
  ...weeks.map((week): Tiers => [10, week, podium, 1601 + 10 * week]),
  [11, 1, [1, 2, 3, 10, 20, 30], 1701],
];

const firstIndex = 9;

export const clientRankRewardcfg: Record<number, RankRewardRow> = Object.fromEntries(
  boards.flatMap(rowsOf).map((row, place) => [firstIndex + place, { index: firstIndex + place, ...row }]),
);

function rowsOf([rankType, week, bounds, firstMail]: Tiers): Omit<RankRewardRow, 'index'>[] {
  return bounds.map((rank, tier) => {
    const { types, ids, count } = Mailcfg[firstMail + tier];
    return { rankType, week, rank, name: titleOf(rankType, week, tier), types, ids, counts: count };
  });
}

/** Eight titles for boards without weeks, then eight for each week; the wheel's fifth tier has one of its own. */
function titleOf(rankType: number, week: number, tier: number): number {
  if (rankType === 11 && tier === 4) return 2700041;
  const isWeekly = rankType === 9 || rankType === 10;
  return 2700001 + (isWeekly ? 8 * week : 0) + tier;
}
