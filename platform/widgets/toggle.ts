import { EventHub } from '../events';
import { markChanged } from '../nodes/stage';
import { Pressable } from './pressable';

/** On or off. Its `touches` bring 'toggle' with the toggle when the player changes it, never when the game does. */
export class Toggle extends Pressable {
  readonly touches = new EventHub();
  #checked = false;

  get checked(): boolean {
    return this.#checked;
  }

  set checked(checked: boolean) {
    if (this.#checked === checked) return;
    this.#checked = checked;
    markChanged(this.node);
  }

  protected override press(): void {
    this.checked = !this.#checked;
    this.touches.emit('toggle', this);
  }
}
