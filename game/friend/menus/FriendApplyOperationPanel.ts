/** The player's answer to somebody who wants to be his friend. */
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { FriendPanelEnum } from '../FriendPanelEnum';
import { friendDataModel } from '../friendDataModel';
import { Agree, friendHandler } from '../friendHandler';
import { asEntry } from '../players';
import { PlayerMenu } from './playerMenu';

export class FriendApplyOperationPanel extends PlayerMenu {
  protected readonly labels = { demo13: 1200016, demo14: 1200052, demo15: 1200053, demo16: 1200015 };
  /** The panel stays while the outcome is spoken, but an application is answered only once. */
  private decision: 'accept' | 'refuse' | 'block' | null = null;

  actions = {
    demo13: () => this.askForProfile(),
    demo14: () => (friendDataModel.isMyLimit() ? this.tell(1200048) : this.decide('accept')),
    demo15: () => this.decide('refuse'),
    demo16: () => this.decide('block'),
  };

  back(): void {
    friendDataModel.resetPanelStack();
    this.go(FriendPanelEnum.FRIEND_APPLY_LIST);
  }

  override onDestroy(): void {
    super.onDestroy();
    friendDataModel.resetPanelStack();
  }

  protected override opened(): void {
    this.decision = null;
    this.hear(S2CMsgDefine.S2C_AGREE_FRIEND_RESPONSE, () => {
      // A server may confirm a refusal in the same words, and late for the applicant before.
      if (this.decision === 'accept') friendDataModel.addFriend(asEntry(this.player));
    });
  }

  private decide(decision: keyof typeof decisions): void {
    if (this.decision) return;
    this.decision = decision;
    this.speakThenGo(decisions[decision](this.player.id), FriendPanelEnum.FRIEND_APPLY_LIST);
  }
}

/** Each tells the server, and answers what the player is told. */
const decisions = {
  accept(id: number): number {
    const wasBlocked = friendDataModel.isInBlackList(id);
    if (wasBlocked) {
      friendHandler.C2S_UNBLACK_FRIEND_REQUEST(id);
      friendDataModel.removeFromBlackList(id);
    } else friendDataModel.decreaseApplyNums();
    friendHandler.C2S_AGREE_FRIEND_REQUEST(id, Agree.accept);
    return wasBlocked ? 1200050 : 1200054;
  },

  refuse(id: number): number {
    friendHandler.C2S_AGREE_FRIEND_REQUEST(id, Agree.refuse);
    friendDataModel.decreaseApplyNums();
    return 1200055;
  },

  block(id: number): number {
    friendHandler.C2S_BLACK_FRIEND_REQUEST(id);
    return 1200023;
  },
};
