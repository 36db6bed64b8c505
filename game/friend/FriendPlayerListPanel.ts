/** Those whom the player has lately met in battle. */
import { FriendList, friendDataModel } from './friendDataModel';
import { knownPlayers, PlayerList } from './playerList';
import type { PlayerEntry } from './players';

export class FriendPlayerListPanel extends PlayerList {
  /**
   * The getter itself is handed over and not its result, because initFriendList puts a new array
   * in recentList with each answer, and an array taken now would go stale.
   */
  protected readonly source = knownPlayers(FriendList.recent, friendDataModel.getRecentList);
  protected readonly empty = 1200043;

  onRow(player: PlayerEntry): void {
    this.go('friend/FriendRecentOperationPanel', player);
  }

  back = 'friend/FriendInteractionPanel';
}
