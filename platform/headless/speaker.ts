import type { Speaker } from '../ends';
import { speakingTime } from '../ends/speakingTime';
import type { Clock } from '../types';

/** Says nothing, but takes the time that saying it would take. */
export function createSpeaker(clock: Clock): Speaker {
  let cut: (() => void) | null = null;
  const speaker: Speaker = {
    speak(text, how, ended) {
      speaker.cancel();
      const end = clock.after(speakingTime(text, how.rate), () => {
        cut = null;
        ended();
      });
      cut = () => {
        end.cancel();
        clock.after(0, ended);
      };
    },
    cancel() {
      cut?.();
      cut = null;
    },
  };
  return speaker;
}
