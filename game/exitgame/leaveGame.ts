/** Ends the app; on a desktop the player closes the window himself. */
import { platform } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

export function leaveGame(): void {
  const { system } = platform.profile;
  if (system !== 'android' && system !== 'ios') {
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('leaveGame_window'));
    return;
  }
  const audio = AudioManager.getInstance();
  audio.stopAllEvent();
  audio.pauseAll();
  if (system === 'ios') {
    platform.host.call('AppController', 'exitApplication');
    return;
  }
  platform.host.call(globalData.GlobalData_Android, 'exitGame');
  // The phone's own screen reader takes over again.
  platform.host.call(globalData.GlobalData_Android, 'OpenBarrier');
}
