/** When the lucky wheel turns. */
import { byId } from './rows';

export interface LongRow {
  id: number;
  start_time: number;
  /** The last second in which it turns, and the last in which it can still be looked at. */
  end_time: number;
  show_time: number;
  /** How many rounds it has; the last one repeats. */
  max: number;
}

export const Longcfg: Record<number, LongRow> = byId([
  { id: 1, start_time: 1766678400, end_time: 1766937599, show_time: 1767023999, max: 5 },
]);
