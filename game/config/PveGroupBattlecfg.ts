/** What is said when the map of a team raid has loaded. */
import { byId, range } from './rows';

export interface BattleRow {
  /** The map. */
  id: number;
  /** A text tag; 0 when nothing is said. */
  difficulty_id: number;
}

export const PveGroupBattlecfg: Record<number, BattleRow> = byId(
  range(10001, 10005).map((id, easier) => ({ id, difficulty_id: 8500025 + easier })),
);
