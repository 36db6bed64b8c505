import { BattleZone, type RightGesture } from './battleZone';

/** The hand that fights. */
export class RightWarPVPActionPanel extends BattleZone<RightGesture> {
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
