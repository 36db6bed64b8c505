/** Passes an order to the service that takes the money for its product. A desktop has none. */
import { type RechargeRow, Service } from '../config/Rechargecfg';
import { globalData } from '../Manager/core/globalData';
import { callAndroid, callIos } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { userDataModel } from '../net/userDataModel';
import { getStringByTag } from '../texts/stringGet';
import { confirmed } from './diamondPopupPanel';
import { expectReceipt } from './pendingReceipt';

/** The server's answer to an order; each service needs its own part of it. */
export interface Order {
  order_id: string;
  nonceStr: string;
  timeStamp: string;
  sign: string;
  googleOrderNo: string;
}

const services: Record<number, (order: Order, product: RechargeRow) => void> = {
  [Service.page]: ({ order_id }, { platformId }) => {
    const address = `${globalData.GlobalData_Modify.xsollaPayUrl}${order_id}`;
    const open = () => callAndroid('openBrowser', address, String(platformId));
    if (open() === false) openAtNextPress(open);
  },
  [Service.google]: ({ order_id, googleOrderNo }, { platformId }) =>
    callAndroid('GoogleOnBuyProduct', String(platformId), googleOrderNo, order_id, false),
  [Service.rustore]: ({ order_id }, { platformId }) =>
    callAndroid('StartRustorePay', String(platformId), order_id),
  [Service.alipay]: ({ order_id }) => callAndroid('AlipaySubmitOrderfinal', order_id),
  [Service.wechat]: ({ order_id, nonceStr, timeStamp, sign }) =>
    callAndroid('WXPay', order_id, nonceStr, timeStamp, sign),
  [Service.apple]: payAtApple,
};

export function handOff(order: Order, product: RechargeRow): void {
  services[product.platform_type]?.(order, product);
}

/** Some browsers open a page only while they handle a press, and not when the server answers; a few never do. */
function openAtNextPress(open: () => unknown): void {
  UIManager.getInstance().openPanel('diamond/diamondPopupPanel', {
    // By sight nobody has asked him yet.
    yes: globalData.GlobalData_TouchExplor ? getStringByTag('GameSloganPanel1_hint') : undefined,
    hearAnswer(answer) {
      if (answer === confirmed && open() === false)
        GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('recharge_dropped'));
    },
  });
}

function payAtApple({ order_id }: Order, { platformId, price }: RechargeRow): void {
  const roleId = userDataModel.model.id ?? 0;
  const purchase = {
    rechargeCfgId: platformId,
    amount: String(price),
    serverId: 1,
    userid: order_id,
    roleId,
    uid: 1,
  };
  globalData.GlobalData_AppPayInfo = purchase;
  expectReceipt(order_id);
  callIos('IOS_LoginPay', 'IOSPay', ...Object.values(purchase));
}
