/** Those of whom the player wants to hear nothing. */
import { FriendList, friendDataModel } from '../friendDataModel';
import type { PlayerEntry } from '../players';
import { knownPlayers, PlayerList } from './playerList';

/**
 * Shows the blocked players, with PlayerList asking and filling the rows; a chosen row goes on to
 * the menu that can unblock him.
 */
export class FriendBlockingListPanel extends PlayerList {
  /**
   * The list is handed over as a function, for PlayerList must read it after the answer has come,
   * and anew for each further answer.
   */
  protected readonly source = knownPlayers(FriendList.blocked, friendDataModel.getBlackList);
  protected readonly empty = 1200004;
  protected override readonly tellsNumbers = true;

  onRow(player: PlayerEntry): void {
    this.go('friend/FriendBlockingOperationPanel', player);
  }

  back = 'friend/FriendMainPanel';
}
