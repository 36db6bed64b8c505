/** Purchases with the game's own currencies. */
import { request } from '../net/messages';
import { C2S_SHOP_COMMON_BUY_REQUEST } from '../proto/MessageShop_pb';

export const shopHandler = {
  registAll(): void {},

  C2S_SHOP_COMMON_BUY_REQUEST(tid: number, count: number): void {
    request(C2S_SHOP_COMMON_BUY_REQUEST, { tid, count });
  },
};
