/** Logs blind players in by what their phone knows of them: they hear sounds and a voice, and have nothing to fill in. */
import { platform } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalData_UIBGM_ENUM } from '../Manager/core/globalData';
import { findRegion, Login } from './login';
import { firstLoginPanel } from './loginPanels';
import { getBingWebviewValue, ticketOfPhone } from './tickets';

export class BlindLoginPanel extends Login {
  argsPanelData(): void {
    const { system } = platform.profile;
    if (system !== 'windows') {
      commonUtils.initALLRES();
      commonUtils.loadAllPCK(() => {
        commonUtils.initGameSetting();
        AudioManager.getInstance().playUIGameBGM(GlobalData_UIBGM_ENUM.playUIMainBGM);
      });
    }
    this.show();
    if (system !== 'android') this.go(firstLoginPanel());
    else if (commonUtils.isSwitchedOn('loginType')) this.enterByName(getBingWebviewValue());
    else this.enterWithPhone();
  }

  /** Where nobody has logged in on the phone yet, its screen reader reads the login page. */
  private enterWithPhone(): void {
    const ticket = ticketOfPhone();
    if (ticket) this.enterUnlessTester(ticket);
    else this.go('account/LoginPanel');
  }

  protected override arrive(): void {
    findRegion();
    super.arrive();
  }

  protected override refused(): void {
    this.speakThenGo(2010006, 'account/LoginPanel');
  }

  protected override gaveUp(): void {
    this.go('account/LoginPanel');
  }

  /** Whoever comes without a ticket must be known here. */
  private enterByName(name: string): void {
    if (commonUtils.whitelistList(name)) this.enter(name, name);
    else this.go('whitepeople/whitePeoplePanel');
  }
}
