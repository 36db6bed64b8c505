/** How many packages to open. */
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { mainHandler } from '../main/mainHandler';
import { getStringByTag } from '../texts/stringGet';
import type { ItemAmount } from './itemKinds';

/** One of the things in a choice package; type and count are those of the package. */
export interface Choice extends ItemAmount {
  /** Of which kind the thing itself is. */
  kind: number;
  /** Its place in the package, from 0. */
  index: number;
  showData: ItemAmount;
}

export class GameBagSelectSellAndOpenPanel extends touch {
  private item!: ItemAmount | Choice;
  private chosen = 1;

  argsPanelData(item: ItemAmount | Choice): void {
    this.item = item;
    this.chosen = 1;
    this.tellRewards();
    this.everySecond(() => this.write('itemMessage', { Label3: this.timeLeft }));
    const { id, type, count, info } = item;
    const kind = 'showData' in item ? item.kind : type;
    showItemIcon(this.find('itemMessage/itemIcon'), { id, type: kind }, 1.1)?.setBackGroundShow(false);
    const about = `${getStringByTag(info?.des)}\n${getStringByTag(1400011, { num1: count })}`;
    this.showChosen();
    this.show({
      itemMessage: { Label1: info?.name ?? '', Label2: about, Label3: this.timeLeft },
      increase1: 1400007,
      increase10: 1400008,
      reduce1: 1400009,
      reduce10: 1400010,
    });
  }

  actions = {
    sure: () => this.open(),
    increase1: () => this.choose(1),
    increase10: () => this.choose(10),
    reduce1: () => this.choose(-1),
    reduce10: () => this.choose(-10),
  };

  back(): void {
    if ('showData' in this.item) this.go('bag/GameBagSelectItemPanel', this.item.showData);
    else this.go('bag/GameBagItemListPanel');
  }

  /** What has been received has been told: nothing more to do here. */
  override onPopupPageClose(): void {
    this.onSlideUp();
  }

  private get timeLeft(): string {
    const endTime = this.item.info?.endTime;
    return endTime ? commonUtils.leftTimeFormat(endTime) : '';
  }

  private choose(more: number): void {
    this.chosen = Math.max(1, Math.min(this.chosen + more, this.item.count));
    this.showChosen();
    this.say(1400017, { num1: this.chosen });
  }

  private showChosen(): void {
    this.write('sure', getStringByTag(1400013) + this.chosen + getStringByTag(2128006));
    this.write('chosen', String(this.chosen));
  }

  private open(): void {
    const { item, chosen: count } = this;
    this.askServer(() => {
      if ('showData' in item) {
        const { index, showData } = item;
        mainHandler.C2S_ITEM_PACKAGE_SELECTED_REQUEST({ tid: showData.id, count, index: index + 1 });
      } else mainHandler.C2S_ITEM_USE_REQUEST({ tid: item.id, count });
    });
  }
}
