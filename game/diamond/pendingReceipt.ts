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
  /** Under which it went out last, or will go out first. */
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
/** The proofs that wait for the next login. */
const resting = new Set<string>();
/** The proofs that have been tried under the newest order since the login; an earlier start may have ended in between. */
const triedUnderNewest = new Set<string>();

const receiptsKey = () => `${userDataModel.model.id}ios`;
/** The orders that the store was asked to pay and the server hasn't delivered, newest first. */
const ordersKey = () => `${userDataModel.model.id}iosOrder`;
/** Digests of the proofs that this player has tried, or that came when he had no order: the others are not his. */
const knownKey = () => `${userDataModel.model.id}iosKnown`;
/** Digests of the proofs that have paid an order, whoever's: the store may report them again at any start. */
const deliveredKey = 'iosDelivered';

/** For every login. */
export function registReceipts(): void {
  resting.clear();
  triedUnderNewest.clear();
  registEvent('applePurchase', resting, takeNewest);
  registEvent('sessionEnded', resting, forgetAnswer);
  whenAnotherEnters(resting, takeAll);
  registEvent('receiptRefused', resting, refused);
}

/** The receipt may come only after the game has been started again. */
export function expectReceipt(orderId: string): void {
  storeList(ordersKey(), [orderId, ...listAt(ordersKey())].slice(0, mostOpenOrders));
}

/** The store has just reported it. Older ones that still wait have come for another player. */
function takeNewest(): void {
  takeReceipts(-1).forEach(keep);
  sendPendingReceipt();
}

/** At the first login, or when another player enters. The menu sends them: there he hears what he gets. */
function takeAll(): void {
  forgetAnswer();
  takeReceipts().forEach(keep);
}

/** One at a time; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  const receipts = stored();
  const next = receipts.find(({ args1 }) => !resting.has(args1));
  if (!next || underWay || network._sock?.state !== 'open') return;
  // It stays in front, so that a new connection or start begins with the same: the old answer may still come.
  store([next, ...receipts.filter((other) => other !== next)]);
  underWay = platform.clock.after(latestMs, () => goOn((sent) => [sent]));
  if (next.order_id === listAt(ordersKey())[0]) triedUnderNewest.add(next.args1);
  rechargeHandler.C2S_RECHARGE_IOS_REQUEST(next.order_id, next.args1, next._stime);
}

/** Several may have been meant for this order; the one that was sent last under it has paid it. */
export function orderDelivered(orderId: string): void {
  const isMeant = ({ order_id }: Receipt) => order_id === orderId;
  const receipts = stored();
  const paid = receipts.find(isMeant);
  const others = receipts.filter((receipt) => receipt !== paid);
  store(others.flatMap((receipt) => (isMeant(receipt) ? underNextOrder(receipt) : receipt)));
  if (paid) remember(deliveredKey, paid.args1);
  storeList(
    ordersKey(),
    listAt(ordersKey()).filter((open) => open !== orderId),
  );
  if (paid === receipts[0]) forgetAnswer();
  sendPendingReceipt();
}

/** What isn't this player's waits for the next one. */
function keep(proof: string): void {
  const isUnderWay = stored().some(({ args1, refusedAt }) => args1 === proof && !refusedAt);
  if (!proof || isUnderWay || knows(deliveredKey, proof)) return;
  const [order_id] = listAt(ordersKey());
  const isAnothers = !order_id || knows(knownKey(), proof);
  remember(knownKey(), proof);
  if (isAnothers) {
    leaveReceipt(proof);
    return;
  }
  store([...stored(), { order_id, args1: proof, _stime: heartbeatHandler._stime }]);
  platform.clock.after(patienceMs, () => {
    if (!resting.has(proof) && stored().some(({ args1 }) => args1 === proof))
      GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_unanswered'));
  });
}

/** The player hears of a receipt once, when no order is left for it, and not again at each login. */
function refused(error: ServerError): void {
  const [sent] = underWay ? stored() : [];
  if (sent) goOn(underNextOrder);
  if (!sent || (resting.has(sent.args1) && !sent.refusedAt)) GlobalTTSManager.TTSShowTipsSpeak(textOf(error));
}

/**
 * Ends the turn of the receipt under way, which is the first in the list. What is left of it, under another order for
 * instance, goes behind the others: one that is refused again and again must not keep them waiting.
 */
function goOn(remains: (sent: Receipt) => Receipt[]): void {
  const [sent, ...others] = stored();
  store([...others, ...remains(sent)]);
  forgetAnswer();
  sendPendingReceipt();
}

function forgetAnswer(): void {
  underWay?.cancel();
  underWay = undefined;
}

/** Nothing when all have refused it for too long; the player has heard from the server why. */
function underNextOrder(receipt: Receipt): Receipt[] {
  const open = listAt(ordersKey());
  const next =
    open[open.indexOf(receipt.order_id) + 1] ?? (triedUnderNewest.has(receipt.args1) ? undefined : open[0]);
  if (next) return [{ ...receipt, order_id: next }];
  resting.add(receipt.args1);
  leaveReceipt(receipt.args1);
  // The server's clock may not be known yet.
  const refusedAt = receipt.refusedAt || heartbeatHandler._stime;
  if (heartbeatHandler._stime - refusedAt > longestRefusal) return [];
  return [{ ...receipt, order_id: open[0] ?? receipt.order_id, refusedAt }];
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
  return platform.storage.get(key)?.split('\n') ?? [];
}

function storeList(key: string, list: readonly string[]): void {
  if (list.length === 0) platform.storage.remove(key);
  else platform.storage.set(key, list.join('\n'));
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
