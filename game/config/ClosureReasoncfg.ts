/** Why an account can be closed. */
import { byId, range } from './rows';

export const ClosureReasoncfg: Record<number, { id: number; reason: number }> = byId(
  range(1, 5).map((id) => ({ id, reason: 2200000 + id })),
);
