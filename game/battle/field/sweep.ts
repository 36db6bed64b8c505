/** A fan of rays, one for each degree: what a player sees, and what a wide shot of his reaches. */
import { type Node, type Point, platform } from '../../../platform/platform';
import { ahead, distanceBetween, type Stance } from './geometry';
import { enemyFBPrefab } from './monster/enemyFBPrefab';
import { bodyRadius } from './walls';

export interface Fan {
  /** The monsters and players before the walls, as the rays first meet them: from the right edge to the left one. */
  met: Node[];
  /** Each ray: its angle to the left of the facing, and how far it gets. */
  rays: { angle: number; length: number }[];
}

/** Who has only just come, and a monster that another client drives, measure nothing here: they are told their distance. */
export function sweep(player: Stance, coneDegrees: number, range: number): Fan {
  const from = { x: player.x, y: player.y };
  const half = coneDegrees / 2 + 1;
  const distances = new Map(touching(from).map((node) => [node, distanceBetween(from, node)]));
  const rays: Fan['rays'] = [];
  for (let angle = -half; angle < half; angle += 1) {
    let length = range;
    for (const { node, fraction } of platform.physics.rayCast(
      from,
      ahead(from, player.angle + angle, range),
      'all',
    )) {
      if (node.group === 'wall') {
        length = fraction * range;
        break;
      }
      if (node.selectInfo) distances.set(node, fraction * range);
    }
    rays.push({ angle, length });
  }
  for (const [node, distance] of distances) {
    const isDrivenElsewhere = node.component(enemyFBPrefab)?._controlOtherPlayer;
    if (isDrivenElsewhere || node.pAndmDistance === undefined) node.pAndmDistance = distance;
  }
  return { met: [...distances.keys()], rays };
}

/** A ray misses what it starts in, but whoever stands on the player's toes must not be safe from him. */
function touching(player: Point): Node[] {
  return platform.physics
    .rayCast(ahead(player, 0, 3 * bodyRadius), player, 'all')
    .map(({ node }) => node)
    .filter((node) => node.selectInfo && distanceBetween(player, node) <= bodyRadius);
}
