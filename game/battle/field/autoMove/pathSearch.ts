/** Finds a way around the walls: the cheapest one on a lattice that begins where the player stands, pulled straight. */
import type { Point } from '../../../../platform/platform';
import { ahead, bearing, distanceBetween } from '../geometry';
import { bodyRadius, isWallBetween } from '../walls';

/** The lattice's step; who is nearer than this to his goal has arrived. */
export const stride = 50;

/** Of equally good ways, this order decides. */
const steps = [
  { east: 0, north: 1, cost: 2 },
  { east: 0, north: -1, cost: 2 },
  { east: -1, north: 0, cost: 2 },
  { east: 1, north: 0, cost: 2 },
  { east: -1, north: 1, cost: 3 },
  { east: 1, north: 1, cost: 3 },
  { east: -1, north: -1, cost: 3 },
  { east: 1, north: -1, cost: 3 },
];

interface Waypoint extends Point {
  /** Its number on the lattice, row by row. */
  cell: number;
  cost: number;
  cameFrom: Waypoint | null;
}

/** The corners of the way, the first one first; none where there is no way. */
export function findPath(from: Point, goal: Point, mapSize: Point): Point[] {
  if (!isWallBetween(from, goal)) return [goal];
  const end = search(from, goal, mapSize);
  return end ? straightened(end) : [];
}

function search(start: Point, goal: Point, size: Point): Waypoint | null {
  const columns = Math.ceil(size.x / stride);
  const cheapest = new Float64Array(columns * Math.ceil(size.y / stride)).fill(Number.POSITIVE_INFINITY);
  // Costs are small whole numbers, so a pile for each of them does what else takes a sorted list.
  const frontier: (Waypoint[] | undefined)[] = [];

  function reach(point: Waypoint): void {
    cheapest[point.cell] = point.cost;
    frontier[point.cost] ??= [];
    frontier[point.cost]?.push(point);
  }

  function stepFrom(cameFrom: Waypoint, step: (typeof steps)[number]): void {
    const cell = cameFrom.cell + step.east + step.north * columns;
    const cost = cameFrom.cost + step.cost;
    if (cheapest[cell] <= cost) return;
    const next = {
      x: cameFrom.x + step.east * stride,
      y: cameFrom.y + step.north * stride,
      cell,
      cost,
      cameFrom,
    };
    const isOnMap = next.x >= 0 && next.x < size.x && next.y >= 0 && next.y < size.y;
    if (isOnMap && !isWallBetween(cameFrom, next)) reach(next);
  }

  const { x, y } = start;
  reach({ x, y, cell: Math.floor(x / stride) + Math.floor(y / stride) * columns, cost: 0, cameFrom: null });
  for (const pile of frontier) {
    for (const point of pile?.reverse() ?? []) {
      if (distanceBetween(point, goal) < stride) return point;
      if (cheapest[point.cell] === point.cost) for (const step of steps) stepFrom(point, step);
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
