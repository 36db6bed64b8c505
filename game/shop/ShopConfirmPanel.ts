/** Says what a thing is, what it costs and what the player has. If he wants it and can pay, the shop beneath buys it. */
import * as amounts from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemAmount } from '../bag/itemKinds';
import { armscfg } from '../config/armscfg';
import { isUsedUp } from '../equip/arms';
import { equipDataModel } from '../equip/equipDataModel';
import type { Text } from '../framework/touch';
import { sendEvent } from '../Manager/core/event';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { listed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { isOfferedNow, type Offer, priceIcons } from './offers';
import { inPoints, pointsAfter, pointsName } from './points';
import { Question } from './question';
import { shopHandler } from './shopHandler';

declare module '../Manager/core/event' {
  interface EventData {
    /** The player wants it; for the shop that lies beneath the question. */
    purchaseConfirmed: Offer;
  }
}

export class ShopConfirmPanel extends Question {
  private offer!: Offer;

  argsPanelData(offer: Offer): void {
    this.offer = offer;
    const { item, currency, score } = offer;
    const price = listed([
      score === undefined ? '' : inPoints(score),
      amounts.getCurrencyNameAndNum(currency),
    ]);
    const description = amounts.descriptionOf(item);
    amounts.showAmounts(this.find('itemdetails/itembg1'), priceIcons(offer));
    amounts.showAmounts(this.find('itemdetails/itembg2'), [item]);
    this.show({
      itemdetails: {
        Label: getStringByTag(1700036, { num1: price, num2: amounts.nameAndCount(item), num3: description }),
        Label1: this.balance(),
        name: amounts.nameOf(item),
        description,
      },
      confirm: 1300039,
      jujue: 1300040,
    });
    // The purchase before this one may only now be paid.
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, () =>
      this.write('itemdetails', { Label1: this.balance() }),
    );
  }

  actions = {
    confirm: () => this.unlessOwned(this.confirm),
    jujue: () => this.unlessOwned(this.dismiss),
  };

  private balance(): string {
    const { currency, score } = this.offer;
    const { userPoints } = itemDataModel;
    const points = score === undefined ? [] : [`${userPoints} ${pointsAfter(userPoints)}`];
    return amounts.youHave(currency, ...points);
  }

  private unlessOwned(act: () => void): void {
    if (!isOwnedOnce(this.offer.item)) {
      act.call(this);
      return;
    }
    this.tell(1700038);
    this.stepAside();
  }

  private confirm(): void {
    const { offer } = this;
    const missing = offer.currency.filter((price) => !amounts.canPay(price));
    this.stepAside();
    // In the mystery shop a purchase names only the slot: it would bring whatever that holds by now, seen or not.
    // Any other names the goods themselves, and the server refuses what it no longer sells.
    const isSlot = offer.shopType === 'mystery';
    if (isSlot && shopHandler.isRefreshAwaited()) this.refuse(getStringByTag('touch_waiting'));
    else if (isSlot && !isOfferedNow(offer)) this.refuse(getStringByTag('ShopConfirmPanel_changed'));
    else if (missing.some(amounts.isDiamonds)) {
      messageAudioManager.playSmallFailAudio();
      this.popUp('diamond/diamondMainPanel', missing.find(amounts.isDiamonds));
    } else if (missing.length > 0) this.refuse(amounts.shortOf(amounts.nameOf(missing[0])));
    else if ((offer.score ?? 0) > itemDataModel.userPoints) this.refuse(amounts.shortOf(pointsName()));
    else sendEvent('purchaseConfirmed', offer);
  }

  private refuse(why: Text): void {
    messageAudioManager.playSmallFailAudio();
    this.tell(why);
  }
}

/** Nobody needs a second gun or armour of a kind; of throwables and medical kits one can't have enough. */
function isOwnedOnce({ id, type }: ItemAmount): boolean {
  if (type !== ITEMTYEP.WEAPON || (id in armscfg && isUsedUp(armscfg[id]))) return false;
  return id in equipDataModel.userEquipInfo || id in equipDataModel.collectionEquipInfo;
}
