/** The window through which the player sees the scene. */
import { platform } from './current';
import type { Ends } from './ends';
import { markChanged } from './nodes/stage';
import type { Size, View } from './types';

const usualSize: Size = { width: 1450, height: 700 };

export class GameView implements View {
  readonly #ends: Ends;
  #designSize = usualSize;

  constructor(ends: Ends) {
    this.#ends = ends;
  }

  /** Holds for the scene that is on; the next one brings its own. */
  get designSize(): Size {
    return this.#designSize;
  }

  set designSize(size: Size) {
    this.#designSize =
      size.width > 0 && size.height > 0 ? { width: size.width, height: size.height } : usualSize;
    const { root } = platform.scenes;
    if (root) markChanged(root);
  }

  get frameSize(): Size {
    return this.#ends.frameSize();
  }

  /** The player's window has the size that the player gives it. */
  set frameSize(_size: Size) {}

  takeKeys(): void {
    this.#ends.takeKeys();
  }

  textWidth(text: string, font: string): number {
    return this.#ends.textWidth(text, font);
  }
}
