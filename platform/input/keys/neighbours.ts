/** Which item an arrow leads to, on a screen that the player can't see. */
import type { SceneNode } from '../../nodes/node';
import type { Point } from '../../types';
import { middle } from './rests';

/** Farther than anything on a screen. */
const far = 10_000;

/** The nearest one that way. Past the last the way comes round, so that no press is met with silence. */
export function nextTo(from: SceneNode, way: Point, items: readonly SceneNode[]): SceneNode | undefined {
  const [along, across] = way.x === 0 ? (['y', 'x'] as const) : (['x', 'y'] as const);
  const distanceTo = (item: SceneNode) => {
    const [forward, aside] = [between(from, item, along), between(from, item, across)];
    const isAhead = forward.gap >= 0 && forward.middles * way[along] > 0;
    // Up and down stay in their column; left and right may bend.
    const detour = Math.max(0, aside.gap) * (along === 'y' ? far : 4) + Math.abs(aside.middles) / 100;
    return (isAhead ? forward.gap : far + forward.middles * way[along]) + detour;
  };
  return items.filter((item) => item !== from).sort((one, other) => distanceTo(one) - distanceTo(other))[0];
}

/** The one before, as lines are read; before the first comes the last. */
export function readBefore(from: SceneNode, items: readonly SceneNode[]): SceneNode | undefined {
  const inLines = [...items].sort(
    (one, other) => between(one, other, 'y').middles || between(other, one, 'x').middles,
  );
  return inLines.at(inLines.indexOf(from) - 1);
}

/** On one axis: from middle to middle, and from edge to edge, which is below 0 where the two overlap. */
function between(one: SceneNode, other: SceneNode, axis: 'x' | 'y') {
  const size = axis === 'x' ? 'width' : 'height';
  const middles = other.toWorld(middle)[axis] - one.toWorld(middle)[axis];
  return { middles, gap: Math.abs(middles) - (one[size] + other[size]) / 2 };
}
