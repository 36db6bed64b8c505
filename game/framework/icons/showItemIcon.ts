import type { Node } from '../../../platform/platform';
import { itemDataModel } from '../../bag/itemDataModel';
import type { ItemIcon, ShownItem } from './ItemIcon';

/** Puts a thing's icon where a panel wants it, in place of what stood there. Null as long as icons still load. */
export function showItemIcon(place: Node | null, item: ShownItem | null, scale: number): ItemIcon | null {
  place?.destroyChildren();
  return item && addItemIcon(place, item, scale);
}

/** The same beside what stands there. */
export function addItemIcon(place: Node | null, item: ShownItem, scale: number): ItemIcon | null {
  const node = place && itemDataModel.getItemPrefab()?.create();
  if (!node) return null;
  place.add(node);
  const icon = node.component<ItemIcon>('ItemIcon');
  icon?.initData(item);
  icon?.setIconNodeScale(scale);
  return icon;
}
