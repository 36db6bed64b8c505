/** Pieces of items. */
import type { ItemRow } from './ItemCommoncfg';
import { byId } from './rows';

interface ItemPieceRow extends ItemRow {
  /** A number, not a picture's name. */
  icon: number;
}

/**
 * For 500001 the name is 510001, the description 520001 and the icon 10003.
 */
const piece = (id: number, order: number, quality: number): ItemPieceRow => ({
  id,
  name: id + 10000,
  des: id + 20000,
  icon: id - 489998,
  order,
  quality,
});

/**
 * By order, then id, they line up as 500004, 500005, 500003, 500002, 500001.
 */
export const ItemPiececfg: Record<number, ItemPieceRow> = byId([
  piece(500001, 201, 2),
  piece(500002, 3, 3),
  piece(500003, 2, 3),
  piece(500004, 1, 2),
  piece(500005, 1, 3),
]);
