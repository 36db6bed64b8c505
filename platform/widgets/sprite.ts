import type { SpriteData } from '../assets/content';
import { clamp } from '../clamp';
import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { Frame } from '../types';

type Surface = NonNullable<SpriteData['surface']>;

/** A picture, a plain surface, or nothing yet. */
export class Sprite extends Component {
  #frame: Frame | null = null;
  #surface: Surface | null = null;
  #fill = 1;
  #trimmed = false;

  get frame(): Frame | null {
    return this.#frame;
  }

  set frame(frame: Frame | null) {
    if (this.#frame === frame) return;
    this.#frame = frame;
    this.#changed();
  }

  get surface(): Surface | null {
    return this.#surface;
  }

  set surface(surface: Surface | null) {
    if (this.#surface === surface) return;
    this.#surface = surface;
    this.#changed();
  }

  /** The part of the picture that is shown, from 0 to 1. */
  get fill(): number {
    return this.#fill;
  }

  set fill(fill: number) {
    const share = clamp(fill, 0, 1);
    if (this.#fill === share) return;
    this.#fill = share;
    this.#changed();
  }

  /** True: the node takes the picture's size. False: the picture takes the node's. */
  get trimmed(): boolean {
    return this.#trimmed;
  }

  set trimmed(trimmed: boolean) {
    if (this.#trimmed === trimmed) return;
    this.#trimmed = trimmed;
    this.#changed();
  }

  #changed(): void {
    const { node } = this;
    if (this.#trimmed && this.#frame) {
      node.width = this.#frame.width;
      node.height = this.#frame.height;
    }
    markChanged(node);
  }
}
