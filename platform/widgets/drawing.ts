import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { Point } from '../types';

interface FilledShape {
  outline: readonly Point[];
  /** Red, green, blue and opacity, each from 0 to 255. */
  rgba: readonly number[];
}

/** Filled shapes, in the node's own coordinates. */
export class Drawing extends Component {
  shapes: readonly FilledShape[] = [];

  clear(): void {
    if (this.shapes.length === 0) return;
    this.shapes = [];
    markChanged(this.node);
  }

  fill(outline: Point[], rgba: number[]): void {
    this.shapes = [...this.shapes, { outline, rgba }];
    markChanged(this.node);
  }
}
