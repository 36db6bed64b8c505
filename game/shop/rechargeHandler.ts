/** Diamonds and cards that are paid for with money. */
import { request } from '../net/messages';
import { C2S_RECHARGE_IOS_REQUEST } from '../proto/MessageRecharge_pb';

export const rechargeHandler = {
  registAll(): void {},

  /** Hands in the receipt of a purchase that the phone's own store has completed. */
  C2S_RECHARGE_IOS_REQUEST(orderId: string, receipt: string, timestamp: number): void {
    request(C2S_RECHARGE_IOS_REQUEST, { orderId, receipt, timestamp });
  },
};
