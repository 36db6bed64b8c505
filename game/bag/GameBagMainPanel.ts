import { touch } from '../framework/touch';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';
import { type ItemAmount, itemDataModel } from './itemDataModel';

const notOpenYet = 900074;

/** The kinds of things in the bag. */
export class GameBagMainPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = {
    itemcommen: () => this.openBag(itemDataModel.commonItemModel),
    itempackage: () => this.openBag(itemDataModel.packageItemModel),
    itemtime: () => this.openBag(itemDataModel.packageSelectItemModel),
    itempiece: () => this.openBag(itemDataModel.pieceItemModel),
    throwing: () => GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(notOpenYet)),
    auxiliary: () => GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(notOpenYet)),
  };

  back = 'bag/GameBattleMenuPanel';

  private openBag(items: readonly ItemAmount[]): void {
    if (items.length > 0) this.go('bag/GameBagItemListPanel');
  }
}
