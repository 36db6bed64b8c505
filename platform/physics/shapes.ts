/** The two shapes that physics knows, in units of the world: circles, and boxes along the axes. */
import type { Point } from '../types';

/** A box around its middle; with a radius, the circle that fills it. */
export interface Shape extends Point {
  halfWidth: number;
  halfHeight: number;
  radius: number;
}

/** The share of the way after which a ray meets a shape, edges included; null if it misses, or starts inside. */
export function entryOf(shape: Shape, from: Point, way: Point): number | null {
  const x = from.x - shape.x;
  const y = from.y - shape.y;
  // Most shapes are nowhere near, and a path search asks for each of them many thousand times.
  if (Math.abs(x + way.x / 2) > shape.halfWidth + Math.abs(way.x) / 2) return null;
  if (Math.abs(y + way.y / 2) > shape.halfHeight + Math.abs(way.y) / 2) return null;
  const share = shape.radius > 0 ? intoCircle(x, y, way, shape.radius) : intoBox(x, y, way, shape);
  return share >= 0 && share <= 1 ? share : null;
}

/** Like `intoBox`: below 0 from the inside, and no number where the line passes by. */
function intoCircle(x: number, y: number, way: Point, radius: number): number {
  const square = way.x * way.x + way.y * way.y;
  const along = x * way.x + y * way.y;
  return (-along - Math.sqrt(along * along - square * (x * x + y * y - radius * radius))) / square;
}

function intoBox(x: number, y: number, way: Point, { halfWidth, halfHeight }: Shape): number {
  const enters = Math.max(crossing(x, way.x, -halfWidth), crossing(y, way.y, -halfHeight));
  const leaves = Math.min(crossing(x, way.x, halfWidth), crossing(y, way.y, halfHeight));
  return enters <= leaves ? enters : Number.NaN;
}

/**
 * The share of the way after which a ray crosses one of two parallel faces: the near one (`face` below 0) or the far one.
 * Without a way across, a ray between them has always been past the near one and never reaches the far one: -∞ and ∞.
 */
function crossing(start: number, way: number, face: number): number {
  return way === 0 ? face * Number.POSITIVE_INFINITY : face / Math.abs(way) - start / way;
}

/** How a circle lies against a box. */
interface Overlap {
  /** From the circle at the box: along an axis where it touches a face, slanted where it touches a corner. */
  normal: Point;
  depth: number;
}

export function overlapOf(circle: Shape, box: Shape): Overlap | null {
  const x = box.x - circle.x;
  const y = box.y - circle.y;
  // Below 0 where the circle's middle lies between the two faces.
  const gapX = Math.abs(x) - box.halfWidth;
  const gapY = Math.abs(y) - box.halfHeight;
  const isCorner = gapX > 0 && gapY > 0;
  const gap = isCorner ? Math.hypot(gapX, gapY) : Math.max(gapX, gapY);
  if (gap > circle.radius) return null;
  const [alongX, alongY] = isCorner ? [gapX / gap, gapY / gap] : gapX > gapY ? [1, 0] : [0, 1];
  return {
    normal: { x: alongX * (x < 0 ? -1 : 1), y: alongY * (y < 0 ? -1 : 1) },
    depth: circle.radius - gap,
  };
}
