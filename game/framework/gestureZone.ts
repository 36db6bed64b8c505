/** A part of the screen that takes gestures: every panel is one, and so is each hand's half of a battle. */
import { Component, type Point, platform, type Timer, type Touch } from '../../platform/platform';
import { isRecent } from '../Manager/core/common/recent';
import { Gestures } from './gestures';

export abstract class GestureZone extends Component {
  /** False: every tap counts at once, and there is no double tap. */
  _enableDoubleClicked = true;
  // How long a second tap may keep waiting, and a finger lie still until it holds; in seconds.
  _waitDoubleClickedTime = 0.3;
  _longPressWaitTime = 0.25;
  _doublelongPressWaitTime = 0.25;
  /** A finger that has gone further, in view units, is sliding and not holding. */
  _longPressMoveLength = 200;
  /** Two taps that lie further apart are no double tap. */
  _widestDoubleTap = Number.POSITIVE_INFINITY;
  protected readonly gestures = new Gestures(this);

  /** From now on, until `stopTouch`, fingers on this node are taken as gestures. */
  takeTouches(): void {
    const { touch } = this.node;
    touch.on('start', this, this.onTouchStart);
    touch.on('move', this, this.onTouchMove);
    touch.on('end', this, this.onTouchEnd);
    touch.on('cancel', this, this.onTouchCancel);
  }

  stopTouch(): void {
    for (const kind of ['start', 'move', 'end', 'cancel']) this.node.touch.off(kind, this);
    this.gestures.reset();
  }

  /** Like `after`, but the touches that a late frame has held up come first: they need up to 0.1 s. */
  afterTouches(seconds: number, run: () => void): Timer {
    let timer = this.after(seconds, () => {
      if (isRecent(platform.lateFrame, 100)) timer = this.after(0.1, run);
      else run();
    });
    return { cancel: () => timer.cancel() };
  }

  onTouchStart(touch: Touch): void {
    touch.stop();
    this.gestures.start(touch);
  }

  onTouchMove(touch: Touch): void {
    touch.stop();
    this.gestures.move(touch);
  }

  onTouchEnd(touch: Touch): void {
    touch.stop();
    this.gestures.end(touch);
  }

  onTouchCancel(touch: Touch): void {
    touch.stop();
    this.gestures.cancel(touch);
  }

  // What the gestures do; `fingers` says how many lay on the zone.

  onSingleClick(_fingers: number, _touch: Touch): void {}
  onDoubleClick(_fingers: number): void {}

  onSlideUp(_fingers?: number): void {}
  onSlideDown(_fingers: number): void {}
  onSlideLeft(_fingers: number): void {}
  onSlideRight(_fingers: number): void {}

  onPressHoldStart(_fingers: number): void {}
  onPressHoldMove(_fingers: number, _touch: Touch): void {}
  onPressHoldEnd(_fingers: number, _touch: Touch): void {}
  /** The system has taken the touch away: what it was until then has been told before. */
  onPressHoldCancel(_fingers: number): void {}
  /** The finger of a hold, when it begins and wherever it goes. */
  explore(_at: Point): void {}

  /** The second tap of a double tap stays. */
  onDoublePressHoldStart(_fingers: number): void {}
  onDoublePressHoldMove(_fingers: number, _touch: Touch): void {}
  onDoublePressHoldEnd(_fingers: number, _touch: Touch): void {}

  /** A path with corners calls the method of its own name, for instance `onGestureUpDown`, if there is one. */
  onGesture(name: string): void {
    (this as unknown as Record<string, ((fingers: number) => void) | undefined>)[name]?.(1);
  }
}
