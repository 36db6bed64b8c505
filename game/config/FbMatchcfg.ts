/** The chances by which a server may match players for each raid: summed up, so that they end at 10000. */
import { byId } from './rows';

export interface MatchRow {
  /** The battlefield. */
  id: number;
  probability: number[];
}

const middle = [500, 9500, 10000];

export const FbMatchcfg: Record<number, MatchRow> = byId(
  [[10000], middle, middle, middle, [500, 10000]].map((probability, place) => ({
    id: 10001 + place,
    probability,
  })),
);
