/** How a team without a room gets to talk: chance has put it together, or the player has lost the connection. */
import { friendHandler } from '../../friend/friendHandler';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { joinTeamChannel } from '../../message/voice/teamVoice';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { gameFBDataModel } from '../gameFBDataModel';
import type { BattleLink } from '../wire/link';

/**
 * The token was asked for at the start, and may be there before the scene or after it. One that was meant for an earlier
 * channel doesn't open this one; its own follows.
 */
export function joinWhenInvited(scene: object, { events }: BattleLink, channel: () => string): void {
  const join = (token?: string) => {
    // A team that has come from its room is talking already.
    if (token && globalData.GlobalDataTeamid1 === 0) joinTeamChannel(token, channel());
  };
  registEvent(S2CMsgDefine.S2C_SHENGWANG_TOKEN_RESPONSE, scene, join);
  join(friendHandler.agontoken);
  // Whoever comes back may have no token. Only a battle that still runs has a snapshot, and a team that talks.
  registEvent(events.snapshot, scene, () => {
    const isUninvited = friendHandler.agontoken === undefined && gameFBDataModel.masterId !== 0;
    if (isUninvited) friendHandler.C2S_SHENGWANG_TOKEN_REQUEST(channel());
  });
}
