/** Players whom chance has made a team get to talk when their battle begins. */
import { friendHandler } from '../../friend/friendHandler';
import { registEvent, unregistEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { joinTeamChannel } from '../../message/voice/teamVoice';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';

const tokenCame = S2CMsgDefine.S2C_SHENGWANG_TOKEN_RESPONSE;

/** The token was asked for at the start, and may be there before the scene or after it. */
export function joinWhenInvited(scene: object, channel: () => string): void {
  const join = () => {
    const token = friendHandler.keptTokenFor(channel());
    if (!token) return;
    unregistEvent(tokenCame, scene);
    // A team that has come from its room is talking already.
    if (globalData.GlobalDataTeamid1 === 0) joinTeamChannel(token, channel());
  };
  registEvent(tokenCame, scene, join);
  join();
}
