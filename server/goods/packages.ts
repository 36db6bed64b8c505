/** What comes out of a package. It can be tuned without a client noticing more than its luck. */
import { ItemPackagecfg } from '../../game/config/ItemPackagecfg';
import { range } from '../../game/config/rows';
import { ShopCommoncfg } from '../../game/config/ShopCommoncfg';
import { ShopTimercfg } from '../../game/config/ShopTimercfg';
import type { Random } from '../random';
import { type Goods, gold, Kind } from './goods';

/** Blueprints: of the arms that everybody begins with, and of the others. */
const common = [201001, 202001, 203001, 204001];
const rare = common.flatMap((first) => [first + 1, first + 2]);

/** What packages hold, as their pictures promise. */
const drops: Record<string, { items: number[]; least: number; most: number }> = {
  item_bujianbaoxiang: { items: range(200001, 200019), least: 5, most: 15 },
  item_qiangxiebaoxiang: { items: [...common, ...common, ...common, ...rare], least: 5, most: 10 },
  item_cailiaobaoxiang: { items: range(205001, 205018), least: 1, most: 3 },
};
const goldInPackage = 500;

/** In diamonds: what a plain package is worth, and a medal. */
const worth = { package: 20, medal: 10 };
/** More would make a long list to listen to. */
const mostKinds = 3;

const offers = [
  ...Object.values(ShopCommoncfg).map((row) => ({
    goods: { type: row.types1, id: row.ids1 },
    price: { type: row.types2[0], count: row.num2[0] },
  })),
  ...Object.values(ShopTimercfg)
    .filter((row) => 'ids' in row)
    .map((row) => ({
      goods: { type: row.types, id: row.ids },
      price: { type: row.costType[0], count: row.costCount[0] },
    })),
].filter(({ goods }) => goods.type === Kind.package);

/** How many plain packages one is: as many as the lowest price that a shop asks for it would buy. */
function sizeOf(id: number): number {
  const prices = offers
    .filter(({ goods }) => goods.id === id)
    .map(({ price }) => price.count * (price.type === Kind.medal ? worth.medal : 1));
  return prices.length > 0 ? Math.ceil(Math.min(...prices) / worth.package) : 1;
}

/** Materials of a few kinds, and a little gold. */
export function openPackage(id: number, random: Random): Goods[] {
  const { items, least, most } = drops[ItemPackagecfg[id].icon];
  const size = sizeOf(id);
  const kinds = Math.min(size, mostKinds);
  const materials = range(1, kinds).map(() => ({
    type: Kind.item,
    id: random.pick(items),
    count: Math.round((random.between(least, most) * size) / kinds),
  }));
  return [...materials, gold(goldInPackage * size)];
}
