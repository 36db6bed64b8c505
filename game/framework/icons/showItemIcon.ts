import type { Node } from '../../../platform/platform';
import { itemDataModel } from '../../bag/itemDataModel';
import type { ItemIcon, ShownItem } from './ItemIcon';

/** Puts a thing's icon where a panel wants it, in place of what stood there. Null as long as icons still load. */
export function showItemIcon(place: Node | null, item: ShownItem | null, scale: number): ItemIcon | null {
  place?.destroyChildren();
  const node = (place && item && itemDataModel.getItemPrefab()?.create()) ?? null;
  if (!node || !item) return null;
  place?.add(node);
  const icon = node.component<ItemIcon>('ItemIcon');
  icon?.initData(item);
  icon?.setIconNodeScale(scale);
  return icon;
}
