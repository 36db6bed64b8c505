/** The way of a sound to the two ears: through the shape of a head, less bright for its distance and from behind. */
import type { Place } from '../../types';
import { fromBehind, shareBehind } from './behind';
import { Dial } from './dial';

/** A head glides from one side to the next, so it serves a new sound only from nearly the same one. */
const sectors = 24;
const sparesInSector = 8;
/** About half a degree: the best ears tell a whole one. */
const leastTurn = 0.01;
const leastHertz = 30;
const leastDb = 0.2;
const leastGain = 0.01;
/** A head alone hardly shades low sounds, and a shot must never leave its side in doubt. */
const leaning = 0.4;

export class Head {
  readonly input: BiquadFilterNode;
  readonly output: StereoPannerNode;
  sector = 0;
  readonly #brightness: Dial;
  readonly #dulling: Dial;
  readonly #makingUp: Dial;
  readonly #right: Dial;
  readonly #back: Dial;
  readonly #lean: Dial;

  constructor(context: BaseAudioContext) {
    this.input = new BiquadFilterNode(context, { type: 'lowpass', Q: 0 });
    const shelf = new BiquadFilterNode(context, { type: 'highshelf', frequency: fromBehind.dullAbove });
    const makeUp = new GainNode(context);
    const panner = new PannerNode(context, { panningModel: 'HRTF', rolloffFactor: 0 });
    this.output = new StereoPannerNode(context);
    this.input.connect(shelf).connect(makeUp).connect(panner).connect(this.output);
    const { positionX, positionY, positionZ, orientationX, orientationY, orientationZ } = panner;
    for (const { frequency, Q, gain, detune } of [this.input, shelf])
      takeByBlocks(frequency, Q, gain, detune);
    takeByBlocks(this.output.pan);
    takeByBlocks(positionX, positionY, positionZ, orientationX, orientationY, orientationZ);
    this.#brightness = new Dial(context, this.input.frequency, leastHertz);
    this.#dulling = new Dial(context, shelf.gain, leastDb);
    this.#makingUp = new Dial(context, makeUp.gain, leastGain);
    this.#right = new Dial(context, positionX, leastTurn);
    this.#back = new Dial(context, positionZ, leastTurn);
    this.#lean = new Dial(context, this.output.pan, leaning * leastTurn);
  }

  turn(how: 'jumpTo' | 'glideTo', at: Place): void {
    const [x, , z] = at;
    const distance = Math.sqrt(x * x + z * z);
    const behind = shareBehind(at);
    this.sector = sectorOf(at);
    this.#brightness[how](Math.max(1500, 18_000 * 0.5 ** (distance / 500)));
    this.#dulling[how](fromBehind.dullDb * behind);
    this.#makingUp[how](fromBehind.gain ** behind);
    this.#right[how](x / distance);
    this.#back[how](-z / distance);
    this.#lean[how]((leaning * x) / distance);
  }
}

/**
 * Worked out anew for every sample, a node that glides costs several times as much. The browser does that as long as
 * any of its settings asks for it, even one that never moves; for a head, the listener's count too.
 */
function takeByBlocks(...params: (AudioParam | undefined)[]): void {
  // Not every browser's listener has such settings.
  for (const param of params) if (param) param.automationRate = 'k-rate';
}

/** Making a head costs as much as a whole frame, and every footstep needs one: they are used again. */
export class Heads {
  readonly #mix: AudioNode;
  readonly #spares: Head[][] = Array.from({ length: sectors }, () => []);

  constructor(mix: AudioNode) {
    this.#mix = mix;
    const { positionX, positionY, positionZ, forwardX, forwardY, forwardZ, upX, upY, upZ } =
      mix.context.listener;
    takeByBlocks(positionX, positionY, positionZ, forwardX, forwardY, forwardZ, upX, upY, upZ);
    // The first one makes the browser load the shape of a head, and until then all are silent.
    new Head(mix.context);
  }

  take(at: Place): Head {
    const head = this.#spares[sectorOf(at)].pop() ?? new Head(this.#mix.context);
    head.turn('jumpTo', at);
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
