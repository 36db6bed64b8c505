import type { Touch } from '../../../platform/platform';
import { BattleZone, type LeftGesture } from './battleZone';

/** The hand that moves and dodges. Single taps, slides and holds mean nothing here: they are the joystick's. */
export class LeftWarPVPActionPanel extends BattleZone<LeftGesture> {
  /** What comes down soon after a tap may be a roll, and take its time. */
  override _doublelongPressWaitTime = Number.POSITIVE_INFINITY;

  override onTouchStart(touch: Touch): void {
    super.onTouchStart(touch);
    this._listener.onTouchStart?.(1);
  }

  override onDoubleClick(fingers: number): void {
    this._listener.onDoubleClick?.(fingers);
  }
}
