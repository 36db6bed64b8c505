/** Players whom chance has made a team get to talk when their battle begins. */
import { friendHandler } from '../../friend/friendHandler';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { joinTeamChannel } from '../../message/voice/teamVoice';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';

/**
 * The token was asked for at the start, and may be there before the scene or after it. One that was meant for an earlier
 * channel doesn't open this one; its own follows.
 */
export function joinWhenInvited(scene: object, channel: () => string): void {
  const join = (token: string) => {
    // A team that has come from its room is talking already.
    if (token && globalData.GlobalDataTeamid1 === 0) joinTeamChannel(token, channel());
  };
  registEvent(S2CMsgDefine.S2C_SHENGWANG_TOKEN_RESPONSE, scene, join);
  join(friendHandler.agontoken);
}
