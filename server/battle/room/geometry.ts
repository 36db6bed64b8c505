/** Places on a field, and how they lie to each other. */

/** In map pixels from the lower left corner. */
export interface Point {
  x: number;
  y: number;
}

export const distance = (from: Point, to: Point) => Math.hypot(to.x - from.x, to.y - from.y);

/** In degrees against the clock; 0 is up the map. */
export const facing = (from: Point, to: Point) =>
  ((Math.atan2(from.x - to.x, to.y - from.y) * 180) / Math.PI + 360) % 360;

export function nearest<Thing extends Point>(things: readonly Thing[], to: Point): Thing | undefined {
  return [...things].sort((one, other) => distance(one, to) - distance(other, to))[0];
}
