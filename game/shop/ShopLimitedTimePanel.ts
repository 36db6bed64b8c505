/** What is on sale for a few days. */
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import type { Offer } from './offers';
import { shopHandler } from './shopHandler';
import { PagedShop } from './shopPanel';

/**
 * Lists the limited-time offers, names the response that carries their purchase counts, and buys
 * one piece by sending the timed row's id.
 */
export class ShopLimitedTimePanel extends PagedShop {
  protected readonly shopType = 'timer';
  protected readonly answer = S2CMsgDefine.S2C_SHOP_TIMER_BUY_RESPONSE;

  protected order({ requistId }: Offer): void {
    shopHandler.C2S_SHOP_TIMER_BUY_REQUEST(requistId, 1);
  }
}
