import { EventHub } from '../events';
import type { Touch } from '../types';
import { Pressable } from './pressable';

/** Its `clicks` bring 'click' with the button, to each handler in its order. */
export class Button extends Pressable {
  readonly clicks = new EventHub();
  /** Grows a little while it is pressed. */
  accessor scales = false;
  /** Whether it was pressed last by the second touch of a double click. */
  isPressedAgain = false;

  protected override press({ isSecond }: Touch): void {
    this.isPressedAgain = isSecond;
    this.clicks.emit('click', this);
  }
}
