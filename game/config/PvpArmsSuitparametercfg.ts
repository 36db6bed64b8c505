/** What the suits of hegemony do and are called at each of their ten levels: the same as their relations. */
import { ArmsSuitcfg, relationId } from './ArmsSuitcfg';
import { PvpArmsSuitcfg } from './PvpArmsSuitcfg';
import { byId, levelRows } from './rows';

export interface PvpSuitLevelRow {
  id: number;
  /** Keys of `ArmsSkillcfg`: its own skill, if it has one, and that of all suits. */
  effect_id: number[];
  name: number;
}

/** Two suits are out of line, as servers have them: one has no levels, and one is as weak as the lowest grade. */
const withoutLevels = 3043;
const weakened = 3023;

function levelOf(suit: number, level: number): Omit<PvpSuitLevelRow, 'id'> {
  const grade = suit === weakened ? 4 : Math.floor(suit / 10) % 10;
  const { effect_id, Suit_name } = ArmsSuitcfg[relationId(Math.floor(suit / 1000), grade, level)];
  return { effect_id, name: Suit_name };
}

export const PvpArmsSuitparametercfg: Record<number, PvpSuitLevelRow> = byId(
  Object.values(PvpArmsSuitcfg)
    .map(({ id }) => id / 10)
    .filter((suit) => suit !== withoutLevels)
    .flatMap((suit) => levelRows(suit, 10, (level) => levelOf(suit, level))),
);
