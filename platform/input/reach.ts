/** Which node a point meets. */
import type { SceneNode } from '../nodes/node';
import type { Node, Point } from '../types';
import { Pressable } from '../widgets/pressable';

/** A node with this draw order or a higher one is drawn above the whole canvas in which it stands. */
export const liftedFrom = 9999;

/** Whether a point of the world lies in the node's box, edges included. */
export function contains(node: Node, world: Point): boolean {
  const { x, y } = node.toLocal(world);
  return Math.abs(x) <= node.width / 2 && Math.abs(y) <= node.height / 2;
}

/** The widget of a node that takes fingers at the moment. */
export function pressableOf(node: SceneNode): Pressable | null {
  for (const component of node.components) {
    if (component instanceof Pressable && component.enabled && component.interactable) return component;
  }
  return null;
}

/** The front-most shown node under the point that wants to hear of touches. */
export function nodeUnder(root: SceneNode, at: Point): SceneNode | null {
  for (const canvas of frontFirst(root.children)) {
    for (const lifted of frontFirst(liftedIn(canvas))) {
      const found = search(lifted, at);
      if (found) return found;
    }
    const found = search(canvas, at);
    if (found) return found;
  }
  return listens(root) && contains(root, at) ? root : null;
}

/** What takes gestures at a point; null where there is nothing, or a button, which a finger would press. */
export function zoneAt(root: SceneNode | null, at: Point): SceneNode | null {
  const node = root && nodeUnder(root, at);
  return node && !pressableOf(node) ? node : null;
}

function search(node: SceneNode, at: Point): SceneNode | null {
  if (!node.isShown) return null;
  for (const child of frontFirst(node.children)) {
    const found = child.drawOrder < liftedFrom ? search(child, at) : null;
    if (found) return found;
  }
  return listens(node) && contains(node, at) ? node : null;
}

function listens(node: SceneNode): boolean {
  return node.isTouchHeard || pressableOf(node) !== null;
}

function liftedIn(node: SceneNode): SceneNode[] {
  if (!node.isShown) return [];
  return node.children.flatMap((child) =>
    child.drawOrder >= liftedFrom ? [child, ...liftedIn(child)] : liftedIn(child),
  );
}

/** Siblings are drawn by draw order, then by place. */
function frontFirst(siblings: readonly SceneNode[]): SceneNode[] {
  return [...siblings].reverse().sort((a, b) => b.drawOrder - a.drawOrder);
}
