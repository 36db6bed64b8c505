/** What the screens of the four shops share: offers that are shown, read and chosen alike. */
import type { Node } from '../../platform/platform';
import { getCurrencyNameAndNum, nameAndCount, nameOf, showAmounts } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { type Texts, touch } from '../framework/touch';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';
import { getLimitString, isSoldOut, type Offer, offersOf, priceIcons, type ShopType } from './offers';

/** A row that sells nothing, and is only heard. */
type Summary = string;

export abstract class ShopPanel extends touch<Offer | Summary> {
  protected abstract readonly shopType: ShopType;
  /** As the player knows them. */
  protected offers: Offer[] = [];
  /** What he has bought and not yet heard of. */
  private untold: Offer[] = [];
  back = 'shop/ShopMainPanel';

  /** Sends the purchase. */
  protected abstract order(offer: Offer): void;

  override beginOpening(): void {
    super.beginOpening();
    this.hear('purchaseConfirmed', this.buy);
  }

  /** The goods and their price, for the ear. */
  protected wordsOf({ item, currency }: Offer): string {
    return saleText(item, getCurrencyNameAndNum(currency));
  }

  protected showOffer(offer: Offer, slot: Node, words = this.wordsOf(offer)): Texts {
    showAmounts(slot.find('item_qiangkoujin'), [{ ...offer.item, count: 0 }]);
    showAmounts(slot.find('price'), priceIcons(offer));
    slot.opacity = isSoldOut(offer) ? 130 : 255;
    return {
      show1: nameOf(offer.item),
      show2: `× ${offer.item.count}`,
      show3: getLimitString(offer)._limitBuy,
      Label1: words,
    };
  }

  protected choose(offer: Offer): void {
    if (!isSoldOut(offer)) {
      this.popUp('common/ShopConfirmPanel', offer);
      return;
    }
    this.tell(1700005);
    messageAudioManager.playSmallFailAudio();
  }

  /**
   * For the list that follows a purchase: what has been bought is what has risen. So it has to be heard before that list
   * is shown.
   */
  protected tellBought(): void {
    const bought = offersOf[this.shopType]().filter(({ requistId, curCount }) =>
      this.offers.some((before) => before.requistId === requistId && before.curCount < curCount),
    );
    if (bought.length === 0) return;
    // One list may answer for several.
    for (const { requistId } of bought) this.answered(requistId);
    const untold = [...this.untold, ...bought];
    this.untold = untold;
    const received = getStringByTag(1400014, {
      num1: untold.map(({ item }) => nameAndCount(item)).join(', '),
    });
    // Only few texts wait for the voice, so what it is reading gives way, and purchases that come together are one text.
    this.say('');
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(1700027) + received, false, () => {
      if (this.untold === untold) this.untold = [];
    });
  }

  private buy(offer: Offer): void {
    this.askServer(() => {
      this.order(offer);
      messageAudioManager.playSuccessAudio();
    }, offer.requistId);
  }
}

/** A shop with more offers than fit on a page; those that are sold out come last. */
export abstract class PagedShop extends ShopPanel {
  /** The message that tells what has been bought here. */
  protected abstract readonly answer: number;

  argsPanelData(): void {
    this.hearOwnAnswer(this.answer, this.tellBought);
    this.hear(this.answer, this.refreshOffers);
    this.showRows(this.freshRows(), (row, slot) => this.showRow(row, slot));
  }

  onRow(row: Offer | Summary): void {
    if (typeof row === 'string') this.selectItem();
    else this.choose(row);
  }

  /** What follows the last offer. */
  protected summary(): Summary[] {
    return [];
  }

  private freshRows(): (Offer | Summary)[] {
    const offers = offersOf[this.shopType]();
    this.offers = offers.sort((one, other) => Number(isSoldOut(one)) - Number(isSoldOut(other)));
    return [...this.offers, ...this.summary()];
  }

  /** What is sold out goes to the end, so the player hears what he then stands on. */
  private refreshOffers(): void {
    this.refreshRows(this.freshRows());
    this.selectItem();
  }

  private showRow(row: Offer | Summary, slot: Node): Texts {
    if (typeof row !== 'string')
      return this.showOffer(row, slot, this.wordsOf(row) + getLimitString(row).ttsString);
    for (const icons of ['item_qiangkoujin', 'price']) showAmounts(slot.find(icons), []);
    slot.opacity = 255;
    return { show1: '', show2: '', show3: row, Label1: row };
  }
}

export function saleText(item: ItemAmount, price: string): string {
  return getStringByTag(1700006, { num1: nameOf(item), num2: item.count, num3: price, num4: '' });
}
