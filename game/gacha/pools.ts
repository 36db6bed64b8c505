/** Which pool is open, and what a draw from it costs. */
import { heldOf } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { Gachacfg, type GachaRow } from '../config/Gachacfg';
import { heartbeatHandler } from '../net/heartbeatHandler';

export type Times = 1 | 10;

export function curGaChaPool(): GachaRow | undefined {
  const now = heartbeatHandler._stime;
  return Object.values(Gachacfg).find(({ beginTime, endTime }) => beginTime < now && now < endTime);
}

/** Ten draws are paid as nine. */
export function ticketsFor({ types1, ids1, counts1 }: GachaRow, times: Times): ItemAmount {
  return { type: types1, id: ids1, count: counts1 * Math.min(times, 9) };
}

/** What is paid for the draws for which the player has no tickets; its count is 0 when he has enough. */
export function extraFor(pool: GachaRow, times: Times): ItemAmount {
  const tickets = ticketsFor(pool, times);
  const missingDraws = Math.ceil((tickets.count - heldOf(tickets).count) / pool.counts1);
  return { type: pool.types2, id: pool.ids2, count: pool.counts2 * Math.max(0, missingDraws) };
}
