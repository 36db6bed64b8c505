/** The scene of the update: it asks, tells how far the download is, and starts the game again. */
import { Component, ProgressBar, platform } from '../../platform/platform';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { setIsAccessibilityElement } from '../Manager/core/phoneScreen';
import { GlobalTTSManager } from '../Manager/core/root';
import { firstWord } from '../texts/firstWord';
import { getStringByTag } from '../texts/stringGet';
import { DialogMgr } from './DialogMgr';
import { HotUpdate } from './HotUpdate';
import { SpokenProgress } from './spokenProgress';

const restartAfterMs = 1000;
/** In seconds. A large file may take long, and silence means a broken game. */
const tellAgainAfter = 5;

export class HotUpdateScene extends Component {
  /** The list of the files with which the game was built. */
  manifest = 'project.manifest';
  /**
   * Speaks a text only if none was spoken in the last two seconds, so quick figures are shown but
   * not all are heard.
   */
  private readonly progress = new SpokenProgress();

  override onLoad(): void {
    setIsAccessibilityElement('yes');
    this._initView();
    // In a page `init` goes straight on to the login, and none of these callbacks is called.
    // Otherwise a check starts at once, so the labels have to be emptied before this.
    HotUpdate.init(this.manifest, {
      OnVersionInfo: ({ local, server }) =>
        commonUtils.writeLabel(this.node, 'versionLabel', `local:${local}, Latest:${server}`),
      OnNoNeedToUpdate: () => this._enterGame(),
      OnNeedToUpdate: () => this.ask(2150025, () => this.download()),
      OnUpdateProgress: (share) => this.showProgress(share),
      OnUpdateSucceed: () => this.reStartGame(),
      OnUpdateFailed: (code) => {
        // The timer that repeats the last percentage would otherwise go on speaking during the
        // question.
        this.cancelTimers();
        commonUtils.writeLabel(this.node, 'tipsLabel', `更新失败:${code}`);
        this.ask(2150026, () => this.tryAgain());
      },
    });
  }

  /** Not before the player has heard why. */
  reStartGame(): void {
    this.cancelTimers();
    this.progress.reset();
    const restart = () => this._restartGame();
    // The restart is handed to the speaker as its callback. Without touch exploration nothing is
    // spoken, and the restart begins right away.
    if (globalData.GlobalData_TouchExplor) GlobalTTSManager.TTSSpeak(getStringByTag(2150027), restart);
    else restart();
  }

  _restartGame(): void {
    platform.audioClips.stopAll();
    const { system } = platform.profile;
    // Windows restarts with no delay, the other systems one second after the sounds are stopped.
    platform.clock.after(system === 'windows' ? 0 : restartAfterMs, () => platform.restart());
  }

  _enterGame(): void {
    this.showBar(false);
    HotUpdate.goScene();
  }

  _initView(): void {
    commonUtils.writeLabel(this.node, 'versionLabel', '');
    commonUtils.writeLabel(this.node, 'tipsLabel', '');
    this.showBar(false);
    this.node.find('addNode')?.destroyChildren();
  }

  override onDestroy(): void {
    this.progress.reset();
  }

  private download(): void {
    // Puts the bar and 0% on the screen before the first news comes. `HotUpdate` passes progress
    // on only in the state that the next call sets.
    this.showProgress(0);
    HotUpdate.onNewVerhotUpdate();
  }

  private tryAgain(): void {
    GlobalTTSManager.TTSSpeak(firstWord[globalData.GlobalData_Translate]);
    // Starts over with the check, not the download. A failure has detached the updater's callback,
    // and `checkUpdate` attaches it again.
    HotUpdate.checkUpdate();
  }

  private ask(tag: number, confirmed: () => void): void {
    const question = getStringByTag(tag);
    GlobalTTSManager.TTSSpeak(question);
    // Not awaited: the question is already being spoken while the dialog loads. The dialog gets
    // only the confirming action, so `cancel` and `close` stay undefined.
    DialogMgr.showTipsWithOkBtn(question, confirmed);
  }

  private showProgress(share: number): void {
    // Whole percent: a share of 0.426 becomes 43%.
    const percentage = `${Math.round(share * 100)}%`;
    this.showBar(true, share);
    commonUtils.writeLabel(this.node, 'tipsLabel', percentage);
    this.progress.tell(percentage);
    // Each new figure replaces the timer of the one before, so a repeat comes only after five
    // seconds without news. That is longer than the two-second pause of `SpokenProgress`, which
    // therefore doesn't swallow it.
    this.cancelTimers();
    this.every(tellAgainAfter, () => this.progress.tell(percentage));
  }

  private showBar(shown: boolean, share = 0): void {
    const bar = this.node.find('updateProgress')?.component(ProgressBar);
    if (!bar) return;
    bar.node.active = shown;
    bar.share = share;
  }
}
