/** Columns that the tables of several shops have. */

/** What a row sells. */
export interface Goods {
  types1: number;
  ids1: number;
  num1: number;
}

export interface Limit {
  /** When the count begins anew: 1 each day, 2 each week, 3 each month, 4 never; 0 is no limit. */
  limitType: number;
  limitCount: number;
}

/** "2:200001x50" as its kind, id and count. */
export function triple(item: string): number[] {
  return item.split(/[:x]/).map(Number);
}

export function goodsOf(item: string): Goods {
  const [types1, ids1, num1] = triple(item);
  return { types1, ids1, num1 };
}

/** "2/5" is five a week. */
export function limitOf(limit: string): Limit {
  const [limitType, limitCount] = limit.split('/').map(Number);
  return { limitType, limitCount };
}
