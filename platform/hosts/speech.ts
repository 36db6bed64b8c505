/** The device's voice: it says one text after another, and reports the end of each exactly once. */
import { clamp } from '../clamp';
import type { Ends } from '../ends';

export interface HostSpeech {
  /** Both run from 0 to 100; 50 is a normal speed. */
  setSpeed(speed: number): void;
  setVolume(volume: number): void;
  /** Says a text; an empty one silences everything. */
  say(text: string, id: number, language: string): void;
  stop(): void;
  speaking(): boolean;
  /** The player has moved a finger or pressed a key: the next text answers that, and waits for nothing. */
  acted(): void;
}

interface Saying {
  text: string;
  id: number;
  language: string;
  turn: number;
}

/** More would lag behind the game. */
const mostWaiting = 2;

export function createSpeech(ends: Ends, finished: (id: number) => void): HostSpeech {
  /** The first one is being spoken. */
  let queue: Saying[] = [];
  let turn = 0;
  let rate = 0.5;
  let volume = 1;

  function begin(saying: Saying): void {
    const { text, language } = saying;
    ends.speaker.speak(text, { language, rate, pitch: 1, volume }, () => {
      if (queue[0] === saying) {
        queue.shift();
        if (queue[0]) begin(queue[0]);
      }
      finished(saying.id);
    });
  }

  function drop({ id }: Saying): void {
    ends.clock.after(0, () => finished(id));
  }

  const speech: HostSpeech = {
    setSpeed(speed) {
      rate = shareOf(speed);
    },
    setVolume(loudness) {
      // A voice can't be louder than its own full volume, and at the usual 50 it must carry over a battle.
      volume = 1 - (1 - shareOf(loudness)) ** 2;
    },
    say(text, id, language) {
      const saying = { text, id, language, turn };
      if (text === '' || queue[0]?.turn !== turn) speech.stop();
      if (text === '') return drop(saying);
      queue.push(saying);
      if (queue.length === 1) begin(saying);
      if (queue.length > 1 + mostWaiting) queue.splice(1, 1).forEach(drop);
    },
    stop() {
      const [spoken, ...waiting] = queue;
      queue = [];
      if (spoken) ends.speaker.cancel();
      waiting.forEach(drop);
    },
    speaking: () => queue.length > 0,
    acted() {
      turn += 1;
    },
  };
  return speech;
}

function shareOf(percent: number): number {
  return clamp(percent / 100, 0, 1);
}
