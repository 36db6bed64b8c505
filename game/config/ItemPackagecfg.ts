/** Packages: the server draws their contents when they are opened. */
import type { ItemRow } from './ItemCommoncfg';
import { byId, range } from './rows';

interface ItemPackageRow extends ItemRow {
  icon: string;
  /** The player's level from which it opens. */
  needLevel: number;
  /** What the server draws from. */
  dropId: number;
}

const levels: Record<number, number> = {
  300006: 5,
  300007: 10,
  300008: 15,
  300009: 20,
  300010: 30,
  300011: 40,
  300012: 50,
  300013: 60,
  300014: 70,
  300015: 80,
  300016: 90,
  300017: 100,
  300019: 2,
  300020: 3,
  300021: 4,
  300022: 5,
};
const drops: Record<number, number> = {
  300001: 33002,
  300002: 33001,
  300065: 33043,
  300069: 33043,
  300070: 33069,
  300071: 33070,
  310001: 30001,
};
/** These tell what another package tells. */
const sameWords: Record<number, number> = { 300065: 43, 300069: 43, 310001: 22 };
const icons: Record<number, string> = { 300002: 'item_qiangxiebaoxiang', 300003: 'item_cailiaobaoxiang' };

export const ItemPackagecfg: Record<number, ItemPackageRow> = byId(
  [...range(300001, 300071), 310001].map((id) => ({
    id,
    name: 13000000 + (id === 310001 ? 22 : id - 300000),
    des: 130000000 + (sameWords[id] ?? id - 300000),
    icon: icons[id] ?? 'item_bujianbaoxiang',
    order: 1,
    quality: id === 300001 ? 1 : 2,
    needLevel: levels[id] ?? 1,
    dropId: drops[id] ?? id - 267000,
  })),
);
