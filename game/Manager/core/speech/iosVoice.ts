/** Speech by the iOS host, which takes texts only. */
import { platform } from '../../../../platform/platform';
import { initIOSCountyFindLan } from '../common/languages';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';
import { speechBegun, voiceFellSilent } from './phoneEnds';
import { awaitSpeechEnd, type Ended, type Voice } from './speech';

export const iosVoice: Voice = {
  speak: IOSTTS_StartSpeaking,

  setSpeed(value) {
    // The setting from 0 to 100 goes out as a tenth of itself in text: 55 is sent as "5.5".
    call('IOSSetTTSSpeed:', String(value / 10));
  },

  setVolume(value) {
    call('IOSSetTTSVolume:', String(value));
  },
};

function IOSTTS_StartSpeaking(text: string, func?: Ended): void {
  const lancode = initIOSCountyFindLan(globalData.GlobalData_Translate);
  const ttsid = GlobalTTSManager._ttsid;
  call('IOSTTSStop');
  // This has to come before the new waiter joins the list. It gives whoever is waiting at this
  // moment one more second, and a waiter added earlier would be called while its own text is still
  // being read.
  voiceFellSilent();
  if (func) awaitSpeechEnd({ ttsid, text, func, lancode });
  call('IOSTTSSpeak', lancode, text, 'speech', String(ttsid));
  // The list now holds the new waiter too, so it gets the full time limit for its text.
  speechBegun(text);
}

function call(method: string, ...given: string[]): void {
  platform.host.call('IOSTTSBridge', method, ...given);
}
