/** What the points shop sells. */
import { byId, listed } from './rows';
import { type Limit, limitOf, type Wares, waresOf } from './shops/goods';

export interface ShopPointsRow extends Wares, Limit {
  id: number;
  /** The price in points. */
  score: number;
  /** What is paid beside the points; kind 0 is nothing. */
  types2: number;
  ids2: number;
  num2: number;
}

/** Id, goods, points, diamonds, and the limit as its kind and count. */
const rows = `
1001 3:15003x1 1 0 1/20
1002 2:206005x1 1 0 1/10
1003 3:16002x1 3 0 1/3
1004 4:300048x1 16 0 4/10
1005 4:300069x1 16 0 4/10
10001 3:15001x2 6 0 1/3
10002 3:15002x1 3 0 1/3
10003 3:16001x2 6 0 1/3
10004 2:200001x110 15 40 1/5
10007 2:200008x60 100 90 2/5
10008 2:200009x60 100 90 2/5
10011 3:12002x1 400 600 4/1
10012 2:200011x110 15 40 1/5
10013 2:200003x60 100 90 2/5
10014 2:200018x50 50 180 2/3
10015 2:200019x50 50 180 2/3
`;

export const ShopPointscfg: Record<number, ShopPointsRow> = byId(
  listed(rows).map(([id, goods, score, diamonds, limit]) => {
    const num2 = Number(diamonds);
    const inDiamonds = num2 > 0 ? 1 : 0;
    const price = { score: Number(score), types2: inDiamonds, ids2: inDiamonds, num2 };
    return { id: Number(id), ...waresOf(goods), ...price, ...limitOf(limit) };
  }),
);
