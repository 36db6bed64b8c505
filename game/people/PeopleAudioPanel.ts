/** How the game sounds, and whether others can see the screen. */
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { getStringByTag } from '../texts/stringGet';

/**
 * Leads to the four levels and to the switch that darkens the screen. The first four items open
 * one shared panel and hand it a number from 0 to 3, which is a place in the levels list, so items
 * and list must keep the same order.
 */
export class PeopleAudioPanel extends touch {
  argsPanelData(): void {
    this.show({ demo14: 1300022, demo15: 1300023, demo16: 1300024, demo17: 1300025, demo18: 1300026 });
  }

  actions = {
    demo14: () => this.step(0),
    demo15: () => this.step(1),
    demo16: () => this.step(2),
    demo17: () => this.step(3),
    demo18: () => {
      // A missing value counts as 0 here: the screen is not dark, and the question is 1300047.
      const isDark = Boolean(commonUtils.storedNumber('openclose'));
      const message = getStringByTag(isDark ? 1300057 : 1300047);
      this.go('common/ConfirmPanel1', { type: 3, message });
    },
  };

  back = 'people/PeopleMainPanel';

  private step(level: number): void {
    this.go('people/PeopleAudioSettingsPanel', level);
  }
}
