/** The layer's end in a browser. */
import type { Ends, SoundOutput } from '../ends';
import type { Clock } from '../types';
import { createDrawing } from './drawing/draw';
import type { DrawingOf } from './drawing/looks';
import { createRuler } from './drawing/ruler';
import { openFiles } from './files';
import { connect, copy, createLog, createStorage, get, openPage } from './services';
import { createSpeaker } from './speaker';
import { joinChannel } from './voice/channel';
import { createClips } from './voice/clips';

interface BrowserOptions {
  /** Keeps what this build stores apart from other builds at the same address. */
  build: string;
  /** Where the game server's web services are. */
  services: string;
  view: HTMLElement;
  clock: Clock;
  sound: SoundOutput;
  drawingOf: DrawingOf;
  screenReader: boolean;
  login: string;
  /** Told when a voice speaks, and when the browser seems to have none. */
  onVoice(speaks: boolean): void;
}

export async function createEnds(options: BrowserOptions): Promise<Ends> {
  const { build, services, view, clock, sound } = options;
  // On a Linux machine that was given no language, Safari's engine calls it "C", which is no language's tag.
  const tag = navigator.language === 'C' ? 'en' : navigator.language;
  const { language, region = '' } = new Intl.Locale(tag).maximize();
  return {
    clock,
    random: Math.random,
    language,
    country: region,
    screenReader: options.screenReader,
    login: options.login,
    speaker: createSpeaker(clock, options.onVoice, tag),
    sound,
    voice: { ...createClips(services), join: (ticket) => joinChannel(services, ticket) },
    storage: createStorage(build),
    ...(await openFiles(build)),
    get,
    connect: (address, on) => connect(clock, address, on),
    copy,
    log: createLog(clock),
    openPage,
    restart: () => location.reload(),
    exit: () => location.reload(),
    frameSize: () => ({ width: view.clientWidth, height: view.clientHeight }),
    calm: matchMedia('(prefers-reduced-motion: reduce)').matches,
    takeKeys: () => view.focus(),
    textWidth: createRuler(view),
    draw: createDrawing(view, options.drawingOf),
  };
}
