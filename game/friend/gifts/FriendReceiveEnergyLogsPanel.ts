/** Who has given energy to the player. */
import type { Texts } from '../../framework/touch';
import { friendDataModel, GiftList } from '../friendDataModel';
import { GiftLog } from './giftLog';

/**
 * Lists the gifts of energy received, while GiftLog asks for the list, passes over answers of the
 * other kind and turns each record into a row through describe.
 */
export class FriendReceiveEnergyLogsPanel extends GiftLog {
  protected readonly kind = GiftList.received;
  protected readonly gifts = friendDataModel.getCollectRecordList;
  protected readonly empty = 1200035;

  back = 'friend/FriendReceiveEnergyPanel';

  protected describe(name: string, date: string): Texts {
    return { Label1: name, Label5: date };
  }
}
