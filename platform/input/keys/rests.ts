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
    const place = node.toWorld(middle);
    const zone = zoneAt(root, place);
    // The stick leaves its touches to the side on which it lies.
    if (zone && (zone === node || zone === node.parent)) return place;
  }
  return null;
}
