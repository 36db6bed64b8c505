/** Ends the app; on a desktop the player closes the window himself. */
import { AudioManager } from '../Manager/core/AudioManager';
import { callAndroid, callIos, isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

export function leaveGame(): void {
  if (!isPhone()) {
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('leaveGame_window'));
    return;
  }
  const audio = AudioManager.getInstance();
  audio.stopAllEvent();
  audio.pauseAll();
  callIos('AppController', 'exitApplication');
  callAndroid('exitGame');
}

/** The same, and the phone's own screen reader takes over again. */
export function leaveToScreenReader(): void {
  leaveGame();
  callAndroid('OpenBarrier');
}
