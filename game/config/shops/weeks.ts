/** The calendar by which draws, wheels, sales and invitations come back, so that a world is never left without. */
import { day } from '../numbers';
import { range } from '../rows';

/** A wheel, a row of a sale or a day of invitations. */
export interface EventRow {
  /** Whether the row comes from this calendar, which not every server keeps: see `ifHeld`. */
  recurs?: boolean;
}

/** The first second of each week, for three years from the end of 2025; they begin on Friday at midnight in China. */
export const weeks: readonly number[] = range(0, 155).map((week) => 1766678400 + week * 7 * day);
