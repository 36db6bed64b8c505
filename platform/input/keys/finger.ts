/** A finger that keys put on the screen. */
import type { Point, TouchKind } from '../../types';

export type TouchDoor = (kind: TouchKind, id: number, at: Point) => void;

/** Where each arrow points. */
export const arrows: Record<string, Point | undefined> = {
  ArrowLeft: { x: -1, y: 0 },
  ArrowRight: { x: 1, y: 0 },
  ArrowUp: { x: 0, y: 1 },
  ArrowDown: { x: 0, y: -1 },
};

/** No pointer has such a number. */
let lastId = 1_000_000;

export class KeyFinger {
  readonly #id = ++lastId;
  readonly #touch: TouchDoor;
  /** Null while it is lifted. */
  #at: Point | null = null;

  constructor(touch: TouchDoor) {
    this.#touch = touch;
  }

  get isDown(): boolean {
    return this.#at !== null;
  }

  /** Comes down there, or goes there. */
  put(at: Point): void {
    const kind = this.isDown ? 'move' : 'start';
    this.#at = at;
    this.#touch(kind, this.#id, at);
  }

  tremble(): void {
    if (this.#at) this.put(this.#at);
  }

  lift(kind: 'end' | 'cancel' = 'end'): void {
    const at = this.#at;
    this.#at = null;
    if (at) this.#touch(kind, this.#id, at);
  }

  /** A whole gesture at once: down, through these points, and up. */
  draw(...points: Point[]): void {
    for (const point of points) this.put(point);
    this.lift();
  }
}

export function shifted(from: Point, way: Point, length: number): Point {
  return { x: from.x + way.x * length, y: from.y + way.y * length };
}
