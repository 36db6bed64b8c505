/** Choice packages: the player takes one of the things in them. */
import type { ItemRow } from './ItemCommoncfg';
import { byId, type Triples, triples } from './rows';

interface ItemSelectRow extends ItemRow, Triples {
  /** The player's level from which it opens. */
  needLevel: number;
}

const select = (id: number, needLevel: number, quality: number, choices: string): ItemSelectRow => ({
  id,
  name: id + 10000,
  des: id + 20000,
  ...triples(choices),
  order: 1,
  quality,
  needLevel,
});

/** There is no arm 300001, so the second choice is refused. It keeps its place, for servers count the choices. */
export const ItemSelectcfg: Record<number, ItemSelectRow> = byId([
  select(400001, 1, 1, '2:200001x10 3:300001x2 2:200001x5'),
  select(400002, 10, 3, '2:200001x10 3:300001x2 2:200001x6'),
  select(400003, 20, 5, '2:200001x10 3:300001x2 2:200001x7'),
  select(400004, 30, 5, '2:200001x10 3:300001x2 2:200001x8'),
  select(400005, 40, 5, '2:200001x10 3:300001x2 2:200001x9'),
]);
