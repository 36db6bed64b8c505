import type { Node } from '../../../platform/platform';
import { itemDataModel } from '../../bag/itemDataModel';
import type { ItemAmount } from '../../bag/itemKinds';
import { getStringByTag } from '../../texts/stringGet';
import { addItemIcon } from './showItemIcon';

/** Shows what something costs, an icon for each thing; answers it in words, with what the player has of each. */
export function showPrice(place: Node | null, price: readonly ItemAmount[]): string[] {
  place?.destroyChildren();
  return price.map(({ id, type, count }) => {
    const haveCount = itemDataModel.getItemNumberByIdAndType(id, type);
    addItemIcon(place, { id, type, count }, 1);
    const name = itemDataModel.getItemNameByIdAndType(id, type);
    return `${name}:${count}${getStringByTag(900059, { number: haveCount })}`;
  });
}
