/** Fingers on the screen: each belongs to the node on which it came down, until it is lifted. */
import type { SceneNode } from '../nodes/node';
import type { Point, Touch, TouchKind } from '../types';
import { nodeUnder, pressableOf, zoneAt } from './reach';

/** Two touches are a double click if no more lies between them: in milliseconds, and in view units. */
const widest = { pause: 300, distance: 150 };

export class Touches {
  readonly #root: () => SceneNode | null;
  readonly #now: () => number;
  readonly #fingers = new Map<number, Finger>();
  /** The finger that was lifted last. */
  #lifted?: Finger;

  constructor(root: () => SceneNode | null, now: () => number) {
    this.#root = root;
    this.#now = now;
  }

  take(kind: TouchKind, id: number, point: Point, waited = 0): void {
    const at = { x: point.x, y: point.y };
    const moment = this.#now() - waited;
    if (kind === 'start') {
      // A finger can't come down twice: its end was lost on the way.
      this.take('cancel', id, at);
      const root = this.#root();
      const node = root && (nodeUnder(root, at) ?? zoneBeside(root, at));
      this.#fingers.set(id, new Finger(id, at, node, this.#isSecond(at, moment)));
    }
    const finger = this.#fingers.get(id);
    if (kind === 'end' || kind === 'cancel') this.#fingers.delete(id);
    if (kind === 'end') this.#lifted = finger;
    finger?.tell(kind, at, moment);
  }

  #isSecond({ x, y }: Point, moment: number): boolean {
    const last = this.#lifted;
    if (!last || Math.hypot(x - last.at.x, y - last.at.y) >= widest.distance) return false;
    return Math.abs(moment - last.moment) < widest.pause;
  }

  /** The view has lost the player: nothing that is down will be lifted here. */
  cancelAll(): void {
    for (const [id, finger] of this.#fingers) this.take('cancel', id, finger.at);
  }
}

/**
 * Whoever can't see the picture doesn't know where it ends, nor where the part for one hand does: what lies beside
 * them belongs to whatever takes gestures on that side.
 */
function zoneBeside(root: SceneNode, { x }: Point): SceneNode | null {
  return zoneAt(root, { x: (x < 0 ? -1 : 1) * (root.width / 4), y: 0 });
}

/** The same record for all events of a touch, so that whoever keeps it knows where the finger is. */
class Finger implements Touch {
  readonly id: number;
  readonly startedAt: Point;
  readonly isSecond: boolean;
  at: Point;
  moved: Point = { x: 0, y: 0 };
  moment = 0;
  #node: SceneNode | null;
  #isStopped = false;

  constructor(id: number, at: Point, node: SceneNode | null, isSecond: boolean) {
    this.id = id;
    this.at = at;
    this.startedAt = at;
    this.isSecond = isSecond;
    this.#node = node;
  }

  stop(): void {
    this.#isStopped = true;
  }

  /** First the node itself, then its ancestors, until one of them stops it. */
  tell(kind: TouchKind, at: Point, moment: number): void {
    this.moved = { x: at.x - this.at.x, y: at.y - this.at.y };
    this.at = at;
    this.moment = moment;
    this.#isStopped = false;
    // What has been hidden under the finger hears no more of it, even if it is shown again.
    if (!this.#node?.isShown) this.#node = null;
    let node = this.#node;
    while (node?.isShown && !this.#isStopped) {
      // Asked before: a panel may leave the tree in answer to the touch.
      const { parent } = node;
      pressableOf(node)?.feel(kind, this);
      if (node.isTouchHeard) node.touch.emit(kind, this);
      node = parent;
    }
  }
}
