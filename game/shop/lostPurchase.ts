/**
 * A purchase in a shop sounds like a success as soon as it leaves, and may still be lost. After a lost connection the
 * next list of that shop tells whether it was; where nothing tells, the player hears that the outcome is unknown.
 */
import { platform, type Timer } from '../../platform/platform';
import type { ItemChange } from '../bag/itemKinds';
import { patience } from '../framework/waiting';
import { registEvent } from '../Manager/core/event';
import { GlobalTTSManager } from '../Manager/core/root';
import { mayAnswer } from '../net/answers';
import { type ServerError, unspoken } from '../net/serverErrors';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { asOfferedNow, type Offer, type ShopType } from './offers';

interface Purchase {
  /** As it stood when it was bought. */
  offer: Offer;
  limit: Timer;
  isCutOff?: boolean;
}

/** Those without an answer, oldest first. */
let underWay: Purchase[] = [];

export const lostPurchase = {
  /** For every login: another player's lists say nothing of the last one's purchases. */
  regist(): void {
    end(underWay);
    registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, lostPurchase, numbersChanged);
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, lostPurchase, refused);
    registEvent('sessionEnded', lostPurchase, connectionLost);
    for (const [list, arrived] of lists) registEvent(list, lostPurchase, arrived);
  },

  /** For a purchase that leaves now. */
  follow(offer: Offer): void {
    const limit = platform.clock.after(patience * 1000, () => {
      end([purchase]);
      tell('touch_unanswered');
    });
    const purchase = { offer: asOfferedNow(offer) ?? offer, limit };
    underWay.push(purchase);
  },
};

const lists = [
  [S2CMsgDefine.S2C_SHOP_COMMON_BUY_RESPONSE, () => listArrived('common')],
  [S2CMsgDefine.S2C_SHOP_TIMER_BUY_RESPONSE, () => listArrived('timer')],
  [S2CMsgDefine.S2C_SHOP_MYSTERY_INFO_RESPONSE, () => listArrived('mystery')],
  [S2CMsgDefine.S2C_SCORE_BOS_INFO_RESPONSE, () => listArrived('point')],
] as const;

function numbersChanged(change: ItemChange): void {
  if (mayAnswer(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, change)) endOldest();
}

function refused({ errorCode }: ServerError): void {
  if (!unspoken.includes(errorCode)) endOldest();
}

function connectionLost(): void {
  for (const purchase of underWay) purchase.isCutOff = true;
}

/** A count that has fallen, or goods that are gone, mean a new day: that list says nothing of the purchase. */
function listArrived(shop: ShopType): void {
  const risenBy = ({ offer }: Purchase) => (asOfferedNow(offer)?.curCount ?? -1) - offer.curCount;
  const ofShop = underWay.filter(({ offer }) => offer.shopType === shop);
  const cutOff = ofShop.filter(({ isCutOff }) => isCutOff);
  const missing = cutOff.filter((purchase) => risenBy(purchase) <= 0);
  end([...cutOff, ...ofShop.filter((purchase) => risenBy(purchase) > 0)]);
  if (missing.length === 0) return;
  tell(cutOff.every((purchase) => risenBy(purchase) === 0) ? 'recharge_dropped' : 'touch_unanswered');
}

function endOldest(): void {
  end(underWay.filter(({ isCutOff }) => !isCutOff).slice(0, 1));
}

function end(purchases: readonly Purchase[]): void {
  for (const { limit } of purchases) limit.cancel();
  underWay = underWay.filter((purchase) => !purchases.includes(purchase));
}

function tell(tag: 'recharge_dropped' | 'touch_unanswered'): void {
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(tag));
}
