/** The layer's end on a machine without screen, speakers and network: tests supply what they need. */
import type { Downloads, Ends, SoundOutput } from '../ends';
import { createFiles } from '../ends/files';
import { refusedSocket } from '../ends/refusedSocket';
import { createSilentSpeaker } from '../ends/silentSpeaker';
import { isWide } from '../ends/speakingTime';
import type { HttpAnswer, Storage } from '../types';
import { createChance } from './chance';
import { createClock, type FakeClock } from './clock';
import { createDownloads } from './downloads';
import { createVoice, type HeadlessVoice } from './voice';

export interface HeadlessOptions {
  clock?: FakeClock;
  /** Picks the random numbers; the same seed plays the same game. */
  seed?: number;
  language?: string;
  country?: string;
  screenReader?: boolean;
  calm?: boolean;
  /** False for a device without one, or a player who hasn't allowed it. */
  microphone?: boolean;
  /** Who plays. */
  login?: string;
  /** What the device has kept from earlier runs; it is changed in place. */
  stored?: Map<string, string>;
  /** Files by path, the writable folder's included; changed in place. */
  files?: Map<string, Uint8Array>;
  sound?: SoundOutput;
  get?: Ends['get'];
  /** Fetches the files of an update. */
  fetch?: Downloads['fetch'];
  connect?: Ends['connect'];
}

/** The ends, and what has left the game through them. */
export interface HeadlessEnds extends Ends {
  clock: FakeClock;
  voice: HeadlessVoice;
  logged: string[];
  copied: string[];
  /** Addresses that were shown outside the game. */
  pages: string[];
  restarts: number;
  /** True once the player has left the game. */
  left: boolean;
}

export function createEnds(options: HeadlessOptions = {}): HeadlessEnds {
  const clock = options.clock ?? createClock();
  const files = options.files ?? new Map<string, Uint8Array>();
  const ends: HeadlessEnds = {
    clock,
    random: createChance(options.seed ?? 1),
    language: options.language ?? 'en',
    country: options.country ?? 'US',
    screenReader: options.screenReader ?? true,
    login: options.login ?? 'test001',
    speaker: createSilentSpeaker(clock, createChance(3)),
    sound: options.sound ?? silence,
    voice: createVoice(() => ends, options.microphone ?? true),
    storage: createStorage(options.stored ?? new Map()),
    files: createFiles(
      (place) => files.has(place),
      async (place) => files.get(place) ?? null,
    ),
    downloads: createDownloads(files, options.fetch ?? (async () => null)),
    get: options.get ?? noAnswer,
    connect: options.connect ?? ((_address, on) => refusedSocket(clock, on)),
    logged: [],
    log: (line) => ends.logged.push(line),
    copied: [],
    async copy(text) {
      ends.copied.push(text);
      return true;
    },
    pages: [],
    openPage(address) {
      ends.pages.push(address);
      return true;
    },
    restarts: 0,
    restart() {
      ends.restarts += 1;
    },
    left: false,
    exit() {
      ends.left = true;
    },
    frameSize: () => ({ width: 1450, height: 700 }),
    calm: options.calm ?? false,
    takeKeys() {},
    textWidth,
    draw() {},
  };
  return ends;
}

const silence: SoundOutput = {
  start: () => ({ move() {}, stop() {} }),
  suspend() {},
  resume() {},
};

function createStorage(texts: Map<string, string>): Storage {
  return {
    get: (key) => texts.get(key) ?? null,
    set: (key, text) => texts.set(key, text),
    remove: (key) => texts.delete(key),
  };
}

async function noAnswer(): Promise<HttpAnswer> {
  return { status: 'no answer', body: '' };
}

/** The same on every machine: a letter takes half of the font's size, a wide sign the whole. */
function textWidth(text: string, font: string): number {
  const size = Number.parseFloat(font.match(/[\d.]+(?=px)/)?.[0] ?? '16');
  let halves = 0;
  for (const sign of text) halves += isWide(sign) ? 2 : 1;
  return (halves * size) / 2;
}
