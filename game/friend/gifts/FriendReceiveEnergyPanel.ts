/** Collects all the energy that friends have given today. */
import { touch } from '../../framework/touch';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { GiftList } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { collectFromFriends } from './allAtOnce';

/**
 * Collects in two steps: demo13 asks the server for the list of received gifts, and its answer
 * starts collectFromFriends, which thus works on a list that has just come.
 */
export class FriendReceiveEnergyPanel extends touch {
  argsPanelData(): void {
    // The same message also brings the list of gifts given; the test on its number keeps that one
    // from setting off a collection.
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE,
      () => collectFromFriends(1200019),
      (list) => list === GiftList.received,
    );
    this.show({ demo13: 1200034, demo14: 1200033 });
  }

  actions = {
    demo13: () => this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.received)),
    demo14: () => this.go('friend/FriendReceiveEnergyLogsPanel'),
  };

  back = 'friend/FriendPanel';
}
