/** What can be bought for real money: eight products, once for each payment service. */
import { byId, triples } from './rows';

/** The payment services, as `platform_type` numbers them. The two wallets sell nothing yet. */
export const Service = { page: 1, google: 2, rustore: 3, apple: 4, alipay: 5, wechat: 6 } as const;

export interface RechargeRow {
  id: number;
  /** The text tag of the name, which is the same at every service. */
  name: number;
  des: number;
  /** 1 diamonds, 2 the week card, 3 the month card. */
  type: number;
  types: number[];
  ids: number[];
  count: number[];
  /** 1: the first purchase gives twice as much. */
  double: number;
  icon: string;
  currency: string;
  price: number;
  platform_type: number;
  /** What the payment service calls the product. */
  platformId: number;
}

const packs: [diamonds: number, price: number][] = [
  [60, 0.99],
  [300, 3.99],
  [680, 9.99],
  [1280, 19.99],
  [3280, 49.99],
  [6480, 99.99],
];

/** A service's rows count on from a number of its own, and so do its names for the packs. */
const services = [
  { platform_type: Service.apple, rows: 0, packName: 2001100, week: 2001109, month: 2001108 },
  { platform_type: Service.page, rows: 10, packName: 2001100, week: 2001107, month: 2001108 },
  { platform_type: Service.rustore, rows: 20, packName: 2001100, week: 2001109, month: 2001108 },
  { platform_type: Service.google, rows: 30, packName: 3001100, week: 3001109, month: 3001108 },
];

export const Rechargecfg: Record<number, RechargeRow> = byId(
  services.flatMap(({ platform_type, rows, packName, week, month }) => [
    ...packs.map(([diamonds, price], place) => ({
      id: 40001 + rows + place,
      name: 2001101 + place,
      des: 2001201 + place,
      type: 1,
      ...triples(`1:2x${diamonds}`, 'types', 'ids', 'count'),
      double: 1,
      icon: 'numb2',
      currency: 'USD',
      price,
      platform_type,
      platformId: packName + 1 + place,
    })),
    { ...card(7 + rows, 2001107, 2, '7:2x1', 0.99), platform_type, platformId: week },
    { ...card(8 + rows, 2001108, 3, '7:1x1', 3.99), platform_type, platformId: month },
  ]),
);

function card(id: number, name: number, type: number, goods: string, price: number) {
  const grants = triples(goods, 'types', 'ids', 'count');
  return { id, name, des: name + 100, type, ...grants, double: 0, icon: '', currency: 'USD', price };
}
