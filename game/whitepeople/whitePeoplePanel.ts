/** Tells an account that it may not enter here, and leads back to the login. */
import { touch } from '../framework/touch';
import { setIsAccessibilityElement, turnScreen } from '../Manager/core/phoneScreen';

export class whitePeoplePanel extends touch {
  argsPanelData(): void {
    setIsAccessibilityElement('no');
    turnScreen('H');
    this.show({ demo1: 2150041, surePopup: 1300039, closePopup: 1300040 });
  }

  actions = { surePopup: () => this.back(), closePopup: () => this.back() };

  back(): void {
    this.go('account/LoginPanel');
  }
}
