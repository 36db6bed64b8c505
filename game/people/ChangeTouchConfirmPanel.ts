/** Asks before the game changes between ear and sight; from then on every panel opens the other way. */
import { PopUp } from '../framework/dialogs/popUp';
import type { MainReturnMenu } from '../framework/shell/MainReturnMenu';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { JumpManager } from '../Manager/core/JumpManager';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { GlobalTTSManager } from '../Manager/core/root';

export class ChangeTouchConfirmPanel extends PopUp {
  protected override isCostly = true;

  argsPanelData(): void {
    const question = globalData.GlobalData_TouchExplor ? 2150046 : 2150047;
    this.show({ itemdetails: question, confirm: 1300039, jujue: 1300040 });
  }

  actions = { confirm: () => this.change(), jujue: () => this.dismiss() };

  private change(): void {
    const byEar = !globalData.GlobalData_TouchExplor;
    globalData.GlobalData_TouchExplor = byEar;
    if (byEar) useVoice();
    const menus = JumpManager.getInstance();
    menus.getReturnMenu()?.component<MainReturnMenu>('MainReturnMenu')?.onAddMinYanPeopleClick();
    menus.JumpPanelByName('main/GameMainPanel');
  }
}

/** Desktops begin by sight, and have had no use for the voice's settings until now. */
function useVoice(): void {
  GlobalTTSManager.TTSSetSpeed(commonUtils.settingOf('TTSSpeed'));
  messageAudioManager.recoverVolume();
}
