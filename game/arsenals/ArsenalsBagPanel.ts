/** The materials that the player has for the arsenal. */
import type { Node } from '../../platform/platform';
import { itemDataModel } from '../bag/itemDataModel';
import type { ItemAmount } from '../bag/itemKinds';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';

export class ArsenalsBagPanel extends touch<ItemAmount> {
  argsPanelData(): void {
    // The list isn't checked for being empty here: ArsenalsMainPanel opens this panel only when
    // there is at least one material.
    this.showRows(itemDataModel.getType2ItemList(), showMaterial);
  }

  /** The first one brings the list up to date. */
  actions = { demo13: () => this.go('arsenals/ArsenalsBagPanel') };

  back = 'arsenals/ArsenalsMainPanel';
}

/**
 * Fills one slot: the icon and name are drawn, while Label joins name, count and description in a
 * single text, which the layout marks as heard.
 */
function showMaterial({ id, type, count, info }: ItemAmount, item: Node): Texts {
  const name = getStringByTag(info?.name);
  showItemIcon(item.find('icon'), { id, type, count }, 1.1);
  return {
    name,
    Label: getStringByTag(2020007, { num1: name, num2: count, num3: getStringByTag(info?.des) }),
  };
}
