/** The connection is lost for good: the player decides when to try again. */
import type { Timer } from '../../platform/platform';
import { loginAgain } from '../account/loginPanels';
import { touch } from '../framework/touch';
import { patience } from '../framework/waiting';
import { globalData } from '../Manager/core/globalData';
import { setIsAccessibilityElement, turnScreen } from '../Manager/core/phoneScreen';
import { agora_leaveChannel } from '../message/voice/agora';
import { LoginServer } from '../net/LoginServer';
import { network } from '../net/network';
import { reConetStop } from '../net/session';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

/** In seconds, to reach the server; its answer then has as long as any other. */
const toConnect = 3;

export class GameReConPanel extends touch {
  /** False while a try is under way. */
  isulock = true;
  delayTimeout: Timer | null = null;

  argsPanelData(): void {
    turnScreen('H');
    setIsAccessibilityElement('yes');
    this.rest();
    reConetStop();
    this.hear(S2CMsgDefine.S2C_BATTLE_DATA_RESPONSE, this.hasAnswered);
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.refused);
    this.show({ demo1: 2150013 });
  }

  actions = { demo1: () => this.tryAgain() };

  close(): void {
    this.rest();
  }

  private tryAgain(): void {
    const connecting = getStringByTag('GameReConPanel_connecting');
    this.say(connecting);
    if (!this.isulock) return;
    this.rest();
    this.isulock = false;
    this.delayTimeout = this.after(toConnect, () => {
      // A server that is merely slow would be left, and asked anew, at every press.
      if (network._sock?.state === 'open') this.delayTimeout = this.after(patience, () => this.giveUp());
      else this.giveUp();
    });
    this.awaitAnswer(connecting);
    if (!userDataModel.model.name) {
      loginAgain(['android', 'windows']);
      return;
    }
    agora_leaveChannel();
    globalData.GlobalDataTeamid1 = 0;
    globalData.GlobalData_ReConetPanel = true;
    LoginServer.connectServer();
  }

  /** He is hearing why, also where the server then hangs up. */
  private refused(): void {
    LoginServer.dismissed = true;
    this.hasAnswered();
  }

  /** Unless that has led on from here, the try was in vain: soon he hears so, and may press before that. */
  private hasAnswered(): void {
    this.rest();
    this.delayTimeout = this.onceHeard(() => this.giveUp());
  }

  /** Nothing else tells a blind player that the try was in vain. */
  private giveUp(): void {
    this.rest();
    this.selectItem();
  }

  /** Takes the next press. */
  private rest(): void {
    this.delayTimeout?.cancel();
    this.delayTimeout = null;
    this.isulock = true;
    this.answered();
  }
}
