/** What the arsenal can make, by recipe. */
import { byId, triples } from './rows';

interface ArsenalRow {
  id: number;
  /** The arm that it makes. */
  ids: number;
  /** 1 throwables, 2 medical kits. */
  type: number;
  /** The materials for one batch, as parallel lists. */
  types1: number[];
  ids1: number[];
  counts1: number[];
  /** How many batches can be ordered at once. */
  max: number;
  /** Seconds to make one batch. */
  time: number;
  /** How many arms a batch brings. */
  counts: number;
}

const recipe = (id: number, ids: number, type: number, time: number, materials: string): ArsenalRow => ({
  id,
  ids,
  type,
  ...triples(materials, 'types1', 'ids1', 'counts1'),
  max: 10,
  time,
  counts: 1,
});

export const arsenalscfg: Record<number, ArsenalRow> = byId([
  recipe(1, 15001, 1, 600, '2:205001x1 2:205002x1 2:205003x1 2:205004x2 2:205005x1'),
  recipe(2, 15002, 1, 1800, '2:205003x2 2:205004x2 2:205005x1 2:205007x2 2:205008x1 2:205009x1 2:205010x2'),
  recipe(3, 15003, 1, 1200, '2:205003x1 2:205006x2 2:205007x2 2:205008x1 2:205009x1 2:205010x1 2:205011x1'),
  recipe(4, 16001, 2, 600, '2:205013x1 2:205014x2 2:205015x2 2:205017x1'),
  recipe(5, 16002, 2, 1800, '2:205012x1 2:205013x1 2:205016x1 2:205018x1'),
]);
