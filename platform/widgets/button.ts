import { EventHub } from '../events';
import { Pressable } from './pressable';

/** Its `clicks` bring 'click' with the button, to each handler in its order. */
export class Button extends Pressable {
  readonly clicks = new EventHub();
  #scales = false;

  /** Grows a little while it is pressed. */
  get scales(): boolean {
    return this.#scales;
  }

  set scales(scales: boolean) {
    this.#scales = scales;
  }

  protected override press(): void {
    this.clicks.emit('click', this);
  }
}
