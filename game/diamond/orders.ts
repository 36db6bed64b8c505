/**
 * Which product a phone is asked to pay. The server's answer to an order doesn't name it, and may be late or lost. So
 * as long as one may still come, nothing but the same product can be ordered: then whichever comes, it fits. It may
 * come on a new connection or even at a new start of the game, so the device keeps what is open.
 */
import { platform } from '../../platform/platform';
import { Rechargecfg, type RechargeRow } from '../config/Rechargecfg';
import * as commonUtils from '../Manager/core/commonUtils';
import { registEvent } from '../Manager/core/event';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import type { ServerError } from '../net/serverErrors';
import { userDataModel } from '../net/userDataModel';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { handOff, type Order } from './handOff';
import { latestMs } from './pendingReceipt';

const screens = ['diamondMainPanel', 'monthCardPanel'];

/** Whether the player still waits to pay what he has ordered. */
let isToPay = false;

export const orders = {
  /** By order id. */
  products: new Map<string, RechargeRow>(),
  /** What a payment service was asked for last: its reports name no order. */
  lastHandedOff: undefined as RechargeRow | undefined,

  /** For every login. What is open stays open, but is no longer paid. */
  regist(): void {
    isToPay = false;
    orders.products.clear();
    orders.lastHandedOff = undefined;
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, orders, refused);
  },

  /** A desktop hands nothing off, so there is nothing to remember. */
  place({ id }: RechargeRow, send: () => void): void {
    const open = openOrders();
    if (open.count > 0 && open.id !== id) {
      tell('touch_waiting');
      return;
    }
    if (isPhone()) {
      isToPay = true;
      keep(id, open.count + 1);
    }
    send();
  },

  /** Whoever has pressed twice pays once, and whoever has gone elsewhere isn't asked for money out of the blue. */
  answered(order: Order): void {
    const { id, count } = openOrders();
    if (count === 0 || orders.products.has(order.order_id)) return;
    const product = Rechargecfg[id];
    orders.products.set(order.order_id, product);
    endOne();
    if (!isToPay) return;
    isToPay = false;
    if (!isScreenOpen()) {
      tell('recharge_dropped');
      return;
    }
    orders.lastHandedOff = product;
    handOff(order, product);
  },

  /** An open screen tells him more. */
  tellDelivery(): void {
    if (!isScreenOpen()) tell(2150015);
  },
};

function isScreenOpen(): boolean {
  return screens.some((screen) => UIManager.getInstance().getPanel(screen));
}

/** Any other error may be about something else. */
function refused({ errorCode }: ServerError): void {
  if (errorCode === ErrorCode.ERROR_ORDER_CHECK) endOne();
}

function endOne(): void {
  const { id, count } = openOrders();
  if (count > 0) keep(id, count - 1);
}

const openKey = () => `${userDataModel.model.id}openOrders`;

function keep(id: number, count: number): void {
  platform.storage.set(openKey(), [id, count, platform.clock.now()].join(' '));
}

/** How many are open, and of which product. */
function openOrders(): { id: number; count: number } {
  const [id, count, changed] = (platform.storage.get(openKey()) ?? '').split(' ').map(Number);
  return { id, count: commonUtils.isRecent(changed, latestMs) ? count : 0 };
}

function tell(tag: string | number): void {
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(tag));
}
