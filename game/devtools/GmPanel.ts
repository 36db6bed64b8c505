/**
 * The developers' console for the audio engine, the voice services and the language. There are two, with different
 * buttons: one below the overlay, and one that opens as a panel. Both are worked by sight.
 */
import { EditBox, ProgressBar, platform } from '../../platform/platform';
import { map_picAndWallcfg } from '../config/map_picAndWallcfg';
import { map_sourcecfg } from '../config/map_sourcecfg';
import { touch } from '../framework/touch';
import { AudioManager, type SoundReport } from '../Manager/core/AudioManager';
import * as commonUtils from '../Manager/core/commonUtils';
import { sendEvent } from '../Manager/core/event';
import { debuglog, uploadFTPLog } from '../Manager/core/log';
import { callAndroid } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { agora_openCloseMic, agora_requestPermissions } from '../message/voice/agora';
import { txGvoice } from '../message/voice/txGvoice';
import { getAudioByTag, useLanguage } from '../texts/stringGet';
import { bindButtons } from './buttons';
import { DropDown } from './DropDown';

/**
 * Each id is also the name of the button that loads its map, so a new one needs a button of that
 * name in the layout.
 */
export const sampleMaps = ['10001', '10002', '10003', '10004', '10005'];

/** The sound objects of the test with switches, and of all others. */
const switchObject = 999888;
/**
 * Kept apart from the switch object so that choosing another sound stops the last sample and
 * leaves the test with switches playing.
 */
const sampleObject = 112334;

const logMarker: SoundReport = (name, object, _eventId, _funId, marker) =>
  debuglog(`${name} ${object} ${marker}`);

/**
 * Typed values are read from the boxes at the moment of a touch. Sounds go out through two fixed
 * objects, one for the test with switches and one for samples. Lookups of boxes and of the
 * drop-down may give null, as the layouts differ.
 */
export class GmPanel extends touch {
  private readonly audio = AudioManager.getInstance();
  private isStopAllMusic = false;
  private islog = false;

  override onLoad(): void {
    const eventBox = this.box('doublePostNameInputValue');
    if (eventBox) eventBox.text = 'KQ_Gun_Distance_Far_Free';
    // A choice in the drop-down comes back this way, as the option's text, and not by a direct
    // call.
    platform.systemEvents.on('updateClickClick', this, this.onupdateClickClick);
    // Not awaited: the rest of the setup runs on, and the options appear once the map has been
    // loaded.
    this.loadMap(sampleMaps[0]);
    super.onLoad();
    this.audio.setListenerPosition(0, 0, 0);
    // The object is registered before it gets a position, and then serves for as long as the
    // console does.
    this.audio.registerGameObject(switchObject, 'switch2212TestId');
    this.audio.setGameObjectPosition(switchObject, 0, 0, 0);
    // One table for both consoles, so it names buttons that a given layout may not have.
    bindButtons(this, {
      ...Object.fromEntries(sampleMaps.map((map) => [map, () => this.loadMap(map)])),
      doubleSwitchSureBtn: this.doubleSwitchSureBtn,
      // The name is read again at the stop. If the box was changed after the start, it is the new
      // name that is stopped.
      stopDoubleSwitchSureBtn: () =>
        this.audio.stopEvent(this.typed('doublePostNameInputValue'), switchObject),
      closeBtn: this.closeBtn,
      testpostEventFun: () => this.playSample('Play_KQ_Player_Footstep_Level1', 'GameBg1112'),
      stopAllMusic: this.stopAllMusic,
      LogBtn: this.logBtn,
      SureTTSBtn: this.SureTTSBtn,
      ClearPanelBtn: this.ClearPanelBtn,
      chines: this.clickChangeChina,
      English: this.clickChangeEnglish,
      openMic: this.TestBgm1,
      closeMic: this.TestBgm2,
      startgvoicemessage: txGvoice.gvoice_StartRecord,
      stopgvoicemessage: txGvoice.gvoice_StopRecord,
      httpBtn: this.httpBtn,
    });
  }

  /** It only hides when it is closed, and would go on answering the keys that are meant for others. */
  override keyDown1(): void {}

  /** A pair of boxes counts only if all before it are filled too. */
  private doubleSwitchSureBtn(): void {
    const event = this.typed('doublePostNameInputValue');
    if (!event) return;
    const pairs = [1, 2, 3].map((pair) => [
      this.typed(`doubleSwitchInputName${pair}`),
      this.typed(`doubleSwitchInputValue${pair}`),
    ]);
    // Pair n is kept if no box of pairs 1 to n is empty. With pairs 1 and 3 filled and one box of
    // pair 2 empty, only pair 1 is left.
    const switches = pairs.filter(
      (_, place) =>
        !pairs
          .slice(0, place + 1)
          .flat()
          .includes(''),
    );
    // The switches are set before the event is posted, and on the same object, so that the sound
    // already starts with them.
    for (const [group, state] of switches) this.audio.setSwitch(group, state, switchObject);
    if (switches.length > 0) this.audio.postEventFun(event, switchObject, logMarker);
    else this.audio.postEvent(event, switchObject);
  }

  /** Adds all that sounds on a map to the drop-down. */
  private async loadMap(mapId: string): Promise<void> {
    const { dropDown } = this;
    // Without a drop-down nothing is loaded, and `map` is null or undefined.
    const map =
      dropDown && (await platform.assets.tiledMap(`map/${map_picAndWallcfg[Number(mapId)].maptest}`));
    if (!map) return;
    // The name of an object on the map is its key in the table of sources. An object without a
    // row, or without a sound, adds nothing.
    const events = map
      .objects('build')
      .flatMap(({ name }) => getAudioByTag(map_sourcecfg[name]?.source) ?? []);
    // Options are added to those of maps loaded before, and a sound that occurs twice is listed
    // twice.
    dropDown.addOptionDatas(events.map((optionString) => ({ optionString })));
  }

  private onupdateClickClick(event: string): void {
    // Stops the previous choice, as both would otherwise sound at once on the one sample object.
    this.audio.stopGameObject(sampleObject);
    this.playSample(event, event);
  }

  /**
   * The object is registered again for each sample, with the same number but the name of what is
   * played now.
   */
  private playSample(event: string, objectName: string): void {
    this.audio.registerGameObject(sampleObject, objectName);
    this.audio.postEventFun(event, sampleObject, logMarker);
  }

  private stopAllMusic(): void {
    // The flag turns first, so the button then names what its next touch will do: after a stop it
    // offers to resume.
    this.isStopAllMusic = !this.isStopAllMusic;
    this.write('stopAllMusic', this.isStopAllMusic ? '恢复All声音' : '停止all声音');
    if (this.isStopAllMusic) this.audio.stopAllEvent();
    else this.audio.StartAllEvent();
  }

  private logBtn(): void {
    platform.log('------uploadFTPLog-----------');
    uploadFTPLog();
  }

  private SureTTSBtn(): void {
    // An empty box is skipped, because `Number('')` would be 0 and mute the speech. A typed 0 is a
    // filled text and does pass.
    const volume = this.typed('inputTTSValue');
    if (volume) commonUtils.setTTSvalue(Number(volume));
  }

  private TestBgm1(): void {
    // The permission is asked for before the microphone is opened, but its answer isn't waited
    // for.
    agora_requestPermissions();
    agora_openCloseMic(true);
  }

  private TestBgm2(): void {
    agora_openCloseMic(false);
  }

  private clickChangeChina(): void {
    useLanguage('china');
  }

  private clickChangeEnglish(): void {
    useLanguage('english');
  }

  /** Only where somebody has hung a log for the screen on the root node. */
  private ClearPanelBtn(): void {
    GlobalTTSManager.node.find('ListViewCtrlVertical')?.destroyChildren();
  }

  private closeBtn(): void {
    // The node is only hidden, so its listeners, the options and the registered objects remain for
    // the next time.
    this.node.active = false;
    platform.view.takeKeys();
    sendEvent('selectPanel');
  }

  /** The console lies above all panels, and would cover the menu. */
  private httpBtn(): void {
    this.node.active = false;
    UIManager.getInstance().openPanel('debugNodePanel');
  }

  // These have no control; whoever needs one binds it above.

  setObjectVolume(volume = Number.parseInt(this.typed('musicValue'), 10)): void {
    this.audio.setGameObjectVolume(Number.parseInt(this.typed('objcetValue'), 10), 0, volume);
  }

  onSlider(): void {
    // Rounds to steps of ten: a share of 0.47 becomes 4.7, then 5, then 50. Without a slider the
    // volume is 0.
    const volume = Math.round((this.find('slider')?.component(ProgressBar)?.share ?? 0) * 10) * 10;
    this.setObjectVolume(volume);
    this.write('slider', `音量：${volume}`);
  }

  toggleScreenLog(): void {
    this.islog = !this.islog;
    // A set flag hides the log, and the button then offers to open it.
    this.reveal(GlobalTTSManager.node.find('ScrollView_v'), !this.islog);
    this.write('LogPanelBtn', this.islog ? '打开界面日志' : '关闭界面日志');
  }

  logSelection(): void {
    platform.log(`selectedIndex ${this.dropDown?.selectedIndex}`);
  }

  testSpeech(): void {
    callAndroid(
      'StartSpeaking',
      'xf',
      '这是第一段测试语音，用来听一听朗读引擎的语速和音量是否合适。',
      'xiaoyan',
      100,
    );
    callAndroid('StartSpeaking', 'system', '这是第二段测试语音，由手机自带的朗读引擎读出。', 'system', 200);
  }

  /**
   * Looked up at each use, and null in a layout that has no drop-down.
   */
  private get dropDown(): DropDown | null {
    return this.node.find('DropDownBox')?.component(DropDown) ?? null;
  }

  private box(name: string): EditBox | null {
    return this.node.find(name)?.component(EditBox) ?? null;
  }

  /**
   * A missing box and a blank one both give an empty string, so callers need just one check.
   */
  private typed(name: string): string {
    return this.box(name)?.text.trim() ?? '';
  }
}
