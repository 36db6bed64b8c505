/** The browser's own voices. Whatever becomes of a text, its end is reported, and only once. */
import type { Manner, Speaker } from '../ends';
import { createSilentSpeaker } from '../ends/silentSpeaker';
import { speakingTime } from '../ends/speakingTime';
import type { Clock, Timer } from '../types';
import { createVoices, type Reader } from './voices';

/** A voice that hasn't begun by then, in milliseconds, seems to be missing. */
const patience = 1000;

/**
 * `onVoice` is told when a voice begins a text, and when the browser seems to have none. `home` is the language of the
 * player's browser.
 */
export function createSpeaker(clock: Clock, onVoice: (speaks: boolean) => void, home: string): Speaker {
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
  const voices = createVoices(home);
  let finish: (() => void) | null = null;
  let unheardInARow = 0;

  const speaker: Speaker = {
    speak(text, how, ended) {
      speaker.cancel();
      const length = speakingTime(text, how.rate);
      const utterance = createUtterance(text, how, voices.readerOf(how.language));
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
          voices.forget();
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

function createUtterance(text: string, how: Manner, { voice, lang }: Reader): SpeechSynthesisUtterance {
  const { rate, pitch, volume } = how;
  return Object.assign(new SpeechSynthesisUtterance(text), {
    voice,
    lang,
    // From a third of the normal speed to three times as fast: practised ears like it quick.
    rate: 3 ** (2 * rate - 1),
    pitch,
    volume,
  });
}
