/** Greets the player who has just logged in, while the first lists are on their way. */
import { platform } from '../../platform/platform';
import { BuildChannel } from '../config/buildChannels';
import { touch } from '../framework/touch';
import { ApplyList, FriendList } from '../friend/friendDataModel';
import { friendHandler } from '../friend/friendHandler';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { countStep } from '../Manager/core/log';
import { callAndroid } from '../Manager/core/phone';
import { turnScreen } from '../Manager/core/phoneScreen';
import { GlobalTTSManager } from '../Manager/core/root';
import { mailHandler } from '../mail/mailHandler';
import { userDataModel } from '../net/userDataModel';
import { goWherePlayerBelongs } from '../reconnect/wayBack';
import { getStringByTag } from '../texts/stringGet';

/** Seconds from the opening. */
const afterClip = 4;

export class GameSloganPanel1 extends touch {
  /** False once the player has been led on: by the end of the clip, or by a tap before. */
  isgo = true;
  soundId = 0;

  override onLoad(): void {
    super.onLoad();
    mailHandler.C2S_EMAIL_LIST_REQUEST();
    friendHandler.C2S_FRIEND_APPLY_LIST_REQUEST(ApplyList.received);
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.blocked);
    countStep(444, 'GameSloganPanel1');
    if (platform.profile.hotUpdataSele === BuildChannel.rustore) callAndroid('CheckRustorePay');
    this.soundId = platform.audioClips.play('music/K1_UI_slogan.mp3', () => this.route());
  }

  argsPanelData(): void {
    turnScreen('H');
    GlobalTTSManager.dim(commonUtils.storedNumber('openclose') ?? 0);
    const hint = getStringByTag('GameSloganPanel1_hint');
    this.show({ slogan: { Label: getStringByTag('GameSloganPanel1_slogan'), hint } });
    // The clip leads on by its end, but it can't play everywhere.
    const tellAgain = this.whileOpen(() => this.awaitAnswer(hint));
    this.after(afterClip, tellAgain);
    this.loadSounds();
  }

  actions = { slogan: () => this.route() };

  close(): void {
    platform.audioClips.stop(this.soundId);
  }

  /** Blind players of Android have heard the game's sounds since their login. */
  private loadSounds(): void {
    const { system } = platform.profile;
    const isSightedAndroid = system === 'android' && !globalData.GlobalData_TouchExplor;
    if (system !== 'ios' && !isSightedAndroid) return;
    commonUtils.initALLRES();
    commonUtils.loadAllPCK(() => commonUtils.initGameSetting());
  }

  private route(): void {
    if (!this.isgo) return;
    this.isgo = false;
    if (userDataModel.model.name) goWherePlayerBelongs();
    else this.go('account/PlayerNewNamePanel1');
  }
}
