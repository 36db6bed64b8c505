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
  let spoken: { utterance: SpeechSynthesisUtterance; cut(): void } | null = null;
  /** From when a text begins until the voice has fallen silent. */
  let isSounding = false;
  let unheardInARow = 0;

  const speaker: Speaker = {
    speak(text, how, ended) {
      speaker.cancel();
      const length = speakingTime(text, how.rate);
      const utterance = createUtterance(text, how, voices.readerOf(how.language));
      let watch: Timer;

      const end = () => {
        if (spoken?.utterance !== utterance) return;
        spoken = null;
        utterance.onstart = null;
        watch.cancel();
        clock.after(0, ended);
      };
      // What the browser still holds by then would keep every later text waiting.
      const cut = (isStuck = false) => {
        end();
        // Firefox may keep it waiting behind another page's text. If it were cancelled there, this page would never speak
        // again, so it is cut when it begins, unless it `isStuck`: nobody speaks, and yet it hasn't begun.
        if (isSounding || isStuck || !isFirefox(utterance.voice)) speechSynthesis.cancel();
        else
          utterance.onstart = () => {
            isSounding = true;
            speechSynthesis.cancel();
          };
      };
      // Until then a slow voice may still begin.
      const endByLength = () => {
        watch.cancel();
        watch = clock.after(length, () => {
          unheardInARow += 1;
          voices.forget();
          // A voice that is there may be too slow for one text.
          if (unheardInARow > 1 || speechSynthesis.getVoices().length === 0) onVoice(false);
          cut(!speechSynthesis.speaking);
        });
      };
      const fallSilent = () => {
        isSounding = false;
        end();
        // When a text is cut, Firefox may drop the next one, too, which is then given anew.
        if (spoken && isFirefox(utterance.voice) && !speechSynthesis.pending)
          speechSynthesis.speak(spoken.utterance);
      };

      // Held until the end: a browser forgets to report the end of an utterance that nobody holds.
      spoken = { utterance, cut };
      watch = clock.after(patience, endByLength);
      utterance.onstart = () => {
        isSounding = true;
        unheardInARow = 0;
        onVoice(true);
        watch.cancel();
        // Some voices fall silent in the middle of a long text, and never say so.
        watch = clock.after(10_000 + 3 * length, cut);
      };
      utterance.onend = fallSilent;
      utterance.onerror = ({ error }) => {
        if (error === 'interrupted' || error === 'canceled') fallSilent();
        else if (spoken?.utterance === utterance) endByLength();
      };
      speechSynthesis.speak(utterance);
    },
    cancel() {
      spoken?.cut();
    },
  };
  return speaker;
}

function createUtterance(text: string, how: Manner, { voice, lang }: Reader): SpeechSynthesisUtterance {
  const { rate, pitch, volume } = how;
  // From a third of the normal speed to three times as fast: practised ears like it quick. For three times, Chrome on
  // Windows must be asked for ten times. Windows has whole steps, and would fall short of one by a rounding error.
  const isWindowsInChrome = voice?.localService && voice.voiceURI.startsWith('Microsoft');
  return Object.assign(new SpeechSynthesisUtterance(text), {
    voice,
    lang,
    rate: (isWindowsInChrome ? 10 : 3) ** (1.001 * (2 * rate - 1)),
    pitch,
    volume,
  });
}

/** Without a voice for the text's language, only the browser's own name tells. */
function isFirefox(voice: SpeechSynthesisVoice | null): boolean {
  return /moz-tts|Firefox/.test(voice?.voiceURI ?? globalThis.navigator?.userAgent ?? '');
}
