/**
 * Finds out which product an order id is for, before a phone is asked to pay it. The server's answer names no product,
 * and may be lost, late or doubled; an error doesn't say which request it ends, so here it ends none.
 *
 * While all orders that an answer may mean are for one product, there is no doubt. Otherwise the product is ordered
 * again, which costs nothing, until the other products' answers are either all there or can't be this one.
 */
import { platform, type Timer } from '../../platform/platform';
import type { RechargeRow } from '../config/Rechargecfg';
import { registEvent } from '../Manager/core/event';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { type ServerError, unspoken } from '../net/serverErrors';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { handOff, type Order } from './handOff';

/** In milliseconds: until a purchase is given up, and how long an answer is held back in case it is an overtaken one. */
const [patience, holdTime] = [20_000, 3000];
const screens = ['diamondMainPanel', 'monthCardPanel'];

interface Purchase {
  product: RechargeRow;
  send(): void;
  limit: Timer;
  hold?: Timer;
  /** An error has been spoken since the last answer: if no other answer comes, that was the refusal. */
  seemsRefused?: boolean;
}

/** What the player waits to pay: the product that he has chosen last. */
let wanted: Purchase | undefined;
/** The products ordered since every order last had its answer, oldest first, and how many answers have come. */
let ordered: RechargeRow[] = [];
let answers = 0;

export const orders = {
  /** By order id; nothing where the product is in doubt. */
  products: new Map<string, RechargeRow | undefined>(),
  /** What a payment service was asked for last: its reports name no order. */
  lastHandedOff: undefined as RechargeRow | undefined,

  /** For every login. A reconnect forgets nothing: an old order may be answered on the new connection. */
  regist(): void {
    endPurchase();
    [ordered, answers] = [[], 0];
    orders.products.clear();
    orders.lastHandedOff = undefined;
    registEvent('sessionEnded', orders, giveUp);
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, orders, noteError);
  },

  /** A desktop hands nothing off, and a server may count its order as paid: there it is never repeated. */
  place(product: RechargeRow, send: () => void): void {
    endPurchase();
    if (isPhone()) wanted = { product, send, limit: platform.clock.after(patience, giveUp) };
    ask({ product, send });
  },

  answered(order: Order): void {
    if (orders.products.has(order.order_id) || answers === ordered.length) return;
    const product = soleProduct(ordered);
    // Unless it was overtaken, the third answer is for the third order or a later one, whichever were lost.
    const unlessOvertaken = soleProduct(ordered.slice(answers));
    answers += 1;
    orders.products.set(order.order_id, product);
    if (!wanted) return;
    const { hold } = wanted;
    hold?.cancel();
    wanted.hold = undefined;
    wanted.seemsRefused = false;
    if (product) pay(order, product);
    else if (!unlessOvertaken || hold || answers === ordered.length) ask(wanted);
    else wanted.hold = platform.clock.after(holdTime, () => pay(order, unlessOvertaken));
  },
};

function ask({ product, send }: Pick<Purchase, 'product' | 'send'>): void {
  if (answers === ordered.length) [ordered, answers] = [[], 0];
  ordered.push(product);
  send();
}

function soleProduct(products: readonly RechargeRow[]): RechargeRow | undefined {
  return new Set(products).size === 1 ? products[0] : undefined;
}

/** Whoever has gone elsewhere is not asked for money out of the blue. */
function pay(order: Order, product: RechargeRow): void {
  if (!screens.some((screen) => UIManager.getInstance().getPanel(screen))) {
    giveUp();
    return;
  }
  endPurchase();
  orders.products.set(order.order_id, product);
  orders.lastHandedOff = product;
  handOff(order, product);
}

function noteError({ errorCode }: ServerError): void {
  if (wanted && !unspoken.includes(errorCode)) wanted.seemsRefused = true;
}

/** The sentence stays true: no answer is paid after it. A refusal has been told already. */
function giveUp(): void {
  if (wanted && !wanted.seemsRefused) GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('recharge_dropped'));
  endPurchase();
}

function endPurchase(): void {
  wanted?.limit.cancel();
  wanted?.hold?.cancel();
  wanted = undefined;
}
