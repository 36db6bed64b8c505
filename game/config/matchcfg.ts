/**
 * How likely a random match lands on an easier battlefield than the player's own, on that one, or on a harder one.
 * The chances are summed up, and end at 10000.
 */
import { byId } from './rows';

export interface MatchRow {
  /** The battlefield. */
  id: number;
  probability: number[];
}

const middle = [500, 9500, 10000];
const chances = [[10000], middle, middle, middle, [500, 10000]];

function fiveFrom(first: number): Record<number, MatchRow> {
  return byId(chances.map((probability, place) => ({ id: first + place, probability })));
}

export const FbMatchcfg = fiveFrom(10001);
export const FishMatchcfg = fiveFrom(20001);
