/** Every number that can be tuned without a client noticing more than its luck. */
import { ItemPackagecfg } from '../game/config/ItemPackagecfg';
import { range } from '../game/config/rows';
import { type Goods, gold, Kind } from './goods';
import type { Random } from './random';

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

/** One kind of material and a little gold. */
export function openPackage(id: number, random: Random): Goods[] {
  const { items, least, most } = drops[ItemPackagecfg[id].icon];
  return [
    { type: Kind.item, id: random.pick(items), count: random.between(least, most) },
    gold(goldInPackage),
  ];
}
