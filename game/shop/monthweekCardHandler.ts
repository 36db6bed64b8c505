/** The two cards that the player can buy: for a month or a week they bring a gift a day, and comfort in battles. */
import { day } from '../config/numbers';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalTTSManager } from '../Manager/core/root';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { receive, request } from '../net/messages';
import {
  C2S_MONTH_CARD_GIFT_REQUEST,
  C2S_WEEK_CARD_GIFT_REQUEST,
  S2C_ROLE_CARD_INFO_RESPONSE,
} from '../proto/MessageItem_pb';
import { getStringByTag } from '../texts/stringGet';

export const monthweekCardHandler = {
  /** Until when each card holds, in seconds of the server's clock; 0 when it was never bought. */
  monthCardTimeout: 0,
  weekCardTimeout: 0,
  /** When its last gift was taken. */
  monthCardGiftTime: 0,
  weekCardGiftTime: 0,

  registAll(): void {
    receive(S2C_ROLE_CARD_INFO_RESPONSE, (cards) => {
      monthweekCardHandler.monthCardTimeout = cards.monthcardtimeout;
      monthweekCardHandler.weekCardTimeout = cards.weekcardtimeout;
      monthweekCardHandler.monthCardGiftTime = cards.monthcardgifttime;
      monthweekCardHandler.weekCardGiftTime = cards.weekcardgifttime;
    });
  },

  C2S_MONTH_CARD_GIFT_REQUEST(): void {
    onceADay(monthweekCardHandler.monthCardGiftTime, () => request(C2S_MONTH_CARD_GIFT_REQUEST));
  },

  C2S_WEEK_CARD_GIFT_REQUEST(): void {
    onceADay(monthweekCardHandler.weekCardGiftTime, () => request(C2S_WEEK_CARD_GIFT_REQUEST));
  },
};

/** A day that has begun counts whole; -1 for a card that doesn't run. */
export function getLeftDays(expiry: number): number {
  const seconds = expiry - heartbeatHandler._stime;
  return seconds > 0 ? Math.ceil(seconds / day) : -1;
}

function onceADay(lastGift: number, ask: () => void): void {
  if (!commonUtils.areTimestampsOnSameDay(lastGift, heartbeatHandler._stime)) ask();
  else GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(900048));
}
