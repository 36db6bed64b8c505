/** To whom the player has given energy. */
import type { Texts } from '../../framework/touch';
import { getStringByTag } from '../../texts/stringGet';
import { friendDataModel, GiftList } from '../friendDataModel';
import { GiftLog } from './giftLog';

/**
 * Shows each gift given as a row, while GiftLog fetches the list and calls gifts and describe once
 * the matching answer is there.
 */
export class FriendSendEnergyLogPanel extends GiftLog {
  protected readonly kind = GiftList.given;
  protected readonly gifts = friendDataModel.getSendRecordList;
  protected readonly empty = 1200038;

  back = 'friend/FriendSendEnergyPanel';

  /**
   * Name and date stand apart in show1 and show2; Label1 holds both in one sentence, and the
   * layout keeps it unseen.
   */
  protected describe(name: string, date: string): Texts {
    return { show1: name, show2: date, Label1: getStringByTag(1200039, { num1: name, num2: date }) };
  }
}
