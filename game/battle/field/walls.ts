/** What walls and doors allow. The map stands at the world's origin, so its pixels are the rays' units. */
import { type Point, platform } from '../../../platform/platform';
import { ahead, bearing, distanceBetween } from './geometry';

/** The radius of everybody who stands on the field. */
export const bodyRadius = 18;

/** Whether a wall or a door stands between the two. */
export function checkPlayerIsbehindWall(one: Point, other: Point): boolean {
  return platform.physics.rayCast(one, other, 'closest', 'wall').length > 0;
}

/** How far somebody gets on the straight way to a goal: all the way, or until he stands before a wall. */
export function furthestTowards(from: Point, goal: Point): Point {
  const angle = bearing(from, goal);
  const reach = distanceBetween(from, goal) + bodyRadius;
  const [wall] = platform.physics.rayCast(from, ahead(from, angle, reach), 'closest', 'wall');
  return wall ? ahead(from, angle, Math.max(0, wall.fraction * reach - bodyRadius)) : goal;
}
