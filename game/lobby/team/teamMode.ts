/** A battle that friends can go into together: what its room, its invitations and its leave dialog need to know. */
import { gameFBDataModel } from '../../battle/gameFBDataModel';
import { friendHandler } from '../../friend/friendHandler';
import { globalData } from '../../Manager/core/globalData';
import { agora_leaveChannel } from '../../message/voice/agora';
import type { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import type { Party } from '../party';

type News<Name extends string> = (typeof S2CMsgDefine)[`S2C_${'BATTLE' | 'BAMBOO'}_${Name}_RESPONSE` &
  keyof typeof S2CMsgDefine];

export interface TeamMode {
  party: Party;
  /** How the name of the team's voice channel begins. */
  voice: 'pregroup' | 'BAMBOO';
  /** Whether the player may accept an invitation; if not, he is told why. */
  admit(): boolean;
  invite(userid: number): void;
  join(groupid: number): void;
  leave(groupid: number): void;
  /** The ids under which the server's news are told. */
  news: {
    joined: News<'JOIN_GROUP_RESULT'>;
    came: News<'JOIN_GROUP'>;
    left: News<'SYNC_LEAVE_GROUP'>;
    dismissed: News<'DISMISS_GROUP'>;
  };
  panels: { lobby: string; room: string; leaveDialog: string };
}

/** Forgets the party and leaves its voice channel. The server isn't told. */
export function quitAgoraRoom({ party }: TeamMode): void {
  globalData.GlobalDataTeamid1 = 0;
  agora_leaveChannel();
  // Or he'd be taken for one who talks, should his next team's battle begin before its room has opened.
  friendHandler.agontoken = undefined;
  gameFBDataModel.masterId = 0;
  party.clear();
}

/** For whoever jumps away from his party: no menu would tell him that his microphone is still open. */
export function desert(mode: TeamMode): void {
  const { groupId } = mode.party;
  if (!groupId) return;
  quitAgoraRoom(mode);
  mode.leave(groupId);
}
