/** The live voice channel of a team, which the phone's host carries. No order is answered, and none can fail. */
import type { HostValue } from '../../../platform/platform';
import { callAndroid, callIos } from '../../Manager/core/phone';

export function agora_requestPermissions(): void {
  order('requestPermissions');
}

/** `uid` is the player's own id. */
export function agora_joinChannel(token: string, channelName: string, uid: number): void {
  agora_requestPermissions();
  order('joinChannel', token, channelName, uid);
}

export function agora_leaveChannel(): void {
  order('leaveChannel');
}

export function agora_openCloseMic(open: boolean): void {
  order('openCloseMic', open);
}

/** The others no longer hear the player. */
export function agora_muteLocalAudioStream(mute: boolean): void {
  order('muteLocalAudioStream', mute);
}

/** The player no longer hears the others. */
export function agora_muteAllRemoteAudioStreams(mute: boolean): void {
  order('muteAllRemoteAudioStreams', mute);
}

/** Only phones can talk, and an iPhone takes texts only. */
function order(method: string, ...given: HostValue[]): void {
  callAndroid(method, ...given);
  callIos('AgoraWrapper', method, ...given.map(String));
}
