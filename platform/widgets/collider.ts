import { Component } from '../nodes/component';
import { stage } from '../nodes/stage';
import type { ContactListener } from '../types';

/** Makes its node something that is hit by rays, while it is enabled and shown. */
export class Collider extends Component {
  /** 0: a box of the node's size. */
  accessor radius = 0;
  /** Hears of the walls that this circle touches. */
  listener: ContactListener | null = null;

  override onLoad(): void {
    stage.colliders.add(this);
  }

  override onDestroy(): void {
    stage.colliders.delete(this);
  }
}
