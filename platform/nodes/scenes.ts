/** Which scene is on, and what lives on when the next one comes. */
import type { Clock, Node, Scenes, Size } from '../types';
import type { SceneNode } from './node';

export interface SceneSource {
  /** What there is to wait for before the scene can be made; null when it's all here. */
  prepare(name: string): Promise<void> | null;
  /** Null when there is no such scene. */
  create(name: string): SceneNode | null;
  /** The size for which the scene was laid out. */
  useSize(size: Size): void;
}

export class SceneSwitch implements Scenes {
  readonly #clock: Clock;
  readonly #source: SceneSource;
  readonly #kept = new Set<SceneNode>();
  #root: SceneNode | null = null;
  #lastRequest = 0;

  constructor(clock: Clock, source: SceneSource) {
    this.#clock = clock;
    this.#source = source;
  }

  /** Also holds the nodes that are kept; null between two scenes. */
  get root(): SceneNode | null {
    return this.#root;
  }

  /** A later request takes the place of one that is under way. */
  load(name: string, loaded?: () => void): void {
    const request = ++this.#lastRequest;
    const enter = () => {
      if (request !== this.#lastRequest) return;
      const next = this.#source.create(name);
      if (!next) return;
      this.#enter(next);
      loaded?.();
    };
    const preparing = this.#source.prepare(name);
    if (preparing) void preparing.then(enter);
    else this.#clock.after(0, enter);
  }

  preload(name: string): void {
    void this.#source.prepare(name);
  }

  keep(node: Node): void {
    const kept = node as SceneNode;
    this.#kept.add(kept);
    if (this.#root && kept.parent !== this.#root) this.#root.add(kept);
  }

  /** All of the old scene has ended before anything of the new one begins; what is kept notices nothing. */
  #enter(next: SceneNode): void {
    const old = this.#root;
    this.#root = null;
    next.becomeRoot();
    for (const node of this.#kept) {
      if (node.isValid) next.add(node);
      else this.#kept.delete(node);
    }
    old?.destroyNow();
    this.#root = next;
    this.#source.useSize(next);
    next.appear();
  }
}
