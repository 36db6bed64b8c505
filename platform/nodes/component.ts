/** What the game hangs on nodes: its panels, actors and menus are components, and so are labels and buttons. */
import type { Node, Timer } from '../types';
import { componentName } from './componentNames';
import { Life } from './life';

/** Actors take these numbers for their sound objects: above all fixed ones, and with room between for further objects. */
const firstInstanceId = 1_000_000;
const instanceIdStep = 100_000;

let instances = 0;

/** The node tree's own way to a component's life; the game only ever sees the hooks. */
export let lifeOf: (component: Component) => Life;

export abstract class Component {
  /** Never used again. */
  readonly instanceId = firstInstanceId + instances++ * instanceIdStep;
  readonly #life = new Life(this);
  #name: string | null = null;

  static {
    lifeOf = (component) => component.#life;
  }

  get node(): Node {
    return this.#life.node;
  }

  /** Reads like "FriendMainPanel<FriendMainPanel>", node and class, until it is set. */
  get name(): string {
    return this.#name ?? `${this.node.name}<${componentName(this)}>`;
  }

  set name(name: string) {
    this.#name = name;
  }

  /** A component that is switched off gets no updates; its timers and event handlers go on. */
  get enabled(): boolean {
    return this.#life.enabled;
  }

  set enabled(enabled: boolean) {
    this.#life.enabled = enabled;
  }

  /** Once, inside the call that first makes the node active in the tree. */
  onLoad(): void {}
  /** At every activation. */
  onEnable(): void {}
  /** Once, in the first frame in which the node is shown. */
  start(): void {}
  update(_seconds: number): void {}
  /** After everything has moved. */
  lateUpdate(_seconds: number): void {}
  /** Once, when the node goes; only for components that were loaded. */
  onDestroy(): void {}

  /** Each call is a timer of its own, and ends with the component. */
  after(seconds: number, run: () => void): Timer {
    return this.#life.after(seconds, run);
  }

  /** The same function again replaces the running timer, with a full period. 0 means every frame. */
  every(seconds: number, run: () => void): Timer {
    return this.#life.every(seconds, run);
  }

  cancelTimers(): void {
    this.#life.cancelTimers();
  }

  /** For answers that come later: nothing happens when the component is gone by then. */
  whileAlive<F extends (...given: never[]) => void>(callback: F): F {
    return ((...given) => {
      if (!this.#life.isOver) callback(...given);
    }) as F;
  }
}
