/** Finds a way around the walls: the cheapest one on a lattice that begins where the player stands, pulled straight. */
import type { Point } from '../../../../platform/platform';
import { ahead, bearing, distanceBetween } from '../geometry';
import { bodyRadius, isWallBetween } from '../walls';

/** The lattice's step; who is nearer than this to his goal has arrived. */
export const stride = 50;

/** Columns, rows and cost. Of equally good ways, this order decides. */
const steps = [
  [0, 1, 2],
  [0, -1, 2],
  [-1, 0, 2],
  [1, 0, 2],
  [-1, 1, 3],
  [1, 1, 3],
  [-1, -1, 3],
  [1, -1, 3],
];

interface Waypoint extends Point {
  cost: number;
  cameFrom: Waypoint | null;
}

/** The corners of the way, the first one first; none where there is no way. */
export function findPath(from: Point, goal: Point, mapSize: Point): Point[] {
  if (!isWallBetween(from, goal)) return [goal];
  const end = search(from, goal, mapSize);
  return end ? straightened(end) : [];
}

function search({ x, y }: Point, goal: Point, size: Point): Waypoint | null {
  const start: Waypoint = { x, y, cost: 0, cameFrom: null };
  const rows = Math.ceil(size.y / stride) + 1;
  const cellOf = (at: Point) => Math.floor(at.x / stride + 1e-9) * rows + Math.floor(at.y / stride + 1e-9);
  const cheapest = new Map([[cellOf(start), start]]);
  // Costs are small whole numbers, so a pile for each of them does what else takes a sorted list.
  const frontier: (Waypoint[] | undefined)[] = [[start]];

  function reachFrom(point: Waypoint): void {
    for (const [columns, rows, cost] of steps) {
      const next = {
        x: point.x + columns * stride,
        y: point.y + rows * stride,
        cost: point.cost + cost,
        cameFrom: point,
      };
      if (next.x < 0 || next.x >= size.x || next.y < 0 || next.y >= size.y) continue;
      const known = cheapest.get(cellOf(next));
      if ((known && known.cost <= next.cost) || isWallBetween(point, next)) continue;
      cheapest.set(cellOf(next), next);
      frontier[next.cost] ??= [];
      frontier[next.cost]?.push(next);
    }
  }

  for (const pile of frontier) {
    for (const point of pile?.reverse() ?? []) {
      if (distanceBetween(point, goal) < stride) return point;
      if (cheapest.get(cellOf(point)) === point) reachFrom(point);
    }
  }
  return null;
}

/** Going back from the end, it keeps the last point to which there is room from the corner before. */
function straightened(end: Waypoint): Point[] {
  const corners = [end];
  for (let point = end; point.cameFrom; point = point.cameFrom) {
    if (!isRoomy(corners[0], point.cameFrom)) corners.unshift(point);
  }
  return corners.map(({ x, y }) => ({ x, y }));
}

/** Whether he gets there with both shoulders. */
function isRoomy(from: Point, to: Point): boolean {
  const aside = bearing(from, to) + 90;
  return [0, bodyRadius, -bodyRadius].every(
    (by) => !isWallBetween(ahead(from, aside, by), ahead(to, aside, by)),
  );
}
