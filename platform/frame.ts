/** One frame: updates, then movement, then timers. Steps are heard only if a node moves after its update. */
import { clamp } from './clamp';
import { attempt } from './errors';
import type { Component } from './nodes/component';
import { lifeOf } from './nodes/component';
import type { Stage } from './nodes/stage';
import { reportContacts } from './physics/contacts';
import type { Node } from './types';

/** A slow machine takes shorter steps, or the player would seem to jump and be held back. */
const longestStep = 0.05;
/** A frame that comes later than this after the last one, in milliseconds, is late. */
const lateMs = 100;

export class FrameLoop {
  /** When the last late frame came. */
  lateAt = 0;
  readonly #stage: Stage;
  readonly #draw: (changed: ReadonlySet<Node>) => void;
  #last: number;

  constructor(stage: Stage, draw: (changed: ReadonlySet<Node>) => void) {
    this.#stage = stage;
    this.#draw = draw;
    this.#last = stage.now();
  }

  run(): void {
    const stage = this.#stage;
    const now = stage.now();
    const seconds = clamp((now - this.#last) / 1000, 0, longestStep);
    if (now - this.#last > lateMs) this.lateAt = now;
    this.#last = now;
    stage.frameTime = now;
    try {
      this.#steps(now, seconds);
    } finally {
      stage.frameTime = null;
    }
    if (stage.changed.size > 0) this.#draw(stage.takeChanged());
  }

  #steps(now: number, seconds: number): void {
    const stage = this.#stage;
    for (const component of stage.starting) lifeOf(component).start();
    tell(stage.updating, 'update', seconds);
    for (const movement of stage.movements) movement.go(now);
    stage.timers.runDue(now);
    reportContacts();
    tell(stage.lateUpdating, 'lateUpdate', seconds);
    for (const node of stage.ending) node.destroyNow();
  }
}

function tell(components: Set<Component>, hook: 'update' | 'lateUpdate', seconds: number): void {
  for (const component of components) {
    attempt(() => component[hook](seconds));
  }
}
