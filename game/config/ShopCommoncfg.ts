/** What the common shop sells, and the packs of gold and energy. */
import { byId, listed, range, triples } from './rows';
import { type Limit, limitOf, type Wares, waresOf } from './shops/goods';

export interface ShopCommonRow extends Wares, Limit {
  id: number;
  /** 1 the shop's own goods, 2 a pack of gold, 3 a pack of energy. */
  shopTypes: number;
  /** The designers' word for it. */
  pageName: string;
  /** The price. */
  types2: number[];
  ids2: number[];
  num2: number[];
}

/** Id, goods, price, and the limit as its kind and count. */
const singles = `
1001 4:300004x1 1:1x25 4/1
1002 3:15003x1 1:1x2 1/20
1003 2:206004x1 1:1x100 1/4
1004 2:206005x1 1:1x1 1/10
1005 3:11004x1 9:101x800 4/1
1006 3:11004x1 9:102x800 4/1
1007 3:12004x1 9:101x600 4/1
1008 3:12004x1 9:102x600 4/1
10001 3:11002x1 1:1x1280 4/1
10002 3:11003x1 1:1x1580 4/1
10004 3:12003x1 1:1x1580 4/1
10005 3:13002x1 1:1x1280 4/1
10006 3:13003x1 1:1x1580 4/1
10007 3:14002x1 1:1x680 4/1
10008 3:14003x1 1:1x1580 4/1
10024 2:201001x50 1:1x250 2/5
10025 2:201002x50 1:1x500 2/3
10027 2:202001x50 1:1x250 2/5
10028 2:202002x50 1:1x500 2/3
10030 2:203001x50 1:1x250 2/5
10031 2:203002x50 1:1x500 2/3
10033 2:200016x50 1:1x250 2/3
10034 2:200017x50 1:1x250 2/3
10035 2:200018x50 1:1x250 2/3
10036 2:200019x50 1:1x250 2/3
10037 2:204001x50 1:1x250 2/3
10038 2:204002x50 1:1x500 2/3
`;

/** The kits for the five parts of a gun: how many, for how many diamonds, and the limit. */
const kits = listed(`
150 90 1/5
50 150 2/5
50 150 2/5
50 150 2/5
150 45 1/5
`);

/** In diamonds: each pack of a day costs at least as much as the one before. */
const goldPrices = [10, 20, 20, 30, 30, 30, 40, 40, 50, 50];
const energyPrices = [10, 20, 20, 20, 40, 40, 60, 60, 60];

const pageNames = ['goods', 'gold', 'energy'];

export const ShopCommoncfg: Record<number, ShopCommonRow> = byId([
  ...listed(singles).map(([id, goods, price, limit]) => row(Number(id), 1, goods, price, limit)),
  ...range(0, 14).map((place) => {
    const [count, price, limit] = kits[place % kits.length];
    return row(10009 + place, 1, `2:${200001 + place}x${count}`, `1:1x${price}`, limit);
  }),
  ...goldPrices.map((price, place) => row(11001 + place, 2, '1:3x20000', `1:1x${price}`, '1/1')),
  ...energyPrices.map((price, place) => row(12001 + place, 3, '1:5x30', `1:1x${price}`, '1/1')),
]);

function row(id: number, shopTypes: number, goods: string, price: string, limit: string): ShopCommonRow {
  const pageName = pageNames[shopTypes - 1];
  return {
    id,
    shopTypes,
    pageName,
    ...waresOf(goods),
    ...triples(price, 'types2', 'ids2', 'num2'),
    ...limitOf(limit),
  };
}
