/** Time, and what waits for it. */

/** Something that will happen, unless it is cancelled. */
export interface Timer {
  cancel(): void;
}

/** Milliseconds; its timers run without frames. */
export interface Clock {
  now(): number;
  after(ms: number, run: () => void): Timer;
  every(ms: number, run: () => void): Timer;
}
