import type { Clock } from '../types';
import type { Speaker } from '.';
import { speakingTime } from './speakingTime';

/** Says nothing, but takes the time that saying it would take; with chance, up to half as long again. */
export function createSilentSpeaker(clock: Clock, chance = () => 0): Speaker {
  let cut: (() => void) | null = null;
  const speaker: Speaker = {
    speak(text, how, ended) {
      speaker.cancel();
      const end = clock.after(speakingTime(text, how.rate) * (1 + chance() / 2), () => {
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
