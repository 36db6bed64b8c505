/** The parties of the world boss, and the battles against players and monsters. */
import { receive, request } from '../net/messages';
import {
  type BAMBOO_GROUP_MEMBER_INFO,
  C2S_BAMBOO_LEAVE_GROUP_REQUEST,
  S2C_BAMBOO_DISMISS_GROUP_RESPONSE,
  S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE,
} from '../proto/MessageBattle_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

declare module '../Manager/core/event' {
  interface EventData {
    /** Who has left; the name of somebody who wasn't known is missing. */
    [S2CMsgDefine.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE]: { userid: number; name?: string };
  }
}

export const gameSSPlayerHandler = {
  /** The party that the player leads, which has his own id; 0 is none. */
  createGroupId: 0,
  /** The party that he has joined. */
  memgrouid: 0,
  teamMemObj: {} as Record<number, BAMBOO_GROUP_MEMBER_INFO>,

  registAll(): void {
    receive(S2C_BAMBOO_DISMISS_GROUP_RESPONSE, () => {});
    receive(S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE, ({ userid }) => {
      const member = gameSSPlayerHandler.teamMemObj[userid];
      delete gameSSPlayerHandler.teamMemObj[userid];
      return { ...member, userid };
    });
  },

  C2S_BAMBOO_LEAVE_GROUP_REQUEST(groupid: number): void {
    request(C2S_BAMBOO_LEAVE_GROUP_REQUEST, { groupid });
  },
};
