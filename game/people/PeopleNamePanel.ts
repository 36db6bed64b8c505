/** A new name is drawn, never typed, and costs a card or diamonds. */
import { canPay, diamonds, nameAfterCount } from '../bag/amounts';
import { ITEMTYEP, type ItemAmount } from '../bag/itemKinds';
import { gameParam } from '../config/GameParamscfg';
import * as commonUtils from '../Manager/core/commonUtils';
import { userDataHandler } from '../net/userDataHandler';
import { userDataModel } from '../net/userDataModel';
import { getStringByTag } from '../texts/stringGet';
import { ProfilePanel } from './profilePanel';

/**
 * Lets the player draw names until one pleases, then asks the server for it. The drawn name is
 * kept in the panel and sent only by sure; the server's answer speaks the new name and leads back.
 */
export class PeopleNamePanel extends ProfilePanel {
  /** The name that was drawn last. */
  private drawn = '';

  argsPanelData(): void {
    // A name drawn at an earlier opening is no longer on show, so it must not be sent either.
    this.drawn = '';
    this.awaitChange(({ name }) => `${getStringByTag(1300052)}:${name}`);
    const { name } = userDataModel.model;
    this.show({
      name: { Label1: costInWords(), Label2: getStringByTag(1300013, { num1: '' }), Label3: name },
      random: 1300011,
      sure: 1300039,
    });
  }

  actions = {
    random: () => {
      this.drawn = commonUtils.getRandomName(userDataModel.model.sex ?? 0);
      this.write('name', { Label3: this.drawn });
      this.say(this.drawn);
    },
    sure: () => {
      // The order decides what the player hears: first that no name is drawn, then that he can't
      // pay. Either a card or enough diamonds will do.
      if (!this.drawn) this.tell(900027);
      else if (!canPay(card()) && !canPay(inDiamonds())) this.tell(1300053);
      else this.askServer(() => userDataHandler.C2S_RENAME_REQUEST(this.drawn));
    },
  };

  /**
   * Left empty on purpose of the override: the inherited answer to this gesture does not run here.
   */
  override onSlideEsc(): void {}
}

function card(): ItemAmount {
  return { type: ITEMTYEP.COMMON, id: gameParam('renameItem'), count: 1 };
}

function inDiamonds(): ItemAmount {
  return diamonds(gameParam('renamePrice'));
}

/** The server takes the card first. */
function costInWords(): string {
  // Diamonds are named whenever there is no card, even if the player has too few of them.
  const price = canPay(card()) ? card() : inDiamonds();
  return getStringByTag(1300010, { num1: price.count, num2: nameAfterCount(price) });
}
