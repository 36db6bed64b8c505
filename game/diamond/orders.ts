/**
 * Which product a phone is asked to pay. The server's answer to an order doesn't name it, and may be late or lost. So
 * as long as one may still come, nothing but the same product can be ordered: then whichever comes, it fits.
 */
import { platform, type Timer } from '../../platform/platform';
import type { RechargeRow } from '../config/Rechargecfg';
import { registEvent } from '../Manager/core/event';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import type { ServerError } from '../net/serverErrors';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { handOff, type Order } from './handOff';

/** In milliseconds: until the player hears that an answer is missing, and until it can't come any more. */
export const [patience, latest] = [25_000, 70_000];
const screens = ['diamondMainPanel', 'monthCardPanel'];

/** The orders that are not answered yet. */
let open: { product: RechargeRow; count: number; until: number; toPay?: Timer } | undefined;

export const orders = {
  /** By order id. */
  products: new Map<string, RechargeRow>(),
  /** What a payment service was asked for last: its reports name no order. */
  lastHandedOff: undefined as RechargeRow | undefined,

  /** For every login. A reconnect forgets nothing: an old order may be answered on the new connection. */
  regist(): void {
    open = undefined;
    orders.products.clear();
    orders.lastHandedOff = undefined;
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, orders, refused);
  },

  /** A desktop hands nothing off, so there is nothing to remember. */
  place(product: RechargeRow, send: () => void): void {
    const now = platform.clock.now();
    if (open && now >= open.until) open = undefined;
    if (open && open.product !== product) {
      tell('touch_waiting');
      return;
    }
    if (isPhone()) {
      open?.toPay?.cancel();
      const toPay = platform.clock.after(patience, () => tell('touch_unanswered'));
      open = { product, count: (open?.count ?? 0) + 1, until: now + latest, toPay };
    }
    send();
  },

  /** Whoever has pressed twice pays once, and whoever has gone elsewhere isn't asked for money out of the blue. */
  answered(order: Order): void {
    if (!open || orders.products.has(order.order_id)) return;
    const { product, toPay } = open;
    orders.products.set(order.order_id, product);
    toPay?.cancel();
    open.toPay = undefined;
    endOne();
    if (!toPay) return;
    if (!screens.some((screen) => UIManager.getInstance().getPanel(screen))) {
      tell('recharge_dropped');
      return;
    }
    orders.lastHandedOff = product;
    handOff(order, product);
  },
};

/** Any other error may be about something else. */
function refused({ errorCode }: ServerError): void {
  if (errorCode === ErrorCode.ERROR_ORDER_CHECK) endOne();
}

function endOne(): void {
  if (!open) return;
  open.count -= 1;
  if (open.count > 0) return;
  open.toPay?.cancel();
  open = undefined;
}

function tell(tag: string): void {
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(tag));
}
