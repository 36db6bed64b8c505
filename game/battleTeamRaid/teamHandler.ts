/** The party that goes on a team raid together. */
import { InviteType, type Leaver, type Member, Party, type Roster } from '../lobby/party';
import { globalData } from '../Manager/core/globalData';
import { receive, request } from '../net/messages';
import {
  C2S_BATTLE_CREATE_GROUP_REQUEST,
  C2S_BATTLE_INVITE_REQUEST,
  C2S_BATTLE_JOIN_GROUP_REQUEST,
  C2S_BATTLE_LEAVE_GROUP_REQUEST,
  S2C_BATTLE_CREATE_GROUP_RESPONSE,
  S2C_BATTLE_DISMISS_GROUP_RESPONSE,
  S2C_BATTLE_INVITE_RESPONSE,
  S2C_BATTLE_JOIN_GROUP_RESPONSE,
  S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE,
  S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE,
  S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
} from '../proto/MessageBattle_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

/**
 * Gives each party message the type of its payload. It has to agree with what the matching
 * callback in registAll returns, because that value is what listeners get.
 */
declare module '../Manager/core/event' {
  interface EventData {
    /** The id of the new party. */
    [S2CMsgDefine.S2C_BATTLE_CREATE_GROUP_RESPONSE]: number;
    [S2CMsgDefine.S2C_BATTLE_INVITE_RESPONSE]: 0;
    [S2CMsgDefine.S2C_BATTLE_DISMISS_GROUP_RESPONSE]: 0;
    [S2CMsgDefine.S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE]: Roster;
    [S2CMsgDefine.S2C_BATTLE_JOIN_GROUP_RESPONSE]: Member;
    [S2CMsgDefine.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE]: Leaver;
    [S2CMsgDefine.S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE]: number;
  }
}

/** How long the room of a new party counts down. */
const roomSeconds = 180;

/**
 * Translates between the raid's messages and the general Party, which keeps the members and the
 * group id. The requests only send: the party changes when an answer comes in through registAll.
 */
class TeamHandler extends Party {
  /** The player's best raid of the day. */
  selfScore = 0;

  registAll(): void {
    this.endWithSession();
    receive(S2C_BATTLE_CREATE_GROUP_RESPONSE, ({ groupid }) => {
      // Set before created runs, so that the room finds a full clock. TeamRaidMatchingTeamPanel
      // takes one from this shared value every second and stops at 0.
      globalData.GlobalDataTime = roomSeconds;
      this.created(groupid);
      return groupid;
    });
    // The message has no field for the kind of battle that is read here, so the type is added by
    // hand.
    receive(S2C_BATTLE_INVITE_RESPONSE, ({ groupid, manager }) =>
      this.invited({ grouip: groupid, manager, inviteType: InviteType.teamRaid }),
    );
    receive(S2C_BATTLE_DISMISS_GROUP_RESPONSE, () => this.dismissed());
    receive(S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE, ({ groupid, memberlist }) => {
      // Joining winds the clock up as creating does; otherwise the room would go on from whatever
      // an earlier party had left.
      globalData.GlobalDataTime = roomSeconds;
      return this.joined(groupid, memberlist);
    });
    receive(S2C_BATTLE_JOIN_GROUP_RESPONSE, ({ userid, name }) => this.somebodyCame(userid, name));
    receive(S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE, ({ userid }) => this.somebodyLeft(userid));
    // Kept for those who ask later, and returned for those who are listening now.
    receive(S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE, ({ score }) => {
      this.selfScore = score;
      return score;
    });
  }

  /**
   * Like the three requests below, this is passed on as a bare function, here by TeamRaidMainPanel
   * to askServer, so it must not use this.
   */
  C2S_BATTLE_CREATE_GROUP_REQUEST(): void {
    request(C2S_BATTLE_CREATE_GROUP_REQUEST);
  }

  C2S_BATTLE_INVITE_REQUEST(userid: number): void {
    request(C2S_BATTLE_INVITE_REQUEST, { userid });
  }

  C2S_BATTLE_JOIN_GROUP_REQUEST(groupid: number): void {
    request(C2S_BATTLE_JOIN_GROUP_REQUEST, { groupid });
  }

  /** A leader who leaves dissolves the party. */
  C2S_BATTLE_LEAVE_GROUP_REQUEST(groupid: number): void {
    request(C2S_BATTLE_LEAVE_GROUP_REQUEST, { groupid });
  }
}

export const teamHandler = new TeamHandler();
