import { EventHub } from '../events';
import { Pressable } from './pressable';

/** Its `clicks` bring 'click' with the button, to each handler in its order. */
export class Button extends Pressable {
  readonly clicks = new EventHub();
  /** Grows a little while it is pressed. */
  accessor scales = false;

  protected override press(): void {
    this.clicks.emit('click', this);
  }
}
