/** The device's clock, as the browser has it, set to the time that the game's world lives in. */
import type { Clock, Timer } from '../types';

/** Runs on from the given time of day, in milliseconds. */
export function createClock(time: number = Date.now()): Clock {
  const ahead = time - performance.now();
  return {
    now: () => Math.floor(performance.now() + ahead),
    after(ms, run): Timer {
      const id = setTimeout(run, ms);
      return { cancel: () => clearTimeout(id) };
    },
    every(ms, run): Timer {
      const id = setInterval(run, ms);
      return { cancel: () => clearInterval(id) };
    },
  };
}
