/** What the player can do with somebody whom he has met in battle. */
import { FriendPanelEnum } from '../FriendPanelEnum';
import { StrangerMenu } from './strangerMenu';

export class FriendRecentOperationPanel extends StrangerMenu {
  protected readonly labels = { demo13: 1200016, demo14: 1200012, demo15: 1200047, demo16: 1200023 };

  actions = {
    demo13: () => this.askForProfile(),
    demo14: () => this.chat(),
    demo15: () => this.apply(),
    demo16: () => this.askBefore('block'),
  };

  back = FriendPanelEnum.FRIEND_PLAYER_LIST;
}
