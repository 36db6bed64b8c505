/** Short changes of look that go by the clock, and can call the components of their node on the way. */
import type { ClipData } from '../assets/content';
import { attempt } from '../errors';
import type { SceneNode } from './node';
import { isReached, type Movement, stage } from './stage';

/**
 * Joins the stage's movements and shows its first look at once; go then carries it on until the
 * clip ends, the node is over or stop is called. A stopped clip keeps the look it had and does not
 * call ended.
 */
export class ClipRun implements Movement {
  readonly #node: SceneNode;
  readonly #clip: ClipData;
  readonly #ended: () => void;
  #raisedBy = 0;
  #began = stage.now();
  #called = 0;

  constructor(node: SceneNode, clip: ClipData, ended: () => void) {
    this.#node = node;
    this.#clip = clip;
    this.#ended = ended;
    stage.movements.add(this);
    this.#show(0);
  }

  stop(): void {
    stage.movements.delete(this);
  }

  go(now: number): void {
    if (this.#node.isOver) {
      this.stop();
      return;
    }
    const length = this.#clip.seconds * 1000;
    const isOver = isReached(this.#began + length, now);
    if (this.#node.isShown || !this.#clip.loop) this.#show(isOver ? 1 : (now - this.#began) / length);
    this.#callUntil(now);
    // A method called just now may have stopped this clip, and then its end must not be told.
    if (!isOver || !stage.movements.has(this)) return;
    if (this.#clip.loop) {
      // Keeps the beat, but lags one round at most: with a length of 1000, a start at 0 and a
      // frame at 5000, the next round counts from 4000.
      this.#began = Math.max(this.#began + length, now - length);
      this.#called = 0;
      return;
    }
    this.stop();
    this.#ended();
  }

  #show(share: number): void {
    const { opacity, scale, y, loop } = this.#clip;
    // A calm screen may fade, but nothing blinks, grows or slides.
    const blink = stage.isCalm && loop ? 0 : share;
    const way = stage.isCalm ? 1 : share;
    if (opacity) this.#node.opacity = between(opacity, blink);
    if (scale) this.#node.scaleX = this.#node.scaleY = between(scale, way);
    if (!y) return;
    // The node may be moved meanwhile.
    const raised = between(y, way);
    // Adds the difference alone: with y from 0 to 24, going from share 0.25 to 0.5 adds 12 - 6,
    // and a move made elsewhere is kept.
    this.#node.y += raised - this.#raisedBy;
    this.#raisedBy = raised;
  }

  #callUntil(now: number): void {
    const calls = this.#clip.calls ?? [];
    // The calls have to be sorted by time, since the first one that is not due ends the search.
    for (; this.#called < calls.length; this.#called += 1) {
      const { at, method } = calls[this.#called];
      if (!isReached(this.#began + at * 1000, now)) return;
      const hearer = this.#node.components.find((component) => method in component);
      if (hearer) attempt(() => Reflect.get(hearer, method).call(hearer));
    }
  }
}

function between([from, to]: [number, number], share: number): number {
  return from + (to - from) * share;
}
