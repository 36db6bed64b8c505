/** Makes one thing faster, slower, louder or quieter, and each step is heard at once. */
import { platform } from '../../platform/platform';
import { clamp } from '../config/numbers';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { letBeHeard } from '../Manager/core/speech/speech';
import { getStringByTag } from '../texts/stringGet';
import { levels } from './levels';

/**
 * Changes whichever level it was opened for, by 1 or by 10 in either direction. The place handed
 * in picks a row of levels, and that row supplies the storage key, the texts and the starting
 * value for everything else. The number itself is not held in the panel: each display and each
 * step reads it from storage again.
 */
export class PeopleAudioSettingsPanel extends touch {
  private level = levels[0];

  argsPanelData(place: number): void {
    this.level = levels[place];
    this.write('title', this.level.name);
    this.showValue();
    this.show();
  }

  actions = {
    demo2: () => this.step(1),
    demo3: () => this.step(10),
    demo4: () => this.step(-1),
    demo5: () => this.step(-10),
  };

  back = 'people/PeopleAudioPanel';

  private get stored(): number {
    // Only a missing value falls back to the row's first; a stored 0 stays 0.
    return commonUtils.storedNumber(this.level.key) ?? this.level.first;
  }

  private get inWords(): string {
    return getStringByTag(this.level.value, { num1: this.stored });
  }

  private step(by: number): void {
    // Steps stop at the ends: 95 and 10 more give 100, and 5 less 10 gives 0.
    const value = clamp(this.stored + by, 0, 100);
    // Must come before the display and the spoken words, since both read the value back from
    // storage.
    platform.storage.set(this.level.key, String(value));
    commonUtils.initGameSetting();
    this.showValue();
    // Whoever makes the voice faster is in a hurry.
    const isFaster = this.level.key === 'TTSSpeed' && by > 0;
    if (!isFaster) {
      this.selectItem();
      letBeHeard();
    }
    this.say(this.inWords);
  }

  private showValue(): void {
    // An empty number leaves just the words around it, so the eye can have number and unit apart.
    const unit = getStringByTag(this.level.value, { num1: '' });
    this.write('demo13', { Label: this.inWords, number: String(this.stored), unit });
  }
}
