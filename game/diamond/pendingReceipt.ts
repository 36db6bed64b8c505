/**
 * Purchases that the phone's own store has completed. The player has paid for them, so each is kept on the device
 * until the server has delivered its order, or has refused it and has had it once more.
 *
 * A receipt doesn't name its order, and the store says nothing of a payment that was called off. So a receipt goes out
 * under the newest open order, and if the server refuses it there, under the other open orders in turn.
 */
import { md5 } from 'js-md5';
import { platform } from '../../platform/platform';
import { registEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { network } from '../net/network';
import type { ServerError } from '../net/serverErrors';
import { userDataModel } from '../net/userDataModel';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { rechargeHandler } from './rechargeHandler';

interface Receipt {
  order_id: string;
  /** The store's proof. */
  args1: string;
  /** When it came, in seconds of the server's clock. */
  _stime: number;
  /** The orders under which it is still to be tried. */
  otherOrders?: string[];
  /** Under which order it went out first, where that was another. */
  firstOrder?: string;
  /** No order is left. The refusal may have been a passing one, so the top menu sends it one last time. */
  isRefused?: boolean;
}

/** After so many milliseconds without an answer a receipt goes out again: once by itself, then with the top menu. */
const patience = 20_000;
/** Orders whose payment was called off stay open for ever, so only the newest are kept; likewise the known proofs. */
const [mostOpenOrders, mostKnownProofs] = [5, 20];

/** When each proof last went out on this connection. */
const handedIn = new Map<string, number>();
/** How many receipts the server has refused since the last one went out; it doesn't say which. */
let refusals = 0;

const receiptsKey = () => `${userDataModel.model.id}ios`;
/** The orders that the store was asked to pay and the server hasn't delivered, newest first. */
const ordersKey = () => `${userDataModel.model.id}iosOrder`;
/** Digests of the proofs that the store has reported: one that it reports again, at any start, pays no second order. */
const knownKey = () => `${userDataModel.model.id}iosKnown`;

/** For every login. */
export function registReceipts(): void {
  registEvent('applePurchase', handedIn, sendPendingReceipt);
  registEvent('sessionEnded', handedIn, handedIn.clear);
  registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, handedIn, countRefusal);
}

/** The receipt may come only after the game has been started again. One that is already here isn't this order's. */
export function expectReceipt(orderId: string): void {
  globalData.GlobalData_AppReceipts = [];
  storeList(ordersKey(), [orderId, ...listAt(ordersKey())].slice(0, mostOpenOrders));
}

/** Keeps those that are new, and sends all that wait; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  if (listAt(ordersKey()).length > 0)
    for (const proof of globalData.GlobalData_AppReceipts.splice(0)) keep(proof);
  const receipts = stored();
  // Beside a receipt that waits, the refusal of a last try would be taken for that one's.
  const lastTries = receipts.every(({ isRefused }) => isRefused) ? receipts.filter(isDue) : [];
  // What can't be read is dropped with this.
  store(receipts.filter((receipt) => !lastTries.includes(receipt)));
  for (const receipt of [...lastTries, ...onePerOrder().filter(isDue)]) send(receipt);
}

/** The receipts that stood in line for the same order go on to their next. */
export function forgetReceipt(orderId: string): void {
  storeList(
    ordersKey(),
    listAt(ordersKey()).filter((open) => open !== orderId),
  );
  const isDelivered = ({ order_id }: Receipt) => order_id === orderId;
  const [_delivered, ...inLine] = waiting().filter(isDelivered);
  store([...stored().filter((receipt) => !isDelivered(receipt)), ...inLine.map(underNextOrder)]);
  tryOtherOrders();
}

function keep(proof: string): void {
  const known = listAt(knownKey());
  if (!proof || known.includes(md5(proof))) return;
  const [order_id, ...others] = listAt(ordersKey());
  const otherOrders = others.length > 0 ? others : undefined;
  store([...stored(), { order_id, args1: proof, _stime: heartbeatHandler._stime, otherOrders }]);
  storeList(knownKey(), [md5(proof), ...known].slice(0, mostKnownProofs));
  platform.clock.after(patience, () => {
    if (!waiting().some(({ args1 }) => args1 === proof)) return;
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_unanswered'));
    handedIn.delete(proof);
    sendPendingReceipt();
  });
}

function isDue({ args1 }: Receipt): boolean {
  return (
    network._sock?.state === 'open' && platform.clock.now() >= (handedIn.get(args1) ?? -Infinity) + patience
  );
}

function send({ order_id, args1, _stime }: Receipt): void {
  handedIn.set(args1, platform.clock.now());
  refusals = 0;
  rechargeHandler.C2S_RECHARGE_IOS_REQUEST(String(order_id), args1, _stime);
}

function countRefusal({ errorCode }: ServerError): void {
  if (errorCode !== ErrorCode.ERROR_RECEIPT) return;
  refusals += 1;
  tryOtherOrders();
}

/** Only when there are as many refusals as receipts under way is it known that each was refused. */
function tryOtherOrders(): void {
  const underWay = onePerOrder().filter(({ args1 }) => handedIn.has(args1));
  if (refusals >= underWay.length) {
    const others = stored().filter((receipt) => !underWay.some(({ args1 }) => args1 === receipt.args1));
    store([...others, ...underWay.map(underNextOrder)]);
  }
  for (const receipt of onePerOrder().filter(({ args1 }) => !handedIn.has(args1))) send(receipt);
}

function underNextOrder({
  order_id,
  args1,
  _stime,
  otherOrders = [],
  firstOrder = order_id,
}: Receipt): Receipt {
  const [next, ...others] = otherOrders.filter((order) => listAt(ordersKey()).includes(order));
  if (!next) return { order_id: firstOrder, args1, _stime, isRefused: true };
  handedIn.delete(args1);
  return { order_id: next, args1, _stime, otherOrders: others, firstOrder };
}

/** A success names only the order, so two receipts are never under way for the same. */
function onePerOrder(): Receipt[] {
  return waiting().filter(
    (receipt, _, all) => receipt === all.find(({ order_id }) => order_id === receipt.order_id),
  );
}

function waiting(): Receipt[] {
  return stored().filter(({ isRefused }) => !isRefused);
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

function stored(): Receipt[] {
  const text = platform.storage.get(receiptsKey());
  if (!text) return [];
  const receipts = parsed(text).filter((one): one is Receipt => Boolean(one?.order_id && one.args1));
  if (receipts.length === 0) gameLog(`an unreadable receipt, ${text.length} characters`);
  return receipts;
}

function parsed(text: string): (Partial<Receipt> | null)[] {
  try {
    return [JSON.parse(text)].flat();
  } catch {
    return [];
  }
}
