/** Tells a player that he is banned, why and for how long. From here he can only leave the game. */
import { platform } from '../../platform/platform';
import { touch } from '../framework/touch';
import { commonUtils } from '../Manager/core/commonUtils';
import { turnScreen } from '../Manager/core/phoneScreen';
import { getStringByTag } from '../texts/stringGet';
import { leaveGame } from './leaveGame';
import { playOpenCue } from './openCue';

export class BanExitGame extends touch {
  override onLoad(): void {
    super.onLoad();
    platform.view.takeKeys();
  }

  /** Both times are seconds; the reason is a text tag or stands for itself. */
  argsPanelData([from, until, reason = '']: string[] = []): void {
    this.node.drawOrder = 99999;
    turnScreen('H');
    this.openReturnMenu = false;
    const why = getStringByTag(reason) || reason;
    const seconds = Number(until) - Number(from);
    this.show({
      bantext: Number.isNaN(seconds)
        ? `${getStringByTag(900004)} ${why}`
        : getStringByTag(2150030, { num1: why, num2: duration(seconds) }),
      confirm: 1300038,
    });
    playOpenCue();
  }

  actions = { confirm: () => leaveGame() };

  /** There is nothing behind this panel: whoever wants to go back hears it again. */
  back(): void {
    this.selectItem();
  }
}

function duration(seconds: number): string {
  const text = commonUtils.leftTimeFormatCurTime(seconds);
  return text === -1 ? getStringByTag(1400016) : text;
}
