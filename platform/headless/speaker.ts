import type { Speaker } from '../ends';
import { speakingTime } from '../ends/speakingTime';
import type { Clock } from '../types';
import { createChance } from './chance';

/** Says nothing, but takes the time that saying it would take: up to half as long again as anybody guesses. */
export function createSpeaker(clock: Clock): Speaker {
  const chance = createChance(3);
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
