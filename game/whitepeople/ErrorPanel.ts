/** Tells why the server has ended the session. */
import { leaveToScreenReader } from '../exitgame/leaveGame';
import { touch } from '../framework/touch';
import { globalData } from '../Manager/core/globalData';
import { setIsAccessibilityElement, turnScreen } from '../Manager/core/phoneScreen';
import { getStringByTag } from '../texts/stringGet';

/**
 * Shows the reason handed to it above two buttons that do the same: they leave to the screen
 * reader while GlobalData_TouchExplor is set, and otherwise go to the login.
 */
export class ErrorPanel extends touch {
  argsPanelData(reason: string): void {
    setIsAccessibilityElement('no');
    turnScreen('H');
    // The hint stands on a line of its own below the reason, and is left out without touch
    // exploration.
    const hint = globalData.GlobalData_TouchExplor ? `\n${getStringByTag('ErrorPanel_again')}` : '';
    this.show({ demo1: reason + hint, surePopup: 1300039, closePopup: 1300040 });
  }

  actions = { surePopup: () => this.answer(), closePopup: () => this.answer() };

  back(): void {
    this.go('account/LoginPanel');
  }

  /** Only the slide up leads back to the login. */
  override onSlideEsc(): void {}

  private answer(): void {
    if (globalData.GlobalData_TouchExplor) leaveToScreenReader();
    else this.back();
  }
}
