/** Orders for real money. They are paid on a page of this server, or with a receipt from the device. */
import { Rechargecfg } from '../../game/config/Rechargecfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  S2C_CREATE_ORDER_RESPONSE,
  S2C_RECHARGE_INFO_RESPONSE,
  S2C_RECHARGE_LIST_RESPONSE,
  S2C_RECHARGE_SUCCESS_RESPONSE,
} from '../../game/proto/MessageRecharge_pb';
import type { Account } from '../account';
import { type Feature, on } from '../feature';
import { zip } from '../goods';
import { type Player, reach } from '../player';
import { trade } from '../trade';
import type { World } from '../world';
import { addCard } from './cards';

const weekCard = 2;
const monthCard = 3;

export const recharge: Feature = {
  requests: [
    on(C2S_CREATE_ORDER_REQUEST, (player, { id }) => {
      const { account } = player;
      if (!(id in Rechargecfg)) return ErrorCode.ERROR_ORDER_CHECK;
      const orderId = `${account.id}-${Object.keys(account.orders).length + 1}`;
      account.orders[orderId] = { product: id, paid: false };
      player.send(S2C_CREATE_ORDER_RESPONSE, { orderId });
    }),

    on(C2S_RECHARGE_IOS_REQUEST, (player, { orderId }) => {
      if (!Object.hasOwn(player.account.orders, orderId)) return ErrorCode.ERROR_RECEIPT;
      deliver(player, orderId);
    }),
  ],

  entry(player) {
    const { account } = player;
    const products = new Set(paidProducts(account));
    const list = [...products].map((tid) => ({ tid, num: purchases(account, tid) }));
    player.send(S2C_RECHARGE_LIST_RESPONSE, { list });
  },
};

export function findOrder(world: World, orderId: string): { price: string; paid: boolean } | undefined {
  const order = ownerOf(world, orderId)?.orders[orderId];
  if (!order) return undefined;
  const { price, currency } = Rechargecfg[order.product];
  return { price: `${price} ${currency}`, paid: order.paid };
}

/** False when there is no such order. */
export function pay(world: World, orderId: string): boolean {
  const owner = ownerOf(world, orderId);
  if (owner) deliver(reach(world, owner), orderId);
  return owner !== undefined;
}

function ownerOf(world: World, orderId: string): Account | undefined {
  return [...world.accounts.values()].find(({ orders }) => Object.hasOwn(orders, orderId));
}

/** A receipt can come twice, for the client sends it until it hears of the success; the goods come once. */
function deliver(player: Player, orderId: string): void {
  const order = player.account.orders[orderId];
  if (!order.paid) {
    order.paid = true;
    const { type, types, ids, count, double } = Rechargecfg[order.product];
    const num = purchases(player.account, order.product);
    player.send(S2C_RECHARGE_INFO_RESPONSE, { info: { tid: order.product, num } });
    if (type === weekCard) addCard(player, 'week', 7);
    else if (type === monthCard) addCard(player, 'month', 30);
    else {
      const times = double && num === 1 ? 2 : 1;
      trade(player, {
        gain: zip(types, ids, count).map((goods) => ({ ...goods, count: goods.count * times })),
      });
    }
  }
  player.send(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId });
}

function paidProducts(account: Account): number[] {
  return Object.values(account.orders)
    .filter((order) => order.paid)
    .map((order) => order.product);
}

/** A product is the same at every payment service, and so is its count. */
function purchases(account: Account, product: number): number {
  const { name } = Rechargecfg[product];
  return paidProducts(account).filter((paid) => Rechargecfg[paid].name === name).length;
}
