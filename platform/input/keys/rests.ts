/** Finds the nodes that are marked as places for the keyboard's fingers. */
import type { SceneNode } from '../../nodes/node';
import type { Point, Rest } from '../../types';
import { zoneAt } from '../reach';

export const middle: Point = { x: 0, y: 0 };

/** Those that are shown. */
export function restsIn(node: SceneNode | null, rest: Rest): SceneNode[] {
  if (!node?.isShown) return [];
  const below = node.children.flatMap((child) => restsIn(child, rest));
  return node.rest === rest ? [node, ...below] : below;
}

/** Where a finger meets this part of a battle; null outside battles, and while a panel lies over it. */
export function placeOf(root: SceneNode | null, rest: Rest): Point | null {
  for (const node of restsIn(root, rest)) {
    // The stick may stand in the middle of its zone.
    const places = [middle, { x: 0, y: node.height / 4 }].map((place) => node.toWorld(place));
    const free = places.find((place) => zoneAt(root, place) === node);
    if (free) return free;
  }
  return null;
}
