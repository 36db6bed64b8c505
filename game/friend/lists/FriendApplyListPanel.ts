/** Those who want to be the player's friends. */
import { ApplyList, friendDataModel } from '../friendDataModel';
import type { PlayerEntry } from '../players';
import { applications, PlayerList } from './playerList';

/**
 * Shows the applications that the player has received; PlayerList asks for them and fills the
 * rows, and a chosen row opens the menu for answering that applicant.
 */
export class FriendApplyListPanel extends PlayerList {
  protected readonly source = applications(ApplyList.received, () => friendDataModel.friendApplyList);
  protected readonly empty = 1200038;
  /**
   * An applicant Ann with number 57 is told as "Ann,57".
   */
  protected override readonly tellsNumbers = true;

  onRow(player: PlayerEntry): void {
    this.go('friend/FriendApplyOperationPanel', player);
  }

  back = 'friend/FriendInteractionPanel';
}
