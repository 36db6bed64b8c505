/** Gives energy to all friends at once. */
import { touch } from '../../framework/touch';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { GiftList } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { giveToFriends } from './allAtOnce';

/**
 * Gives energy to the friends who still wait for it: demo13 asks for the list of gifts given, and
 * its answer hands over to giveToFriends, which sends the gifts one after another.
 */
export class FriendSendEnergyPanel extends touch {
  argsPanelData(): void {
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE,
      () => giveToFriends(1200032),
      (list) => list === GiftList.given,
    );
    this.show({ demo13: 1200030, demo14: 1200029 });
  }

  actions = {
    // A second press asks again, but giveToFriends ignores the answer while an earlier round is
    // still going out.
    demo13: () => this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.given)),
    demo14: () => this.go('friend/FriendSendEnergyLogPanel'),
  };

  back = 'friend/FriendPanel';
}
