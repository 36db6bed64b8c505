/** Timers that can be held: whatever waits then goes on waiting when they are let go. */
import type { Clock, Timer } from '../types';

interface HeldClock {
  after(ms: number, run: () => void): Timer;
  hold(): void;
  letGo(): void;
}

interface Waiting {
  /**
   * Milliseconds to go, counted from `since`; a hold brings it up to date.
   */
  left: number;
  since: number;
  timer: Timer | null;
  run: () => void;
}

export function createHeldClock(clock: Clock): HeldClock {
  const waiting = new Set<Waiting>();
  let held = false;

  function start(one: Waiting): void {
    one.since = clock.now();
    one.timer = clock.after(one.left, () => {
      // Taken out first, so that a hold within `run` can't leave it to be started again.
      waiting.delete(one);
      one.run();
    });
  }

  return {
    after(ms, run) {
      const one: Waiting = { left: ms, since: 0, timer: null, run };
      waiting.add(one);
      // While held it just waits with its full time until `letGo`.
      if (!held) start(one);
      return {
        cancel() {
          one.timer?.cancel();
          // Also keeps `letGo` from starting a timer cancelled during a hold.
          waiting.delete(one);
        },
      };
    },
    hold() {
      if (held) return;
      held = true;
      for (const one of waiting) {
        one.timer?.cancel();
        // Held 900 ms into 2000, it keeps 1100; an overdue timer keeps 0.
        one.left = Math.max(0, one.left - (clock.now() - one.since));
      }
    },
    letGo() {
      if (!held) return;
      held = false;
      for (const one of waiting) start(one);
    },
  };
}
