/**
 * What follows every battle. It opens while the player still shoots and reloads; here the same presses would choose
 * something, or lead him away from a result that he hasn't heard.
 */
import { type Button, platform } from '../../platform/platform';
import { touch } from '../framework/touch';
import { toHearIt } from '../framework/waiting';
import { globalData } from '../Manager/core/globalData';

/** Seconds of rest after which a press is a choice. */
const rest = 1;

export abstract class BattleEnd extends touch {
  private readonly begun = platform.clock.now();
  private lastPress = this.begun;
  private isHeard = !globalData.GlobalData_TouchExplor;

  override selectItem(): void {
    super.selectItem(() => {
      this.isHeard = true;
    });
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

  /**
   * Nobody is held up for long: he may press in a hurry, a voice may be missing or never say that it has ended, and a
   * device's clock may be set back.
   */
  private isChoice(): boolean {
    const now = platform.clock.now();
    const [open, rested] = [this.begun, this.lastPress].map((since) => Math.abs(now - since) / 1000);
    // Whoever can't see that it is over, and presses on, still fights.
    if (globalData.GlobalData_TouchExplor) this.lastPress = now;
    return open >= toHearIt || (this.isHeard && rested >= rest);
  }
}
