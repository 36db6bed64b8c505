/** Asks before the player leaves his team raid party. */
import { teamHandler } from '../../battleTeamRaid/teamHandler';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { LeavingParty } from './leavingParty';

export class ConfirmPanel3 extends LeavingParty {
  protected mode() {
    return {
      party: teamHandler,
      requestLeave: teamHandler.C2S_BATTLE_LEAVE_GROUP_REQUEST,
      dismissed: S2CMsgDefine.S2C_BATTLE_DISMISS_GROUP_RESPONSE,
      left: S2CMsgDefine.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
      lobby: 'battleTeamRaid/TeamRaidMainPanel',
      room: 'battleTeamRaid/TeamRaidMatchingTeamPanel',
      restoresTime: true,
    };
  }
}
