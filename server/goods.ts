/** Lists of things, as tables and people write them. */
import { triples } from '../game/config/rows';
import type { Goods } from './account';

/** "2:200001x50 1:3x5000" is fifty of the item 200001 and 5,000 of the counter 3. */
export function goods(listing: string): Goods[] {
  const { types, ids, counts } = triples(listing.trim().replace(/\s+/g, ' '), 'types', 'ids', 'counts');
  return zip(types, ids, counts);
}

/** The parallel lists of a table's row. */
export function zip(types: number[], ids: number[], counts: number[]): Goods[] {
  return types.map((type, place) => ({ type, id: ids[place], count: counts[place] }));
}
