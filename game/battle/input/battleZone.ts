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
