/** The player's friends, and the energy that goes to and fro. */
import { touch } from '../framework/touch';
import { FriendList, GiftList } from './friendDataModel';
import { friendHandler } from './friendHandler';

export class FriendPanel extends touch {
  argsPanelData(): void {
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.friends);
    // The answer fills collectRecordList, but also empties sendRecordList and rebuilds EnergyList
    // from the gifts received. Whoever needs the gifts given must therefore ask again with
    // GiftList.given before reading them.
    friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.received);
    this.show({ demo13: 1200005, demo14: 1200006, demo15: 1200007 });
  }

  actions = {
    demo13: () => this.go('friend/FriendListPanel'),
    demo14: () => this.go('friend/FriendSendEnergyPanel'),
    demo15: () => this.go('friend/FriendReceiveEnergyPanel'),
  };

  back = 'friend/FriendMainPanel';
}
