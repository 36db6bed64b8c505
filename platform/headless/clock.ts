/** A clock for tests: it stands still until it is moved, and every timer runs exactly when it is due. */
import type { Clock, Timer } from '../types';

export interface FakeClock extends Clock {
  /** Moves time on. Each timer that comes due runs in a task of its own, with all that it set off. */
  move(ms: number): Promise<void>;
  /** Changes the time of day; what waits still waits as long as before. */
  set(now: number): void;
}

/** Browsers let no interval run faster, and one without any length would hold time still for ever. */
const shortestInterval = 4;

interface Waiting {
  due: number;
  period?: number;
  run: () => void;
}

export function createClock(start = Date.UTC(2025, 11, 26, 10)): FakeClock {
  let began = start;
  let passed = 0;
  const waiting = new Set<Waiting>();

  function wait(timer: Waiting): Timer {
    waiting.add(timer);
    return { cancel: () => waiting.delete(timer) };
  }

  /** Of those due at the same time, the first to have been asked for. */
  function next(until: number): Waiting | undefined {
    let first: Waiting | undefined;
    for (const timer of waiting) {
      if (timer.due <= until && (!first || timer.due < first.due)) first = timer;
    }
    return first;
  }

  return {
    now: () => Math.floor(began + passed),
    after: (ms, run) => wait({ due: passed + Math.max(0, ms), run }),
    every(ms, run) {
      const period = Math.max(shortestInterval, ms);
      return wait({ due: passed + period, period, run });
    },
    async move(ms) {
      const until = passed + ms;
      await settled();
      for (let timer = next(until); timer; timer = next(until)) {
        passed = timer.due;
        waiting.delete(timer);
        if (timer.period) {
          timer.due += timer.period;
          waiting.add(timer);
        }
        timer.run();
        await settled();
      }
      passed = until;
    },
    set(now) {
      began = now - passed;
    },
  };
}

/** Lets every promise that needs no time find its end, however long the chain. */
export function settled(): Promise<void> {
  return new Promise((done) => setImmediate(done));
}
