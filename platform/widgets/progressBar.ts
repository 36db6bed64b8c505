/*
 * Keeps a share within its bounds and has the node drawn anew when it changes.
 */
import { clamp } from '../clamp';
import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';

/** Shows how far something is. */
export class ProgressBar extends Component {
  #share = 0;

  /** From 0 to 1. */
  get share(): number {
    return this.#share;
  }

  set share(share: number) {
    const kept = clamp(share, 0, 1);
    // Compared after clamping: 1.5 on a full bar changes nothing.
    if (this.#share === kept) return;
    this.#share = kept;
    markChanged(this.node);
  }
}
