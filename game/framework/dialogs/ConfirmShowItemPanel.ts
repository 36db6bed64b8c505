/** Tells the player what he has received, over whatever panel he is on. */
import type { ItemAmount } from '../../bag/itemKinds';
import { AudioManager } from '../../Manager/core/AudioManager';
import { letBeHeard } from '../../Manager/core/speech/speech';
import { getStringByTag } from '../../texts/stringGet';
import { addItemIcon } from '../icons/showItemIcon';
import { PopUp } from './popUp';

interface Reward {
  told: Set<ItemAmount>;
  /** Every entry stands for itself, as each draw of a lottery does. */
  notMerge: boolean;
  /** The panel below has a sound of its own. */
  banRewardAudio: boolean;
}

const rewardCue = 130009;
const iconsInRow = 7;

export class ConfirmShowItemPanel extends PopUp {
  private told?: Set<ItemAmount>;

  argsPanelData({ told, notMerge, banRewardAudio }: Reward): void {
    this.told = told;
    const names = this.showIcons(notMerge ? [...told] : merged(told));
    this.show({ itemdetails: getStringByTag(1400014, { num1: names }), closePopup: 1300039 });
    letBeHeard();
    // What he has heard or seen isn't told once more with the next.
    this.onceHeard(() => told.clear());
    const audio = AudioManager.getInstance();
    if (!banRewardAudio) audio.playCue(rewardCue);
    audio.openNextUISoundEffect();
  }

  close(): void {
    this.told?.clear();
  }

  actions = { closePopup: () => this.dismiss() };

  /** An icon for each entry, with how much has come and not how much there is now; answers what they say. */
  private showIcons(list: readonly ItemAmount[]): string {
    const place = this.find('itemdetails/itemList');
    place?.destroyChildren();
    // The ten prizes of a draw stand in one row too.
    const scale = Math.min(1, iconsInRow / list.length);
    Object.assign(place ?? {}, { scaleX: scale, scaleY: scale });
    const icons = list.map(({ id, type, addCount }) =>
      addItemIcon(place, { id, type, count: addCount }, 0.8),
    );
    return icons.map((icon) => `${icon?.getShowLabelAndNum() ?? ''},`).join('');
  }
}

/** One entry for all that has come of the same thing. */
function merged(list: Iterable<ItemAmount>): ItemAmount[] {
  const things = new Map<string, ItemAmount>();
  for (const item of list) {
    const key = `${item.id}_${item.type}`;
    const addCount = (things.get(key)?.addCount ?? 0) + (item.addCount ?? 0);
    things.set(key, { ...item, addCount });
  }
  return [...things.values()];
}
