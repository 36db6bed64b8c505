/** The party that goes on a team raid together. */
import { registEvent } from '../Manager/core/event';
import { receive, request } from '../net/messages';
import {
  C2S_BATTLE_LEAVE_GROUP_REQUEST,
  type GROUP_MEMBER_INFO,
  S2C_BATTLE_DISMISS_GROUP_RESPONSE,
  S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
} from '../proto/MessageBattle_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

declare module '../Manager/core/event' {
  interface EventData {
    /** Who has left; the name of somebody who wasn't known is missing. */
    [S2CMsgDefine.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE]: { userid: number; name?: string };
  }
}

export const teamHandler = {
  /** The party that the player leads, which has the player's own id; 0 is none. */
  createGroupId: 0,
  /** The party that the player has joined. */
  memgrouid: 0,
  teamMemObj: {} as Record<number, GROUP_MEMBER_INFO>,

  registAll(): void {
    registEvent('sessionEnded', teamHandler, forgetParty);
    receive(S2C_BATTLE_DISMISS_GROUP_RESPONSE, () => {});
    receive(S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE, ({ userid }) => {
      const member = teamHandler.teamMemObj[userid];
      delete teamHandler.teamMemObj[userid];
      return { ...member, userid };
    });
  },

  C2S_BATTLE_LEAVE_GROUP_REQUEST(groupid: number): void {
    request(C2S_BATTLE_LEAVE_GROUP_REQUEST, { groupid });
  },
};

function forgetParty(): void {
  teamHandler.createGroupId = 0;
  teamHandler.memgrouid = 0;
}
