/** A few goods that are drawn anew each day, each sold once, and the way to have others drawn. */
import { canPay, diamonds, nameAfterCount, nameOf, shortOf } from '../bag/amounts';
import { type GameParam, gameParam } from '../config/GameParamscfg';
import { range } from '../config/rows';
import type { Texts } from '../framework/touch';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { getLeftDays, monthweekCardHandler } from './monthweekCardHandler';
import { type Offer, offersOf } from './offers';
import { type MysteryShop, shopHandler } from './shopHandler';
import { ShopPanel } from './shopPanel';

/**
 * Shows the drawn goods by their place in the list, with a refresh row below whose first uses are
 * free and whose later ones cost diamonds, up to a limit. Purchases and refreshes are both
 * answered by the same info response, so the refresh count tells them apart. That comparison has
 * to come before the goods are shown again, because showing them overwrites the remembered count.
 * Everything is read from the shop object that the handler holds, which may be absent.
 */
const slots = range(13, 21).map((number) => `demo${number}`);

export class ShopMysteryPanel extends ShopPanel {
  protected readonly shopType = 'mystery';
  /** How many refreshes had been used when the goods were last shown. */
  private refreshesShown = 0;

  argsPanelData(): void {
    this.hearList(S2CMsgDefine.S2C_SHOP_MYSTERY_INFO_RESPONSE, this.tellNews, this.showShop);
    this.showShop();
  }

  actions = {
    ...Object.fromEntries(slots.map((name, place) => [name, () => this.choose(this.offers[place])])),
    demo22: () => this.askServer(() => this.drawAnew(), 'demo22', true),
  };

  protected order({ requistId }: Offer): void {
    shopHandler.C2S_SHOP_MYSTERY_BUY_REQUEST(requistId);
  }

  private tellNews(): void {
    const { refreshnum = 0 } = shopHandler.mysteryShopObj ?? {};
    // With 2 refreshes shown, a response that says 3 announces new goods, while one that still
    // says 2 is taken for a purchase.
    if (refreshnum <= this.refreshesShown) this.tellBought();
    else {
      this.answered('demo22');
      this.tell(1700025);
    }
  }

  private showShop(): void {
    const offers = offersOf.mystery();
    const shop = shopHandler.mysteryShopObj;
    // The buttons choose from this array by place, so it must be the same list whose texts are
    // shown below. Otherwise a button would offer other goods than it names.
    this.offers = offers;
    this.refreshesShown = shop?.refreshnum ?? 0;
    const texts = slots.map((name, place) => {
      const slot = this.find(name);
      // A place beyond the end of the list gets null, so fewer goods than slots do no harm here.
      return [name, slot && offers[place] ? this.showOffer(offers[place], slot) : null];
    });
    this.show({ ...Object.fromEntries(texts), demo22: shop ? this.showRefresh(shop) : 2140006 });
  }

  private showRefresh(shop: MysteryShop): Texts {
    const { refreshnum: done, freenum: free, refreshPrice: price } = shop;
    // The limit covers free and paid refreshes together, which is why the free ones are taken off
    // again for the paid counter.
    const most = refreshLimit(shop);
    this.paint('demo22/icon', `image/shop/shopPlist#${done < free ? 'mianfeishuaxin' : 'zuanshishuaxin'}`);
    if (done < free) {
      return {
        Label: getStringByTag(1700023, { num1: free - done }),
        show: `（${done}/${free}）`,
        cost: '0',
      };
    }
    // A card may have run out after its refreshes were used.
    const left = Math.max(0, most - done);
    // With 2 free refreshes, a limit of 7 and 3 used, 4 are left and the counter shows 1/5.
    return {
      Label: getStringByTag(1700024, { num1: nameAfterCount(diamonds(price)), num2: price, num3: left }),
      show: `（${done - free}/${most - free}）`,
      cost: String(price),
    };
  }

  private drawAnew(): void {
    const shop = shopHandler.mysteryShopObj;
    if (!shop) return;
    const price = diamonds(shop.refreshPrice);
    // The free refreshes are tested before the price, or a player without diamonds could not use
    // them. Either request carries the number used so far, not the number after this one.
    if (shop.refreshnum < shop.freenum) shopHandler.C2S_SHOP_MYSTERY_REFRESH_REQUEST(shop.refreshnum);
    else if (!canPay(price)) {
      messageAudioManager.playSmallFailAudio();
      this.go('diamond/diamondMainPanel', price);
      this.tell(shortOf(nameOf(price)));
    } else if (shop.refreshnum < refreshLimit(shop)) {
      messageAudioManager.playRefreshShopAudio();
      shopHandler.C2S_SHOP_MYSTERY_REFRESH_REQUEST(shop.refreshnum);
    } else this.tell(1700026);
  }
}

/** Each card that runs allows some more. */
function refreshLimit({ freenum, maxPaidRefresh }: MysteryShop): number {
  const { monthCardTimeout, weekCardTimeout } = monthweekCardHandler;
  // A card that has run out gives -1 days and one that runs gives at least 1, so the bonus ends
  // with the card. It is worked out anew at each call, and both cards can add theirs at once.
  const bonus = (until: number, more: GameParam) => (getLeftDays(until) > 0 ? gameParam(more) : 0);
  return (
    freenum +
    maxPaidRefresh +
    bonus(monthCardTimeout, 'monthCardRefreshes') +
    bonus(weekCardTimeout, 'weekCardRefreshes')
  );
}
