/** The player's friends, and when each of them was last seen. */
import type { Node } from '../../../platform/platform';
import type { Text } from '../../framework/touch';
import * as commonUtils from '../../Manager/core/commonUtils';
import { FriendList, friendDataModel } from '../friendDataModel';
import type { PlayerEntry } from '../players';
import { lastSeen } from './lastSeen';
import { knownPlayers, PlayerList } from './playerList';

/**
 * Shows the friends who aren't blocked: PlayerList fetches them and fills the rows, and describe
 * adds to each when the friend was last seen.
 */
export class FriendListPanel extends PlayerList {
  protected readonly source = knownPlayers(FriendList.friends, friendDataModel.getUnblockedFriends);
  protected readonly empty = 1200008;

  onRow(friend: PlayerEntry): void {
    this.go('friend/FriendOperationPanel', friend);
  }

  back = 'friend/FriendPanel';

  /**
   * Keeps all that PlayerList describes and adds Label5. Calendar days count: a friend who left at
   * 23:50 is one day away at 0:10, not twenty minutes.
   */
  protected override describe(friend: PlayerEntry, slot: Node): Record<string, Text> {
    // lastSeen reckons in milliseconds, hence the factor.
    const now = commonUtils.serverTime() * 1000;
    return { ...super.describe(friend, slot), Label5: lastSeen(friend.logoutTime, now) };
  }
}
