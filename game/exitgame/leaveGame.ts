/** Ends the app. On a desktop the player closes the window himself, and the game goes on sounding till then. */
import { platform } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { globalData } from '../Manager/core/globalData';

export function leaveGame(): void {
  const { system } = platform.profile;
  if (system !== 'android' && system !== 'ios') return;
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
