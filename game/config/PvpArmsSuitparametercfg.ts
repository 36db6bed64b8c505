/** What the suits of hegemony do and are called at each of their ten levels. */
import { PvpArmsSuitcfg } from './PvpArmsSuitcfg';
import { byId, levelRows } from './rows';

export interface PvpSuitLevelRow {
  id: number;
  /** Keys of `ArmsSkillcfg`: the family's effect, if it has one, and that of all suits. */
  effect_id: number[];
  name: number;
}

const basic = 4001;
const withoutLevels = 3043;
/** By grade: how far the family's effect and the common one rise. */
const caps = [
  [10, 10],
  [10, 8],
  [8, 6],
  [8, 6],
  [6, 4],
];

function levelOf(suit: number, level: number): Omit<PvpSuitLevelRow, 'id'> {
  if (suit === basic) {
    const common = [1, 1, 1, 1, 2, 2, 2, 3, 3, 4][level - 1];
    return { effect_id: [2301000 + common], name: 2310400 + common };
  }
  const family = Math.floor(suit / 1000);
  const grade = suit === 3023 ? 4 : Math.floor(suit / 10) % 10;
  const [own, common] = caps[grade].map((cap) => Math.min(level, cap));
  return {
    effect_id: [1901000 + 100000 * family + own, 2301000 + common],
    name: 2310000 + 100 * family + own,
  };
}

export const PvpArmsSuitparametercfg: Record<number, PvpSuitLevelRow> = byId(
  Object.values(PvpArmsSuitcfg)
    .map(({ id }) => id / 10)
    .filter((suit) => suit !== withoutLevels)
    .flatMap((suit) => levelRows(suit, 10, (level) => levelOf(suit, level))),
);
