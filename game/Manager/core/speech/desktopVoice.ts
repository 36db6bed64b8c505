/** Speech by the native Windows shell, which never reports an end and has to be asked. */
import { type HostValue, platform, type Timer } from '../../../../platform/platform';
import { globalData } from '../globalData';
import { awaitSpeechEnd, type Ended, newestEnded, speechEnded, type Voice } from './speech';

let asking: Timer | undefined;

export const desktopVoice: Voice = {
  speak: window_StartSpeaking,

  setSpeed(value) {
    call('setSpeed', value);
  },

  setVolume(value) {
    call('setVolume', value);
  },
};

function window_StartSpeaking(text: string, func?: Ended): void {
  const ttsid = Number(call('getId'));
  if (func) awaitSpeechEnd({ ttsid, text, func });
  call('stop', ttsid);
  call('SpeakStart', `${text} ;`, false, 0, 0, 0);
  asking?.cancel();
  asking = platform.clock.every(30, window_Finish);
}

/** Once the speaker is idle, those who wait are called one by one, the oldest first. */
function window_Finish(): void {
  if (call('getPlaying') || call('isSpeaking', Number(call('getId')))) return;
  newestEnded();
  if (globalData.GlobalData_TTSEventList.length === 0) asking?.cancel();
  else speechEnded(() => true);
}

function call(method: string, ...given: HostValue[]): HostValue | undefined {
  return platform.host.call('NXSpeecher', method, ...given);
}
