/** Those whom the player has lately met in battle. */
import { FriendList, friendDataModel } from '../friendDataModel';
import type { PlayerEntry } from '../players';
import { knownPlayers, PlayerList } from './playerList';

/**
 * Shows the players lately met, with PlayerList asking and filling the rows; a chosen row opens
 * the menu for somebody who may not be a friend yet.
 */
export class FriendPlayerListPanel extends PlayerList {
  protected readonly source = knownPlayers(FriendList.recent, friendDataModel.getRecentList);
  protected readonly empty = 1200043;

  onRow(player: PlayerEntry): void {
    this.go('friend/FriendRecentOperationPanel', player);
  }

  back = 'friend/FriendInteractionPanel';
}
