/** What is said when the map of a survival, world boss or tower battle has loaded. */
import type { BattleRow } from './PveGroupBattlecfg';
import { byId, range } from './rows';

export const PvepBattlecfg: Record<number, BattleRow> = byId([
  ...range(20001, 20005).map((id, easier) => ({ id, difficulty_id: 8500030 + easier })),
  ...[40001, ...range(50001, 51000)].map((id) => ({ id, difficulty_id: 0 })),
]);
