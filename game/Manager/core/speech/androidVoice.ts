/** Speech by the Android host, which reports each end with the number of the speech. */
import { callAndroid } from '../phone';
import { GlobalTTSManager } from '../root';
import { mayBeSpeaking, speechBegun, voiceFellSilent } from './phoneEnds';
import { awaitSpeechEnd, type Ended, type Voice } from './speech';

/** No text that anybody waits for has this number. */
const unheard = 0;

export const androidVoice: Voice = {
  speak: Android_StartSpeaking,

  /** Other engines than the phone's own have a top speed, and go up a gear near it. */
  setSpeed(value) {
    if (chosenVoice().engine === 'system') {
      callAndroid('SetSpeed', value);
      return;
    }
    const speed = Math.min(100, value);
    callAndroid('SetSpeed', speed);
    callAndroid('android_TTSSetScale', speed >= 95 ? 3 : 2);
  },

  setVolume(value) {
    callAndroid('SetVolume', value);
  },
};

function Android_StartSpeaking(text: string, func?: Ended): void {
  const ttsid = GlobalTTSManager._ttsid;
  const { speaker, engine } = chosenVoice();
  // Some phones let one text wait for another, and only an empty one silences them.
  if (text && mayBeSpeaking()) callAndroid('StartSpeaking', engine, '', speaker, unheard);
  voiceFellSilent();
  if (func) awaitSpeechEnd({ ttsid, text, func });
  callAndroid('StartSpeaking', engine, text, speaker, ttsid);
  speechBegun(text);
}

function chosenVoice(): { speaker: string; engine: string } {
  const [, , , speaker, engine] = GlobalTTSManager.vcn.split('|');
  return { speaker, engine };
}
