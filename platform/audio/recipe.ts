/**
 * The language in which sounds are written: "n900-300:80+w170:120~28@60 =400" is a burst of noise that falls
 * from 900 to 300 Hz in 80 ms, and from 60 ms on a buzz with 28 swellings a second; the event ends after 400 ms.
 */
import { endOf, type Layer, type Sound, type Source } from './sound';

const sources: Record<string, Source> = {
  s: 'sine',
  t: 'triangle',
  q: 'square',
  w: 'sawtooth',
  n: 'noise',
  l: 'low',
  h: 'high',
};

const layerForm =
  /^(?<source>[a-z])(?<from>[\d.]+)(-(?<to>[\d.]+))?:(?<ms>[\d.]+)(~(?<pulses>[\d.]+))?(x(?<times>\d+)\/(?<gap>[\d.]+))?(@(?<start>[\d.]+))?(%(?<level>\d+))?((?<ear>[<>])(?<side>\d+))?$/i;

const ears: Record<string, Layer['ears']> = { L: [-1, -1], R: [1, 1], 'L>R': [-1, 1], 'R>L': [1, -1] };

/** Layers joined by "+", then what holds for the whole: "=ms", "/ms", "%level", an ear, "Label@ms". */
export function readRecipe(recipe: string): Sound {
  const sound: Sound = { layers: [], seconds: 0, loop: false, markers: [], below: 0, level: 1 };
  let length: number | undefined;
  for (const word of recipe.trim().split(/\s+/)) {
    const marker = word.match(/^(\w+)@(\d+)$/);
    if (/^[=/]\d+$/.test(word)) {
      length = Number(word.slice(1)) / 1000;
      sound.loop = word.startsWith('/');
    } else if (word in ears) {
      for (const layer of sound.layers) layer.ears = ears[word];
    } else if (/^%\d+$/.test(word)) {
      sound.level = Number(word.slice(1)) / 100;
    } else if (marker) {
      sound.markers.push({ label: marker[1], seconds: Number(marker[2]) / 1000 });
    } else {
      sound.layers.push(...readLayers(word));
    }
  }
  sound.seconds = length ?? Math.max(...sound.layers.map(endOf));
  return sound;
}

function readLayers(text: string): Layer[] {
  return text.split('+').map((part) => {
    const found = part.match(layerForm)?.groups;
    if (!found) throw new Error(`This is no layer of a sound: ${part}`);
    const source = sources[found.source.toLowerCase()];
    const side = (Number(found.side ?? 0) / 100) * (found.ear === '<' ? -1 : 1);
    return {
      source,
      held: found.source !== found.source.toLowerCase(),
      from: Number(found.from),
      to: Number(found.to ?? found.from),
      start: Number(found.start ?? 0) / 1000,
      seconds: Number(found.ms) / 1000,
      pulses: Number(found.pulses ?? 0),
      times: Number(found.times ?? 1),
      gap: Number(found.gap ?? 0) / 1000,
      level: Number(found.level ?? 100) / 100,
      ears: [side, side],
    };
  });
}

/**
 * Changes a sound as a word in its name asks: "pitch*0.75 length*1.3 level*0.5 below1200 +s70:200".
 * Figures in braces are worked out from `n`: "{400+60n}", "{0.7*1.13^n}".
 */
export function changeSound(sound: Sound, changes: string, n: number): void {
  for (const change of changes.trim().split(/\s+/)) {
    const exact = change.replace(/\{([^}]+)\}/g, (_, sum: string) => String(workOut(sum, n)));
    const figure = Number(exact.match(/[\d.]+$/)?.[0]);
    if (exact.startsWith('+')) {
      const added = readLayers(exact.slice(1));
      sound.layers.push(...added);
      if (!sound.loop) sound.seconds = Math.max(sound.seconds, ...added.map(endOf));
    } else if (exact.startsWith('pitch*')) {
      for (const layer of sound.layers) {
        layer.from *= figure;
        layer.to *= figure;
      }
    } else if (exact.startsWith('length*')) {
      stretch(sound, figure);
    } else if (exact.startsWith('level*')) {
      sound.level *= figure;
    } else if (exact.startsWith('below')) {
      sound.below = figure;
    } else {
      throw new Error(`This is no change of a sound: ${change}`);
    }
  }
}

function stretch(sound: Sound, factor: number): void {
  sound.seconds *= factor;
  for (const marker of sound.markers) marker.seconds *= factor;
  for (const layer of sound.layers) {
    layer.start *= factor;
    layer.seconds *= factor;
    layer.gap *= factor;
  }
}

/** "a+bn", "a-bn" or "a*b^n". */
function workOut(sum: string, n: number): number {
  const [, first, sign, second] = sum.match(/^([\d.]+)([-+*])([\d.]+)\^?n$/) ?? [];
  if (sign === '*') return Number(first) * Number(second) ** n;
  return Number(first) + Number(`${sign}${second}`) * n;
}
