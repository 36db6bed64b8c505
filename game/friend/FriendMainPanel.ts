/** Where everything about other players begins. */
import { touch } from '../framework/touch';
import { FriendList, friendDataModel } from './friendDataModel';
import { friendHandler } from './friendHandler';

export class FriendMainPanel extends touch {
  argsPanelData(): void {
    // The screens behind this one leave blocked players out.
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.blocked);
    // This asks the same question as the mark in FriendInteractionPanel, where the button leads,
    // so the player can follow the mark from here down to the applications. Both must keep using
    // checkNewInvite, or the trail would break off halfway.
    this.mark('demo14', friendDataModel.checkNewInvite(), 2150044);
    this.show({ demo13: 1200001, demo15: 1200003, demo14: 1200002, demo16: 2150032 });
  }

  actions = {
    demo13: () => this.go('friend/FriendPanel'),
    demo15: () => this.go('friend/FriendBlockingListPanel'),
    demo14: () => this.go('friend/FriendInteractionPanel'),
    demo16: () => this.go('friend/FriendAddTestPanel'),
  };

  back = 'main/GameMainPanel';
}
