/** When the player is told that an enemy has come nearer. */
import { Range, reachOf } from '../../config/ranges';

/**
 * Who has been told of one range is told of the next when it is entered. Of two that were entered at once only the
 * first is told now; null when there is nothing new.
 */
export function nextRangeEntered(told: Range, distance: number): Range | null {
  const next = told === Range.long ? Range.medium : Range.short;
  return next !== told && distance <= reachOf[next] ? next : null;
}
