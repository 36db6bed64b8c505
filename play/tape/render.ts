/** In a page: plays a tape through the game's own audio graph, as fast as the machine can. */
import type { Sound } from '../../platform/audio/sound';
import { synthesise } from '../../platform/audio/synthesiser';
import { createSoundOutput } from '../../platform/browser/sound/soundOutput';
import type { SoundingVoice } from '../../platform/ends';
import type { Take } from './tape';

export interface Rendered {
  /** How strong each ear's sound is, for every tenth of a second. */
  left: number[];
  right: number[];
  /** How strong the left ear's sound is when each part of it counts by its pitch. */
  treble: number[];
}

const rate = 48_000;
/** The graph can be halted only between blocks of so many samples. */
const block = 128;

/** Makes the sounds; what it returns does the rendering. */
export function prepare(takes: Take[], seconds: number): () => Promise<Rendered> {
  const context = new OfflineAudioContext(2, Math.ceil(seconds * rate) + 2 * block, rate);
  const made = madeBefore(takes);
  const output = createSoundOutput(
    context as unknown as AudioContext,
    async (sound) => made.get(sound) ?? [],
  );
  const voices = new Map<number, SoundingVoice>();
  const byBlock = new Map<number, Take[]>();
  for (const take of takes) {
    const place = Math.floor((take.at * rate) / block);
    byBlock.set(place, [...(byBlock.get(place) ?? []), take]);
  }
  for (const [place, due] of byBlock) {
    void context.suspend((place * block) / rate).then(async () => {
      for (const take of due) {
        if ('start' in take) voices.set(take.voice, output.start(take.start));
        else if ('move' in take) voices.get(take.voice)?.move(take.move);
        else voices.get(take.voice)?.stop(take.stop);
      }
      await nextTask();
      await context.resume();
    });
  }
  return async () => {
    const heard = await context.startRendering();
    const [left, right] = [heard.getChannelData(0), heard.getChannelData(1)];
    const steps = left.map((sample, place) => sample - (left[place - 1] ?? 0));
    return { left: strengths(left), right: strengths(right), treble: strengths(steps) };
  };
}

/** In the game, workers make each sound once, beside everything else. */
function madeBefore(takes: Take[]): Map<Sound, Float32Array[]> {
  const byKey = new Map<string, Float32Array[]>();
  const starts = takes.flatMap((take) => ('start' in take ? take.start : []));
  for (const { key, sound } of starts) if (!byKey.has(key)) byKey.set(key, synthesise(sound, rate));
  return new Map(starts.map(({ key, sound }) => [sound, byKey.get(key) ?? []]));
}

/** Sooner than a timer would come. */
function nextTask(): Promise<unknown> {
  const { port1, port2 } = new MessageChannel();
  port2.postMessage(null);
  return new Promise((done) => {
    port1.onmessage = done;
  });
}

function strengths(samples: Float32Array): number[] {
  const tenth = rate / 10;
  return Array.from({ length: Math.floor(samples.length / tenth) }, (_, place) =>
    Math.hypot(...samples.subarray(place * tenth, (place + 1) * tenth)),
  );
}
