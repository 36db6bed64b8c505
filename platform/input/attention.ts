/** Tells which touches are new doings of the player, and which only go on with the last one. */
import type { Point, TouchKind } from '../types';

/** A finger that explores a list goes this far before it meets another item; one that steers trembles less. */
const newFrom = 40;

export function createAttention(): (kind: TouchKind, finger: number, at: Point) => boolean {
  // Each finger for itself: two resting thumbs are always far from each other.
  const places = new Map<number, Point>();
  return (kind, finger, at) => {
    const last = places.get(finger);
    const goesOn =
      kind === 'move' && last !== undefined && Math.hypot(at.x - last.x, at.y - last.y) < newFrom;
    if (kind === 'end' || kind === 'cancel') places.delete(finger);
    else if (!goesOn) places.set(finger, at);
    return !goesOn;
  };
}
