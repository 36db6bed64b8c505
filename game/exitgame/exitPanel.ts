/** Asks whether the player wants to leave the game, over whatever is shown. */
import { platform } from '../../platform/platform';
import { PopUp } from '../framework/dialogs/popUp';
import { sendEvent } from '../Manager/core/event';
import { GlobalData_SCENE_ENUM } from '../Manager/core/globalData';
import { JumpManager } from '../Manager/core/JumpManager';
import { leaveToScreenReader } from './leaveGame';

export class exitPanel extends PopUp {
  argsPanelData(): void {
    this.show({ itemdetails: 1300038, surePopup: 1300039, closePopup: 1300040 });
    this.playCue();
  }

  actions = { surePopup: () => leaveToScreenReader(), closePopup: () => this.back() };

  /** Whoever stays is in the main menu; where there is none, in a battle or before the login, he goes on. */
  override back(): void {
    if (platform.scenes.root?.name !== GlobalData_SCENE_ENUM.GameStartScene) {
      this.dismiss();
      return;
    }
    JumpManager.getInstance().JumpPanelByName('main/GameMainPanel');
    sendEvent('selectPanel');
  }
}
