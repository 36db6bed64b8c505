/** Stands by while the player returns to a survival battle, a floor of the tower or a world boss. */
import { RejoinPanel } from '../lobby/rejoinPanel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { gameSSPlayerHandler } from './gameSSPlayerHandler';
import { survivalLink } from './survivalLink';

export class SingleSurviveReJoinPanel extends RejoinPanel {
  protected readonly link = survivalLink;
  protected readonly reJoinBattle = gameSSPlayerHandler.C2S_PVEP_REJOIN_REQUEST;
  protected readonly matchResult = S2CMsgDefine.S2C_BATTLE_MATCH_RESPONSE;
}
