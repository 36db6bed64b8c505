/** The four shops. */
import { saleAt } from '../config/ShopTimercfg';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { isPaymentClosed } from '../diamond/products';
import { type Texts, touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { mainHandler } from '../main/mainHandler';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { shopDataModel } from './shopDataModel';
import { pointsOwner } from './shopHandler';
import { timeLeft } from './timeLeft';

/**
 * Shows the four shops as a menu and leads on to the chosen one. Three open at once; the points
 * shop opens in two steps, since its button only sends a request and the response heard since
 * opening changes the screen. The limited-time entry is rewritten every second from an end time
 * that is worked out once, at opening.
 */
export class ShopMainPanel extends touch {
  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.store);
  }

  argsPanelData(): void {
    const endTime = endOfSale();
    // The points shop opens when the balance has come.
    this.hear(S2CMsgDefine.S2C_SCORE_BOS_RESPONSE, () => this.go('shop/ShopPointPanel'));
    this.everySecond(() => this.refresh({ demo15: saleTexts(endTime) }));
    this.show({ demo13: 1700001, demo14: 1700003, demo15: saleTexts(endTime), demo16: 1700033 });
  }

  actions = {
    demo13: () => this.go('shop/ShopCommonPanel'),
    demo14: () => this.go('shop/ShopMysteryPanel'),
    demo15: () => this.go('shop/ShopLimitedTimePanel'),
    demo16: () => {
      if (isPaymentClosed()) this.tell(2140006);
      else this.askServer(() => mainHandler.C2S_GET_SCORE_BOS_REQUEST(pointsOwner()));
    },
  };

  back = 'shop/MallActivityPanel';
}

/** 0 when there is no limited-time sale. */
function endOfSale(): number {
  // The server's list decides first: when it is empty, a sale that the table still dates as
  // running doesn't count.
  if (shopDataModel.timerShopInfo.length === 0) return 0;
  return commonUtils.ifHeld(saleAt(heartbeatHandler._stime)[0])?.endTime ?? 0;
}

function saleTexts(endTime: number): Texts | null {
  // With an end time of 1000 the texts are there at 999 and null at 1000. An end time of 0 gives
  // null from the start.
  return endTime > heartbeatHandler._stime ? { Label: 1700002, Label1: timeLeft(endTime) } : null;
}
