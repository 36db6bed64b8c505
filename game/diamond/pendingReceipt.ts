/**
 * Purchases that the phone's own store has completed. The player has paid for them, so each is kept on the device
 * until the server has delivered its order, or has refused it.
 *
 * A receipt doesn't name its order, and the store says nothing of a payment that was called off. So a receipt goes out
 * under the newest order that has none, and if the server refuses it there, under the other open orders in turn.
 */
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
}

/** After so many milliseconds without an answer a receipt goes out again: once by itself, then with the top menu. */
const patience = 20_000;
/** Orders whose payment was called off stay open for ever, so only the newest are kept. */
const mostOpenOrders = 5;

/** The proofs that the store has reported since the login: one that it reports twice pays one order. */
const reported = new Set<string>();
/** When each proof last went out on this connection. */
const handedIn = new Map<string, number>();
/** How many receipts the server has refused since the last one went out; it doesn't say which. */
let refusals = 0;

const receiptsKey = () => `${userDataModel.model.id}ios`;
const ordersKey = () => `${userDataModel.model.id}iosOrder`;

/** For every login. */
export function registReceipts(): void {
  reported.clear();
  registEvent('applePurchase', handedIn, sendPendingReceipt);
  registEvent('sessionEnded', handedIn, handedIn.clear);
  registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, handedIn, countRefusal);
}

/** The receipt may come only after the game has been started again. One that is already here isn't this order's. */
export function expectReceipt(orderId: string): void {
  globalData.GlobalData_AppReceipts = [];
  storeOpenOrders([orderId, ...openOrders()].slice(0, mostOpenOrders));
}

/** Keeps those that are new, and sends all that wait; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  if (openOrders().length > 0) for (const proof of globalData.GlobalData_AppReceipts.splice(0)) keep(proof);
  const receipts = stored();
  // What can't be read is dropped with this.
  store(receipts);
  for (const receipt of receipts) send(receipt);
}

export function forgetReceipt(orderId: string): void {
  storeOpenOrders(openOrders().filter((open) => open !== orderId));
  store(stored().filter(({ order_id }) => order_id !== orderId));
  tryOtherOrders();
}

function keep(proof: string): void {
  if (!proof || reported.has(proof) || isStored(proof)) return;
  reported.add(proof);
  const receipts = stored();
  const open = openOrders();
  const free = open.filter((order) => !receipts.some(({ order_id }) => order_id === order));
  store([...receipts, ...under([...new Set([...free, ...open])], proof, heartbeatHandler._stime)]);
  platform.clock.after(patience, () => {
    if (!isStored(proof)) return;
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('touch_unanswered'));
    handedIn.delete(proof);
    sendPendingReceipt();
  });
}

function send({ order_id, args1, _stime }: Receipt): void {
  const now = platform.clock.now();
  if (network._sock?.state !== 'open' || now < (handedIn.get(args1) ?? -Infinity) + patience) return;
  handedIn.set(args1, now);
  refusals = 0;
  rechargeHandler.C2S_RECHARGE_IOS_REQUEST(String(order_id), args1, _stime);
}

function countRefusal({ errorCode }: ServerError): void {
  if (errorCode !== ErrorCode.ERROR_RECEIPT) return;
  refusals += 1;
  tryOtherOrders();
}

/** Only when there are as many refusals as receipts is it known that each was refused. */
function tryOtherOrders(): void {
  const receipts = stored();
  if (refusals < receipts.length || receipts.some(({ args1 }) => !handedIn.has(args1))) return;
  const isOpen = (order: string) => openOrders().includes(order);
  store(
    receipts.flatMap(({ otherOrders = [], args1, _stime }) =>
      under(otherOrders.filter(isOpen), args1, _stime),
    ),
  );
  handedIn.clear();
  sendPendingReceipt();
}

/** A receipt for the first of these orders; none when no order is left. */
function under([order_id, ...others]: string[], args1: string, _stime: number): Receipt[] {
  return order_id ? [{ order_id, args1, _stime, otherOrders: others.length > 0 ? others : undefined }] : [];
}

/** The orders that the store was asked to pay and the server hasn't delivered, newest first. */
function openOrders(): string[] {
  return platform.storage.get(ordersKey())?.split('\n') ?? [];
}

function storeOpenOrders(orderIds: readonly string[]): void {
  if (orderIds.length === 0) platform.storage.remove(ordersKey());
  else platform.storage.set(ordersKey(), orderIds.join('\n'));
}

function isStored(proof: string): boolean {
  return stored().some(({ args1 }) => args1 === proof);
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
