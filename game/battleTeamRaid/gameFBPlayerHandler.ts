/** The team raid from the search for mates to its end. */
import { gameFBDataModel } from '../battle/gameFBDataModel';
import { friendHandler } from '../friend/friendHandler';
import { BattleType } from '../lobby/battleType';
import type { RaidReport } from '../lobby/reports';
import { type BattleStart, battleOver, enterBattle } from '../lobby/startAndEnd';
import { globalData } from '../Manager/core/globalData';
import { teamChannelName } from '../message/voice/teamVoice';
import { receive, request } from '../net/messages';
import {
  C2S_BATTLE_CANCEL_MATCH_REQUEST,
  C2S_BATTLE_MATCH_REQUEST,
  S2C_BATTLE_END_RESPONSE,
  S2C_BATTLE_MATCH_RESPONSE,
} from '../proto/MessageBattle_pb';
import { S2C_PVE_GROUP_START_RESPONSE } from '../proto/MessagePveGroup_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { raidLink } from './raidLink';
import { teamHandler } from './teamHandler';

interface RaidStart extends BattleStart {
  /** The player after whom the team's voice channel is named. */
  masterId: number;
}

declare module '../Manager/core/event' {
  interface EventData {
    /** 0: the wait has ended without a battle. */
    [S2CMsgDefine.S2C_BATTLE_MATCH_RESPONSE]: number;
    [S2CMsgDefine.S2C_PVE_GROUP_START_RESPONSE]: RaidStart;
    [S2CMsgDefine.S2C_BATTLE_END_RESPONSE]: RaidReport;
  }
}

export const gameFBPlayerHandler = {
  registAll(): void {
    raidLink.registAll();
    receive(S2C_BATTLE_MATCH_RESPONSE, ({ result }) => result);
    receive(S2C_PVE_GROUP_START_RESPONSE, started);
    receive(S2C_BATTLE_END_RESPONSE, battleOver);
  },

  C2S_BATTLE_MATCH_REQUEST(): void {
    request(C2S_BATTLE_MATCH_REQUEST);
  },

  C2S_BATTLE_CANCEL_MATCH_REQUEST(): void {
    request(C2S_BATTLE_CANCEL_MATCH_REQUEST);
  },

  C2S_PVE_GROUP_REJOIN_REQUEST(): void {
    raidLink.rejoin();
  },

  /** With this token the battle joins the voice channel, unless the player talks there since his team's room. */
  questToken(): void {
    if (globalData.GlobalDataTeamid1 !== 0) return;
    friendHandler.C2S_SHENGWANG_TOKEN_REQUEST(teamChannelName('pregroup', gameFBDataModel.masterId));
  },
};

function started({ Stime, Mapid, Masterid }: S2C_PVE_GROUP_START_RESPONSE): RaidStart {
  raidLink.begin(Stime, Mapid);
  gameFBDataModel.masterId = Masterid;
  globalData.GlobalGameData_StageType = BattleType.teamRaid;
  // On a slow line the room's token may still be on its way. Then he isn't talking yet, and joins from the field.
  const isTalking = Boolean(friendHandler.agontoken);
  gameFBPlayerHandler.questToken();
  globalData.GlobalDataTeamid1 = isTalking ? teamHandler.groupId : 0;
  enterBattle('GameFBPveScene');
  return { stime: Stime, mapId: Mapid, masterId: Masterid };
}
