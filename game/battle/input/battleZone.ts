/** One hand's half of a battle's screen. It knows nothing of the battle, and passes its gestures on. */
import { GestureZone } from '../../framework/gestureZone';

type Way = 'Up' | 'Down' | 'Left' | 'Right';

/** What either hand can draw. */
type Stroke = `onGesture${'UpDown' | 'DownUp' | 'LeftRight' | 'RightLeft'}`;
export type LeftGesture = Stroke | 'onDoubleClick' | 'onTouchStart';
export type RightGesture = Stroke | 'onSingleClick' | `onPressHold${'Start' | 'End'}` | `onSlide${Way}`;

export type ZoneListener<Gesture extends string> = Partial<Record<Gesture, (fingers: number) => void>>;

export abstract class BattleZone<Gesture extends string> extends GestureZone {
  override _longPressMoveLength = 50;
  protected _listener: ZoneListener<Gesture> = {};

  /** A battle is played by gestures, whether the player sees or not. */
  override onLoad(): void {
    this.takeTouches();
  }

  setListener(listener: ZoneListener<Gesture>): void {
    this._listener = listener;
  }

  clearListener(): void {
    this._listener = {};
  }

  override onGesture(name: string): void {
    this._listener[name as Gesture]?.(1);
  }
}

/** Passes on taps, holds and slides too. */
export abstract class QuickZone extends BattleZone<RightGesture> {
  /** A shot can't wait to see whether a second tap follows. */
  override _enableDoubleClicked = false;

  override onSingleClick(fingers: number): void {
    this._listener.onSingleClick?.(fingers);
  }

  override onPressHoldStart(fingers: number): void {
    this._listener.onPressHoldStart?.(fingers);
  }

  override onPressHoldEnd(fingers: number): void {
    this._listener.onPressHoldEnd?.(fingers);
  }

  override onSlideUp(fingers = 1): void {
    this._listener.onSlideUp?.(fingers);
  }

  override onSlideDown(fingers: number): void {
    this._listener.onSlideDown?.(fingers);
  }

  override onSlideLeft(fingers: number): void {
    this._listener.onSlideLeft?.(fingers);
  }

  override onSlideRight(fingers: number): void {
    this._listener.onSlideRight?.(fingers);
  }
}
