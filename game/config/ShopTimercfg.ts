/** What is sold for a few days only. */
import { byId, listed, triples } from './rows';
import { triple } from './shops/goods';

export interface ShopTimerRow {
  id: number;
  /** The first and the last second of the sale. */
  beginTime: number;
  endTime: number;
  types: number;
  ids: number;
  counts: number;
  costType: number[];
  costId: number[];
  costCount: number[];
  /** The most that can be bought; 0 is no limit. */
  limit: number;
}

const prices: Record<string, string> = { d: '1:1', g: '1:3', h: '9:101', b: '9:102' };

/**
 * A line a sale: its first second, its days, the id of its first row, then its rows as goods, price and limit.
 * A lone number is one of that package; the price is in diamonds, gold, honour medals or bravery medals.
 */
const sales = `
1761840000 3 106 40/500d/2 41/300d/2 42/100d/5 43/20d/50 44/60d/10
1762358400 4 201 25/500d/2 26/400d/2 27/300d/2 28/200d/2 29/150d/2 30/100d/5 31/60d/10 32/20d/50 33/6h/2
1762876800 5 210 48/4h/20 49/4b/20 50/8h/2 51/8b/2 3:11004x1/4h/1 3:12004x1/4b/1
1764172800 4 221 34/600d/2 35/500d/2 36/400d/2 37/300d/2 38/200d/2 39/150d/3 45/100d/5 46/50d/10 47/10d/100 52/10h/2 53/6h/5 54/10b/2 55/6b/5
1765382400 4 240 56/600d/2 57/500d/2 58/400d/2 59/300d/2 60/200d/2 61/150d/3 62/100d/5 63/50d/10 64/10d/100 65/10h/2 66/6h/5 67/10b/2 68/6b/5
1766678400 3 260 2:206013x1/25000g/7
1767196800 4 261 69/600d/2 70/500d/2 71/400d/2 25/300d/2 26/200d/2 27/150d/3 28/100d/5 29/50d/10 30/20d/50 31/10d/100 48/4h/20 50/8h/2 51/8b/2
`;

export const ShopTimercfg: Record<number, ShopTimerRow> = byId(
  listed(sales).flatMap(([begin, days, firstId, ...rows]) =>
    rows.map((row, place) => {
      const [goods, price, limit] = row.split('/');
      const [types, ids, counts] = triple(goods.includes(':') ? goods : `4:${300000 + Number(goods)}x1`);
      const cost = `${prices[price.slice(-1)]}x${price.slice(0, -1)}`;
      return {
        id: Number(firstId) + place,
        beginTime: Number(begin),
        endTime: Number(begin) + Number(days) * 86_400 - 1,
        types,
        ids,
        counts,
        ...triples(cost, 'costType', 'costId', 'costCount'),
        limit: Number(limit),
      };
    }),
  ),
);
