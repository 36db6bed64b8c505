/** Orders for real money. They are paid on a page of this server, or with a receipt from the device. */
import { randomUUID } from 'node:crypto';
import { Rechargecfg, type RechargeRow } from '../../game/config/Rechargecfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  S2C_CREATE_ORDER_RESPONSE,
  S2C_RECHARGE_INFO_RESPONSE,
  S2C_RECHARGE_LIST_RESPONSE,
  S2C_RECHARGE_SUCCESS_RESPONSE,
} from '../../game/proto/MessageRecharge_pb';
import type { Account } from '../accounts/account';
import { type Feature, on } from '../feature';
import { diamonds } from '../goods/goods';
import { Reason, trade } from '../goods/trade';
import { type Player, reach } from '../player';
import type { World } from '../world';
import { addCard, type CardKind } from './cards';

/** By the type of their product. */
const cards: Record<number, { kind: CardKind; days: number; diamonds: number } | undefined> = {
  2: { kind: 'week', days: 7, diamonds: 60 },
  3: { kind: 'month', days: 30, diamonds: 300 },
};
const diamondsForPoint = 10;

export const recharge: Feature = {
  requests: [
    on(C2S_CREATE_ORDER_REQUEST, (player, { id }) => {
      const { account } = player;
      if (!(id in Rechargecfg)) return ErrorCode.ERROR_ORDER_CHECK;
      // Whoever knows an order's id can pay the order, so nobody must be able to guess the id.
      const orderId = randomUUID();
      account.orders[orderId] = { product: id, paid: false };
      player.send(S2C_CREATE_ORDER_RESPONSE, { orderId, googleorderno: orderId });
      if (player.isOnDesktop && player.world.settings.desktopsPay) deliver(player, orderId);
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
    for (const [orderId, { isUnheard }] of Object.entries(account.orders))
      if (isUnheard) tellSuccess(player, orderId);
  },
};

export function findOrder(
  world: World,
  orderId: string,
): { card?: CardKind; count: number; price: string; paid: boolean } | undefined {
  const order = ownerOf(world, orderId)?.orders[orderId];
  if (!order) return undefined;
  const { type, count, price, currency } = Rechargecfg[order.product];
  return { card: cards[type]?.kind, count: count[0], price: `${price} ${currency}`, paid: order.paid };
}

/** False when there is no such order. Whoever presses twice on the page hears of one purchase. */
export function pay(world: World, orderId: string): boolean {
  const owner = ownerOf(world, orderId);
  if (owner && !owner.orders[orderId].paid) deliver(reach(world, owner), orderId);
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
    const num = purchases(player.account, order.product);
    player.send(S2C_RECHARGE_INFO_RESPONSE, { info: { tid: order.product, num } });
    handOver(player, Rechargecfg[order.product], num === 1);
  }
  tellSuccess(player, orderId);
}

/** Until it has surely arrived he is told at each entry: a payment page often costs a phone its connection. */
function tellSuccess(player: Player, orderId: string): void {
  const order = player.account.orders[orderId];
  order.isUnheard = true;
  player.send(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId });
  player.whenReceived(() => {
    order.isUnheard = undefined;
  });
}

function handOver(player: Player, { type, count, double }: RechargeRow, isFirst: boolean): void {
  const card = cards[type];
  const bought = card?.diamonds ?? count[0];
  player.account.points += Math.floor(bought / diamondsForPoint);
  // On a desktop the diamonds' screen says nothing of a success; the cards' screen tells whatever comes.
  const reason = player.isOnDesktop && !card ? Reason.gift : Reason.asked;
  trade(player, { gain: [diamonds(double && isFirst ? 2 * bought : bought)], reason });
  if (card) addCard(player, card.kind, card.days);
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
