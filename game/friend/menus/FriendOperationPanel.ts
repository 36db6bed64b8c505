/** What the player can do with one friend. */
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { friendDataModel, GiftList } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { giftsLeft } from '../gifts/allAtOnce';
import { PlayerMenu } from './playerMenu';

/**
 * Offers what can be done with one friend, of which a gift is the longest way. Pressing demo14
 * asks for the list of gifts given, and its answer runs give, which decides whether this friend
 * can get one. Only the answer to the gift itself makes the menu say how many are left.
 */
export class FriendOperationPanel extends PlayerMenu {
  protected readonly labels = {
    demo13: 1200012,
    demo14: 1200013,
    demo15: 1200014,
    demo16: 1200015,
    demo17: 1200016,
  };
  /**
   * Set before the gift is sent, so that the number told doesn't hang on when the model counts the
   * gift.
   */
  private leftAfterGift = 0;

  actions = {
    demo13: () => this.chat(),
    demo14: () => this.askServer(() => friendHandler.C2S_SEND_ENERGY_LIST_REQUEST(GiftList.given)),
    demo15: () => this.askBefore('delete'),
    demo16: () => this.askBefore('block'),
    demo17: () => this.askForProfile(),
  };

  back = 'friend/FriendListPanel';

  protected override opened(): void {
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_SEND_ENERGY_LIST_RESPONSE,
      this.give,
      (list) => list === GiftList.given,
    );
    this.hearOwnAnswer(S2CMsgDefine.S2C_SEND_ENERGY_RESPONSE, () =>
      this.tell(1200018, { num1: this.leftAfterGift }),
    );
  }

  /**
   * With 3 gifts left, 2 is kept for the telling; with none left it stays 0 and no gift is sent.
   * Whether this friend can still get one is looked at first, so that reason is told even when the
   * day's gifts are used up.
   */
  private give(): void {
    const { id } = this.player;
    this.leftAfterGift = Math.max(0, giftsLeft() - 1);
    if (!friendDataModel.getFriendToGivePowerList().some((friend) => friend.id === id)) this.tell(1200063);
    else if (giftsLeft() <= 0) this.tell(1200019);
    else this.askServer(() => friendHandler.C2S_SEND_ENERGY_REQUEST(id), 'demo14');
  }
}
