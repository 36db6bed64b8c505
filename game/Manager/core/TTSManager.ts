/**
 * The root component: the one that lives through every scene.
 * It starts the game on its device, and everybody speaks through it.
 */
import { Component, type Key, Label, type Node, platform } from '../../../platform/platform';
import { showTips } from '../../framework/tips';
import { linkServer, reconnect } from '../../net/reconnect';
import { type ServerError, showServerError } from '../../net/serverErrors';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { AudioManager } from './AudioManager';
import * as commonUtils from './commonUtils';
import { type DeviceFacts, hostClassPath, readDevice } from './device';
import { registEvent, sendEvent } from './event';
import { globalData } from './globalData';
import { hearHost } from './hostCallbacks';
import { gameLog } from './log';
import { callAndroid, isPhone } from './phone';
import { useRoot } from './root';
import { voiceFellSilent } from './speech/phoneEnds';
import { type Ended, secondsToHear, setSpeechSpeed, setSpeechVolume, speak } from './speech/speech';
import { UIManager } from './UIManager';

export class TTSManager extends Component implements DeviceFacts {
  // What the device says of itself; these values hold where it says nothing.
  androidId = '1101';
  androidIdlog = '1101';
  androidVersionCode = '13';
  iosVersionCode = '0';
  _lancode = 'zh';
  _country = 'CN';
  phoneinfo = '';

  /** The voice as "language code|text column|voice|speaker|engine"; the remote configuration chooses it. */
  vcn = 'en|english|ENUS_Catherine|catherine|xf';
  /** The number of the last speech. */
  _ttsid = 1;
  /** The last error from the server; a ban is never forgotten. */
  errorCode = -1;

  // How this build was made.
  readonly serverSelect = platform.profile.serverSelect;
  readonly hotUpdataSele = platform.profile.hotUpdataSele;
  readonly LoginSelect = platform.profile.LoginSelect;
  readonly gamechannel = platform.profile.gamechannel;

  override onLoad(): void {
    platform.scenes.keep(this.node);
    useRoot(this);
    hearHost();
    if (['android', 'windows'].includes(platform.profile.system)) {
      globalData.GlobalData_Android = hostClassPath(this.hotUpdataSele);
      gameLog(globalData.GlobalData_Android);
    }
    readDevice(this);
    this.node.drawOrder = 18;
    platform.onHide(() => this.onGameHide());
    platform.onShow(() => this.onGameShow());
    platform.systemEvents.on('keydown', this, this.onKeyDown1);
    platform.systemEvents.on('keyup', this, this.onKeyUp1);
  }

  override start(): void {
    registEvent(S2CMsgDefine.S2C_ERROR_RESPONSE, this, this.S2C_ERROR_RESPONSE);
  }

  override update(): void {
    AudioManager.getInstance().update();
  }

  /** Speaks to a blind player; `ended` is called once when the speech is over. A sighted one hears nothing. */
  TTSSpeak(text: string, ended?: Ended): void {
    if (globalData.GlobalData_TouchExplor) speak(text, ended);
  }

  /** Shows a short note over everything and speaks it; a sighted player's `ended` is called at once. */
  TTSShowTipsSpeak(text: string, withCue = false, ended?: Ended): void {
    showTips(text, withCue, ended);
  }

  TTSSetSpeed(value: number): void {
    setSpeechSpeed(value);
  }

  TTSSetVolume(value: number): void {
    setSpeechVolume(value);
  }

  S2C_ERROR_RESPONSE(error: ServerError): void {
    showServerError(error);
  }

  linkServer(): void {
    linkServer();
  }

  reconnect(): void {
    reconnect();
  }

  /** The phone's own screen reader steps back once a blind player has entered. */
  firstEntryGame(): void {
    if (globalData.GlobalData_TouchExplor) callAndroid('CloseBarrier');
  }

  /** Darkens the whole screen for players who don't need it: 0 is clear, 200 is dark. */
  dim(opacity: number): void {
    const overlay = this.node.find('interactive');
    if (overlay) overlay.opacity = opacity;
  }

  /** Everything below the node, but not the node itself. */
  setLabelsOpacity(node: Node, opacity: number): void {
    for (const child of node.children) {
      if (child.component(Label)) child.opacity = opacity;
      this.setLabelsOpacity(child, opacity);
    }
  }

  /** One of the notes for developers: "andid", "persion" or "Errorlog". */
  note(name: string, text: string): void {
    commonUtils.writeLabel(this.node, name, text);
  }

  clickGm(): void {
    UIManager.getInstance().openPanel('GmPanel');
  }

  onGameHide(): void {
    gameLog('the game is hidden');
    callAndroid('OpenBarrier');
    AudioManager.getInstance().pauseAll();
    // A call cuts the voice, or the voice talks into it.
    if (isPhone()) this.TTSSpeak('');
  }

  onGameShow(): void {
    gameLog('the game is shown');
    callAndroid('CloseBarrier');
    AudioManager.getInstance().resumeAll();
    // What has come meanwhile may still be being said.
    if (secondsToHear() > 0) return;
    voiceFellSilent();
    UIManager.getInstance().readAgain();
  }

  onKeyDown1(key: Key): void {
    sendEvent('keyDown1', key);
  }

  onKeyUp1(key: Key): void {
    sendEvent('keyUp1', key);
  }
}
