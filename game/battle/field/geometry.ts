/** Places on the field are pixels from its lower left corner; angles are degrees to the left of "up the map". */
import type { Point } from '../../../platform/platform';

/** A place, and the way that somebody faces there. */
export interface Stance extends Point {
  angle: number;
}

const radians = Math.PI / 180;

export function distanceBetween(one: Point, other: Point): number {
  return Math.sqrt((other.x - one.x) ** 2 + (other.y - one.y) ** 2);
}

/** The way of length 1 in which somebody with this angle looks. */
export function facingOf(angle: number): Point {
  return { x: -Math.sin(angle * radians), y: Math.cos(angle * radians) };
}

/** The angle of somebody who looks from one place at another. */
export function bearing(from: Point, to: Point): number {
  return wrapped(Math.atan2(from.x - to.x, to.y - from.y) / radians);
}

export function ahead(from: Point, angle: number, distance: number): Point {
  const { x, y } = facingOf(angle);
  return { x: from.x + x * distance, y: from.y + y * distance };
}

/** From 0 up to 360. */
export function wrapped(angle: number): number {
  return ((angle % 360) + 360) % 360;
}

/** The shorter way from one angle to another: to the left above 0, to the right below. */
export function turnBetween(from: number, to: number): number {
  return wrapped(to - from + 180) - 180;
}

export function put(thing: Point, { x, y }: Point): void {
  thing.x = x;
  thing.y = y;
}

/** The server counts in thousandths. */
export function fromWire(x: number, y: number, angle = 0): Stance {
  return { x: x / 1000, y: y / 1000, angle: angle / 1000 };
}

/** An angle of exactly 0 would be left out of the message, so it is told as 1. */
export function toWire({ x, y }: Point, angle: number): Stance {
  return {
    x: Math.trunc(x * 1000),
    y: Math.trunc(y * 1000),
    angle: angle === 0 ? 1 : Math.trunc(angle * 1000),
  };
}
