/** Which scene is on, and what lives on when the next one comes. */
import type { Clock, Node, Scenes, View } from '../types';
import type { SceneNode } from './node';

interface SceneSource {
  /** What there is to wait for before the scene can be made; null when it's all here. */
  prepare(name: string): Promise<void> | null;
  /** Null when there is no such scene. */
  scene(name: string): SceneNode | null;
}

export class SceneSwitch implements Scenes {
  readonly #clock: Clock;
  readonly #source: SceneSource;
  readonly #view: View;
  readonly #kept = new Set<SceneNode>();
  #root: SceneNode | null = null;
  #lastRequest = 0;

  constructor(clock: Clock, source: SceneSource, view: View) {
    this.#clock = clock;
    this.#source = source;
    this.#view = view;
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
      const next = this.#source.scene(name);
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
    // Each scene is laid out for a size of its own.
    this.#view.designSize = next;
    next.appear();
  }
}
