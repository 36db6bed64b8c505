/** All of the layer in one object, and what the build beneath it claims to be. */
import type { Assets } from './assets';
import type { Files, NativeHost, Storage } from './device';
import type { Events } from './events';
import type { HttpAnswer, Socket, SocketEvents } from './network';
import type { Scenes, View } from './nodes';
import type { Physics } from './physics';
import type { AudioEngine, ClipPlayer, Speech } from './sound';
import type { Clock } from './time';
import type { Updater } from './update';

/** The one object through which the game reaches the world. */
export interface Platform {
  profile: BuildProfile;
  clock: Clock;
  random(): number;
  host: NativeHost;
  audio: AudioEngine;
  /** The game-wide event target. */
  events: Events;
  /**
   * The system's own event target. It also carries 'keydown' and 'keyup' with a `Key`, and 'explore' with the point to
   * which Shift and an arrow lead somebody who sees.
   */
  systemEvents: Events;
  scenes: Scenes;
  assets: Assets;
  physics: Physics;
  view: View;
  /** When a frame last came late: the touches that it has held up may still be on their way. */
  readonly lateFrame: number;
  /** What the player has used last. Who has a mouse has keys, too. */
  lastInput: 'finger' | 'mouse' | 'keys';
  storage: Storage;
  files: Files;
  audioClips: ClipPlayer;
  get(address: string, headers?: Record<string, string>, timeoutMs?: number): Promise<HttpAnswer>;
  connect(address: string, on: SocketEvents): Socket;
  updater(manifest: string, folder: string, compare: (local: string, remote: string) => number): Updater;
  onHide(run: () => void): void;
  onShow(run: () => void): void;
  restart(): void;
  speech: Speech;
  /** Resolves to false when the clipboard refused. */
  copy(text: string): Promise<boolean>;
  log(line: string): void;
  onScriptError(run: ScriptErrorListener): void;
}

/** Hears of errors that nobody has caught: in answer to an event, or within a frame. */
export type ScriptErrorListener = (hook: 'event' | 'frame', message: string, stack: string) => void;

/** What the build claims to be. Ask this, never the machine. */
export interface BuildProfile {
  system: 'android' | 'ios' | 'windows' | 'macos' | 'other';
  /** True for a browser page, false for a native build. */
  page: boolean;
  lan?: string;
  serverSelect: number;
  /** The way by which this build reaches its players; the game numbers them. */
  hotUpdataSele: number;
  LoginSelect: 0 | 1;
  gamechannel: 1 | 2;
  /** Whose signature new code must carry: a public key in base64. Without one no code is ever updated. */
  updateKey?: string;
  /** The two hosts of the operator's configuration files; each build channel has its own on one of them. */
  configurationHosts?: readonly [first: string, second: string];
  /** Where the development server takes cheats, unless at its usual port. */
  cheatService?: string;
}
