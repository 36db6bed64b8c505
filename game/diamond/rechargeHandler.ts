/**
 * Orders for real money. An order outlives the screen that has placed it, so all that concerns the money is done
 * here; the screens only speak.
 */
import { Rechargecfg, type RechargeRow } from '../config/Rechargecfg';
import { receive, request } from '../net/messages';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  type RECHARGE_INFO,
  S2C_CREATE_ORDER_RESPONSE,
  S2C_RECHARGE_INFO_RESPONSE,
  S2C_RECHARGE_LIST_RESPONSE,
  S2C_RECHARGE_SUCCESS_RESPONSE,
} from '../proto/MessageRecharge_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { orders } from './orders';
import { orderDelivered, registReceipts } from './pendingReceipt';

declare module '../Manager/core/event' {
  interface EventData {
    /** The product is missing for an order from before the login. */
    [S2CMsgDefine.S2C_RECHARGE_SUCCESS_RESPONSE]: { order_id: string; product?: RechargeRow };
  }
}

export const rechargeHandler = {
  /** How often each product has been bought, by its name: at whichever service. */
  rechargeInfoList: {} as Record<number, number | undefined>,

  registAll(): void {
    receive(S2C_CREATE_ORDER_RESPONSE, ({ orderId, noncestr, timestamp, sign, googleorderno }) => {
      const order = {
        order_id: orderId,
        nonceStr: noncestr,
        timeStamp: timestamp,
        sign,
        googleOrderNo: googleorderno,
      };
      orders.answered(order);
      return order;
    });
    receive(S2C_RECHARGE_SUCCESS_RESPONSE, ({ orderId }) => {
      orderDelivered(orderId);
      orders.tellDelivery();
      return { order_id: orderId, product: orders.products.get(orderId) };
    });
    receive(S2C_RECHARGE_LIST_RESPONSE, ({ list }) => {
      rechargeHandler.rechargeInfoList = {};
      for (const info of list) count(info);
      return rechargeHandler.rechargeInfoList;
    });
    receive(S2C_RECHARGE_INFO_RESPONSE, ({ info }) => {
      if (info) count(info);
      return info;
    });
    orders.regist();
    registReceipts(rechargeHandler.C2S_RECHARGE_IOS_REQUEST);
  },

  C2S_CREATE_ORDER_REQUEST(id: number, fct: string, device: string): void {
    orders.place(Rechargecfg[id], () => request(C2S_CREATE_ORDER_REQUEST, { id, fct, device }));
  },

  /** Hands in the receipt of a purchase that the phone's own store has completed. */
  C2S_RECHARGE_IOS_REQUEST(orderId: string, receipt: string, timestamp: number): void {
    request(C2S_RECHARGE_IOS_REQUEST, { orderId, receipt, timestamp });
  },
};

function count({ tid, num }: RECHARGE_INFO): void {
  if (tid in Rechargecfg) rechargeHandler.rechargeInfoList[Rechargecfg[tid].name] = num;
}
