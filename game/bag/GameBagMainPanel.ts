/** The kinds of things in the bag. */
import { touch } from '../framework/touch';
import { itemDataModel } from './itemDataModel';
import type { ItemAmount } from './itemKinds';

/**
 * Both numbers are tags of texts, which tell() is given in place of the words.
 */
const empty = 2020017;
const notOpenYet = 900074;

export class GameBagMainPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = {
    itemcommen: () => this.openBag(itemDataModel.commonItemModel),
    itempackage: () => this.openBag(itemDataModel.packageItemModel),
    itemtime: () => this.openBag(itemDataModel.packageSelectItemModel),
    itempiece: () => this.openBag(itemDataModel.pieceItemModel),
    // These two kinds lead nowhere yet and only say so.
    throwing: () => this.tell(notOpenYet),
    auxiliary: () => this.tell(notOpenYet),
  };

  back = 'bag/GameBattleMenuPanel';

  private openBag(items: readonly ItemAmount[]): void {
    // Entries with a count of 0 don't make a kind worth opening: counts of 0 and 0 give the
    // message, 0 and 2 open the list.
    if (items.some(({ count }) => count > 0)) this.go('bag/GameBagItemListPanel');
    else this.tell(empty);
  }
}
