/** What can be held, paid and won. */
import { type Amount, amountsOf, triples } from '../../game/config/rows';

export type Goods = Amount;

/** The kinds of things. */
export const Kind = { counter: 1, item: 2, arm: 3, package: 4, choice: 5, piece: 6, medal: 9 } as const;

/** The ids of the first kind: money, and whatever else is only counted. */
export const Counter = {
  diamonds: 1,
  gold: 3,
  energy: 4,
  level: 7,
  experience: 8,
  raids: 9,
  survivals: 10,
  draws: 11,
  points: 12,
  merit: 13,
  hegemonies: 14,
  bosses: 15,
} as const;

/** So many of one of the counters. */
export const counted = (id: number, count: number): Goods => ({ type: Kind.counter, id, count });

export const diamonds = (count: number) => counted(Counter.diamonds, count);
export const gold = (count: number) => counted(Counter.gold, Math.round(count));
export const energy = (count: number) => counted(Counter.energy, count);
export const experience = (count: number) => counted(Counter.experience, count);

/** "2:200001x50 1:3x5000" is fifty of the item 200001 and 5,000 of the counter 3. */
export function goods(listing: string): Goods[] {
  return amountsOf(triples(listing.trim().replace(/\s+/g, ' '), 'types', 'ids', 'counts'));
}
