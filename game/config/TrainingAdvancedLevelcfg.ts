/** What each level of an advanced track gives in three kinds of battle, and what the next one costs. */
import { byId, levelKey, range, triples, wordsOf } from './rows';

export interface TrackLevelRow {
  /** The track, and the level with three digits. */
  id: number;
  train: number;
  lv: number;
  next?: number;
  /** Parallel lists: in which battle, what (1 health, 2 damage), and how much. */
  battle_id: number[];
  type: number[];
  value: number[];
  /** The price of the next level; the last one has none. */
  types: number[];
  ids: number[];
  counts: number[];
}

const top = 100;
const battles = [1, 2, 3];

const tracks = [
  { train: 1, attribute: 2, times: 1, medal: 101, other: 102 },
  { train: 2, attribute: 1, times: 20.5, medal: 102, other: 101 },
];

const gold = wordsOf(`
500 720 940 1170 1410 1660 1920 2190 2480 2780
3090 3420 3760 4120 4500 4890 5300 5730 6180 6660
7160 7680 8230 8810 9420 10060 10730 11440 12190 12980
13810 14680 15600 16570 17590 18670 19810 21010 22280 23620
25040 26540 28130 29810 31590 33470 35460 37570 39800 42160
44670 47330 50150 53140 56310 59680 63250 67040 71070 75350
79900 84740 89890 95370 101200 107400 114000 121030 128520 136510
145020 154100 163780 174110 185140 196920 209500 222940 237300 252650
269060 286620 305410 325520 347050 370110 394810 421290 449670 480110
512760 547800 585410 625800 669190 715810 765920 819800 877760
`);

export const TrainingAdvancedLevelcfg: Record<number, TrackLevelRow> = byId(tracks.flatMap(levels));

function levels({ train, attribute, times, medal, other }: (typeof tracks)[number]): TrackLevelRow[] {
  let value = [0, 0, 0];
  return range(1, top).map((lv) => {
    const id = levelKey(train, lv);
    const reached = Math.ceil(Math.round(lv ** 1.4 + 1) * times);
    value = value.map((before, place) => (rises(place, lv) ? reached : before));
    const paid = lv % 4 === 0 || lv === top - 1 ? other : medal;
    const price = lv < top ? `9:${paid}x${medals(lv)} 1:3x${gold[lv - 1]}` : '';
    return {
      id,
      train,
      lv,
      ...(lv < top && { next: id + 1 }),
      battle_id: battles,
      type: battles.map(() => attribute),
      value,
      ...triples(price),
    };
  });
}

/** Three levels raise one battle each, the fourth all of them; then the next battle begins. */
function rises(place: number, level: number): boolean {
  const [round, turn] = [Math.floor((level - 1) / 4), (level - 1) % 4];
  return turn === 3 || (round + turn) % battles.length === place;
}

function medals(level: number): number {
  if (level === top - 1) return 135;
  return Math.max(2, 4 * Math.floor((level - 1) / 3) + 1);
}
