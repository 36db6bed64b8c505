/** All that the player carries, a page at a time. */
import type { Node } from '../../platform/platform';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { itemDataModel } from './itemDataModel';
import { ITEMTYEP, type ItemAmount } from './itemKinds';

export class GameBagItemListPanel extends touch<ItemAmount> {
  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.bag);
  }

  argsPanelData(): void {
    const items = itemDataModel.getBagItemList();
    // The last package may just have been opened.
    if (items.length === 0) this.go(this.back);
    else this.showRows(items, showItem);
  }

  /** Packages are opened at once, everything else has something to tell first. */
  onRow(item: ItemAmount): void {
    if (item.type === ITEMTYEP.PACKAGE) this.go('bag/GameBagSelectSellAndOpenPanel', { held: item });
    else this.go('bag/GameBagSelectItemPanel', item);
  }

  back = 'bag/GameBattleMenuPanel';
}

function showItem({ id, type, count, info }: ItemAmount, slot: Node): string {
  showItemIcon(slot.find('itemIcon'), { id, type, count }, 1.1);
  return `${getStringByTag(info?.name)}\n${getStringByTag(1400015, { num1: count })}`;
}
