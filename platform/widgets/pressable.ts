import { contains } from '../input/reach';
import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { Touch, TouchKind } from '../types';

/** What answers to a finger that comes down on it and is lifted there. */
export abstract class Pressable extends Component {
  #interactable = true;
  #pressedBy: number | null = null;

  /** False: the finger goes through to what lies behind. */
  get interactable(): boolean {
    return this.#interactable;
  }

  set interactable(interactable: boolean) {
    if (this.#interactable === interactable) return;
    this.#interactable = interactable;
    this.#pressedBy = null;
    markChanged(this.node);
  }

  /** While a finger is down on it. */
  get isPressed(): boolean {
    return this.#pressedBy !== null;
  }

  /** Hidden or switched off under a finger, it never hears of the lifting. */
  override onEnable(): void {
    this.#pressedBy = null;
  }

  /** Takes its touches for itself: what lies around it doesn't hear them. */
  feel(kind: TouchKind, touch: Touch): void {
    touch.stop();
    if (kind === 'move') return;
    const wasPressed = this.#pressedBy === touch.id;
    if (kind === 'start') this.#pressedBy = touch.id;
    else if (wasPressed) this.#pressedBy = null;
    markChanged(this.node);
    if (kind === 'end' && wasPressed && contains(this.node, touch.at)) this.press(touch);
  }

  protected abstract press(touch: Touch): void;
}
