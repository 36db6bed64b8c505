/** Makes sounds from their layers. The same sound always comes out the same, sample for sample. */
import { clamp } from '../clamp';
import { endOf, type Layer, type Noise, type Sound, type Tone } from './sound';

/** One channel, or two when a sound has a side of its own. */
export function synthesise(sound: Sound, rate: number): Float32Array[] {
  const sided = sound.layers.some((layer) => layer.ears[0] !== 0 || layer.ears[1] !== 0);
  const length = Math.max(1, Math.round(rate * (sound.loop ? sound.seconds : lastSound(sound))));
  const channels = Array.from({ length: sided ? 2 : 1 }, () => new Float32Array(length));
  sound.layers.forEach((layer, place) => {
    addLayer(channels, fitted(layer, sound), rate, sound.loop, place + 1);
  });
  if (sound.below > 0) for (const channel of channels) dull(channel, sound.below, rate);
  level(channels, sound.level, rate);
  return channels;
}

/** Held sounds fade out after their time, so that in a loop the end and the beginning melt into each other. */
function fadeOf(layer: Layer): number {
  return layer.held ? clamp(layer.seconds * 0.05, 0.006, 0.4) : 0;
}

function lastSound(sound: Sound): number {
  return Math.max(0, ...sound.layers.map((layer) => endOf(layer) + fadeOf(layer)));
}

/** A sound that fills its loop must come back to where it began, or each round would click or sag. */
function fitted(layer: Layer, sound: Sound): Layer {
  if (!sound.loop || !layer.held || layer.seconds < sound.seconds - 0.001) return layer;
  const whole = (perSecond: number) => Math.round(perSecond * sound.seconds) / sound.seconds;
  const steady = layer.from === layer.to;
  return {
    ...layer,
    from: steady ? whole(layer.from) : layer.from,
    to: steady ? whole(layer.to) : layer.to,
    pulses: layer.pulses && Math.max(1 / sound.seconds, whole(layer.pulses)),
  };
}

function addLayer(channels: Float32Array[], layer: Layer, rate: number, loop: boolean, seed: number): void {
  const wave = makeWave(layer, rate, seed);
  const size = channels[0].length;
  const [left, right] = channels;
  for (let time = 0; time < layer.times; time++) {
    const start = Math.round((layer.start + time * layer.gap) * rate);
    for (let i = 0; i < wave.length; i++) {
      const at = loop ? (start + i) % size : start + i;
      if (at >= size) break;
      if (!right) {
        left[at] += wave[i];
        continue;
      }
      const side = layer.ears[0] + ((layer.ears[1] - layer.ears[0]) * i) / wave.length;
      left[at] += wave[i] * earLevel(-side);
      right[at] += wave[i] * earLevel(side);
    }
  }
}

/** The far ear keeps a little: a sound in one ear alone is unpleasant under headphones. */
function earLevel(towards: number): number {
  return towards >= 0 ? 1 : 1 + 0.88 * towards;
}

function makeWave(layer: Layer, rate: number, seed: number): Float32Array {
  const fade = fadeOf(layer);
  const wave = new Float32Array(Math.ceil((layer.seconds + fade) * rate));
  const { source } = layer;
  const isNoise = source === 'noise' || source === 'low' || source === 'high';
  if (isNoise) {
    fillNoise(wave, source, layer, rate, seed);
  } else {
    fillTone(wave, source, layer, rate);
    // Bare squares and sawteeth are harsh; what they drive in the world is softer.
    if (source === 'square' || source === 'sawtooth') {
      dull(wave, 600 + 4 * Math.max(layer.from, layer.to), rate);
    }
  }
  // Where two fades meet, tones add up and noises don't.
  if (layer.held) hold(wave, fade * rate, isNoise ? 1 : 2);
  else strike(wave, rate);
  if (layer.pulses) {
    const step = (2 * Math.PI * layer.pulses) / rate;
    for (let i = 0; i < wave.length; i++) wave[i] *= 0.5 + 0.5 * Math.cos(i * step);
  }
  return wave;
}

function strike(wave: Float32Array, rate: number): void {
  const attack = Math.min(wave.length / 4, 0.002 * rate);
  const fall = Math.exp(-5 / wave.length);
  const rest = Math.exp(-5);
  let loudness = 1;
  for (let i = 0; i < wave.length; i++) {
    wave[i] *= ((loudness - rest) / (1 - rest)) * Math.min(1, i / attack);
    loudness *= fall;
  }
}

function hold(wave: Float32Array, fade: number, bend: number): void {
  for (let i = 0; i < fade && i < wave.length; i++) {
    const share = Math.sin(((i / fade) * Math.PI) / 2) ** bend;
    wave[i] *= share;
    wave[wave.length - 1 - i] *= share;
  }
}

/** Lower sounds need more strength to be heard as loud, higher ones are soon too much. */
function weight(pitch: number): number {
  return (1000 / Math.max(60, pitch)) ** 0.25;
}

function fillTone(wave: Float32Array, source: Tone, layer: Layer, rate: number): void {
  const glide = (layer.to / layer.from) ** (1 / wave.length);
  const strength = { sine: 1, triangle: 1.1, square: 0.5, sawtooth: 0.6 }[source];
  const gain = layer.level * strength * weight(Math.sqrt(layer.from * layer.to));
  let step = layer.from / rate;
  let phase = 0;
  for (let i = 0; i < wave.length; i++) {
    let value: number;
    if (source === 'sine') value = Math.sin(2 * Math.PI * phase);
    else if (source === 'triangle') value = 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5);
    else if (source === 'sawtooth') value = 2 * phase - 1 - corner(phase, step);
    else value = (phase < 0.5 ? 1 : -1) + corner(phase, step) - corner((phase + 0.5) % 1, step);
    wave[i] = value * gain;
    phase += step;
    if (phase >= 1) phase -= 1;
    step *= glide;
  }
}

/** Rounds the jumps of squares and sawteeth, which would otherwise ring with tones that don't belong. */
function corner(phase: number, step: number): number {
  if (phase < step) {
    const x = phase / step;
    return x + x - x * x - 1;
  }
  if (phase > 1 - step) {
    const x = (phase - 1) / step;
    return x * x + x + x + 1;
  }
  return 0;
}

/** How narrow the noises are around their pitch. */
const narrow = 4;
const open = 0.8;

function fillNoise(wave: Float32Array, source: Noise, layer: Layer, rate: number, seed: number): void {
  const glide = (layer.to / layer.from) ** (32 / wave.length);
  const damping = 1 / (source === 'noise' ? narrow : open);
  let state = (seed * 0x9e3779b1) | 0;
  let pitch = layer.from;
  let first = 0;
  let second = 0;
  let bend = 0;
  let gain = 0;
  for (let i = 0; i < wave.length; i++) {
    if (i % 32 === 0) {
      bend = Math.tan((Math.PI * Math.min(pitch, rate * 0.45)) / rate);
      gain = noiseGain(source, layer, pitch, rate);
      pitch *= glide;
    }
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    const noise = state / 2 ** 31;
    const high = (noise - (damping + bend) * first - second) / (1 + bend * (bend + damping));
    const middle = bend * high + first;
    const low = bend * middle + second;
    first = bend * high + middle;
    second = bend * middle + low;
    wave[i] = gain * (source === 'noise' ? middle * damping : source === 'low' ? low : high);
  }
}

/** Filters leave little of the noise; this makes up for it, whatever the width of what is left. */
function noiseGain(source: Noise, layer: Layer, pitch: number, rate: number): number {
  const half = rate / 2;
  const width = {
    noise: (Math.PI / 2) * (pitch / narrow),
    low: pitch * 1.2,
    high: Math.max(half * 0.1, half - pitch),
  }[source];
  const heardAt = source === 'low' ? pitch / 2 : pitch;
  return layer.level * 1.1 * weight(heardAt) * Math.sqrt(half / Math.min(half, width));
}

function dull(channel: Float32Array, pitch: number, rate: number): void {
  const bend = Math.tan((Math.PI * pitch) / rate);
  const damping = Math.SQRT2;
  let first = 0;
  let second = 0;
  for (let i = 0; i < channel.length; i++) {
    const high = (channel[i] - (damping + bend) * first - second) / (1 + bend * (bend + damping));
    const middle = bend * high + first;
    const low = bend * middle + second;
    first = bend * high + middle;
    second = bend * middle + low;
    channel[i] = low;
  }
}

/** The loudness of an ordinary sound, and the peak that no sound passes. */
const usual = 0.12;
const peak = 0.9;
/** Shots and blows grow loud by being pressed against the peak, up to this much beyond it. */
const mostPressed = 2.5;

/** Gives every sound the same loudness to the ear, which takes a tenth of a second to judge it and misses the bass. */
function level(channels: Float32Array[], wanted: number, rate: number): void {
  const forget = Math.exp(-1 / (0.1 * rate));
  const follow = 1 - Math.exp((-2 * Math.PI * 150) / rate);
  let loudest = 0;
  let highest = 0;
  for (const channel of channels) {
    let energy = 0;
    let bass = 0;
    for (let i = 0; i < channel.length; i++) {
      const value = channel[i];
      bass += (value - bass) * follow;
      energy = energy * forget + (value - bass) ** 2 * (1 - forget);
      if (energy > loudest) loudest = energy;
      if (value > highest) highest = value;
      else if (-value > highest) highest = -value;
    }
  }
  if (highest === 0) return;
  const gain = Math.min((wanted * usual) / Math.sqrt(loudest), (mostPressed * peak) / highest);
  const pressed = gain * highest > peak;
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) {
      const value = channel[i] * gain;
      channel[i] = pressed ? peak * Math.tanh(value / peak) : value;
    }
  }
}
