/** The device's voice: each text cuts the last one, and the end of each is reported exactly once. */
import { clamp } from '../clamp';
import type { Ends } from '../ends';

interface HostSpeech {
  /** Both run from 0 to 100; 50 is a normal speed. */
  setSpeed(speed: number): void;
  setVolume(volume: number): void;
  /** Says a text; an empty one only silences the last. */
  say(text: string, id: number, language: string): void;
  stop(): void;
  speaking(): boolean;
}

export function createSpeech(ends: Ends, finished: (id: number) => void): HostSpeech {
  /** The number of the text that is being spoken. */
  let spoken: number | undefined;
  let rate = 0.5;
  let volume = 1;

  const speech: HostSpeech = {
    setSpeed(speed) {
      rate = shareOf(speed);
    },
    setVolume(loudness) {
      // A voice can't be louder than its own full volume, and at the usual 50 it must carry over a battle.
      volume = 1 - (1 - shareOf(loudness)) ** 2;
    },
    say(text, id, language) {
      if (text === '') {
        speech.stop();
        ends.clock.after(0, () => finished(id));
        return;
      }
      spoken = id;
      ends.speaker.speak(text, { language, rate, pitch: 1, volume }, () => {
        if (spoken === id) spoken = undefined;
        finished(id);
      });
    },
    stop() {
      if (spoken !== undefined) ends.speaker.cancel();
      spoken = undefined;
    },
    speaking: () => spoken !== undefined,
  };
  return speech;
}

function shareOf(percent: number): number {
  return clamp(percent / 100, 0, 1);
}
