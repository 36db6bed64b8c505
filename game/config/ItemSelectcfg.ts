/** Choice packages: the player takes one of the things in them. */
import { byId, triples } from './rows';

interface ItemSelectRow {
  id: number;
  name: number;
  des: number;
  types: number[];
  ids: number[];
  counts: number[];
  order: number;
  quality: number;
  needLevel: number;
}

const select = (id: number, needLevel: number, quality: number, choices: string): ItemSelectRow => ({
  id,
  name: id + 10000,
  des: id + 20000,
  ...triples(choices, 'types', 'ids', 'counts'),
  order: 1,
  quality,
  needLevel,
});

export const ItemSelectcfg: Record<number, ItemSelectRow> = byId([
  select(400001, 1, 1, '2:200001x10 3:300001x2 2:200001x5'),
  select(400002, 10, 3, '2:200001x10 3:300001x2 2:200001x6'),
  select(400003, 20, 5, '2:200001x10 3:300001x2 2:200001x7'),
  select(400004, 30, 5, '2:200001x10 3:300001x2 2:200001x8'),
  select(400005, 40, 5, '2:200001x10 3:300001x2 2:200001x9'),
]);
