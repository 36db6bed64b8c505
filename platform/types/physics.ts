/** Rays and contacts. */
import type { Collider } from '../widgets';
import type { Point } from './geometry';
import type { Group, Node } from './nodes';

/** A wall that one's own collider touches; the normal points at it, slanted only where it is a corner. */
export interface Contact {
  other: Collider;
  normal: Point;
}

/** What a collider tells of its contacts; `onPreSolve` in every frame for each of them, the deepest last. */
export interface ContactListener {
  onBeginContact(contact: Contact): void;
  onPreSolve(contact: Contact): void;
  onEndContact(contact: Contact): void;
}

/** Finds what stands between two points of the world, the nearest first. */
export interface Physics {
  /** A ray ignores every collider in which it starts; with a group, also those of the other groups. */
  rayCast(from: Point, to: Point, mode: 'closest' | 'all', group?: Group): readonly Hit[];
}

/** A node on the way of a ray, and after which share of the way. */
export interface Hit {
  node: Node;
  fraction: number;
}
