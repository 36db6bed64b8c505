/** Asks before a friend is deleted or a player blocked. */
import { touch } from '../../framework/touch';
import { friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { asEntry, type KnownPlayer } from '../players';

/**
 * Puts the question it is given and carries out the parting only on confirm. The menu that asks
 * passes a whole Parting, which is kept until a button is pressed. Confirm deletes or blocks and
 * leads to the friend list, while jujue and going back return to the asking menu with the same
 * player.
 */
interface Parting {
  /** 1 delete, 2 block. */
  type: number;
  message: string;
  /** The friend panel that asked. */
  backname: string;
  /**
   * Without a player confirm does nothing, and the question stays open.
   */
  friendData?: KnownPlayer;
}

/**
 * Must stay equal to the number that playerMenu gives to its delete question, for every other
 * number blocks.
 */
const deletes = 1;

export class ConfirmPanel extends touch {
  protected override isCostly = true;
  private parting!: Parting;

  argsPanelData(parting: Parting): void {
    this.parting = parting;
    this.openReturnMenu = false;
    this.show({ itemdetails: parting.message, confirm: 1300039, jujue: 1300040 });
  }

  actions = {
    confirm: () => {
      const { friendData, type } = this.parting;
      if (!friendData) return;
      if (type === deletes) this.deleteFriend(friendData);
      else this.block(friendData);
      this.go('friend/FriendListPanel');
    },
    jujue: () => this.back(),
  };

  /**
   * A method, since the way back depends on who asked: backname FriendOperationPanel gives
   * friend/FriendOperationPanel. The player goes along, for a menu opened without one leads on to
   * the friend list.
   */
  back(): void {
    this.go(`friend/${this.parting.backname}`, this.parting.friendData);
  }

  private deleteFriend({ id }: KnownPlayer): void {
    friendDataModel.deleteFriend(id);
    friendHandler.C2S_DELETE_FRIEND_REQUEST(id);
    this.tell(1200021);
  }

  /**
   * A whole profile is turned into a list entry before the model gets it. If the model answers no,
   * nothing is sent or told.
   */
  private block(player: KnownPlayer): void {
    if (!friendDataModel.addToBlackList(asEntry(player))) return;
    friendHandler.C2S_BLACK_FRIEND_REQUEST(player.id);
    this.tell(1200023);
  }
}
