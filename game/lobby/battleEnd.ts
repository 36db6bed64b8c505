/**
 * What follows every battle. It opens while the player still shoots and reloads; here the same presses would choose
 * something, or lead him away from a result that he hasn't heard.
 */
import { platform } from '../../platform/platform';
import { GuardedPanel } from '../framework/guardedPanel';
import { toHearIt } from '../framework/waiting';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';

/** Milliseconds of rest after which a press is a choice. */
const rest = 1000;

export abstract class BattleEnd extends GuardedPanel {
  private readonly begun = platform.clock.now();
  private lastPress = this.begun;
  private isHeard = !globalData.GlobalData_TouchExplor;

  override selectItem(): void {
    super.selectItem(() => {
      this.isHeard = true;
    });
  }

  /**
   * For so long it may refuse a press, and no longer: he may press in a hurry, and a voice may be missing or never say
   * that it has ended.
   */
  get isNew(): boolean {
    return commonUtils.isRecent(this.begun, toHearIt * 1000);
  }

  protected isChoice(): boolean {
    if (!this.isNew || (this.isHeard && !commonUtils.isRecent(this.lastPress, rest))) return true;
    // Whoever can't see that it is over, and presses on, still fights.
    if (globalData.GlobalData_TouchExplor) this.lastPress = platform.clock.now();
    return false;
  }
}
