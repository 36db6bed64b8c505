/** One hand's half of a battle's screen. It knows nothing of the battle, and passes its gestures on. */
import { GestureZone } from '../../framework/gestureZone';

type Way = 'Up' | 'Down' | 'Left' | 'Right';

/** What either hand can draw. */
export type Stroke = `onGesture${'UpDown' | 'DownUp' | 'LeftRight' | 'RightLeft'}`;
export type LeftGesture = Stroke | 'onDoubleClick';
export type RightGesture = Stroke | 'onSingleClick' | `onPressHold${'Start' | 'End'}` | `onSlide${Way}`;

export type ZoneListener<Gesture extends string> = Partial<Record<Gesture, (fingers: number) => void>>;

export abstract class BattleZone<Gesture extends string> extends GestureZone {
  override _longPressMoveLength = 50;
  protected listener: ZoneListener<Gesture> = {};

  /** A battle is played by gestures, whether the player sees or not. */
  override onLoad(): void {
    this.takeTouches();
  }

  setListener(listener: ZoneListener<Gesture>): void {
    this.listener = listener;
  }

  clearListener(): void {
    this.listener = {};
  }

  override onGesture(name: string): void {
    this.listener[name as Gesture]?.(1);
  }
}

/** Passes on taps, holds and slides too. */
export abstract class QuickZone extends BattleZone<RightGesture> {
  /** A shot can't wait to see whether a second tap follows. */
  override _enableDoubleClicked = false;

  override onSingleClick(fingers: number): void {
    this.listener.onSingleClick?.(fingers);
  }

  override onPressHoldStart(fingers: number): void {
    this.listener.onPressHoldStart?.(fingers);
  }

  override onPressHoldEnd(fingers: number): void {
    this.listener.onPressHoldEnd?.(fingers);
  }

  override onSlideUp(fingers = 1): void {
    this.listener.onSlideUp?.(fingers);
  }

  override onSlideDown(fingers: number): void {
    this.listener.onSlideDown?.(fingers);
  }

  override onSlideLeft(fingers: number): void {
    this.listener.onSlideLeft?.(fingers);
  }

  override onSlideRight(fingers: number): void {
    this.listener.onSlideRight?.(fingers);
  }
}
