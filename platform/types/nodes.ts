/** The tree of all that is seen, its scenes, and the window on them. */
import type { Component } from '../nodes/component';
import type { NodeProperties } from '../platform';
import type { Events } from './events';
import type { Point, Size } from './geometry';
import type { Rest } from './input';
import type { Timer } from './time';

export type Group = '' | 'wall' | 'enemy' | 'Player';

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

/** One scene is on at a time; the next one takes its place when it is there. */
export interface Scenes {
  readonly root: Node | null;
  load(name: string, loaded?: () => void): void;
  preload(name: string): void;
  /** Lets a node live on through every scene change. */
  keep(node: Node): void;
}

/** The player's window on the scene. */
export interface View {
  designSize: Size;
  frameSize: Size;
  /** Gives the game the keyboard, after a text field has had it. */
  takeKeys(): void;
  textWidth(text: string, font: string): number;
}
