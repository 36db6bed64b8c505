/** The player's levels, each with its military title. */
import { byId, wordsOf } from './rows';

interface LevelRow {
  id: number;
  name: number;
  /** The title's emblem. */
  icon1: string;
  /** Experience from this level to the next; the last level has none. */
  exp: number;
  /** The most energy that comes back by itself. */
  brawn_max: number;
  /** Nothing reads the rest. */
  distance: number;
  hurt: number;
  hurt_min: number;
  hurt_max: number;
  hurt_type: number;
  hp: number;
}

const experience = `
4 6 11 16 23 32 41 53 65 79
95 111 130 149 170 193 216 242 268 296
326 358 391 425 461 498 536 576 617 660
704 750 797 846 896 948 1001 1056 1112 1169
1228 1289 1351 1415 1480 1546 1614 1684 1756 1828
1903 1978 2055 2134 2215 2297 2380 2465 2552 2640
2730 2821 2914 3009 3105 3202 3301 3402 3504 3609
3714 3821 3930 4040 4152 4266 4381 4498 4617 4737
4859 4982 5107 5234 5362 5492 5624 5757 5892 6028
6167 6307 6448 6592 6737 6884 7032 7183 7335 0
`;

export const levelcfg: Record<number, LevelRow> = byId(
  wordsOf(experience).map((exp, place) => {
    const id = place + 1;
    const near = id <= 30;
    return {
      id,
      name: 1800000 + id,
      icon1: `rank${id}`,
      exp: Number(exp),
      brawn_max: 50 + 2 * Math.floor(place / 5),
      distance: near ? 200 : 140,
      hurt: Math.min(40 * id, 400),
      hurt_min: near ? 141 : 61,
      hurt_max: near ? 200 : 140,
      hurt_type: 1,
      hp: 0,
    };
  }),
);

export const topLevel = Object.keys(levelcfg).length;
