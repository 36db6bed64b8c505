/**
 * A purchase sounds like a success as soon as it leaves, and may still be lost with the connection. Whether it was,
 * only the lists of the next entry tell.
 */
import { registEvent } from '../Manager/core/event';
import { GlobalTTSManager } from '../Manager/core/root';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

/** The last purchase, until it is answered. */
let underWay: { buyer?: number; hasArrived(): boolean } | undefined;
/** The one that was under way when the connection ended. */
let inDoubt: typeof underWay;

export const lostPurchase = {
  regist(): void {
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, lostPurchase, answered);
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, lostPurchase, answered);
    registEvent('sessionEnded', lostPurchase, cutOff);
    registEvent(S2CMsgDefine.S2C_SCORE_BOS_INFO_RESPONSE, lostPurchase, lastListArrived);
  },

  /** For a purchase that leaves now; `bought` reads its count from the lists. */
  follow(bought: () => number | undefined): void {
    const before = bought() ?? 0;
    underWay = { buyer: userDataModel.model.id, hasArrived: () => (bought() ?? 0) > before };
  },
};

function answered(): void {
  underWay = undefined;
}

function cutOff(): void {
  inDoubt ??= underWay;
  underWay = undefined;
}

/** An entry brings the list of the points shop after those of the other three. */
function lastListArrived(): void {
  const isLost = inDoubt && inDoubt.buyer === userDataModel.model.id && !inDoubt.hasArrived();
  inDoubt = undefined;
  if (isLost) GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('recharge_dropped'));
}
