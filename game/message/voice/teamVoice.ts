/** How a team gets to talk: the name of its channel, and the way in. */
import { globalData } from '../../Manager/core/globalData';
import { userDataModel } from '../../net/userDataModel';
import { messageDataModel } from '../messageDataModel';
import { agora_joinChannel, agora_openCloseMic } from './agora';
import { allOn, applyMutes } from './micSpeaker';

/** Raids begin with "pregroup", the world boss with "BAMBOO". Every member comes to the same name. */
export function teamChannelName(prefix: 'pregroup' | 'BAMBOO', groupId: number): string {
  return `${prefix}${groupId}${globalData.GlobalData_Modify.shengwangChannel ?? ''}`;
}

/** With the token that the server has given for this name. `agora_leaveChannel` is the way out. */
export function joinTeamChannel(token: string, channelName: string): void {
  agora_joinChannel(token, channelName, userDataModel.model.id ?? 0);
  agora_openCloseMic(true);
  // Whoever has heard "muted" must stay so, whatever the host remembers of the last channel.
  if (messageDataModel.MicSpeakerState !== allOn) applyMutes(messageDataModel.MicSpeakerState);
}
