/** The score that each of a month's prizes needs. */
import { range } from './rows';

export const TaskMonthPrizecfg: Record<number, { level: number; score: number }> = Object.fromEntries(
  range(1, 45).map((level) => [level, { level, score: Math.max(10, 50 * (level - 1)) }]),
);
