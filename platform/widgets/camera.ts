import { Component } from '../nodes/component';
import type { Node, Point } from '../types';

/** Shows some of its siblings as seen from its own place. Only the picture moves: rays and touches notice nothing. */
export class Camera extends Component {
  /** The siblings' names. */
  accessor films: readonly string[] = [];
  accessor zoom = 1;

  get filmed(): Node[] {
    return this.node.parent?.children.filter(({ name }) => this.films.includes(name)) ?? [];
  }

  /** Where a point of the camera's parent is seen. */
  seenAt({ x, y }: Point): Point {
    return { x: (x - this.node.x) * this.zoom, y: (y - this.node.y) * this.zoom };
  }
}
