/** All ways to more energy: friends, the cards, and packs for diamonds. */
import { touch } from '../framework/touch';
import { FriendList, GiftList } from '../friend/friendDataModel';
import { friendHandler } from '../friend/friendHandler';
import { collectFromFriends, giveToFriends } from '../friend/gifts/allAtOnce';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { offerNextPack } from '../shop/packs';

/**
 * Opening the panel requests the friend list and fills five rows. The two gift rows work in two
 * steps: a tap asks the server for one gift list, and the gifts are sent or collected once that
 * list has arrived. The other three rows lead to a pack or to the card panel.
 */
export class energyMainPanel extends touch {
  argsPanelData(): void {
    // The answer's list tells which row asked: given comes from oneClickSend, received from
    // receiveSingle.
    this.hearOwnAnswer(S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE, (list) => {
      if (list === GiftList.given) giveToFriends(1200057);
      else if (list === GiftList.received) collectFromFriends(1200037);
    });
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.friends);
    this.show({
      receiveSingle: 1200034,
      oneClickSend: 1200030,
      energyPacket: 2150019,
      weekhCard: 2000007,
      montyhCard: 2000008,
    });
  }

  actions = {
    receiveSingle: () => this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.received)),
    oneClickSend: () => this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.given)),
    energyPacket: () => offerNextPack(this, 'energy'),
    // Both cards open the same panel; only the ending, _1 or _2, tells them apart.
    weekhCard: () => this.go('energy/monthCardPanel', { string: 'energy/energyMainPanel_1' }),
    montyhCard: () => this.go('energy/monthCardPanel', { string: 'energy/energyMainPanel_2' }),
  };

  back = 'main/GameMainPanel';
}
