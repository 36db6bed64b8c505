/** Time: the machine's or a test's, and the time that the game's world shows. */

export interface Timer {
  cancel(): void;
}

/** Milliseconds. */
export interface Clock {
  now(): number;
  after(ms: number, run: () => void): Timer;
  every(ms: number, run: () => void): Timer;
}

/** The latest time that was told, and by how much the machine's clock has been set back since the start. */
let [latest, setBack] = [0, 0];

export const machineClock: Clock = {
  /** It only goes on: were it set back with the machine's, whoever has just fired could not shoot for as long. */
  now() {
    const time = Date.now();
    setBack = Math.max(setBack, latest - time);
    latest = time + setBack;
    return latest;
  },
  after(ms, run) {
    const timer = setTimeout(run, ms);
    return { cancel: () => clearTimeout(timer) };
  },
  every(ms, run) {
    const timer = setInterval(run, ms);
    return { cancel: () => clearInterval(timer) };
  },
};

/** The world's time goes no further. Some times travel in 32 bits, which end in January 2038, and lie weeks ahead. */
export const lastSecond = Date.UTC(2037, 11, 1) / 1000;

/**
 * The world's own time, which can be set and sped up. Whatever lasts for hours goes by it;
 * answers and battles keep to the real clock beneath.
 */
export class WorldClock {
  private began: number;
  private realBegan: number;
  private pace = 1;

  /** Without a start the world shows the time of the clock beneath it. */
  constructor(
    private readonly real: Clock,
    start?: number,
  ) {
    this.realBegan = real.now();
    this.began = start === undefined ? this.realBegan : start * 1000;
  }

  /** Milliseconds since 1970. */
  now(): number {
    return Math.min(this.began + (this.real.now() - this.realBegan) * this.pace, lastSecond * 1000);
  }

  /** Whole seconds since 1970: the form of almost every time in the protocol. */
  seconds(): number {
    return Math.floor(this.now() / 1000);
  }

  set(seconds: number): void {
    this.realBegan = this.real.now();
    this.began = seconds * 1000;
  }

  get speed(): number {
    return this.pace;
  }

  set speed(times: number) {
    this.began = this.now();
    this.realBegan = this.real.now();
    this.pace = times;
  }

  /** The second in which the day began, in this machine's time zone; later days have a higher number. */
  midnight(daysAhead = 0): number {
    const day = new Date(this.now());
    return new Date(day.getFullYear(), day.getMonth(), day.getDate() + daysAhead).getTime() / 1000;
  }

  /** The same for the week. */
  monday(weeksAhead = 0): number {
    return this.midnight(7 * weeksAhead - ((new Date(this.now()).getDay() + 6) % 7));
  }
}
