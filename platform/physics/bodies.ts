/** Everything that rays and contacts can meet. A map has some twenty walls: a plain list beats a grid. */
import type { SceneNode } from '../nodes/node';
import { stage } from '../nodes/stage';
import type { Group, Hit, Physics, Point } from '../types';
import type { Collider } from '../widgets/collider';
import { entryOf, type Shape } from './shapes';

/** A collider where it stands now. */
interface Body extends Shape {
  collider: Collider;
}

/** The bodies of a group, or of all, as they stood after so many changes of the tree. */
const measured = new WeakMap<object, Map<Group | undefined, { changes: number; bodies: Body[] }>>();

/** Measured anew only when some node has changed: a fan of rays or a path search measures once. */
export function bodiesOf(group?: Group): readonly Body[] {
  const lists = measured.get(stage) ?? new Map();
  const known = lists.get(group);
  if (known?.changes === stage.changes) return known.bodies;
  const bodies: Body[] = [];
  for (const collider of stage.colliders) {
    if ((group === undefined || collider.node.group === group) && isSolid(collider))
      bodies.push(bodyOf(collider));
  }
  measured.set(stage, lists.set(group, { changes: stage.changes, bodies }));
  return bodies;
}

export function isSolid(collider: Collider): boolean {
  const node = collider.node as SceneNode;
  return collider.enabled && node.isShown && !node.isOver;
}

export function bodyOf(collider: Collider): Body {
  const { node, radius } = collider;
  const { x, y } = node.parent?.toWorld(node) ?? node;
  return {
    collider,
    x,
    y,
    radius,
    halfWidth: radius || node.width / 2,
    halfHeight: radius || node.height / 2,
  };
}

export const physics: Physics = {
  rayCast(from, to, mode, group) {
    const way: Point = { x: to.x - from.x, y: to.y - from.y };
    const hits: Hit[] = [];
    for (const body of bodiesOf(group)) {
      const fraction = entryOf(body, from, way);
      if (fraction !== null) hits.push({ node: body.collider.node, fraction });
    }
    if (hits.length < 2) return hits;
    hits.sort((one, other) => one.fraction - other.fraction);
    return mode === 'closest' ? [hits[0]] : hits;
  },
};
