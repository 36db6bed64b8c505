/** What is always on sale. */
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import type { Offer } from './offers';
import { shopHandler } from './shopHandler';
import { PagedShop } from './shopPanel';

/**
 * Lists the common table's offers, names the response that carries their new list, and buys one
 * piece by sending the row's id.
 */
export class ShopCommonPanel extends PagedShop {
  protected readonly shopType = 'common';
  protected readonly answer = S2CMsgDefine.S2C_SHOP_COMMON_BUY_RESPONSE;

  protected order({ requistId }: Offer): void {
    shopHandler.C2S_SHOP_COMMON_BUY_REQUEST(requistId, 1);
  }
}
