/** The player's friends, those who want to be, and those he has blocked. */
import { type Prefab, platform } from '../../platform/platform';

export interface Friend {
  id: number;
  name: string;
}

export const friendDataModel = {
  friends: [] as Friend[],
  blocked: [] as Friend[],
  /** How many have asked and wait for an answer. */
  newInvites: 0,

  checkNewInvite(): boolean {
    return friendDataModel.newInvites > 0;
  },

  /** True when he was a friend. */
  deleteFriend(id: number): boolean {
    const before = friendDataModel.friends.length;
    friendDataModel.friends = friendDataModel.friends.filter((friend) => friend.id !== id);
    return friendDataModel.friends.length < before;
  },

  /** False when he was blocked already. */
  addToBlackList(player: Friend): boolean {
    if (friendDataModel.blocked.some(({ id }) => id === player.id)) return false;
    friendDataModel.deleteFriend(player.id);
    friendDataModel.blocked.push(player);
    return true;
  },

  /** Hands over the template of the rank icons, or null when it can't be loaded. */
  async getJunxianPrefab(loaded: (prefab: Prefab | null) => void): Promise<void> {
    loaded(await platform.assets.prefab('prefabs/ui/common/JunxianIcon'));
  },
};
