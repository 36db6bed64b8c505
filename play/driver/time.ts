/** Time as a test lives it: it moves only while somebody waits, in frames of 1/60 s. */
import type { Machine } from '../../platform/assemble';
import { type FakeClock, settled } from '../../platform/headless/clock';

export const frameSeconds = 1 / 60;

/** Several may wait at once, one for each hand. At least one frame passes. */
export type Wait = (seconds: number) => Promise<void>;

interface Waiter {
  until: number;
  wake(): void;
  fail(error: unknown): void;
}

/** One time for all games of a test: whoever waits, all of them run. */
export interface Time {
  clock: FakeClock;
  /** From now on this game has its frames too. Once it has reported a script error, whoever waits fails with it. */
  add(machine: Machine): Wait;
}

/** For a game that plays alone. */
export function createWait(machine: Machine, clock: FakeClock): Wait {
  return createTime(clock).add(machine);
}

export function createTime(clock: FakeClock): Time {
  const machines: Machine[] = [];
  let frames = 0;
  let ms = 0;
  let running = false;
  let broken: Error | null = null;
  let waiters: Waiter[] = [];

  /** Whole milliseconds, as a device counts them: 16 or 17 a frame. */
  async function nextFrame(): Promise<void> {
    frames += 1;
    const until = Math.round(frames * frameSeconds * 1000);
    await clock.move(until - ms);
    ms = until;
    for (const machine of machines) machine.frame();
    await settled();
    if (broken) throw broken;
  }

  async function run(): Promise<void> {
    running = true;
    while (waiters.length > 0) {
      try {
        await nextFrame();
      } catch (error) {
        for (const { fail } of waiters) fail(error);
        waiters = [];
      }
      const awake = waiters.filter(({ until }) => until <= frames);
      waiters = waiters.filter(({ until }) => until > frames);
      for (const { wake } of awake) wake();
      // Whoever has woken may want to wait again.
      if (awake.length > 0) await settled();
    }
    running = false;
  }

  const wait: Wait = (seconds) => {
    const until = frames + Math.max(1, Math.round(seconds / frameSeconds));
    return new Promise((wake, fail) => {
      waiters.push({ until, wake, fail });
      if (!running) void run();
    });
  };

  return {
    clock,
    add(machine) {
      machines.push(machine);
      machine.platform.onScriptError((_hook, message, stack) => {
        broken ??= new Error(`${message}\n${stack}`);
      });
      return wait;
    },
  };
}
