/** The timers of components: they run in frames, each in the first one that has reached its time. */
import { attempt } from '../errors';
import type { Timer } from '../types';
import { isReached, stage } from './stage';

export class FrameTimers {
  /** By the time at which they are due; among equals, the first to have been asked for. */
  #waiting: FrameTimer[] = [];

  add(timer: FrameTimer): void {
    const later = this.#waiting.findIndex((other) => other.due > timer.due);
    this.#waiting.splice(later < 0 ? this.#waiting.length : later, 0, timer);
  }

  /** One that waited on would keep its whole scene in memory until it was due. */
  remove(timer: FrameTimer): void {
    const place = this.#waiting.indexOf(timer);
    if (place >= 0) this.#waiting.splice(place, 1);
  }

  runDue(now: number): void {
    const first = this.#waiting.findIndex((timer) => !isReached(timer.due, now));
    const due = this.#waiting.splice(0, first < 0 ? this.#waiting.length : first);
    for (const timer of due) {
      if (!timer.isLive) continue;
      if (timer.period === null) timer.cancel();
      else this.#again(timer, now);
      attempt(() => timer.run());
    }
  }

  /** Keeps the mean rate, but never makes up for more than the frame that is running. */
  #again(timer: FrameTimer, now: number): void {
    timer.due = Math.max(timer.due + (timer.period ?? 0), now);
    this.add(timer);
  }
}

export class FrameTimer implements Timer {
  isLive = true;
  due: number;
  readonly period: number | null;
  readonly action: () => void;
  readonly #owner: object;
  readonly #siblings: Set<FrameTimer>;

  /** The action runs as a method of its owner; the timer leaves its siblings when it ends. */
  constructor(
    due: number,
    period: number | null,
    action: () => void,
    owner: object,
    siblings: Set<FrameTimer>,
  ) {
    this.due = due;
    this.period = period;
    this.action = action;
    this.#owner = owner;
    this.#siblings = siblings;
    siblings.add(this);
  }

  run(): void {
    this.action.call(this.#owner);
  }

  cancel(): void {
    this.isLive = false;
    this.#siblings.delete(this);
    stage.timers.remove(this);
  }
}
