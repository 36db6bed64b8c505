/** Every arm: guns, armour, throwables and medical kits. */
import { byId, listed } from './rows';

export interface ArmsRow {
  id: number;
  /** The slot it is worn in: 1 to 3 guns by range, 4 armour, 5 throwable, 6 medical kit. */
  type: number;
  /** 1 for a collector's piece, which isn't worn in battle. */
  commemorative: number;
  name: number;
  /** The text tag of its description. */
  des1: number;
  /** Throwables and medical kits have it, with the value of `des1`. */
  des?: number;
  icon: string;
  /** The picture of a gun's magazine. */
  icon1: string;
  /** The ids of its components; a single 0 when it has none. */
  part: number[];
  /** Nothing reads these: a second number for a gun, its first level, and 1 twice for what everybody begins with. */
  arms_type?: number;
  initial_level: number;
  unlock: number;
  wear: number;
}

/**
 * A line a kind. An arm's id is 1, the kind, and its place in the line with three digits. A gun behind the third place
 * is a collector's piece, which never fights.
 */
const pictures = listed(`
arms_z3 arms_apx96 arms_awb98 arms_Y931 arms_QBU76
arms_y3 arms_tx02 arms_tf07 arms_Y932 arms_Y1127
arms_x3 arms_p350 arms_p190 arms_P76 arms_P1127
arms_xunlian arms_tiexue arms_tegong
arms_shoulei arms_wurenhongzhaji arms_xunluwurenji
arms_yiliaobao arms_qiangxinzhen
`);
const magazines = ['danjia_yuan', 'danjia_zhong', 'danjia_jin'];
const armour = 4;
const medical = 6;

export const armscfg: Record<number, ArmsRow> = byId(
  pictures.flatMap((icons, line) => icons.map((icon, place) => arm(line + 1, place + 1, icon))),
);

function arm(kind: number, place: number, icon: string): ArmsRow {
  const id = 10000 + kind * 1000 + place;
  const gun = kind < armour;
  const collected = gun && place > 3;
  const parts = collected || kind > armour ? 0 : gun ? 5 : 4;
  const des1 = kind === medical ? id + 100 : id;
  const first = kind <= armour && place === 1 ? 1 : 0;
  return {
    id,
    // The two collector's short guns stand among the long ones.
    type: collected && kind === 3 ? 1 : kind,
    commemorative: collected ? 1 : 0,
    name: 100000 + kind * 10000 + place,
    des1,
    ...(kind > armour && { des: des1 }),
    icon,
    icon1: magazines[kind - 1] ?? '',
    part: parts === 0 ? [0] : Array.from({ length: parts }, (_, part) => id * 10 + part + 1),
    ...(gun && { arms_type: kind * 10000 + place }),
    initial_level: 1,
    unlock: first,
    wear: first,
  };
}

/** The three guns and the armour with which everybody begins. */
export const basicArms = [11001, 12001, 13001, 14001];
