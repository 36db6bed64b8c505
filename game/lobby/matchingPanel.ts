/** The wait while the server looks for other players. The start of the battle ends it with the whole scene. */
import { platform } from '../../platform/platform';
import { type Texts, touch } from '../framework/touch';
import type { SceneName } from '../Manager/core/globalData';
import { getStringByTag } from '../texts/stringGet';

const spokenEvery = 5;

export abstract class MatchingPanel extends touch {
  /** The second of the wait that has begun. */
  protected timeNum = 0;
  protected isCounting = false;

  /** Asks the server to stop looking. */
  protected abstract callOff(): void;

  protected beginSearch(scene: SceneName, otherTexts: Record<string, Texts> = {}): void {
    this.openTopMenu = false;
    this.timeNum = 1;
    this.isCounting = true;
    this.everySecond(this.count);
    this.hear('jumping', this.callOff);
    platform.scenes.preload(scene);
    this.show({ waitTime: this.waitTexts(), ...otherTexts });
  }

  private count(): void {
    if (!this.isCounting) return;
    this.timeNum += 1;
    const texts = this.waitTexts();
    this.write('waitTime', texts);
    if (this.timeNum % spokenEvery === 0) this.say(texts.Label1);
  }

  private waitTexts() {
    return {
      Label1: getStringByTag(2070018, { num1: this.timeNum }),
      show1: `${this.timeNum}s`,
      show2: 2800017,
    };
  }
}
