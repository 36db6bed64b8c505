/**
 * The two ends of the layer: a browser, or a machine without screen and speakers.
 * Everything that differs between them stands here; all else of the layer is shared.
 */
import type { Sound } from '../audio/sound';
import type { Clock, Files, HttpAnswer, Node, Place, Size, Socket, SocketEvents, Storage } from '../types';
import type { VoiceEnd } from './voice';

export interface Ends {
  /** Runs without frames; in tests it is set and moved by hand. */
  clock: Clock;
  random(): number;
  /** The device's language and country, for instance "en" and "US". */
  language: string;
  country: string;
  /** Whether the phone's own screen reader is on: then the game is played by ear. */
  screenReader: boolean;
  /** What the device's own login hands to the game: a player's name, or "x?account=NAME&ticket=TICKET". */
  login: string;
  speaker: Speaker;
  sound: SoundOutput;
  voice: VoiceEnd;
  storage: Storage;
  files: Files;
  downloads: Downloads;
  get(address: string, headers?: Record<string, string>, timeoutMs?: number): Promise<HttpAnswer>;
  connect(address: string, on: SocketEvents): Socket;
  copy(text: string): Promise<boolean>;
  log(line: string): void;
  /**
   * Shows an address outside the game, for instance a payment page. False when it hasn't: some browsers open a page
   * only while they handle a press.
   */
  openPage(address: string): boolean;
  restart(): void;
  /** The player has left the game. */
  exit(): void;
  /** The window's size in its own pixels. */
  frameSize(): Size;
  takeKeys(): void;
  /** The player has asked his system for as little movement on the screen as can be. */
  calm: boolean;
  textWidth(text: string, font: string): number;
  /** Called at the end of each frame with the nodes that have changed in it; a destroyed one is no longer valid. */
  draw(changed: ReadonlySet<Node>, designSize: Size): void;
}

/** What an update of the game's files needs of the machine. */
export interface Downloads {
  fetch(address: string): Promise<Uint8Array | null>;
  /** Keeps a file on the device, where `files` finds it from then on. False: there was no room. */
  write(path: string, data: Uint8Array): Promise<boolean>;
  /** SHA-256, in hexadecimal digits. */
  digest(data: Uint8Array): Promise<string>;
  /** Whether the key's owner has signed: ECDSA, P-256 with SHA-256, in 64 bytes; the key is SPKI in base64. */
  isSigned(data: Uint8Array, signature: Uint8Array, key: string): Promise<boolean>;
}

/** A voice. It reports the end of every text once, in a later task: finished, cut or failed. */
export interface Speaker {
  speak(text: string, how: Manner, ended: () => void): void;
  cancel(): void;
}

/** How a text is said. Rate and volume run from 0 to 1; a rate of 0.5 and a pitch of 1 are normal. */
export interface Manner {
  language: string;
  rate: number;
  pitch: number;
  volume: number;
}

/** Plays what the audio engine has worked out; headless it only notes it. */
export interface SoundOutput {
  start(sounding: Sounding): SoundingVoice;
  suspend(): void;
  resume(): void;
}

/** A sound that begins now and, if it is no loop, ends by itself. */
export interface Sounding extends Hearing {
  event: string;
  object: number;
  /** Equal keys sound alike, so that each sound is made only once. */
  key: string;
  sound: Sound;
  /** How many seconds of it have passed unheard. */
  since?: number;
}

/** How the listener hears it: where from, x to the right, y up, z ahead; and how loud, 1 for full strength. */
export interface Hearing {
  at: Place;
  gain: number;
}

/** A sound on its way to the listener. */
export interface SoundingVoice {
  move(hearing: Hearing): void;
  stop(fadeMs: number): void;
}
