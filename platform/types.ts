/**
 * What the game may ask of the layer beneath it. Everything here is a plain type;
 * the components that the game extends or adds are classes, exported by `platform.ts`.
 */
import type { Component } from './nodes/component';
import type { NodeProperties } from './platform';
import type { Collider } from './widgets';

/** The one object through which the game reaches the world. */
export interface Platform {
  profile: BuildProfile;
  clock: Clock;
  random(): number;
  host: NativeHost;
  audio: AudioEngine;
  /** The game-wide event target. */
  events: Events;
  /** The system's own event target; it also carries 'keydown' and 'keyup' with a `Key`. */
  systemEvents: Events;
  scenes: Scenes;
  assets: Assets;
  physics: Physics;
  view: View;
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

/** Something that will happen, unless it is cancelled. */
export interface Timer {
  cancel(): void;
}

/** Milliseconds; its timers run without frames. */
export interface Clock {
  now(): number;
  after(ms: number, run: () => void): Timer;
  every(ms: number, run: () => void): Timer;
}

// biome-ignore lint/suspicious/noExplicitAny: each event name has its own data
export type Handler = (data: any) => void;

/** Synchronous and re-entrant; one (name, target, handler) counts once. */
export interface Events {
  on(name: string | number, target: object, handler: Handler): void;
  /** Without a handler: everything that this target hears under this name. */
  off(name: string | number, target: object, handler?: Handler): void;
  emit(name: string | number, data?: unknown): void;
}

/** A key press as the game sees it: the usual web key code. */
export interface Key {
  keyCode: number;
}

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export type Group = '' | 'wall' | 'enemy' | 'Player';

/** What a node is to the keyboard's fingers: a part of a battle, an item of a panel, or the mark of the focus. */
export type Rest = 'stick' | 'left' | 'right' | 'item' | 'focus';

/** One thing in the tree of all that is seen. Its place is its middle; y grows upwards, angles turn to the left. */
export interface Node extends Point, Size, NodeProperties {
  readonly id: number;
  readonly isValid: boolean;
  readonly parent: Node | null;
  readonly children: readonly Node[];
  readonly components: readonly Component[];
  name: string;
  /** The node's own flag; it is shown only while its ancestors are active too. */
  active: boolean;
  opacity: number;
  drawOrder: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  group: Group;
  rest: Rest | null;
  /** Under each `TouchKind`, with a `Touch`. */
  touch: Events;
  find(path: string): Node | null;
  add(child: Node): void;
  toFront(): void;
  clone(): Node;
  detach(): void;
  destroy(): void;
  destroyNow(): void;
  destroyChildren(): void;
  toWorld(point: Point): Point;
  toLocal(world: Point): Point;
  /** By its class, of which it may be a special kind, or by its exact name. */
  component<C extends Component>(type: ComponentType<C> | string): C | null;
  addComponent<C extends Component>(type: ComponentType<C> | string): C;
  run(...steps: Action[]): Timer;
  stopActions(): void;
}

/** A component's class. */
export type ComponentType<C> = new () => C;

export type TouchKind = 'start' | 'move' | 'end' | 'cancel';

/** One record for all events of a touch, so that whoever keeps it knows where the finger is. */
export interface Touch {
  id: number;
  /** In world units: from the middle of the view, y upwards. */
  at: Point;
  startedAt: Point;
  /** Movement since this touch's own last event. */
  moved: Point;
  stop(): void;
}

/** One step of a node: a move, a turn or both. */
export interface Action {
  seconds: number;
  to?: Point;
  by?: Point;
  /** Begins fast and ends slowly: 1 is even, 1.5 a little so. */
  easeOut?: number;
  /** Always the shorter way round. */
  turnTo?: number;
  turnBy?: number;
  /** Called when the step has been taken. */
  done?(): void;
}

/** A wall that one's own collider touches; the normal points at it, along one of the axes. */
export interface Contact {
  other: Collider;
  normal: Point;
}

/** What a collider tells of its contacts; `onPreSolve` in every frame for each of them, the deepest last. */
export interface ContactListener {
  onBeginContact(contact: Contact): void;
  onPreSolve(contact: Contact): void;
  onEndContact(contact: Contact): void;
}

/** Finds what stands between two points of the world, the nearest first. */
export interface Physics {
  /** A ray ignores every collider in which it starts; with a group, also those of the other groups. */
  rayCast(from: Point, to: Point, mode: 'closest' | 'all', group?: Group): readonly Hit[];
}

/** A node on the way of a ray, and after which share of the way. */
export interface Hit {
  node: Node;
  fraction: number;
}

/** One scene is on at a time; the next one takes its place when it is there. */
export interface Scenes {
  readonly root: Node | null;
  load(name: string, loaded?: () => void): void;
  preload(name: string): void;
  /** Lets a node live on through every scene change. */
  keep(node: Node): void;
}

/** Loads never answer inside the call, not even from the cache; null means missing and logged. */
export interface Assets {
  prefab(path: string): Promise<Prefab | null>;
  prefabsIn(folder: string): Promise<Prefab[] | null>;
  atlas(path: string): Promise<Atlas | null>;
  frame(path: string): Promise<Frame | null>;
  tiledMap(path: string): Promise<TiledMap | null>;
}

/** A pattern from which the same nodes are made again and again. */
export interface Prefab {
  readonly name: string;
  create(): Node;
}

/** Pictures that come together. */
export interface Atlas {
  readonly name: string;
  frame(name: string): Frame | null;
}

export interface Frame extends Size {
  readonly name: string;
}

/** The ground of a battle: layers of tiles, and named places, which count from the lower left corner. */
export interface TiledMap {
  size: Size;
  tileSize: Size;
  tilesets: readonly string[];
  layer(name: string): TileLayer | null;
  objects(group: string): (Point & { name: string })[];
}

/** Read, never drawn. Rows count from the top. */
export interface TileLayer {
  /** The tileset's place in the map's list, counted from 1; 0 for an empty cell and outside the map. */
  idAt(column: number, row: number): number;
}

/** The player's window on the scene. */
export interface View {
  designSize: Size;
  frameSize: Size;
  /** Gives the game the keyboard, after a text field has had it. */
  takeKeys(): void;
  textWidth(text: string, font: string): number;
}

/** Short texts that are still there when the game starts the next time. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, text: string): void;
  remove(key: string): void;
}

/** The device's files. The first folder of the search paths that holds a file wins over the build. */
export interface Files {
  writableFolder: string;
  searchPaths: string[];
  exists(path: string): boolean;
  read(path: string): Promise<Uint8Array | null>;
}

/** Plays sounds that need neither a place nor the engine. */
export interface ClipPlayer {
  play(path: string, finished: () => void): number;
  stop(id: number): void;
  stopAll(): void;
}

export interface HttpAnswer {
  status: number | 'timed out' | 'no answer';
  body: string;
}

export interface Socket {
  readonly state: 'connecting' | 'open' | 'closed';
  send(frame: Uint8Array): void;
  close(): void;
}

/** What a connection tells, each in a task of its own; after a failure it also closes. */
export interface SocketEvents {
  opened(): void;
  received(frame: Uint8Array): void;
  closed(): void;
  failed(): void;
}

/** One file of a newer version. */
export interface UpdateEntry {
  path: string;
  md5: string;
  /** Older lists have none; code needs it. */
  sha256?: string;
  compressed: boolean;
  size: number;
}

export type UpdateNews = 'current' | 'newer' | 'progress' | 'asset' | 'finished' | 'error';

/** Looks for a newer version of the game's files and fetches it; `news` hears how that goes. */
export interface Updater {
  readonly ready: boolean;
  readonly searchPaths: string[];
  downloadsAtOnce: number;
  check(): void;
  update(): void;
  accepts: (file: string, entry: UpdateEntry) => Promise<boolean>;
  news: ((kind: UpdateNews, code: number, share: number) => void) | null;
}

/** The browser's own voice; rate 5 and pitch 1 are normal. */
export interface Speech {
  speak(text: string, rate: number, pitch: number, language: string, ended?: () => void): void;
  cancel(): void;
}

export type HostValue = string | number | boolean;

/** The device's own services. A call returns its value at once; later answers come as reports. */
export interface NativeHost {
  call(owner: string, method: string, ...given: HostValue[]): HostValue | undefined;
  /** What the host calls in the game. */
  reports: Record<string, (...given: HostValue[]) => void>;
}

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
