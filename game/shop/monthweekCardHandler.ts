/** The two cards that the player can buy: for a month or a week they bring a gift a day, and comfort in battles. */
import { receive } from '../net/messages';
import { S2C_ROLE_CARD_INFO_RESPONSE } from '../proto/MessageItem_pb';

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
};
