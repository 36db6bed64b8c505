/**
 * Purchases that the phone's own store has completed. The player has paid for them, so each is kept on the device
 * until the server has delivered its order.
 *
 * A receipt doesn't name its order, the store says nothing of a payment that was called off, and a refusal doesn't
 * name what it refuses. So one receipt is under way at a time: under the newest open order and, refused there, under
 * the others in turn. If all refuse it, they may do so only in passing, and it is tried again on each new connection,
 * for some days; or another player of this phone has paid, so he tries it, too.
 */
import { md5 } from 'js-md5';
import { platform, type Timer } from '../../platform/platform';
import { patience } from '../framework/waiting';
import { leaveReceipt, takeReceipts } from '../Manager/core/appReceipts';
import { registEvent } from '../Manager/core/event';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { network } from '../net/network';
import { type ServerError, textOf } from '../net/serverErrors';
import { userDataModel } from '../net/userDataModel';
import { getStringByTag } from '../texts/stringGet';

interface Receipt {
  /** Under which it went out last, or will go out first. */
  order_id: string;
  /** The store's proof. */
  args1: string;
  /** When it came, in seconds of the server's clock. */
  _stime: number;
  /** When every order had refused it for the first time, by the same clock. */
  refusedAt?: number;
}

/** In milliseconds, until an answer can't come any more. */
export const latestMs = 70_000;
/** In seconds: a server that refuses for so long doesn't do so in passing. */
const longestRefusal = 3 * 86_400;
/** Orders whose payment was called off stay open for ever, so only the newest are kept; likewise the known proofs. */
const [mostOpenOrders, mostKnownProofs] = [50, 20];

/** Sends a receipt to the server. */
let handIn: (orderId: string, receipt: string, timestamp: number) => void;
/** Runs while the first of the stored receipts is under way. */
let underWay: Timer | undefined;
/** Each order with a proof that hasn't paid it, as far as is known on this connection. */
const ruledOut = new Set<string>();

const receiptsKey = () => `${userDataModel.model.id}ios`;
/** The orders that the store was asked to pay and the server hasn't delivered, newest first. */
const ordersKey = () => `${userDataModel.model.id}iosOrder`;
/** Digests of the proofs that this player has tried, or that came when he had no order: he takes them only once. */
const knownKey = () => `${userDataModel.model.id}iosKnown`;
/** Digests of the proofs that have paid an order, whoever's: the store may report them again at any start. */
const deliveredKey = 'iosDelivered';

/** For every login. */
export function registReceipts(send: typeof handIn): void {
  handIn = send;
  registEvent('applePurchase', ruledOut, purchaseReported);
  registEvent('sessionEnded', ruledOut, beginAnew);
  registEvent('playerChanged', ruledOut, playerEntered);
  registEvent('receiptRefused', ruledOut, refused);
}

/** The receipt may come only after the game has been started again. */
export function expectReceipt(orderId: string): void {
  // No receipt that has already come is meant.
  for (const { args1 } of stored()) ruledOut.add(orderId + args1);
  storeList(ordersKey(), [orderId, ...openOrders()].slice(0, mostOpenOrders));
}

function purchaseReported(): void {
  takeReceipts().forEach(keep);
  sendPendingReceipt();
}

/**
 * No answer comes on another connection. And what was refused is tried again without a new start, for a phone may keep
 * the game open for days.
 */
function beginAnew(): void {
  ruledOut.clear();
  forgetAnswer();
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
  platform.clock.after(patience * 1000, () => {
    if (isPending()) GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_unanswered'));
  });
}

/** One at a time; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  const receipts = stored();
  const next = receipts.find(orderFor);
  if (!next || underWay || network._sock?.state !== 'open') return;
  const sent = { ...next, order_id: orderFor(next) };
  // It stays in front, so that a new connection or start begins with the same: the old answer may still come.
  store([sent, ...receipts.filter((other) => other !== next)]);
  underWay = platform.clock.after(latestMs, goOn);
  handIn(sent.order_id, sent.args1, sent._stime);
}

/** Several may have gone out under this order; the one that was sent last has paid it. */
export function orderDelivered(orderId: string): void {
  const orders = openOrders();
  // What has gone out twice, as after a cut, is confirmed twice; that pays for no other receipt.
  if (!orders.includes(orderId)) return;
  const receipts = stored();
  const paid = receipts.find(({ order_id }) => order_id === orderId);
  if (paid) remember(deliveredKey, paid.args1);
  storeList(
    ordersKey(),
    orders.filter((open) => open !== orderId),
  );
  store(receipts.filter((receipt) => receipt !== paid).flatMap(whatRemains));
  if (paid === receipts[0]) forgetAnswer();
  sendPendingReceipt();
}

/** The player hears of a receipt once, when no order is left for it, and not again at each connection. */
function refused(error: ServerError): void {
  if (!underWay) return;
  const [sent] = stored();
  ruledOut.add(sent.order_id + sent.args1);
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

/** The same as last time, or else the newest; empty when all are ruled out. */
function orderFor({ order_id, args1 }: Receipt): string {
  const orders = openOrders().filter((order) => !ruledOut.has(order + args1));
  return orders.includes(order_id) ? order_id : (orders[0] ?? '');
}

/** What no order takes may be another player's; this one tries it again on each connection, for some days. */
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

function stored(): Receipt[] {
  const text = platform.storage.get(receiptsKey()) ?? '[]';
  try {
    return [JSON.parse(text)].flat().filter((one) => one?.order_id && one.args1);
  } catch {
    gameLog(`an unreadable receipt, ${text.length} characters`);
    return [];
  }
}
