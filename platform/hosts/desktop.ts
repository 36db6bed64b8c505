/** The native desktop shell: a voice that numbers its speeches itself. */
import type { Ends } from '../ends';
import type { HostClasses } from './host';
import { createSpeech } from './speech';

export function createDesktop(ends: Ends): HostClasses {
  const speech = createSpeech(ends, () => {});
  let id = 0;
  return {
    NXSpeecher: {
      getId: () => id,
      stop: () => speech.stop(),
      /** The game ends every text with a mark that nobody should hear. */
      SpeakStart: (text: string) => speech.say(text.replace(/ ;$/, ''), ++id, ends.language),
      getPlaying: speech.speaking,
      isSpeaking: (asked: number) => asked === id && speech.speaking(),
      setSpeed: speech.setSpeed,
      setVolume: speech.setVolume,
    },
  };
}
