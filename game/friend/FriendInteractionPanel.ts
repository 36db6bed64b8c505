/** Those who may become friends. */
import { touch } from '../framework/touch';
import { friendDataModel } from './friendDataModel';

export class FriendInteractionPanel extends touch {
  argsPanelData(): void {
    // The mark stands for applyNums above 0. Each notice of an application raises that count, and
    // the list of received applications sets it to its own length.
    this.mark('demo14', friendDataModel.checkNewInvite(), 2150044);
    this.show({ demo13: 1200040, demo14: 1200041, demo15: 1200042 });
  }

  actions = {
    demo13: () => this.go('friend/FriendPlayerListPanel'),
    demo14: () => this.go('friend/FriendApplyListPanel'),
    demo15: () => this.go('friend/FriendSendApplyListPanel'),
  };

  back = 'friend/FriendMainPanel';
}
