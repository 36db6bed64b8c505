/** Tells the player what he has received, over whatever panel he is on. */
import type { Node } from '../../../platform/platform';
import { type ItemAmount, itemDataModel } from '../../bag/itemDataModel';
import { AudioManager } from '../../Manager/core/AudioManager';
import { getAudioByTag, getStringByTag } from '../../texts/stringGet';
import type { ItemIcon } from '../icons/ItemIcon';
import { touch } from '../touch';

export interface Reward {
  list: readonly ItemAmount[];
  /** Every entry stands for itself, as each draw of a lottery does. */
  notMerge: boolean;
  /** The panel below has a sound of its own. */
  banRewardAudio: boolean;
}

const rewardCue = 130009;
const openCue = 200004;

export class ConfirmShowItemPanel extends touch {
  argsPanelData({ list, notMerge, banRewardAudio }: Reward): void {
    // It also covers the shared menus, which are not its siblings.
    this.node.drawOrder = 99999;
    this.openReturnMenu = false;
    const names = this.showIcons(notMerge ? list : merged(list));
    this.show({ itemdetails: getStringByTag(1400014, { num1: names }), closePopup: 1300039 });
    if (!banRewardAudio) playCue(rewardCue);
    playCue(openCue);
  }

  actions = { closePopup: () => this.dismiss() };

  back(): void {
    this.dismiss();
  }

  /** An icon for each entry; answers what they are called. */
  private showIcons(list: readonly ItemAmount[]): string {
    const place = this.find('itemdetails')?.find('itemList');
    place?.destroyChildren();
    return list.map((item) => `${place ? addIcon(place, item) : ''},`).join('');
  }
}

/** The icon says how much has come, not how much there is now. */
function addIcon(place: Node, { id, type, addCount }: ItemAmount): string {
  const icon = itemDataModel.getItemPrefab()?.create();
  if (!icon) return '';
  place.add(icon);
  const item = icon.component<ItemIcon>('ItemIcon');
  item?.initData({ id, type, count: addCount });
  item?.setIconNodeScale(0.8);
  return item?.getShowLabelAndNum() ?? '';
}

/** One entry for all that has come of the same thing. */
function merged(list: readonly ItemAmount[]): ItemAmount[] {
  const things = new Map<string, ItemAmount>();
  for (const item of list) {
    const key = `${item.id}_${item.type}`;
    const addCount = (things.get(key)?.addCount ?? 0) + (item.addCount ?? 0);
    things.set(key, { ...item, addCount });
  }
  return [...things.values()];
}

function playCue(tag: number): void {
  const audio = AudioManager.getInstance();
  audio.postEvent(getAudioByTag(tag), audio.getUIEffect4());
}
