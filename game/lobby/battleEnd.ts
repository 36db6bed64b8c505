/**
 * What follows every battle. It opens while the player still shoots and reloads; here the same presses would choose
 * something, or lead him away from a result that he hasn't heard.
 */
import { type Button, platform } from '../../platform/platform';
import { touch } from '../framework/touch';
import { toHearIt } from '../framework/waiting';
import { globalData } from '../Manager/core/globalData';

/** In seconds: until then a press was meant for the battle, also that of somebody who sees. */
const soonest = 1;

export abstract class BattleEnd extends touch {
  private readonly begun = platform.clock.now();
  private isHeard = !globalData.GlobalData_TouchExplor;

  override selectItem(): void {
    super.selectItem(() => {
      this.isHeard = true;
    });
  }

  override onSlideUp(fingers?: number): void {
    if (this.takesChoices) super.onSlideUp(fingers);
  }

  override onSlideEsc(fingers: number): void {
    if (this.takesChoices) super.onSlideEsc(fingers);
  }

  override onDoubleClick(fingers: number): void {
    if (this.takesChoices) super.onDoubleClick(fingers);
  }

  override onSunPersonClick(button: Button): void {
    if (this.takesChoices) super.onSunPersonClick(button);
  }

  /** A voice may be missing, or never say that it has ended; and a device's clock may be set back. */
  private get takesChoices(): boolean {
    const seconds = Math.abs(platform.clock.now() - this.begun) / 1000;
    return seconds >= (this.isHeard ? soonest : toHearIt);
  }
}
