/** Tells a player that he is banned, why and for how long. From here he can only leave the game. */
import { PopUp } from '../framework/dialogs/popUp';
import * as commonUtils from '../Manager/core/commonUtils';
import { turnScreen } from '../Manager/core/phoneScreen';
import { getStringByTag } from '../texts/stringGet';
import { leaveGame } from './leaveGame';

export class BanExitGame extends PopUp {
  /** Both times are seconds; the reason is a text tag or stands for itself. */
  argsPanelData([from, until, reason = '']: string[] = []): void {
    turnScreen('H');
    const why = getStringByTag(reason) || reason;
    const seconds = Number(until) - Number(from);
    this.show({
      bantext: Number.isNaN(seconds)
        ? `${getStringByTag(900004)} ${why}`
        : getStringByTag(2150030, { num1: why, num2: duration(seconds) }),
      confirm: 1300038,
    });
    this.playCue();
  }

  actions = { confirm: () => leaveGame() };

  /** There is nothing behind this panel: whoever wants to go back hears it again. */
  override back(): void {
    this.selectItem();
  }
}

function duration(seconds: number): string {
  const text = commonUtils.leftTimeFormatCurTime(seconds);
  return text === -1 ? getStringByTag(1400016) : text;
}
