/** What is in a sound: how strong each of 17 bands is, every 20 ms. */

/** Frames of bands, in dB below the strongest point; `silent` stands for all that nobody hears. */
export type Spectrogram = number[][];

export const silent = -30;

const bands = 17;
const lowest = 50;
const wider = 1.38;
const stepSeconds = 0.02;
const size = 2048;

/** Both ears one above the other, when the sound has a side. */
export function spectrogramOf(channels: readonly Float32Array[], rate: number): Spectrogram {
  const step = Math.round(stepSeconds * rate);
  const frames: number[][] = [];
  for (let start = -step; start < channels[0].length; start += step) {
    frames.push(channels.flatMap((channel) => bandsAt(channel, start, rate)));
  }
  const strongest = Math.max(...frames.flat());
  return frames.map((frame) => {
    return frame.map((power) => Math.max(silent, 10 * Math.log10(power / strongest + 1e-9)));
  });
}

function bandsAt(channel: Float32Array, start: number, rate: number): number[] {
  const real = new Float64Array(size);
  const imaginary = new Float64Array(size);
  for (let i = 0; i < size; i++) {
    const fade = 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / size);
    real[i] = (channel[start + i - size / 2 + Math.round((stepSeconds * rate) / 2)] ?? 0) * fade;
  }
  transform(real, imaginary);
  const binOf = (frequency: number) => Math.round((frequency * size) / rate);
  return Array.from({ length: bands }, (_, band) => {
    const from = binOf(lowest * wider ** band);
    const to = Math.max(from + 1, binOf(lowest * wider ** (band + 1)));
    let power = 0;
    for (let bin = from; bin < to; bin++) power += real[bin] ** 2 + imaginary[bin] ** 2;
    return power;
  });
}

/** A fast Fourier transform, in place. */
function transform(real: Float64Array, imaginary: Float64Array): void {
  for (let i = 1, j = 0; i < size; i++) {
    let bit = size >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) [real[i], real[j]] = [real[j], real[i]];
  }
  for (let length = 2; length <= size; length *= 2) {
    for (let i = 0; i < length / 2; i++) {
      const angle = (-2 * Math.PI * i) / length;
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      for (let at = i; at < size; at += length) {
        const other = at + length / 2;
        const x = real[other] * cos - imaginary[other] * sin;
        const y = real[other] * sin + imaginary[other] * cos;
        real[other] = real[at] - x;
        imaginary[other] = imaginary[at] - y;
        real[at] += x;
        imaginary[at] += y;
      }
    }
  }
}

/** The share of the time in which something loud in one sound is hardly there in the other. */
export function difference(one: Spectrogram, other: Spectrogram): number {
  const frames = Math.max(one.length, other.length);
  const ears = Math.max(one[0].length, other[0].length);
  let different = 0;
  let heard = 0;
  for (let frame = 0; frame < frames; frame++) {
    let loudest = silent;
    let widest = 0;
    for (let band = 0; band < ears; band++) {
      const a = levelAt(one, frame, band);
      const b = levelAt(other, frame, band);
      loudest = Math.max(loudest, a, b);
      if (Math.max(a, b) >= loud) widest = Math.max(widest, Math.abs(a - b));
    }
    if (loudest >= loud) heard += 1;
    if (widest >= clearly) different += 1;
  }
  return heard === 0 ? 0 : different / heard;
}

/** In dB below the strongest point. */
const loud = -18;
/** In dB between the two. */
const clearly = 9;

function levelAt(spectrogram: Spectrogram, frame: number, band: number): number {
  const levels = spectrogram[frame];
  return levels?.[band % levels.length] ?? silent;
}
