/** Second thoughts about somebody who was blocked. */
import { FriendPanelEnum } from '../FriendPanelEnum';
import { friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { asEntry } from '../players';
import { PlayerMenu } from './playerMenu';

export class FriendBlockingOperationPanel extends PlayerMenu {
  protected readonly labels = { demo15: 1200016, demo13: 1200047, demo14: 1200056 };

  actions = {
    demo15: () => this.askForProfile(),
    demo13: () => (friendDataModel.isMyLimit() ? this.tell(1200048) : this.askToUnblock()),
    demo14: () => this.unblock(),
  };

  back = FriendPanelEnum.FRIEND_BLACK_LIST;

  /** A block doesn't end a friendship. Whoever was no friend is gone again with the next list. */
  private unblock(): void {
    friendHandler.C2S_UNBLACK_FRIEND_REQUEST(this.player.id);
    if (friendDataModel.removeFromBlackList(this.player.id)) friendDataModel.addFriend(asEntry(this.player));
    this.onSlideUp();
  }
}
