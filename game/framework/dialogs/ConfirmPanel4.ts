/** Asks before the player leaves the party that fights a world boss. */
import { gameSSPlayerHandler } from '../../battleSingleSurvive/gameSSPlayerHandler';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { LeavingParty } from './leavingParty';

export class ConfirmPanel4 extends LeavingParty {
  protected mode() {
    return {
      party: gameSSPlayerHandler,
      requestLeave: gameSSPlayerHandler.C2S_BAMBOO_LEAVE_GROUP_REQUEST,
      dismissed: S2CMsgDefine.S2C_BAMBOO_DISMISS_GROUP_RESPONSE,
      left: S2CMsgDefine.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE,
      lobby: 'battleWorldBoss/WorldBossMainPanel',
      room: 'battleWorldBoss/WorldBossMatchingTeamPanel',
      restoresTime: false,
    };
  }
}
