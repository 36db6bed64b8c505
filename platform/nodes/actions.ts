/** Steps that nodes take by the clock: moves and turns. */
import { attempt } from '../errors';
import type { Action, Timer } from '../types';
import type { SceneNode } from './node';
import { isReached, type Movement, stage } from './stage';

const runsOf = new WeakMap<SceneNode, Set<Run>>();

/** Takes the steps one after the other; the handle stops this run alone. */
export function runActions(node: SceneNode, steps: Action[]): Timer {
  const run = new Run(node, steps);
  if (steps.length === 0 || node.isOver) return run;
  runsOf.set(node, (runsOf.get(node) ?? new Set()).add(run));
  stage.movements.add(run);
  return run;
}

export function stopActions(node: SceneNode): void {
  for (const run of runsOf.get(node) ?? []) run.cancel();
}

class Run implements Movement, Timer {
  readonly #node: SceneNode;
  readonly #steps: Action[];
  #began = stage.now();
  #step: Step | null = null;
  #place = 0;

  constructor(node: SceneNode, steps: Action[]) {
    this.#node = node;
    this.#steps = steps;
  }

  cancel(): void {
    this.#place = this.#steps.length;
    runsOf.get(this.#node)?.delete(this);
    stage.movements.delete(this);
  }

  go(now: number): void {
    while (this.#place < this.#steps.length) {
      const action = this.#steps[this.#place];
      this.#step ??= new Step(this.#node, action);
      const end = this.#began + action.seconds * 1000;
      if (!isReached(end, now)) {
        // The step before may have ended a little early.
        this.#step.show(Math.max(0, now - this.#began) / (end - this.#began));
        return;
      }
      this.#step.show(1);
      // The next step begins where this one has ended, not where the frame has caught it.
      this.#began = end;
      this.#step = null;
      this.#place += 1;
      attempt(() => action.done?.());
    }
    this.cancel();
  }
}

/** One action, from the state in which it found the node. */
class Step {
  readonly #node: SceneNode;
  readonly #action: Action;
  readonly #x: number;
  readonly #y: number;
  readonly #angle: number;

  constructor(node: SceneNode, action: Action) {
    this.#node = node;
    this.#action = action;
    this.#x = node.x;
    this.#y = node.y;
    this.#angle = node.angle;
  }

  show(share: number): void {
    const { to, by, easeOut, turnTo, turnBy } = this.#action;
    const done = easeOut === undefined ? share : share ** (1 / easeOut);
    if (to || by) {
      const goal = to ?? { x: this.#x + (by?.x ?? 0), y: this.#y + (by?.y ?? 0) };
      this.#node.x = between(this.#x, goal.x, done);
      this.#node.y = between(this.#y, goal.y, done);
    }
    if (turnBy !== undefined) this.#node.angle = this.#angle + turnBy * done;
    if (turnTo !== undefined) {
      this.#node.angle = done === 1 ? turnTo : this.#angle + shorterWay(this.#angle, turnTo) * done;
    }
  }
}

/** Ends exactly on the goal. */
function between(from: number, to: number, share: number): number {
  return share === 1 ? to : from + (to - from) * share;
}

function shorterWay(from: number, to: number): number {
  const turn = (((to - from) % 360) + 360) % 360;
  return turn > 180 ? turn - 360 : turn;
}
