/** Asks before a blocked player is unblocked and asked to be a friend. */
import { touch } from '../../framework/touch';
import { letBeHeard } from '../../Manager/core/speech/speech';
import { FriendPanelEnum } from '../FriendPanelEnum';
import { friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import type { KnownPlayer } from '../players';

export class ConfirmFriendPanel extends touch {
  private blockedId = 0;

  argsPanelData({ message, friendData }: { message: string; friendData: KnownPlayer }): void {
    this.blockedId = friendData.id;
    this.show({ itemdetails: message, confirm: 1300039 });
    // A server may say at once that the request has been sent.
    letBeHeard();
  }

  actions = {
    confirm: () => {
      friendHandler.C2S_UNBLACK_FRIEND_REQUEST(this.blockedId);
      friendDataModel.removeFromBlackList(this.blockedId);
      friendHandler.C2S_ADD_FRIEND_REQUEST(this.blockedId);
      this.go(this.back);
    },
  };

  back = FriendPanelEnum.FRIEND_BLACK_LIST;
}
