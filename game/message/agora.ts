/** The live voice channel of a team, which the phone's host carries. */
import { platform } from '../../platform/platform';
import { globalData } from '../Manager/core/globalData';

export function agora_leaveChannel(): void {
  order('leaveChannel');
}

/** Only phones can talk. */
function order(method: string): void {
  const { system } = platform.profile;
  if (system === 'android') platform.host.call(globalData.GlobalData_Android, method);
  if (system === 'ios') platform.host.call('AgoraWrapper', method);
}
