/** What the slots of the mystery shop can hold: common items, for diamonds. */
import { byId, range } from './rows';

export interface ShopMysteryRow {
  id: number;
  types1: number;
  ids1: number;
  count1: number;
  /** The price. */
  types2: number;
  ids2: number;
  count2: number;
}

type Sale = [item: number, count: number, diamonds: number];

/** Of the five kits for a gun, those for muzzle and magazine come in larger lots. */
function kit(item: number): Sale {
  const part = item % 5;
  return part === 1 ? [item, 150, 48] : part === 0 ? [item, 150, 24] : [item, 50, 120];
}

const sales: Sale[] = [
  ...range(200001, 200015).map(kit),
  ...range(200016, 200019).map((item): Sale => [item, 50, 200]),
  ...[201002, 201003, 202002, 202003, 203002, 203003].map((item): Sale => [item, 50, 400]),
  ...range(1, 3).map((armour): Sale => [204000 + armour, 50, 200 * armour]),
  ...range(205001, 205018).map((item): Sale => [item, 10, 5]),
];

export const ShopMysterycfg: Record<number, ShopMysteryRow> = byId(
  sales.map(([ids1, count1, count2], place) => ({
    id: 1001 + place,
    types1: 2,
    ids1,
    count1,
    types2: 1,
    ids2: 1,
    count2,
  })),
);
