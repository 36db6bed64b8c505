/** The way of a sound to the two ears: through the shape of a head, less bright for its distance and from behind. */
import type { Place } from '../types';

/** How fast a voice follows its object, in seconds: steps from frame to frame would be heard. */
const following = 0.02;
/** A head glides from one side to the next, so it serves a new sound only from nearly the same one. */
const sectors = 24;
const sparesInSector = 2;

/** Changes that nobody hears are left out: each one costs the audio graph something. */
export function glide(param: AudioParam, value: number, now: number): void {
  if (Math.abs(param.value - value) >= 0.002 * Math.max(1, value))
    param.setTargetAtTime(value, now, following);
}

export class Head {
  readonly input: BiquadFilterNode;
  readonly output: StereoPannerNode;
  sector = 0;
  readonly #panner: PannerNode;

  constructor(context: BaseAudioContext) {
    this.input = new BiquadFilterNode(context, { type: 'lowpass', Q: 0 });
    this.#panner = new PannerNode(context, { panningModel: 'HRTF', rolloffFactor: 0 });
    this.output = new StereoPannerNode(context);
    this.input.connect(this.#panner).connect(this.output);
    // Worked out anew for every sample, a filter that glides costs many times as much.
    for (const [param] of this.#settings([0, 0, 1])) param.automationRate = 'k-rate';
  }

  jumpTo(at: Place): void {
    this.sector = sectorOf(at);
    for (const [param, value] of this.#settings(at)) param.cancelScheduledValues(0).value = value;
  }

  glideTo(at: Place): void {
    this.sector = sectorOf(at);
    for (const [param, value] of this.#settings(at)) glide(param, value, this.input.context.currentTime);
  }

  #settings([x, , z]: Place): [AudioParam, number][] {
    const distance = Math.hypot(x, z);
    const behind = Math.max(0, -z / distance);
    const clear = 18_000 * 0.4 ** behind * 0.5 ** (distance / 500);
    return [
      [this.input.frequency, Math.max(1500, clear)],
      [this.#panner.positionX, x / distance],
      // The audio graph looks down the other way along z.
      [this.#panner.positionZ, -z / distance],
      // A head alone hardly shades low sounds, and a shot must never leave its side in doubt.
      [this.output.pan, (0.4 * x) / distance],
    ];
  }
}

/** Making a head costs as much as a whole frame, and every footstep needs one: they are used again. */
export class Heads {
  readonly #mix: AudioNode;
  readonly #spares: Head[][] = Array.from({ length: sectors }, () => []);

  constructor(mix: AudioNode) {
    this.#mix = mix;
    // The first one makes the browser load the shape of a head, and until then all are silent.
    new Head(mix.context);
  }

  take(at: Place): Head {
    const head = this.#spares[sectorOf(at)].pop() ?? new Head(this.#mix.context);
    head.jumpTo(at);
    head.output.connect(this.#mix);
    return head;
  }

  giveBack(head: Head): void {
    const spares = this.#spares[head.sector];
    if (spares.length < sparesInSector) spares.push(head);
    else head.output.disconnect();
  }
}

function sectorOf([x, , z]: Place): number {
  return Math.round((Math.atan2(x, z) / (2 * Math.PI) + 1) * sectors) % sectors;
}
