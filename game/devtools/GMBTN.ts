/**
 * The overlay that lives through every scene. In each frame of every build it drives voice messages and the audio
 * engine; its buttons are only there in builds for the development server.
 */
import { Component, platform } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { uploadFTPLog } from '../Manager/core/log';
import { callAndroid } from '../Manager/core/phone';
import { recordIn } from '../Manager/core/records';
import { GlobalTTSManager } from '../Manager/core/root';
import { txGvoice } from '../message/voice/txGvoice';
import { pumpVoice } from '../message/voice/voicePump';
import { LoginServer } from '../net/LoginServer';
import { bindButtons } from './buttons';
import { PushToTalkTest } from './pushToTalkTest';

export class GMBTN extends Component {
  readonly pushToTalk = new PushToTalkTest();

  override onLoad(): void {
    bindButtons(this, {
      GmButton: this.clickGm,
      ConsoleButton: () => GlobalTTSManager.clickGm(),
      upLoadButton: this.upLoadLog,
    });
  }

  override update(): void {
    this.pushToTalk.update();
    pumpVoice();
    AudioManager.getInstance().update();
  }

  clickGm(): void {
    const console = this.node.find('GmPanel');
    if (console) console.active = true;
  }

  upLoadLog(): void {
    uploadFTPLog();
  }

  // These have no button; whoever needs one binds it above.

  RestartPanelBtn(): void {
    commonUtils.restartGame();
  }

  btn3(): void {
    callAndroid('OnBuyProduct', '80000', '1');
  }

  copyTestText(): void {
    callAndroid('copyText', 'A text for the clipboard');
  }

  startPlayRecord(): void {
    txGvoice.gvoice_Play('sample');
  }

  noticeServer(): void {
    const [host = ''] = platform.profile.configurationHosts ?? [];
    LoginServer.XMLHttpGetRequest(`${host}/notice.json`, (_found, text) => {
      globalData.GlobalData_noticeObj = recordIn(text) ?? globalData.GlobalData_noticeObj;
    });
  }

  setupButtonEvents(): void {
    const touches = this.node.find('TestButton')?.touch;
    touches?.on('start', this.pushToTalk, this.pushToTalk.onButtonPress);
    touches?.on('end', this.pushToTalk, this.pushToTalk.onButtonRelease);
  }
}
