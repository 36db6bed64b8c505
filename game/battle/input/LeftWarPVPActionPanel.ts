import { BattleZone, type LeftGesture } from './battleZone';

/** The hand that moves and dodges. Single taps, slides and holds mean nothing here: they are the joystick's. */
export class LeftWarPVPActionPanel extends BattleZone<LeftGesture> {
  override onDoubleClick(fingers: number): void {
    this._listener.onDoubleClick?.(fingers);
  }
}
