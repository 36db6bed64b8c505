/** Phones whose voices the game can't know beforehand. */
import type { Ends } from '../../platform/ends';

/** From now on this phone lets each text wait for the last one, until an empty one silences it. */
export function letTextsWait(ends: Ends): void {
  const { speaker } = ends;
  let line: (() => void)[] = [];
  ends.speaker = {
    speak(text, how, ended) {
      const inLine = line;
      const end = () => {
        inLine.shift();
        inLine[0]?.();
        ended();
      };
      inLine.push(() => speaker.speak(text, how, end));
      if (inLine.length === 1) inLine[0]();
    },
    cancel() {
      line.length = 0;
      line = [];
      speaker.cancel();
    },
  };
}

/** From now on its voice takes at least twice as long as anybody would guess. */
export function speakSlowly({ speaker }: Ends): void {
  const { speak } = speaker;
  speaker.speak = (text, how, ended) => speak(text, { ...how, rate: how.rate / 2 - 0.25 }, ended);
}
