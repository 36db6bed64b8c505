/** All that is heard. */

/** Left-handed: x right, y up, z ahead. */
export type Place = [x: number, y: number, z: number];

/** Every operation answers at once; 0 means refused. */
export interface AudioEngine {
  readonly ready: boolean;
  init(basePath: string): boolean;
  update(): void;
  pauseAll(): void;
  resumeAll(): void;
  setBasePath(path: string): void;
  addBasePath(path: string): void;
  loadFilePackage(file: string): number;
  loadBank(file: string): number;
  register(object: number, name: string): void;
  unregister(object: number): void;
  place(object: number, at: Place): void;
  placeListener(at: Place, front: Place, top: Place): void;
  /** With a callback id the host reports `HostAK_EndOfEvent` and `HostAK_Marker`. */
  post(event: string, object: number, callbackId?: number): number;
  idOf(event: string): number;
  stop(playingId: number, fadeMs: number): void;
  stopObject(object: number): void;
  setSwitch(group: string, state: string, object: number): number;
  setParameter(name: string, value: number, object: number): number;
  setVolume(object: number, listener: number, volume: number): void;
}

/** Plays sounds that need neither a place nor the engine. */
export interface ClipPlayer {
  play(path: string, finished: () => void): number;
  stop(id: number): void;
  stopAll(): void;
}

/** The browser's own voice; rate 5 and pitch 1 are normal. */
export interface Speech {
  speak(text: string, rate: number, pitch: number, language: string, ended?: () => void): void;
  cancel(): void;
}
