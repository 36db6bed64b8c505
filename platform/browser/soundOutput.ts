/** Plays sounds on the browser's audio graph, each from its own side. */
import { limitCrowd } from '../audio/crowd';
import { isAside } from '../audio/placing';
import type { Sound } from '../audio/sound';
import type { Hearing, Sounding, SoundingVoice, SoundOutput } from '../ends';

/** Makes a sound's channels; long work, so it mustn't hold up the frames. */
export type MakeSound = (sound: Sound, rate: number) => Promise<Float32Array[]>;

/** How fast a voice follows its object, in seconds: steps from frame to frame would be heard. */
const following = 0.02;

export function createSoundOutput(context: AudioContext, make: MakeSound): SoundOutput {
  const buffers = new Map<string, Promise<AudioBuffer>>();
  const mix = createMix(context);
  let suspended = false;

  async function makeBuffer(sound: Sound): Promise<AudioBuffer> {
    const channels = await make(sound, context.sampleRate);
    const buffer = context.createBuffer(channels.length, channels[0].length, context.sampleRate);
    for (const [place, channel] of channels.entries()) buffer.getChannelData(place).set(channel);
    return buffer;
  }

  const output: SoundOutput = {
    start(sounding) {
      // Whatever is over by the time that the player comes back must not burst out then.
      if (suspended && !sounding.sound.loop) return silent;
      const voice = new BrowserVoice(context, mix, sounding);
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
      void context.resume();
    },
  };
  return limitCrowd(output, () => context.currentTime);
}

const silent: SoundingVoice = { move() {}, stop() {} };

/** Many sounds at once stay below the limit at which they would crackle. */
function createMix(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -8,
    knee: 6,
    ratio: 12,
    attack: 0.002,
    release: 0.12,
  });
  limiter.connect(context.destination);
  // The first one makes the browser load the shape of a head, and until then all are silent.
  new PannerNode(context, { panningModel: 'HRTF' });
  return limiter;
}

class BrowserVoice implements SoundingVoice {
  readonly #context: AudioContext;
  readonly #source: AudioBufferSourceNode;
  readonly #gain: GainNode;
  #way: { muffle: BiquadFilterNode; panner: PannerNode; lean: StereoPannerNode } | null = null;
  #stopped = false;

  constructor(context: AudioContext, mix: AudioNode, sounding: Sounding) {
    this.#context = context;
    this.#source = new AudioBufferSourceNode(context, { loop: sounding.sound.loop });
    this.#gain = new GainNode(context, { gain: sounding.gain });
    this.#source.connect(this.#gain).connect(mix);
    this.#source.onended = () => this.#gain.disconnect();
    if (isAside(sounding.at)) this.#turn(sounding);
  }

  begin(buffer: AudioBuffer, since = 0): void {
    if (this.#stopped) return;
    this.#source.buffer = buffer;
    this.#source.start(0, this.#source.loop ? since % buffer.duration : since);
  }

  move(hearing: Hearing): void {
    this.#glide(this.#gain.gain, hearing.gain);
    if (this.#way || isAside(hearing.at)) this.#turn(hearing);
  }

  stop(fadeMs: number): void {
    const now = this.#context.currentTime;
    const fade = fadeMs / 1000;
    this.#stopped = true;
    if (!this.#source.buffer) {
      this.#gain.disconnect();
      return;
    }
    this.#gain.gain.cancelScheduledValues(now);
    this.#gain.gain.setTargetAtTime(0, now, fade / 4);
    this.#source.stop(now + fade * 1.5);
  }

  /** Leads the sound through the shape of a head, and takes from its brightness what distance and back take. */
  #turn({ at: [x, , z] }: Hearing): void {
    const distance = Math.hypot(x, z);
    if (distance < 1) return;
    if (!this.#way) {
      const muffle = new BiquadFilterNode(this.#context, { type: 'lowpass', Q: 0 });
      const panner = new PannerNode(this.#context, { panningModel: 'HRTF', rolloffFactor: 0 });
      const lean = new StereoPannerNode(this.#context);
      this.#source.disconnect();
      this.#source.connect(muffle).connect(panner).connect(lean).connect(this.#gain);
      this.#way = { muffle, panner, lean };
    }
    const { muffle, panner, lean } = this.#way;
    const behind = Math.max(0, -z / distance);
    const clear = 18_000 * 0.4 ** behind * 0.5 ** (distance / 500);
    this.#glide(muffle.frequency, Math.max(1500, clear));
    this.#glide(panner.positionX, x / distance);
    // The audio graph looks down the other way along z.
    this.#glide(panner.positionZ, -z / distance);
    // A head alone hardly shades low sounds, and a shot must never leave its side in doubt.
    this.#glide(lean.pan, (0.4 * x) / distance);
  }

  /** Changes that nobody hears are left out: each one costs the audio graph something. */
  #glide(param: AudioParam, value: number): void {
    if (Math.abs(param.value - value) < 0.002 * Math.max(1, value)) return;
    if (this.#source.buffer) param.setTargetAtTime(value, this.#context.currentTime, following);
    else param.value = value;
  }
}
