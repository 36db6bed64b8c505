/** The player's friends, and when each of them was last seen. */
import { type Node, platform } from '../../../platform/platform';
import type { Text } from '../../framework/touch';
import { heartbeatHandler } from '../../net/heartbeatHandler';
import { FriendList, friendDataModel } from '../friendDataModel';
import type { PlayerEntry } from '../players';
import { lastSeen } from './lastSeen';
import { knownPlayers, PlayerList } from './playerList';

export class FriendListPanel extends PlayerList {
  protected readonly source = knownPlayers(FriendList.friends, friendDataModel.getUnblockedFriends);
  protected readonly empty = 1200008;

  onRow(friend: PlayerEntry): void {
    this.go('friend/FriendOperationPanel', friend);
  }

  back = 'friend/FriendPanel';

  protected override describe(friend: PlayerEntry, slot: Node): Record<string, Text> {
    // The device's clock may be wrong, but stands in until the server has told its time.
    const now = heartbeatHandler._stime * 1000 || platform.clock.now();
    return { ...super.describe(friend, slot), Label5: lastSeen(friend.logoutTime, now) };
  }
}
