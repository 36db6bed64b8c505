/** Tells which touches are new doings of the player, and which only go on with the last one. */
import type { Point, TouchKind } from '../types';

/** A finger that explores a list goes this far before it meets another item; one that steers trembles less. */
const newFrom = 40;

export function createAttention(): (kind: TouchKind, at: Point) => boolean {
  let last: Point = { x: 0, y: 0 };
  return (kind, at) => {
    const goesOn = kind === 'move' && Math.hypot(at.x - last.x, at.y - last.y) < newFrom;
    if (!goesOn) last = at;
    return !goesOn;
  };
}
