/** The calendar by which draws, wheels, sales and invitations come back, so that a world is never left without. */
import { day } from '../numbers';
import { range } from '../rows';

/** The first second of each week, for three years from the end of 2025; they begin on Friday at midnight in China. */
export const weeks: readonly number[] = range(0, 155).map((week) => 1766678400 + week * 7 * day);
