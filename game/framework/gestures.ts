/** Tells taps, double taps, holds, slides and strokes apart on one zone. */
import type { Point, Timer, Touch } from '../../platform/platform';
import type { GestureZone } from './gestureZone';

type Direction = 'Up' | 'Down' | 'Right' | 'Left';

/** Parts of a path that are no longer than this leave no trace. */
const shortestStroke = 80;
const shortestSlide = 30;
const longestMs = { strokes: 800, slide: 500, tap: 300 };

/** One finger's way since it came down. */
class Path {
  private readonly strokes: Direction[] = [];
  private direction: Direction | null = null;
  private length = 0;

  constructor(readonly begun: number) {}

  add({ x, y }: Point): void {
    // A finger that only presses harder hasn't moved.
    if (x === 0 && y === 0) return;
    const across = Math.abs(x) > Math.abs(y);
    const direction = across ? (x > 0 ? 'Right' : 'Left') : y > 0 ? 'Up' : 'Down';
    if (direction !== this.direction) this.close(direction);
    this.length += across ? Math.abs(x) : Math.abs(y);
  }

  finish(): readonly Direction[] {
    this.close(null);
    return this.strokes;
  }

  private close(next: Direction | null): void {
    if (this.direction && this.length > shortestStroke) this.strokes.push(this.direction);
    this.direction = next;
    this.length = 0;
  }
}

type State = 'idle' | 'may hold' | 'sliding' | 'holding' | 'may double-hold' | 'double-holding';

export class Gestures {
  /** How many fingers lay on the zone when the last one came down; 0 after one has left. */
  fingers = 0;
  private state: State = 'idle';
  private readonly paths = new Map<number, Path>();
  private holdTimer: Timer | undefined;
  /** The finger that holds, or is about to. */
  private first: Touch | undefined;
  /** A first tap, until it counts alone or a second touch has ended. */
  private firstTap: { at: Point; timer: Timer } | null = null;

  constructor(private readonly zone: GestureZone) {}

  start(touch: Touch): void {
    const { firstTap } = this;
    if (firstTap && this.paths.size === 0) {
      firstTap.timer.cancel();
      if (distance(firstTap.at, touch.at) > this.zone._widestDoubleTap) this.firstTap = null;
    }
    this.paths.set(touch.id, new Path(touch.moment));
    this.fingers = this.paths.size;
    if (this.fingers > 1 || this.state !== 'idle') return;
    this.first = touch;
    if (this.firstTap) {
      this.state = 'may double-hold';
      this.holdTimer = this.zone.afterTouches(this.zone._doublelongPressWaitTime, () => this.doubleHold());
    } else {
      this.state = 'may hold';
      this.holdTimer = this.zone.afterTouches(this.zone._longPressWaitTime, () => this.hold(touch));
    }
  }

  /**
   * While a finger stays after a double tap, the others mean nothing: a palm often brushes the screen. What only holds
   * may itself be a palm that rests there, and mustn't keep the fingers from sliding.
   */
  isBesideHold({ id }: Touch): boolean {
    return this.state === 'double-holding' && id !== this.first?.id;
  }

  move(touch: Touch): void {
    if (this.isBesideHold(touch)) return;
    this.paths.get(touch.id)?.add(touch.moved);
    if (this.state === 'may hold') {
      if (distance(touch.startedAt, touch.at) <= this.zone._longPressMoveLength) return;
      this.holdTimer?.cancel();
      this.state = 'sliding';
    } else if (this.state === 'holding') {
      this.zone.onPressHoldMove(this.fingers, touch);
      this.zone.explore(touch.at);
    } else if (this.state === 'double-holding') {
      this.zone.onDoublePressHoldMove(this.fingers, touch);
    }
  }

  end(touch: Touch): void {
    if (this.isBesideHold(touch)) return;
    const { state, fingers, paths } = this;
    const path = paths.get(touch.id) ?? paths.get(Math.min(...paths.keys()));
    const last = paths.size === 1;
    this.lift();
    if (!path) return;
    this.firstTap = null;
    // Whatever a hold has started, firing for instance, must also stop when another finger breaks it off.
    if (state === 'holding') this.zone.onPressHoldEnd(fingers, touch);
    else if (state === 'double-holding') this.zone.onDoublePressHoldEnd(fingers, touch);
    else if (last) this.classify(path, fingers, touch, state);
  }

  cancel(touch: Touch): void {
    if (this.isBesideHold(touch)) return;
    this.end(touch);
    this.zone.onPressHoldCancel(this.fingers);
  }

  /** Forgets everything, so that a zone that is closed in the middle of a touch begins afresh; a hold ends. */
  reset(): void {
    if (this.first && (this.state === 'holding' || this.state === 'double-holding')) this.cancel(this.first);
    this.lift();
    this.firstTap?.timer.cancel();
    this.firstTap = null;
  }

  private lift(): void {
    this.holdTimer?.cancel();
    this.state = 'idle';
    this.fingers = 0;
    this.paths.clear();
  }

  private hold(touch: Touch): void {
    this.state = 'holding';
    this.zone.onPressHoldStart(this.fingers);
    this.zone.explore(touch.at);
  }

  private doubleHold(): void {
    this.state = 'double-holding';
    this.zone.onDoublePressHoldStart(this.fingers);
  }

  private classify(path: Path, fingers: number, touch: Touch, state: State): void {
    const ms = touch.moment - path.begun;
    const strokes = path.finish();
    if (ms <= longestMs.strokes && strokes.length > 1) this.zone.onGesture(`onGesture${strokes.join('')}`);
    else if (ms <= longestMs.slide && distance(touch.startedAt, touch.at) > shortestSlide)
      this.slide(fingers, touch);
    // Where only late frames have kept it from holding, a long press counts, too.
    else if (ms > longestMs.tap && state !== 'may hold') return;
    else if (!this.zone._enableDoubleClicked) this.zone.onSingleClick(fingers, touch);
    else if (state === 'may double-hold') this.zone.onDoubleClick(fingers);
    else this.awaitSecondTap(fingers, touch);
  }

  private slide(fingers: number, { at, startedAt }: Touch): void {
    const x = at.x - startedAt.x;
    const y = at.y - startedAt.y;
    if (Math.abs(x) > Math.abs(y)) {
      if (x > 0) this.zone.onSlideRight(fingers);
      else this.zone.onSlideLeft(fingers);
    } else if (y > 0) this.zone.onSlideUp(fingers);
    else this.zone.onSlideDown(fingers);
  }

  private awaitSecondTap(fingers: number, touch: Touch): void {
    const timer = this.zone.afterTouches(this.zone._waitDoubleClickedTime, () => {
      this.firstTap = null;
      this.zone.onSingleClick(fingers, touch);
    });
    this.firstTap = { at: touch.at, timer };
  }
}

/** On the longer axis. */
function distance(from: Point, to: Point): number {
  return Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
}
