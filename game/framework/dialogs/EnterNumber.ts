/** Types a number by ear, key by key, for the panel below. */
import * as commonUtils from '../../Manager/core/commonUtils';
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

const nothingYet = 2020023;

export class EnterNumber extends touch {
  private typed = '';

  argsPanelData(): void {
    this.type('');
    this.show({ backSpace: 2150037, tts: 2150038, confirm: 1300039 });
  }

  actions = {
    ...Object.fromEntries(Array.from('0123456789', (digit) => [digit, () => this.add(digit)])),
    backSpace: () => this.takeBack(),
    tts: () => this.tell(this.typed || nothingYet),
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
    this.show({}, 'confirm');
    if (isDigit) this.add(String(digit));
    else this.takeBack();
  }

  private add(digit: string): void {
    this.type(this.typed + digit);
    this.say(digit);
  }

  private takeBack(): void {
    this.say(this.typed ? 2150037 : nothingYet);
    this.type(this.typed.slice(0, -1));
  }

  private type(text: string): void {
    this.typed = text;
    commonUtils.writeLabel(this.node, 'current', text);
  }
}
