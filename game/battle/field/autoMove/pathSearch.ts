/** Finds a way around the walls: the cheapest one on a lattice that begins where the player stands, pulled straight. */
import { type Point, platform } from '../../../../platform/platform';
import { ahead, bearing, distanceBetween } from '../geometry';
import { bodyRadius, checkPlayerIsbehindWall } from '../walls';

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

type Step = (typeof steps)[number];

/** How many steps one ray looks ahead. */
const foresight = 16;

interface Waypoint extends Point {
  /** Its number on the lattice, row by row. */
  cell: number;
  cost: number;
  cameFrom: Waypoint | null;
}

/** The corners of the way, the first one first; none where there is no way. */
export function findPath(from: Point, goal: Point, mapSize: Point): Point[] {
  if (!checkPlayerIsbehindWall(from, goal)) return [goal];
  const end = runAutoMove(from, goal, mapSize);
  return end ? getPath(end) : [];
}

/** Searches the lattice, and answers with the last point of the cheapest way. */
function runAutoMove(start: Point, goal: Point, size: Point): Waypoint | null {
  const columns = Math.ceil(size.x / stride);
  const cheapest = new Float64Array(columns * Math.ceil(size.y / stride)).fill(Number.POSITIVE_INFINITY);
  /** For each kind of step, the cells from which it is known to meet no wall. */
  const free = steps.map(() => new Uint8Array(cheapest.length));
  // Costs are small whole numbers, so a pile for each of them does what else takes a sorted list.
  const frontier: (Waypoint[] | undefined)[] = [];

  const isOnMap = (x: number, y: number) => x >= 0 && x < size.x && y >= 0 && y < size.y;

  function reach(point: Waypoint): void {
    cheapest[point.cell] = point.cost;
    frontier[point.cost] ??= [];
    frontier[point.cost]?.push(point);
  }

  /** A ray for every single step would be most of the search's work. */
  function lookAhead({ x, y, cell }: Waypoint, { east, north }: Step, isFree: Uint8Array): void {
    const far = { x: x + east * stride * foresight, y: y + north * stride * foresight };
    const [wall] = platform.physics.rayCast({ x, y }, far, 'closest', 'wall');
    const room = wall ? wall.fraction * foresight - 1e-9 : foresight;
    for (let taken = 1; taken <= room; taken += 1) {
      if (!isOnMap(x + east * stride * taken, y + north * stride * taken)) return;
      isFree[cell + (east + north * columns) * (taken - 1)] = 1;
    }
  }

  function stepFrom(cameFrom: Waypoint, step: Step, isFree: Uint8Array): void {
    const cell = cameFrom.cell + step.east + step.north * columns;
    const cost = cameFrom.cost + step.cost;
    if (cheapest[cell] <= cost) return;
    if (!isFree[cameFrom.cell]) lookAhead(cameFrom, step, isFree);
    if (!isFree[cameFrom.cell]) return;
    reach({ x: cameFrom.x + step.east * stride, y: cameFrom.y + step.north * stride, cell, cost, cameFrom });
  }

  const { x, y } = start;
  reach({ x, y, cell: Math.floor(x / stride) + Math.floor(y / stride) * columns, cost: 0, cameFrom: null });
  for (const pile of frontier) {
    for (const point of pile?.reverse() ?? []) {
      if (distanceBetween(point, goal) < stride) return point;
      if (cheapest[point.cell] !== point.cost) continue;
      for (let kind = 0; kind < steps.length; kind += 1) stepFrom(point, steps[kind], free[kind]);
    }
  }
  return null;
}

/** Pulls the way straight: going back from the end, it keeps the last point to which there is room from the corner before. */
function getPath(end: Waypoint): Point[] {
  const corners = [end];
  for (let point = end.cameFrom; point?.cameFrom; point = point.cameFrom) {
    if (!isRoomy(corners[0], point.cameFrom)) corners.unshift(point);
  }
  return corners.map(({ x, y }) => ({ x, y }));
}

/** Whether he gets there with both shoulders. */
function isRoomy(from: Point, to: Point): boolean {
  const aside = bearing(from, to) + 90;
  return [0, bodyRadius, -bodyRadius].every(
    (by) => !checkPlayerIsbehindWall(ahead(from, aside, by), ahead(to, aside, by)),
  );
}
