/** A setting of the audio graph that follows a sound's object. */

/** How fast it follows, in seconds: steps from frame to frame would be heard. */
const following = 0.02;

export class Dial {
  readonly #context: BaseAudioContext;
  readonly #param: AudioParam;
  readonly #leastChange: number;
  #goal: number;

  /** Changes below the least one, which nobody hears, are left out: each costs the audio graph something. */
  constructor(context: BaseAudioContext, param: AudioParam, leastChange: number) {
    this.#context = context;
    this.#param = param;
    this.#leastChange = leastChange;
    this.#goal = param.value;
  }

  jumpTo(value: number): void {
    this.#goal = value;
    this.#param.cancelScheduledValues(0).value = value;
  }

  glideTo(value: number): void {
    if (Math.abs(value - this.#goal) < this.#leastChange) return;
    this.#goal = value;
    this.#param.setTargetAtTime(value, this.#context.currentTime, following);
  }
}
