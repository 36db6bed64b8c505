/** What the screens of the four shops share: offers that are shown, read and chosen alike. */
import type { Node } from '../../platform/platform';
import { getCurrencyNameAndNum, nameAndCount, nameOf, showAmounts } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { type Text, type Texts, touch } from '../framework/touch';
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import type { Values } from '../texts/placeholders';
import { getStringByTag } from '../texts/stringGet';
import { getLimitString, isSoldOut, type Offer, offersOf, priceIcons, type ShopType } from './offers';

/** A row that sells nothing, and is only heard. */
type Summary = string;

export abstract class ShopPanel extends touch<Offer | Summary> {
  protected override isCostly = true;
  protected abstract readonly shopType: ShopType;
  /** As the player knows them. */
  protected offers: Offer[] = [];
  /** The purchases of which he is being told. */
  private told: Offer[] = [];
  back = 'shop/ShopMainPanel';

  /** Sends the purchase. */
  protected abstract order(offer: Offer): void;

  override beginOpening(): void {
    super.beginOpening();
    this.told = [];
    this.hear('purchaseConfirmed', this.buy);
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.readQuestionAgain);
  }

  override tell(text: Text, values?: Values): void {
    super.tell(text, values);
    this.readQuestionAgain();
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
   * For the server's list of what has been bought so far. `tell` comes first and compares it with the list that is still
   * shown; so the player also hears of purchases from before he left the shop and came back. While the game reconnects
   * it tells nothing: that leads elsewhere, and there he hears that the outcome is unknown.
   */
  protected hearList(id: number, tell: () => void, show: () => void): void {
    this.hear(id, () => {
      if (!globalData.GlobalData_ReConetPanel) tell.call(this);
      show.call(this);
    });
  }

  /** What has risen has been bought. */
  protected tellBought(): void {
    const bought = offersOf[this.shopType]().filter(({ requistId, curCount }) =>
      this.offers.some((before) => before.requistId === requistId && before.curCount < curCount),
    );
    if (bought.length === 0) {
      // The server may keep no count, or begin it anew: then the list says only that it has answered.
      this.answered();
      return;
    }
    for (const { requistId } of bought) this.answered(requistId);
    // Each text cuts the last one, so purchases that come together are one text.
    // It takes the place of the last one, and of whatever else is being read.
    GlobalTTSManager.TTSSpeak('');
    this.told.push(...bought);
    const received = getStringByTag(1400014, {
      num1: this.told.map(({ item }) => nameAndCount(item)).join(', '),
    });
    this.tell(getStringByTag(1700027) + received);
    this.onceHeard(() => {
      this.told = [];
    });
  }

  /** Something has been told over it. */
  private readQuestionAgain(): void {
    if (this.isCovered) sendEvent('selectPanel');
  }

  private buy(offer: Offer): void {
    // Whoever buys again needn't hear once more what he has bought before.
    this.told = [];
    this.askServer(
      () => {
        this.order(offer);
        messageAudioManager.playSuccessAudio();
      },
      offer.requistId,
      true,
    );
  }
}

/** A shop with more offers than fit on a page; those that are sold out come last. */
export abstract class PagedShop extends ShopPanel {
  /** The message that tells what has been bought here. */
  protected abstract readonly answer: number;

  argsPanelData(): void {
    this.hearList(this.answer, this.tellBought, this.refreshOffers);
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
