/**
 * The keys of a battle, as the touches of two thumbs. W, A, S and D push the stick, or slide on the left side where
 * there is none. Space is a finger on the right side, an arrow a slide there. With E or Q held, the arrows are the
 * strokes of one gesture on the right or left side; without any, E is a tap and Q twice a double tap.
 */
import type { SceneNode } from '../../nodes/node';
import type { Point } from '../../types';
import { arrows, KeyFinger, shifted, type TouchDoor } from './finger';
import { middle, placeOf } from './rests';

type Side = 'left' | 'right';

const steps: Record<string, Point | undefined> = {
  KeyA: arrows.ArrowLeft,
  KeyD: arrows.ArrowRight,
  KeyW: arrows.ArrowUp,
  KeyS: arrows.ArrowDown,
};
const sides: Record<string, Side | undefined> = { KeyQ: 'left', KeyE: 'right' };

/** Past the stick's dead zone, and yet neither a tap nor a stroke on the side beneath it. */
const push = 35;
const stroke = 120;
/** The most that may lie between the two presses of a Q twice. */
const twiceMs = 500;

export class FightingKeys {
  readonly #root: () => SceneNode | null;
  readonly #now: () => number;
  readonly #stick: KeyFinger;
  readonly #trigger: KeyFinger;
  readonly #pen: KeyFinger;
  readonly #pushed = new Set<Point>();
  #drawing: { side: Side; strokes: Point[] } | null = null;
  /** Until when a Q counts as the second one. */
  #secondUntil = Number.NEGATIVE_INFINITY;

  constructor(root: () => SceneNode | null, touch: TouchDoor, now: () => number) {
    this.#root = root;
    this.#now = now;
    this.#stick = new KeyFinger(touch);
    this.#trigger = new KeyFinger(touch);
    this.#pen = new KeyFinger(touch);
  }

  /** False for a key that means nothing here, and for all keys when no battle is in front. */
  press(code: string): boolean {
    const right = placeOf(this.#root(), 'right');
    const [step, arrow, side] = [steps[code], arrows[code], sides[code]];
    if (!right) return false;
    if (step) this.#step(step);
    else if (side) this.#drawing = { side, strokes: [] };
    else if (arrow && this.#drawing) this.#drawing.strokes.push(arrow);
    else if (arrow) this.#draw('right', [arrow]);
    else if (code === 'Space') this.#trigger.put(right);
    else return false;
    return true;
  }

  release(code: string): void {
    const step = steps[code];
    const drawing = this.#drawing;
    if (code === 'Space') this.#trigger.lift();
    else if (step && this.#pushed.delete(step)) this.#steer();
    else if (drawing && drawing.side === sides[code]) {
      this.#drawing = null;
      if (drawing.side === 'left' && drawing.strokes.length === 0) this.#tapLeft();
      else this.#draw(drawing.side, drawing.strokes);
    }
  }

  /** A thumb never lies quite still, and the game counts on it: a stick that it had to ignore for a while is felt again. */
  frame(): void {
    this.#stick.tremble();
  }

  cancel(): void {
    this.#drawing = null;
    this.#pushed.clear();
    this.#stick.lift('cancel');
    this.#trigger.lift('cancel');
  }

  #step(way: Point): void {
    if (placeOf(this.#root(), 'stick')) {
      this.#pushed.add(way);
      this.#steer();
    } else this.#draw('left', [way]);
  }

  #steer(): void {
    const stick = placeOf(this.#root(), 'stick');
    const way = [...this.#pushed].reduce((sum, one) => shifted(sum, one, 1), middle);
    if (!stick || (way.x === 0 && way.y === 0)) {
      this.#stick.lift();
      return;
    }
    if (!this.#stick.isDown) this.#stick.put(stick);
    this.#stick.put(shifted(stick, way, push));
  }

  /** Both taps come with the second Q: the stick's finger between them would undo the double tap. */
  #tapLeft(): void {
    const isSecond = this.#now() <= this.#secondUntil;
    this.#secondUntil = isSecond ? Number.NEGATIVE_INFINITY : this.#now() + twiceMs;
    if (isSecond) this.#draw('left', [], 2);
  }

  /** A side takes one finger at a time, so the one that lies there makes way and comes back. */
  #draw(side: Side, strokes: Point[], times = 1): void {
    const start = placeOf(this.#root(), side);
    if (!start) return;
    const lying = side === 'left' ? this.#stick : this.#trigger;
    const comesBack = lying.isDown;
    lying.lift();
    const points = [start];
    for (const way of strokes) points.push(shifted(points[points.length - 1], way, stroke));
    for (let drawn = 0; drawn < times; drawn++) this.#pen.draw(...points);
    // The gesture may have opened a panel.
    if (!comesBack || !placeOf(this.#root(), side)) return;
    if (side === 'left') this.#steer();
    else this.#trigger.put(start);
  }
}
