/** Stands by while the player returns to a team raid. */
import { RejoinPanel } from '../lobby/rejoinPanel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { gameFBPlayerHandler } from './gameFBPlayerHandler';
import { raidLink } from './raidLink';

export class TeamRaidReJoinPanel extends RejoinPanel {
  protected readonly link = raidLink;
  protected readonly reJoinBattle = gameFBPlayerHandler.C2S_PVE_GROUP_REJOIN_REQUEST;
  protected readonly matchResult = S2CMsgDefine.S2C_BATTLE_MATCH_RESPONSE;
}
