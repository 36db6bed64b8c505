/** Where a lane lies for the ear and for the eye. */
import type { Point } from '../../../platform/platform';

/** For the ear the lanes lie side by side, so far apart that no other one can be taken for the player's own. */
export function heardAt(lane: number, distance = 0): Point {
  return { x: 1000 * lane, y: distance };
}

/** For the eye they fan out around the player, clockwise, the second straight up; five make a full turn. */
export const laneDegrees = 72;

export function angleOf(lane: number): number {
  return (2 - lane) * laneDegrees;
}

/** From the middle of the dial to the player's line. */
export const lineRadius = 45;

/** After the last lane comes the first again. */
export function laneBeside(lane: number, step: 1 | -1, lanes: number): number {
  return ((lane - 1 + step + lanes) % lanes) + 1;
}
