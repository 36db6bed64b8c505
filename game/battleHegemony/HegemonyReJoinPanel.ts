/** Stands by while the player returns to a battle for hegemony. */
import { RejoinPanel } from '../lobby/rejoinPanel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { gameBWPlayerHandler } from './gameBWPlayerHandler';
import { hegemonyLink } from './hegemonyLink';

export class HegemonyReJoinPanel extends RejoinPanel {
  protected readonly link = hegemonyLink;
  protected readonly reJoinBattle = gameBWPlayerHandler.C2S_PVP_REJOIN_REQUEST;
  protected readonly matchResult = S2CMsgDefine.S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE;
}
