/** Columns that the tables of several shops have. */
import { triple } from '../rows';

/** What a row sells. */
export interface Wares {
  types1: number;
  ids1: number;
  num1: number;
}

/** When the count of a limit begins anew. */
export const LimitType = { none: 0, daily: 1, weekly: 2, monthly: 3, forGood: 4 } as const;

export interface Limit {
  /** One of `LimitType`. */
  limitType: number;
  limitCount: number;
}

export function waresOf(item: string): Wares {
  const [types1, ids1, num1] = triple(item);
  return { types1, ids1, num1 };
}

/** "2/5" is five a week. */
export function limitOf(limit: string): Limit {
  const [limitType, limitCount] = limit.split('/').map(Number);
  return { limitType, limitCount };
}

/** So many in all; 0 is no limit. */
export function limitForGood(limitCount: number): Limit {
  return { limitType: limitCount > 0 ? LimitType.forGood : LimitType.none, limitCount };
}
