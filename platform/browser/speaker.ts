/** The browser's own voices. Whatever becomes of a text, its end is reported, and only once. */
import type { Manner, Speaker } from '../ends';
import { createSilentSpeaker } from '../ends/silentSpeaker';
import { speakingTime } from '../ends/speakingTime';
import type { Clock, Timer } from '../types';

/** A voice that hasn't begun by then, in milliseconds, seems to be missing. */
const patience = 1000;

/** `onVoice` is told when a voice begins a text, and when the browser seems to have none. */
export function createSpeaker(clock: Clock, onVoice: (speaks: boolean) => void): Speaker {
  // Hardened browsers and some within apps leave it out.
  if (!globalThis.speechSynthesis) {
    const { speak, cancel } = createSilentSpeaker(clock);
    return {
      speak(...text) {
        onVoice(false);
        speak(...text);
      },
      cancel,
    };
  }
  let finish: (() => void) | null = null;
  let unheardInARow = 0;
  // A Linux machine may have 13,000 voices, and looking through them takes as long as a frame.
  const chosen = new Map<string, SpeechSynthesisVoice>();
  speechSynthesis.onvoiceschanged = () => chosen.clear();

  function voiceFor(language: string): SpeechSynthesisVoice | null {
    const voice = chosen.get(language) ?? bestVoice(language);
    if (voice) chosen.set(language, voice);
    return voice;
  }

  const speaker: Speaker = {
    speak(text, how, ended) {
      speaker.cancel();
      const length = speakingTime(text, how.rate);
      const utterance = createUtterance(text, how);
      utterance.voice = voiceFor(utterance.lang);
      let watch: Timer;

      // Held until the end: a browser forgets to report the end of an utterance that nobody holds.
      const end = () => {
        if (finish !== end) return;
        finish = null;
        utterance.onstart = utterance.onend = utterance.onerror = null;
        watch.cancel();
        reminder.cancel();
        clock.after(0, ended);
      };
      // What the browser still holds by then would keep every later text waiting.
      const giveUp = () => {
        end();
        speechSynthesis.cancel();
      };
      // Until then a slow voice may still begin.
      const endByLength = () => {
        watch.cancel();
        watch = clock.after(length, () => {
          unheardInARow += 1;
          chosen.clear();
          // A voice that is there may be too slow for one text.
          if (unheardInARow > 1 || speechSynthesis.getVoices().length === 0) onVoice(false);
          giveUp();
        });
      };

      finish = end;
      watch = clock.after(patience, endByLength);
      // Firefox forgets a text that cuts one which hasn't begun yet, with a slow voice only after a while.
      // A text that is merely late keeps the browser busy, and isn't said twice.
      const reminder = clock.every(100, () => {
        if (speechSynthesis.pending || speechSynthesis.speaking) return;
        reminder.cancel();
        speechSynthesis.speak(utterance);
      });
      utterance.onstart = () => {
        unheardInARow = 0;
        onVoice(true);
        watch.cancel();
        reminder.cancel();
        // Some voices fall silent in the middle of a long text, and never say so.
        watch = clock.after(10_000 + 3 * length, giveUp);
      };
      utterance.onend = end;
      utterance.onerror = ({ error }) => {
        reminder.cancel();
        if (error === 'interrupted' || error === 'canceled') end();
        else endByLength();
      };
      speechSynthesis.speak(utterance);
    },
    cancel() {
      if (!finish) return;
      finish();
      speechSynthesis.cancel();
    },
  };
  return speaker;
}

function createUtterance(text: string, how: Manner): SpeechSynthesisUtterance {
  const { rate, pitch, volume } = how;
  const utterance = new SpeechSynthesisUtterance(text);
  // Indonesian has an older name too, which no voice bears.
  utterance.lang = new Intl.Locale(how.language).toString();
  // From a third of the normal speed to three times as fast: practised ears like it quick.
  utterance.rate = 3 ** (2 * rate - 1);
  utterance.pitch = pitch;
  utterance.volume = volume;
  return utterance;
}

/**
 * The machine's own voices come first, whatever their region: they answer soonest, and tell nobody what they read.
 * Among equals, dialects such as "en-GB-SCOTLAND" come last, and so do the hundred disguises that Linux has for each
 * voice, such as "Arabic+Robosoft3". Chinese is called "cmn" there.
 */
function bestVoice(language: string): SpeechSynthesisVoice | null {
  const [spoken] = language.split('-');
  const fit = (voice: SpeechSynthesisVoice) => {
    const tag = voice.lang.replace('_', '-').replace(/^cmn/, 'zh');
    if (tag.split('-')[0] !== spoken) return 0;
    const merits = (voice.localService ? 8 : 0) + (tag === language ? 4 : 0) + (voice.default ? 2 : 0);
    return merits + (voice.name.includes('+') || tag.length > 5 ? 1 : 2);
  };
  const voices = speechSynthesis.getVoices().filter(fit);
  return voices.sort((one, other) => fit(other) - fit(one))[0] ?? null;
}
