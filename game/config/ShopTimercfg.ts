/** What is sold for a few days only. */
import { day } from './numbers';
import { byId, listed, range, triple, triples } from './rows';
import { type EventRow, weeks } from './shops/weeks';

export interface ShopTimerRow extends EventRow {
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
  /** For which servers the row is meant; the client doesn't ask. */
  serverlist: number;
}

/** A key that is kept free, and sells nothing. */
type Reserved = Pick<ShopTimerRow, 'id'> & Partial<Pick<ShopTimerRow, 'serverlist'>>;

/** Goods that are on sale together. */
interface Sale extends EventRow {
  begin: number;
  days: number;
  firstId: number;
  goods: Omit<ShopTimerRow, 'id' | 'beginTime' | 'endTime'>[];
}

const prices: Record<string, string> = { d: '1:1', g: '1:3', h: '9:101', b: '9:102' };

/**
 * A line a sale: its first second, its days, the id of its first row, then its rows as goods, price and limit.
 * A lone number is one of that package; the price is in diamonds, gold, honour medals or bravery medals.
 */
const listing = `
1761840000 3 106 40/500d/2 41/300d/2 42/100d/5 43/20d/50 44/60d/10
1762358400 4 201 25/500d/2 26/400d/2 27/300d/2 28/200d/2 29/150d/2 30/100d/5 31/60d/10 32/20d/50 33/6h/2
1762876800 5 210 48/4h/20 49/4b/20 50/8h/2 51/8b/2 3:11004x1/4h/1 3:12004x1/4b/1
1764172800 4 221 34/600d/2 35/500d/2 36/400d/2 37/300d/2 38/200d/2 39/150d/3 45/100d/5 46/50d/10 47/10d/100 52/10h/2 53/6h/5 54/10b/2 55/6b/5
1765382400 4 240 56/600d/2 57/500d/2 58/400d/2 59/300d/2 60/200d/2 61/150d/3 62/100d/5 63/50d/10 64/10d/100 65/10h/2 66/6h/5 67/10b/2 68/6b/5
1766678400 3 260 2:206013x1/25000g/7
1767196800 4 261 69/600d/2 70/500d/2 71/400d/2 25/300d/2 26/200d/2 27/150d/3 28/100d/5 29/50d/10 30/20d/50 31/10d/100 48/4h/20 50/8h/2 51/8b/2
`;

const firstSales: Sale[] = listed(listing).map(([begin, days, firstId, ...rows]) => ({
  begin: Number(begin),
  days: Number(days),
  firstId: Number(firstId),
  goods: rows.map(goodsOf),
}));

/** They come back in turn, one a week. The keys are new each time, so that what was bought before doesn't count. */
const laterSales: Sale[] = weeks.slice(2).map((begin, turn) => ({
  ...firstSales[turn % firstSales.length],
  begin,
  firstId: 1001 + 20 * turn,
  recurs: true,
}));

const sales = [...firstSales, ...laterSales].map(({ begin, days, firstId, goods, recurs }): ShopTimerRow[] =>
  goods.map((row, place) => ({
    id: firstId + place,
    beginTime: begin,
    endTime: begin + days * day - 1,
    recurs,
    ...row,
  })),
);

const reserved: Reserved[] = [
  ...[...range(501, 507), ...range(601, 688), ...range(801, 811)].map((id) => ({ id, serverlist: 1 })),
  ...range(819, 828).map((id) => ({ id, serverlist: 2 })),
  ...[...range(689, 708), ...range(812, 818), ...range(829, 843)].map((id) => ({ id })),
];

export const ShopTimercfg: Record<number, ShopTimerRow | Reserved> = byId([...sales.flat(), ...reserved]);

/** The row of a key that sells something. */
export function timedGoods(id: number): ShopTimerRow | undefined {
  const row = ShopTimercfg[id];
  return row && 'ids' in row ? row : undefined;
}

/** What is on sale in this second; no two sales overlap. */
export function saleAt(time: number): readonly ShopTimerRow[] {
  return sales.find(([{ beginTime, endTime }]) => beginTime <= time && time <= endTime) ?? [];
}

function goodsOf(row: string): Sale['goods'][number] {
  const [goods, price, limit] = row.split('/');
  const [types, ids, counts] = triple(goods.includes(':') ? goods : `4:${300000 + Number(goods)}x1`);
  const cost = triples(`${prices[price.slice(-1)]}x${price.slice(0, -1)}`, 'costType', 'costId', 'costCount');
  return { types, ids, counts, ...cost, limit: Number(limit), serverlist: 1 };
}
