/** When the lucky wheel turns: each week a new one, for three days, and a fourth on which it is still shown. */
import { day } from './numbers';
import { byId } from './rows';
import { type EventRow, weeks } from './shops/weeks';

export interface LongRow extends EventRow {
  id: number;
  start_time: number;
  /** The last second in which it turns, and the last in which it can still be looked at. */
  end_time: number;
  show_time: number;
  /** How many rounds it has; the last one repeats. */
  max: number;
}

export const Longcfg: Record<number, LongRow> = byId(
  weeks.map((start_time, week) => ({
    id: week + 1,
    start_time,
    end_time: start_time + 3 * day - 1,
    show_time: start_time + 4 * day - 1,
    max: 5,
    recurs: week > 0,
  })),
);

/** The wheel that turns in this second, or is still shown. */
export function wheelAt(time: number): LongRow | undefined {
  return Object.values(Longcfg).find(({ start_time, show_time }) => start_time <= time && time <= show_time);
}
