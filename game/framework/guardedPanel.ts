/** A panel on which a press does nothing at times, for it would do harm. */
import type { Button, Point } from '../../platform/platform';
import { touch } from './touch';

export abstract class GuardedPanel extends touch {
  /** Whether what the player does now counts. */
  protected abstract isChoice(): boolean;

  override explore(at: Point): void {
    if (this.isChoice()) super.explore(at);
  }

  override onSlideUp(fingers?: number): void {
    if (this.isChoice()) super.onSlideUp(fingers);
  }

  override onSlideEsc(fingers: number): void {
    if (this.isChoice()) super.onSlideEsc(fingers);
  }

  override onDoubleClick(fingers: number): void {
    if (this.isChoice()) super.onDoubleClick(fingers);
  }

  override onSunPersonClick(button: Button): void {
    if (this.isChoice()) super.onSunPersonClick(button);
  }
}
