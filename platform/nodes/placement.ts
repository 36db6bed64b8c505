/** Where a node stands in its parent and how large it is, and the ways between the two. */
import type { Point } from '../types';

/**
 * Each setter stores and calls `changed()` only when the value differs, so writing the same place
 * again costs no redraw. A new property that affects the picture must do likewise.
 */
export abstract class Placement {
  #x = 0;
  #y = 0;
  #width = 0;
  #height = 0;
  #scaleX = 1;
  #scaleY = 1;
  #angle = 0;
  #opacity = 255;
  #drawOrder = 0;
  #sizeUp: (() => void) | null = null;

  protected abstract changed(): void;

  get x(): number {
    return this.#x;
  }

  set x(x: number) {
    if (this.#x === x) return;
    this.#x = x;
    this.changed();
  }

  get y(): number {
    return this.#y;
  }

  set y(y: number) {
    if (this.#y === y) return;
    this.#y = y;
    this.changed();
  }

  get width(): number {
    // Reading a size may run the waiting measurement, which can itself report a change.
    this.#measure();
    return this.#width;
  }

  set width(width: number) {
    // What is waiting runs first; otherwise it would run at the next read and overwrite the width
    // set here.
    this.#measure();
    if (this.#width === width) return;
    this.#width = width;
    this.changed();
  }

  get height(): number {
    this.#measure();
    return this.#height;
  }

  set height(height: number) {
    this.#measure();
    if (this.#height === height) return;
    this.#height = height;
    this.changed();
  }

  get scaleX(): number {
    return this.#scaleX;
  }

  set scaleX(scaleX: number) {
    if (this.#scaleX === scaleX) return;
    this.#scaleX = scaleX;
    this.changed();
  }

  get scaleY(): number {
    return this.#scaleY;
  }

  set scaleY(scaleY: number) {
    if (this.#scaleY === scaleY) return;
    this.#scaleY = scaleY;
    this.changed();
  }

  get angle(): number {
    return this.#angle;
  }

  set angle(angle: number) {
    if (this.#angle === angle) return;
    this.#angle = angle;
    this.changed();
  }

  get opacity(): number {
    return this.#opacity;
  }

  set opacity(opacity: number) {
    if (this.#opacity === opacity) return;
    this.#opacity = opacity;
    this.changed();
  }

  get drawOrder(): number {
    return this.#drawOrder;
  }

  set drawOrder(drawOrder: number) {
    if (this.#drawOrder === drawOrder) return;
    this.#drawOrder = drawOrder;
    this.changed();
  }

  /** Takes the size from something that is costly to measure, and only when somebody asks. */
  sizeUp(measure: () => void): void {
    // A later measurement replaces one that hasn't run. The change is reported now, before the new
    // size is known.
    this.#sizeUp = measure;
    this.changed();
  }

  /**
   * Scales, then turns, then shifts: with scaleX 2, angle 90 and x 10, the point (1, 0) becomes
   * (2, 0), (0, 2) and at last (10, 2).
   */
  toParent({ x, y }: Point): Point {
    const turn = turned(x * this.#scaleX, y * this.#scaleY, this.#angle);
    return { x: turn.x + this.#x, y: turn.y + this.#y };
  }

  /**
   * Undoes `toParent` in reverse order. Both scales must differ from 0, since they divide.
   */
  fromParent({ x, y }: Point): Point {
    const turn = turned(x - this.#x, y - this.#y, -this.#angle);
    return { x: turn.x / this.#scaleX, y: turn.y / this.#scaleY };
  }

  #measure(): void {
    const measure = this.#sizeUp;
    // Cleared before the call, because the measurement sets width and height, whose setters come
    // back here and would start it again without end.
    this.#sizeUp = null;
    measure?.();
  }
}

/**
 * Positive degrees turn to the left while y grows upwards: (1, 0) by 90 becomes (0, 1).
 */
function turned(x: number, y: number, degrees: number): Point {
  if (degrees === 0) return { x, y };
  const turn = (degrees * Math.PI) / 180;
  const cos = Math.cos(turn);
  const sin = Math.sin(turn);
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}
