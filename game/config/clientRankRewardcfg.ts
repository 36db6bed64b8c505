/** What a place on a board is worth. The client only shows it. */
import { triples } from './rows';

export interface RankRewardRow {
  index: number;
  /** Which board: 5 and 6 arms, 7 dungeon, 9 and 10 hegemony, 11 the lucky wheel; of two, all servers come first. */
  rankType: number;
  /** The week of a hegemony season; 1 on other boards. */
  week: number;
  /** The last place of the tier. */
  rank: number;
  name: number;
  types: number[];
  ids: number[];
  counts: number[];
}

/** The tiers of one board and week: for each reward, its count in each tier. */
type Tiers = [rankType: number, week: number, bounds: number[], rewards: Record<string, number[]>];

const wide = [1, 2, 3, 10, 20, 50, 100, 200];
const podium = [1, 2, 3];
const gold = '1:3';
const weeklyGold = [50000, 40000, 35000, 25000, 15000, 10000, 10000, 5000];
const weeklyKits = [300, 200, 150, 100, 80, 50, 30, 20];
const regionalWeek = { [gold]: [50000, 50000, 2000], '4:300002': [10, 5, 2] };

const boards: Tiers[] = [
  [
    7,
    1,
    wide,
    {
      [gold]: [20000, 20000, 20000, 15000, 15000, 10000, 10000, 5000],
      '4:300001': [10, 9, 8, 6, 5, 4, 3, 2],
    },
  ],
  [
    5,
    1,
    wide,
    { [gold]: [20000, 20000, 20000, 15000, 12000, 10000, 8000, 5000], '4:300001': [5, 3, 1, 1, 1, 1, 1, 1] },
  ],
  [6, 1, [1, 2, 3, 10], { [gold]: [10000, 8000, 5000, 5000], '4:300001': [3, 2, 1] }],
  [9, 1, wide, { '2:200001': weeklyKits, [gold]: weeklyGold }],
  [9, 2, wide, { '9:101': [120, 100, 80, 60, 40, 30, 20, 10], '2:200006': weeklyKits, [gold]: weeklyGold }],
  [9, 3, wide, { '2:200011': weeklyKits, [gold]: weeklyGold }],
  [
    9,
    4,
    wide,
    {
      '1:1': [3888, 2888, 1888, 1588, 1088, 888, 788, 688],
      [gold]: weeklyGold,
      '4:300023': [30, 25, 20, 15, 12, 10, 8, 3],
      '4:300001': [15, 12, 10, 8, 6, 4, 2, 1],
    },
  ],
  [10, 1, podium, regionalWeek],
  [10, 2, podium, regionalWeek],
  [10, 3, podium, regionalWeek],
  [10, 4, podium, { [gold]: [50000, 40000, 30000], '4:300002': [15, 7, 3] }],
  [11, 1, [1, 2, 3, 10, 20, 30], { '9:101': [200, 100, 60, 40, 20, 10] }],
];

const firstIndex = 9;

export const clientRankRewardcfg: Record<number, RankRewardRow> = Object.fromEntries(
  boards.flatMap(rowsOf).map((row, place) => [firstIndex + place, { index: firstIndex + place, ...row }]),
);

function rowsOf([rankType, week, bounds, rewards]: Tiers): Omit<RankRewardRow, 'index'>[] {
  return bounds.map((rank, tier) => {
    const items = Object.entries(rewards).flatMap(([item, counts]) =>
      counts[tier] ? `${item}x${counts[tier]}` : [],
    );
    const name = titleOf(rankType, week, tier);
    return { rankType, week, rank, name, ...triples(items.join(' '), 'types', 'ids', 'counts') };
  });
}

/** Eight titles for boards without weeks, then eight for each week; the wheel's fifth tier has one of its own. */
function titleOf(rankType: number, week: number, tier: number): number {
  if (rankType === 11 && tier === 4) return 2700041;
  const isWeekly = rankType === 9 || rankType === 10;
  return 2700001 + (isWeekly ? 8 * week : 0) + tier;
}
