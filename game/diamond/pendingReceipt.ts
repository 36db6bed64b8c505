/**
 * Purchases that the phone's own store has completed. The player has paid for them, so each is kept on the device
 * until the server has said that it has delivered that very order.
 */
import { platform, type Socket } from '../../platform/platform';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { network } from '../net/network';
import { userDataModel } from '../net/userDataModel';
import { rechargeHandler } from './rechargeHandler';

interface Receipt {
  order_id: string;
  /** The store's proof. */
  args1: string;
  /** When it came, in seconds of the server's clock. */
  _stime: number;
}

/** On which connection each has gone out: a second time on the same would bring the same answer. */
const handedIn = new Map<string, Socket>();

const receiptsKey = () => `${userDataModel.model.id}ios`;
const orderKey = () => `${userDataModel.model.id}iosOrder`;

/** A receipt doesn't name its order, and may come only after the game has been started again. */
export function expectReceipt(orderId: string): void {
  platform.storage.set(orderKey(), orderId);
}

/** Keeps those that are new, and sends all that wait; the server delivers an order once, however often it hears of it. */
export function sendPendingReceipt(): void {
  const receipts = [...stored(), ...arrived()];
  store(receipts);
  for (const receipt of receipts) send(receipt);
}

export function forgetReceipt(orderId: string): void {
  store(stored().filter(({ order_id }) => order_id !== orderId));
}

function arrived(): Receipt[] {
  const order_id = platform.storage.get(orderKey());
  if (!order_id) return [];
  const proofs = globalData.GlobalData_AppReceipts.splice(0).filter(Boolean);
  return proofs.map((args1) => ({ order_id, args1, _stime: heartbeatHandler._stime }));
}

function send({ order_id, args1, _stime }: Receipt): void {
  const line = network._sock;
  if (line?.state !== 'open' || handedIn.get(args1) === line) return;
  handedIn.set(args1, line);
  rechargeHandler.C2S_RECHARGE_IOS_REQUEST(String(order_id), args1, _stime);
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
