/** What lies on the lucky wheel in each round. The key is a hundred times the wheel's id, and the round. */
import { Longcfg } from './Longcfg';
import { byId, listed, triples } from './rows';

export interface LongRoundRow {
  id: number;
  round: number;
  /** Eight prizes, then the blank, which is -1 in all three. */
  types: number[];
  ids: number[];
  counts: number[];
  weights: number[];
  /** The price of a spin, and the diamonds that do in its place. */
  cost_types: number[];
  cost_ids: number[];
  cost_counts: number[];
  cost_diamond: number;
}

const prizesByRound = `
2:200001x20 2:200004x10 2:200005x20 2:201001x5 2:200002x10 2:201002x2 2:200003x10 2:201003x2
2:200006x50 2:200009x5 2:200010x100 2:202001x3 2:200007x8 2:202002x2 2:200008x8 2:202003x2
2:200011x40 2:200014x5 2:200015x60 2:203001x5 2:200012x10 2:203002x2 2:200013x10 2:203003x2
2:200015x30 1:3x10000 2:200016x5 2:200019x5 2:200018x5 2:204002x2 2:200017x5 2:204003x2
2:200001x10 2:200014x10 1:3x10000 2:204002x3 2:200018x3 2:201002x1 2:200019x2 2:201003x1
`;

const firstWeights = [4000, 3000, 2000, 1000, 200, 150, 100, 50, 1000];
const laterWeights = [6000, 4500, 3000, 1500, 200, 150, 100, 50, 1000];

/** All wheels have the same. */
const rounds = listed(prizesByRound).map((prizes, place) => ({
  round: place + 1,
  ...triples(`${prizes.join(' ')} -1:-1x-1`),
  weights: place === 0 ? firstWeights : laterWeights,
  ...triples('2:206013x1', 'cost_types', 'cost_ids', 'cost_counts'),
  cost_diamond: 25,
}));

export const LongRoundcfg: Record<number, LongRoundRow> = byId(
  Object.values(Longcfg).flatMap((wheel) =>
    rounds.map((row) => ({ id: 100 * wheel.id + row.round, ...row })),
  ),
);
