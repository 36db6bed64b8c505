/** Plays sounds on the browser's audio graph, each from its own side. */
import { limitCrowd } from '../../audio/crowd';
import { isAside } from '../../audio/placing';
import type { Sound } from '../../audio/sound';
import type { Hearing, Sounding, SoundingVoice, SoundOutput } from '../../ends';
import type { Place } from '../../types';
import { fromBehind, shareBehind } from './behind';
import { Dial } from './dial';
import { type Head, Heads } from './heads';

/** Makes a sound's channels; long work, so it mustn't hold up the frames. */
export type MakeSound = (sound: Sound, rate: number) => Promise<Float32Array[]>;

export function createSoundOutput(context: AudioContext, make: MakeSound): SoundOutput {
  const buffers = new Map<string, Promise<AudioBuffer>>();
  const mix = createMix(context);
  const heads = new Heads(mix);
  let suspended = false;

  async function makeBuffer(sound: Sound): Promise<AudioBuffer> {
    const channels = await make(sound, context.sampleRate);
    const buffer = context.createBuffer(channels.length, channels[0].length, context.sampleRate);
    for (const [place, channel] of channels.entries()) buffer.getChannelData(place).set(channel);
    return buffer;
  }

  // A browser may hold the sound back, as a phone does for a call, until the player does something.
  // While the call lasts it refuses, which is no fault: the next press tries again.
  const wake = () => {
    if (!suspended) context.resume().catch(() => {});
  };
  for (const press of ['keydown', 'pointerdown', 'pointerup']) addEventListener(press, wake, true);
  // A press that comes while the only headphones are out fails, and without this Chromium ignores all later ones.
  context.addEventListener('error', () => void context.suspend());

  const output: SoundOutput = {
    start(sounding) {
      // Whatever is over by the time that the player comes back must not burst out then.
      if (suspended && !sounding.sound.loop) return silent;
      const voice = new BrowserVoice(mix, heads, sounding);
      const buffer = buffers.get(sounding.key) ?? makeBuffer(sounding.sound);
      buffers.set(sounding.key, buffer);
      buffer.then((made) => voice.begin(made, sounding.since));
      return voice;
    },
    suspend() {
      suspended = true;
      void context.suspend();
    },
    resume() {
      suspended = false;
      wake();
    },
  };
  return limitCrowd(output, () => context.currentTime);
}

const leastGain = 0.002;
const leastCents = 4;

const silent: SoundingVoice = { move() {}, stop() {} };

/** The game's voice doesn't pass through the mix, and must be understood over a battle. */
const roomForVoice = 0.36;

/**
 * Many sounds at once stay below the limit at which they would crackle. The limiter alone doesn't see to that: it makes
 * everything louder again, and lets the first peak of a shot through.
 */
function createMix(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -8,
    knee: 6,
    ratio: 12,
    attack: 0.002,
    release: 0.12,
  });
  limiter.connect(new GainNode(context, { gain: roomForVoice })).connect(context.destination);
  return limiter;
}

class BrowserVoice implements SoundingVoice {
  readonly #heads: Heads;
  readonly #source: AudioBufferSourceNode;
  readonly #gain: GainNode;
  readonly #loudness: Dial;
  readonly #pitch: Dial;
  /** None while it sounds at the listener himself. */
  #head: Head | null = null;
  #isOver = false;

  constructor(mix: AudioNode, heads: Heads, { sound, gain, at }: Sounding) {
    this.#heads = heads;
    this.#source = new AudioBufferSourceNode(mix.context, { loop: sound.loop });
    this.#gain = new GainNode(mix.context, { gain });
    this.#loudness = new Dial(mix.context, this.#gain.gain, leastGain);
    this.#pitch = new Dial(mix.context, this.#source.detune, leastCents);
    this.#source.connect(this.#gain);
    this.#source.onended = () => this.#end();
    if (isAside(at)) this.#turn(at);
    else this.#gain.connect(mix);
  }

  begin(buffer: AudioBuffer, since = 0): void {
    if (this.#isOver) return;
    this.#source.buffer = buffer;
    this.#source.start(0, this.#source.loop ? since % buffer.duration : since);
  }

  move({ gain, at }: Hearing): void {
    if (this.#isOver) return;
    this.#loudness.glideTo(gain);
    if (isAside(at)) this.#turn(at);
  }

  stop(fadeMs: number): void {
    if (!this.#source.buffer) this.#end();
    if (this.#isOver) return;
    const now = this.#gain.context.currentTime;
    const fade = fadeMs / 1000;
    this.#isOver = true;
    this.#gain.gain.cancelScheduledValues(now);
    this.#gain.gain.setTargetAtTime(0, now, fade / 4);
    this.#source.stop(now + fade * 1.5);
  }

  #turn(at: Place): void {
    this.#pitch[this.#head ? 'glideTo' : 'jumpTo'](fromBehind.cents * shareBehind(at));
    if (this.#head) this.#head.turn('glideTo', at);
    else {
      this.#head = this.#heads.take(at);
      this.#gain.disconnect();
      this.#gain.connect(this.#head.input);
    }
  }

  #end(): void {
    this.#isOver = true;
    this.#gain.disconnect();
    if (this.#head) this.#heads.giveBack(this.#head);
    this.#head = null;
  }
}
