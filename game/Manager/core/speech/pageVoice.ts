/** Speech by the browser itself. */
import { platform } from '../../../../platform/platform';
import { initIOSCountyFindLan } from '../common/languages';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';
import { awaitSpeechEnd, newestEnded, speechEnded, type Voice } from './speech';

let rate = 5;

export const pageVoice: Voice = {
  speak(text, func) {
    // The object itself is the mark by which its end is found again. Without a callback it is
    // undefined, which matches nobody in the list.
    const speech = func && { text, func };
    const ttsid = GlobalTTSManager._ttsid;
    const ended = () => {
      // A cut text may report its end after the next one has taken a new number, and that mustn't
      // mark the newer text as heard.
      if (ttsid === GlobalTTSManager._ttsid) newestEnded();
      speechEnded((each) => each === speech);
    };
    if (speech) awaitSpeechEnd(speech);
    platform.speech.cancel();
    const language = initIOSCountyFindLan(globalData.GlobalData_Translate);
    // An empty text has no end to report, so a timer calls back once this call has returned.
    if (text) platform.speech.speak(text, rate, 1, language, ended);
    else platform.clock.after(0, ended);
  },

  setSpeed(value) {
    rate = value / 10;
  },

  /** A page is as loud as its player has set the browser. */
  setVolume() {},
};
