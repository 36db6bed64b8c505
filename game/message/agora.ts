/** The live voice channel of a team, which the phone's host carries. */
import { callAndroid, callIos } from '../Manager/core/phone';

export function agora_leaveChannel(): void {
  order('leaveChannel');
}

/** Only phones can talk. */
function order(method: string): void {
  callAndroid(method);
  callIos('AgoraWrapper', method);
}
