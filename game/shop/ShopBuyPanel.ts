/** A purchase that asks no server and keeps books of its own. No screen leads here: the shops have their question. */
import { descriptionOf, heldOf, nameOf, shortOf } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import { touch } from '../framework/touch';
import { sendEvent } from '../Manager/core/event';
import { isSoldOut, type Offer } from './offers';

declare module '../Manager/core/event' {
  interface EventData {
    'item-purchased': Offer;
  }
}

/** What has been bought and spent here. Neither the server nor the player's holdings ever hear of it. */
const books = {
  purchased: new Map<number, number>(),
  spent: new Map<string, number>(),

  getCurrencyType: ({ type, id }: ItemAmount) => `${type}:${id}`,
  // Until the first purchase here the offer's own count holds; from then on the book's does. A
  // count of 2 becomes 3 with one purchase.
  getPurchasedCount: ({ requistId, curCount }: Offer): number => books.purchased.get(requistId) ?? curCount,
  // Holding 100 with 80 spent here leaves 20, which is too little for a price of 30.
  getCurrencyNumber: (price: ItemAmount): number => heldOf(price).count - books.spentOf(price),
  hasEnoughCurrency: (price: ItemAmount): boolean => books.getCurrencyNumber(price) >= price.count,
  spentOf: (price: ItemAmount): number => books.spent.get(books.getCurrencyType(price)) ?? 0,

  updatePurchasedCount(offer: Offer): void {
    books.purchased.set(offer.requistId, books.getPurchasedCount(offer) + 1);
  },

  decreaseCurrency(price: ItemAmount): void {
    books.spent.set(books.getCurrencyType(price), books.spentOf(price) + price.count);
  },
};

export class ShopBuyPanel extends touch {
  private offer!: Offer;

  /**
   * Has to run before a purchase, as it alone sets the `offer` that the button reads when pressed.
   */
  argsPanelData(offer: Offer): void {
    this.offer = offer;
    this.show({ itemdetails: `${nameOf(offer.item)}\n${descriptionOf(offer.item)}`, purchase: 1300039 });
  }

  actions = { purchase: () => this.buy(this.offer) };

  back(): void {
    this.dismiss();
  }

  private buy(offer: Offer): void {
    const missing = offer.currency.find((price) => !books.hasEnoughCurrency(price));
    // The offer is copied with the count from the books, since its own `curCount` doesn't grow
    // here. Being sold out is told before a lack of money.
    if (isSoldOut({ ...offer, curCount: books.getPurchasedCount(offer) })) this.tell(2002012);
    else if (missing) this.tell(shortOf(nameOf(missing)));
    else {
      // Reached only when both checks have passed, so a refused purchase takes no part of the
      // price. The event comes last, when the books already show the purchase.
      for (const price of offer.currency) books.decreaseCurrency(price);
      books.updatePurchasedCount(offer);
      sendEvent('item-purchased', offer);
    }
  }
}
