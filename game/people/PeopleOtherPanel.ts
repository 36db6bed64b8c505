/** What the game does for the player in battles. */
import { platform, Toggle } from '../../platform/platform';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { getLeftDays, monthweekCardHandler } from '../shop/monthweekCardHandler';
import { getStringByTag } from '../texts/stringGet';

/** What each item switches: the name under which it is stored, and its text. */
const switches = {
  demo13: { key: 'AutoChangeGun', text: 1300058 },
  demo14: { key: 'WallCollisionPrompt', text: 1300059 },
};
type Item = keyof typeof switches;
/**
 * Object.keys promises only strings; the cast holds because switches has no other keys than these.
 */
const items = Object.keys(switches) as Item[];

export class PeopleOtherPanel extends touch {
  override onLoad(): void {
    super.onLoad();
    // Pressing the switch runs the same action as choosing its item, so the month card is asked
    // for either way.
    for (const item of items) this.toggleOf(item)?.touches.on('toggle', this, () => this.actions[item]());
  }

  argsPanelData(): void {
    this.showStates();
    this.show();
  }

  actions = {
    /** One of the comforts of the month card. */
    demo13: () => {
      // The card is needed for turning off as well as on.
      if (hasMonthCard()) {
        this.turn('demo13');
        return;
      }
      // Nothing was stored, so this sets the switch back to the stored state before the panel for
      // the card opens.
      this.showStates();
      this.go('energy/monthCardPanel', { string: 'energy/energyMainPanel_2', tts: getStringByTag(1300060) });
    },
    demo14: () => this.turn('demo14'),
  };

  back = 'people/PeopleMainPanel';

  private turn(item: Item): void {
    const { key } = switches[item];
    // The new state is the opposite of the stored one, not of what the switch shows. It is stored
    // as the word true or false, and showStates then reads it back, so storing must come first.
    const isOn = !commonUtils.getPeopleOtherState(key);
    platform.storage.set(key, String(isOn));
    this.showStates();
    this.tell(isOn ? 1300064 : 1300065);
  }

  private showStates(): void {
    for (const item of items) {
      const { key, text } = switches[item];
      const isOn = commonUtils.getPeopleOtherState(key);
      this.write(item, { Label: text, Label1: isOn ? 1300062 : 1300063 });
      const toggle = this.toggleOf(item);
      // An item without a switch still gets its texts, which are written before this.
      if (!toggle) continue;
      toggle.checked = isOn;
      // A blind player's fingers make gestures, here too.
      toggle.interactable = !globalData.GlobalData_TouchExplor;
    }
  }

  /**
   * Null if either the node or its toggle is missing; both callers allow for that.
   */
  private toggleOf(item: Item): Toggle | null {
    return this.find(`${item}/toggle`)?.component(Toggle) ?? null;
  }
}

function hasMonthCard(): boolean {
  // With 0 days left the card no longer counts.
  return getLeftDays(monthweekCardHandler.monthCardTimeout) > 0;
}
