/** The picture of each kind of relation. */
import { byId } from './rows';

interface SuitRow {
  id: number;
  type: number;
  icon: string;
}

const icons = ['suit_bisha', 'suit_chuantou', 'suit_mianshang', 'suit_mokuaihuazhuangjia'];

export const Suitcfg: Record<number, SuitRow> = byId(
  icons.map((icon, place) => ({ id: 10001 + place, type: place + 1, icon })),
);
