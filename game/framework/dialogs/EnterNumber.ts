/** Types a number by ear, key by key, for the panel below. */
import { sendEvent } from '../../Manager/core/event';
import { UIManager } from '../../Manager/core/UIManager';
import { keyCodes } from '../keyCodes';
import { touch } from '../touch';

declare module '../../Manager/core/event' {
  interface EventData {
    /** The number as it was typed. */
    inputID: string;
  }
}

export class EnterNumber extends touch {
  private typed = '';

  argsPanelData(): void {
    this.type('');
    this.show({ backSpace: 2150037, tts: 2150038, confirm: 1300039 });
  }

  actions = {
    ...Object.fromEntries(Array.from('0123456789', (digit) => [digit, () => this.type(this.typed + digit)])),
    backSpace: () => this.type(this.typed.slice(0, -1)),
    tts: () => this.tell(this.typed),
    confirm: () => {
      UIManager.getInstance().closePanel(this.node.name);
      sendEvent('inputID', this.typed);
      sendEvent('selectPanel');
    },
  };

  back = 'friend/FriendAddTestPanel';

  /** A keyboard has digits of its own. Whoever uses them ends with Enter, so the focus waits where that confirms. */
  override onSlideTouch(keyCode: number): void {
    const digit = keyCode - (keyCode < keyCodes.padZero ? keyCodes.zero : keyCodes.padZero);
    const isDigit = digit >= 0 && digit <= 9;
    if (!isDigit && keyCode !== keyCodes.backspace) return;
    if (this.focusedName !== 'confirm') this.show({}, 'confirm');
    this.type(isDigit ? this.typed + digit : this.typed.slice(0, -1));
    this.say(isDigit ? String(digit) : 2150037);
  }

  private type(text: string): void {
    this.typed = text;
    this.write('current', text);
  }
}
