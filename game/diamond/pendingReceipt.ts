/**
 * Purchases that the phone's own store has completed. The player has paid for them, so each is kept on the device
 * until the server has delivered its order.
 *
 * A receipt doesn't name its order, the store says nothing of a payment that was called off, and a refusal doesn't
 * name what it refuses. So one receipt is under way at a time: under the newest open order and, refused there, under
 * the others in turn. That may have been a passing refusal, so all this is tried again after each login, for some days;
 * or another player of this phone has paid, so he tries it, too.
 */
import { md5 } from 'js-md5';
import { platform, type Timer } from '../../platform/platform';
import { leaveReceipt, takeReceipts } from '../Manager/core/appReceipts';
import { registEvent } from '../Manager/core/event';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { network } from '../net/network';
import { type ServerError, textOf } from '../net/serverErrors';
import { userDataModel } from '../net/userDataModel';
import { whenAnotherEnters } from '../net/whenAnotherEnters';
import { getStringByTag } from '../texts/stringGet';
import { latestMs, patienceMs } from './orders';
import { rechargeHandler } from './rechargeHandler';

interface Receipt {
  /** The newest order that it can have paid: any later one was placed after the payment. */
  order_id: string;
  /** The store's proof. */
  args1: string;
  /** When it came, in seconds of the server's clock. */
  _stime: number;
  /** When every order had refused it for the first time, by the same clock. */
  refusedAt?: number;
}

/** In seconds: a server that refuses for so long doesn't do so in passing. */
const longestRefusal = 3 * 86_400;
/** Orders whose payment was called off stay open for ever, so only the newest are kept; likewise the known proofs. */
const [mostOpenOrders, mostKnownProofs] = [10, 20];

/** Runs while the first of the stored receipts is under way. */
let underWay: Timer | undefined;
/** What has been refused since the login: each order with the proof. */
const refusals = new Set<string>();

const receiptsKey = () => `${userDataModel.model.id}ios`;
/** The orders that the store was asked to pay and the server hasn't delivered, newest first. */
const ordersKey = () => `${userDataModel.model.id}iosOrder`;
/** Digests of the proofs that this player has tried, or that came when he had no order: he takes them only once. */
const knownKey = () => `${userDataModel.model.id}iosKnown`;
/** Digests of the proofs that have paid an order, whoever's: the store may report them again at any start. */
const deliveredKey = 'iosDelivered';

/** For every login. */
export function registReceipts(): void {
  refusals.clear();
  registEvent('applePurchase', refusals, purchaseReported);
  registEvent('sessionEnded', refusals, forgetAnswer);
  whenAnotherEnters(refusals, playerEntered);
  registEvent('receiptRefused', refusals, refused);
}

/** The receipt may come only after the game has been started again. */
export function expectReceipt(orderId: string): void {
  storeList(ordersKey(), [orderId, ...openOrders()].slice(0, mostOpenOrders));
}

function purchaseReported(): void {
  takeReceipts().forEach(keep);
  sendPendingReceipt();
}

/** The menu sends them: there he hears what he gets. */
function playerEntered(): void {
  forgetAnswer();
  takeReceipts().forEach(keep);
}

/** What isn't this player's waits for the next one. */
function keep(proof: string): void {
  const isPending = () => stored().some(({ args1, refusedAt }) => args1 === proof && !refusedAt);
  if (!proof || isPending() || knows(deliveredKey, proof)) return;
  const [order_id] = openOrders();
  const isAnothers = !order_id || knows(knownKey(), proof);
  remember(knownKey(), proof);
  if (isAnothers) {
    leaveReceipt(proof);
    return;
  }
  store([...stored(), { order_id, args1: proof, _stime: heartbeatHandler._stime }]);
  platform.clock.after(patienceMs, () => {
    if (isPending()) GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_unanswered'));
  });
}

/** One at a time; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  const receipts = stored();
  const next = receipts.find(orderFor);
  if (!next || underWay || network._sock?.state !== 'open') return;
  // It stays in front, so that a new connection or start begins with the same: the old answer may still come.
  store([next, ...receipts.filter((other) => other !== next)]);
  underWay = platform.clock.after(latestMs, goOn);
  rechargeHandler.C2S_RECHARGE_IOS_REQUEST(orderFor(next), next.args1, next._stime);
}

/** The receipt that was sent last has paid it. */
export function orderDelivered(orderId: string): void {
  const open = openOrders();
  const [paid, ...others] = stored();
  if (!paid || !open.includes(orderId)) return;
  remember(deliveredKey, paid.args1);
  storeList(
    ordersKey(),
    open.filter((other) => other !== orderId),
  );
  store(others.flatMap(whatRemains));
  forgetAnswer();
  sendPendingReceipt();
}

/** The player hears of a receipt once, when no order is left for it, and not again at each login. */
function refused(error: ServerError): void {
  if (!underWay) return;
  const [sent] = stored();
  refusals.add(orderFor(sent) + sent.args1);
  if (!orderFor(sent) && !sent.refusedAt) GlobalTTSManager.TTSShowTipsSpeak(textOf(error));
  goOn();
}

/** The receipt under way goes behind the others: one that is refused again and again must not keep them waiting. */
function goOn(): void {
  const [sent, ...others] = stored();
  store([...others, ...whatRemains(sent)]);
  forgetAnswer();
  sendPendingReceipt();
}

function forgetAnswer(): void {
  underWay?.cancel();
  underWay = undefined;
}

/** The newest order that it can have paid and that hasn't refused it since the login; empty when there is none. */
function orderFor({ order_id, args1 }: Receipt): string {
  const open = openOrders();
  const older = open.slice(Math.max(0, open.indexOf(order_id)));
  return older.find((order) => !refusals.has(order + args1)) ?? '';
}

/**
 * A receipt that no order takes may be another player's. This one also goes on trying it for some days, then under
 * later orders, too: a server that doesn't compare may have delivered the right one for another receipt.
 */
function whatRemains(receipt: Receipt): Receipt[] {
  if (orderFor(receipt)) return [receipt];
  leaveReceipt(receipt.args1);
  const [order_id] = openOrders();
  // The server's clock may not be known yet.
  const refusedAt = receipt.refusedAt || heartbeatHandler._stime;
  const isOver = !order_id || heartbeatHandler._stime - refusedAt > longestRefusal;
  return isOver ? [] : [{ ...receipt, order_id, refusedAt }];
}

function openOrders(): string[] {
  // Earlier versions kept an order only with its receipt.
  if (platform.storage.get(ordersKey()) === null) return stored().map(({ order_id }) => order_id);
  return listAt(ordersKey());
}

function knows(key: string, proof: string): boolean {
  return listAt(key).includes(md5(proof));
}

function remember(key: string, proof: string): void {
  const digest = md5(proof);
  const others = listAt(key).filter((other) => other !== digest);
  storeList(key, [digest, ...others].slice(0, mostKnownProofs));
}

function listAt(key: string): string[] {
  return platform.storage.get(key)?.split('\n').filter(Boolean) ?? [];
}

function storeList(key: string, list: readonly string[]): void {
  platform.storage.set(key, list.join('\n'));
}

/** One receipt is stored as itself, several as a list. */
function store(receipts: readonly Receipt[]): void {
  if (receipts.length === 0) platform.storage.remove(receiptsKey());
  else platform.storage.set(receiptsKey(), JSON.stringify(receipts.length === 1 ? receipts[0] : receipts));
}

/** Without those that have paid another player's order meanwhile. */
function stored(): Receipt[] {
  const text = platform.storage.get(receiptsKey()) ?? '[]';
  try {
    const receipts: Receipt[] = [JSON.parse(text)].flat();
    return receipts.filter((one) => one?.order_id && one.args1 && !knows(deliveredKey, one.args1));
  } catch {
    gameLog(`an unreadable receipt, ${text.length} characters`);
    return [];
  }
}
