/** The first screen: it fetches the configuration, and lets only an up-to-date app go on. */
import { platform } from '../../platform/platform';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalData_SCENE_ENUM, globalData } from '../Manager/core/globalData';
import { countStep, gameLog } from '../Manager/core/log';
import { callAndroid, callIos } from '../Manager/core/phone';
import { recordIn } from '../Manager/core/records';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { firstWord } from '../texts/firstWord';
import { fetchTexts, getStringByTag } from '../texts/stringGet';
import { configurationAddress, guessLanguage, useConfiguration } from './configuration';
import { SpokenProgress } from './spokenProgress';

const answerWithinMs = 8000;
/** How long a failure waits for the words in which it is told, in seconds. */
const wordsWithin = 3;

/** Stands in its scene from the start; nobody opens it. */
export class GameHotUpdatePanel extends touch {
  /** False once the version has been checked, which happens only once. */
  isloadscene = true;
  private readonly progress = new SpokenProgress();

  override onLoad(): void {
    super.onLoad();
    const { serverSelect } = platform.profile;
    const isOperators = serverSelect === 3 || serverSelect === 6;
    this.reveal('bg0', !isOperators);
    this.reveal('bg1', isOperators);
    platform.onShow(() => this.onGameIsShow());
    this.takeTouches();
    this.hear('keyDown1', this.keyDown1);
    this.hear('downloadApkprogress', this.downloadFileLanguagePress);
    this.hear('downloadJsonOver', this.android_downloadJsonOverObj1);
    callAndroid('requestPermissions');
    countStep(222, 'GameHotUpdatePanel');
    guessLanguage();
    this.web_LoadJson();
  }

  web_LoadJson(): void {
    const starting = firstWord[globalData.GlobalData_Translate];
    this.showTitle(starting);
    this.say(starting);
    this.web_HttpUrl(configurationAddress(), (ok, body) => this.webHttpUrlFinish(ok, body));
  }

  async web_HttpUrl(address: string, done: (ok: true, body: string) => void): Promise<void> {
    const { status, body } = await platform.get(address, {}, answerWithinMs);
    if (typeof status === 'number' && status >= 200 && status <= 207) done(true, body);
    else this.tellFailure(`no configuration: ${status}`);
  }

  async webHttpUrlFinish(_ok: true, body: string): Promise<void> {
    const configuration = recordIn(body);
    if (!configuration) {
      this.tellFailure(`unreadable configuration, ${body.length} characters`);
      return;
    }
    await useConfiguration(configuration);
    // The login may have found out since where the player really is.
    if (this.isloadscene) this.getCountryCity1();
  }

  /** The host has handed over a configuration of its own. */
  android_downloadJsonOverObj1(): void {
    this.getCountryCity1();
  }

  /** The country of the first start stays, wherever the player travels. */
  getCountryCity1(): void {
    const { storage } = platform;
    if (!storage.get('country')) {
      storage.set('country', GlobalTTSManager._country);
      storage.set('city', GlobalTTSManager._country);
    }
    const [country, city] = [storage.get('country') ?? '', storage.get('city') ?? ''];
    globalData.GlobalCountryCity = { country, city };
    this.checkRes();
  }

  checkRes(): void {
    if (!this.isloadscene) return;
    this.isloadscene = false;
    this.goToScene();
  }

  /** Any other version than the one asked for has to be replaced first, a newer one too. */
  goToScene(): void {
    const { anver, iosver, updateurl, iostoapp } = globalData.GlobalData_Modify;
    const { system } = platform.profile;
    const isCurrent = {
      android: String(anver) === GlobalTTSManager.androidVersionCode,
      windows: String(anver) === GlobalTTSManager.androidVersionCode,
      ios: String(iosver) === GlobalTTSManager.iosVersionCode,
      macos: true,
      other: false,
    }[system];
    if (isCurrent) SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.HotUpdateScene);
    else if (system === 'android') {
      this.downloadFileLanguagePress('0');
      callAndroid('checkLoadAPK', String(updateurl ?? ''));
    } else if (system === 'ios') this.goToStore(String(iostoapp ?? ''));
    else this.showTitle(getStringByTag('GameHotUpdatePanel_outdated'));
  }

  /** The host loads the new version of the app. */
  downloadFileLanguagePress(percentage: string): void {
    this.progress.tell(`${getStringByTag(2150012, { num1: percentage })}%`);
    this.showTitle(`update${percentage}%`);
  }

  onGameIsShow(): void {
    const isWaiting = Object.keys(globalData.GlobalData_Modify).length === 0;
    if (this.node.isValid && isWaiting) this.web_LoadJson();
  }

  /** What the player is told after a failure: a double tap tries again. */
  override onDoubleClick(fingers: number): void {
    super.onDoubleClick(fingers);
    this.onGameIsShow();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.progress.reset();
  }

  private goToStore(page: string): void {
    const isChinese = globalData.GlobalData_Translate === 'china';
    const hint = isChinese ? getStringByTag(2150011) : 'Go to the Apple Store to download the new version';
    this.showTitle(hint);
    this.say(hint);
    // The store opens over these words.
    platform.onShow(() => this.say(hint));
    callIos('IOSTTSBridge', 'IOSJumpToAppStore:', page);
  }

  private async tellFailure(reason: string): Promise<void> {
    gameLog(reason);
    const late = new Promise<void>((tell) => this.after(wordsWithin, tell));
    await Promise.race([fetchTexts(globalData.GlobalData_Translate), late]);
    // The phone's host has handed over a configuration meanwhile: the player is past this, or is getting a newer app.
    if (!this.isloadscene) return;
    this.showTitle(getStringByTag(2150013));
    this.tell(2150013);
  }

  private showTitle(text: string): void {
    commonUtils.writeLabel(this.node, 'titleLabel', text);
  }
}
