/** How many packages to open. */
import { clamp } from '../config/numbers';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { withUnit } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import type { ItemAmount, ItemInfo } from './itemKinds';

interface Wish {
  /** The packages that the player has. */
  held: ItemAmount;
  /** What he takes from a choice package, and its place there, from 0. */
  choice?: { id: number; type: number; info: ItemInfo; index: number };
}

/**
 * Asks how many packages to open, for a plain package and for a choice package alike. Whether the
 * wish has a choice decides what is pictured, where back leads and which request is sent.
 */
export class GameBagSelectSellAndOpenPanel extends touch {
  private wish!: Wish;
  private chosen = 1;

  argsPanelData(wish: Wish): void {
    this.wish = wish;
    // Each new wish starts from 1, so a number chosen for a larger pile can't exceed what is held
    // now.
    this.chosen = 1;
    // Some packages bring only what no dialog tells of.
    this.hearOwnAnswer(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, () =>
      messageAudioManager.playReceiveRewardAudio(),
    );
    this.tellRewards();
    // Writes Label3 alone; the getter works the remaining time out afresh on each call.
    this.everySecond(() => this.write('itemMessage', { Label3: this.timeLeft }));
    // Picture, name, description and time are those of the chosen thing if there is one, but the
    // count told below is still that of the packages held.
    const { id, type, info } = wish.choice ?? wish.held;
    showItemIcon(this.find('itemMessage/itemIcon'), { id, type }, 1.1)?.setBackGroundShow(false);
    const about = `${getStringByTag(info?.des)}\n${getStringByTag(1400011, { num1: wish.held.count })}`;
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

  /**
   * A choice package returns to its choices and hands the package back, because that panel can't
   * show anything without it.
   */
  back(): void {
    if (this.wish.choice) this.go('bag/GameBagSelectItemPanel', this.wish.held);
    else this.go('bag/GameBagItemListPanel');
  }

  /** What has been received has been told: nothing more to do here. */
  override onPopupPageClose(): void {
    this.onSlideUp();
  }

  /**
   * Empty where there is no end time or it is 0, which means that the thing stays.
   */
  private get timeLeft(): string {
    const { info } = this.wish.choice ?? this.wish.held;
    return info?.endTime ? commonUtils.leftTimeFormat(info.endTime) : '';
  }

  /**
   * Stops at the ends instead of refusing the step. With 15 held, two steps of +10 from 1 give 11
   * and then 15, and -10 from there gives 5.
   */
  private choose(more: number): void {
    this.chosen = clamp(this.chosen + more, 1, this.wish.held.count);
    this.showChosen();
    this.say(1400017, { num1: this.chosen });
  }

  private showChosen(): void {
    this.write('sure', getStringByTag(1400013) + withUnit(this.chosen, 2128006));
    this.write('chosen', String(this.chosen));
  }

  /**
   * Both requests carry the package's id and the chosen number. Only a choice package adds a
   * place, which the server is sent counted from 1: the first choice, index 0, goes out as 1.
   */
  private open(): void {
    const { held, choice } = this.wish;
    const packages = { tid: held.id, count: this.chosen };
    this.askServer(() => {
      if (choice) mainHandler.C2S_ITEM_PACKAGE_SELECTED_REQUEST({ ...packages, index: choice.index + 1 });
      else mainHandler.C2S_ITEM_USE_REQUEST(packages);
    });
  }
}
