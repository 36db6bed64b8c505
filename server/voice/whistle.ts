/** Invented players have no words, so their voice messages are whistled. */
import { MessageKind, type Saying } from '../accounts/talks';
import type { ClipStore } from './clipStore';

const samplesASecond = 8000;
const noteMs = 300;
/** In hertz. Any of them sounds well after any other. */
const scale = [880, 990, 1100, 1320, 1480];
const tunes = ['0123', '3202', '24321', '0304'];

/** Any number names a tune. Null when the clip can't be written, as on a full disk. */
export function whistle(clips: ClipStore, number: number): Saying | null {
  const notes = Array.from(tunes[number % tunes.length], (step) => scale[Number(step)]);
  const clip = waveFile(notes.flatMap(samplesOf));
  try {
    return { Type: MessageKind.voice, Content: clips.add(clip), Duration: notes.length * noteMs, Text: '' };
  } catch {
    return null;
  }
}

/** From -1 to 1; the note swells and fades. */
function samplesOf(hertz: number): number[] {
  const length = (samplesASecond * noteMs) / 1000;
  const wave = (at: number) => Math.sin((2 * Math.PI * hertz * at) / samplesASecond);
  return Array.from({ length }, (_, at) => 0.3 * Math.sin((Math.PI * at) / length) * wave(at));
}

/** One channel of 16 bits, uncompressed: every browser plays that. */
function waveFile(samples: readonly number[]): Uint8Array {
  const sound = Buffer.alloc(2 * samples.length);
  for (const [at, sample] of samples.entries()) sound.writeInt16LE(Math.round(sample * 0x7fff), 2 * at);
  const [plain, mono, bytesASample] = [1, 1, 2];
  const format = [
    ...[bytes(2, plain), bytes(2, mono), bytes(4, samplesASecond)],
    ...[bytes(4, bytesASample * samplesASecond), bytes(2, bytesASample), bytes(2, 8 * bytesASample)],
  ];
  return chunk('RIFF', Buffer.from('WAVE'), chunk('fmt ', ...format), chunk('data', sound));
}

function chunk(name: string, ...parts: Buffer[]): Buffer {
  const content = Buffer.concat(parts);
  return Buffer.concat([Buffer.from(name), bytes(4, content.length), content]);
}

function bytes(count: number, value: number): Buffer {
  const written = Buffer.alloc(count);
  written.writeUIntLE(value, 0, count);
  return written;
}
