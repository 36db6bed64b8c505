/** Makes a new player's role: sex and name are drawn, and drawn again as often as the player likes. */
import { platform } from '../../platform/platform';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { GlobalData_SCENE_ENUM, globalData, type PlayerRecord } from '../Manager/core/globalData';
import { renameLogFile } from '../Manager/core/log';
import { setIsAccessibilityElement } from '../Manager/core/phoneScreen';
import { SceneManager } from '../Manager/core/SceneManager';
import { letBeHeard } from '../Manager/core/speech/speech';
import type { ServerError } from '../net/serverErrors';
import { userDataHandler } from '../net/userDataHandler';
import { Sex, sexNames } from '../people/sexes';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

/** Between two confirmations, in milliseconds. */
const CLICK_INTERVAL = 3000;
/** So many refused names are replaced without asking; then it's the player's turn. */
const mostDraws = 5;
const firstGuideStep = 1001;

/**
 * A confirmation sends sex and name to the server and then waits for one of two messages: refused
 * draws another name and may send it at once, created leaves for the game.
 */
export class PlayerNewNamePanel1 extends touch {
  /**
   * The sex is drawn once for each panel object; the name stays empty until argsPanelData draws
   * it.
   */
  userinfo: { sex: Sex; name: string } = { sex: platform.random() < 0.5 ? Sex.male : Sex.female, name: '' };
  /**
   * When the last confirmation was sent, by the platform's clock; dropped presses don't change it.
   */
  lastClickTime = 0;
  /**
   * Filled by confirm alone, so a refusal before any confirmation draws a name but sends nothing.
   */
  private drawsLeft = 0;

  argsPanelData(): void {
    setIsAccessibilityElement('yes');
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.refused);
    this.hear(S2CMsgDefine.S2C_USER_INFO_RESPONSE, this.created);
    // For whoever can't see them, these are the first items that he has to find.
    const howTo = globalData.GlobalData_TouchExplor ? getStringByTag('GameMainPanel_ControlsTips1') : '';
    // Writes the drawn name into Label1; the call of show below gives only the Label beside it.
    this.drawName();
    letBeHeard();
    this.markSex();
    this.show({
      title: `${getStringByTag(2150020)}\n${howTo}`,
      sex1: become(Sex.male),
      sex2: become(Sex.female),
      name: { Label: getStringByTag(1300013, { num1: '' }) },
      rename: 1300011,
      continue: 2150022,
    });
  }

  actions = {
    sex1: () => this.choose(Sex.male),
    sex2: () => this.choose(Sex.female),
    rename: () => this.drawName(),
    continue: () => this.confirm(),
  };

  private drawName(): void {
    this.userinfo.name = commonUtils.getRandomName(this.userinfo.sex);
    this.write('name', { Label1: this.userinfo.name });
    this.say(this.userinfo.name);
  }

  /** The name stays: whoever wants another one draws it. */
  private choose(sex: Sex): void {
    this.userinfo.sex = sex;
    this.markSex();
    this.tell(2150003, { num1: getStringByTag(sexNames[sex]) });
  }

  private markSex(): void {
    // Both marks are set each time, so that choosing one sex also clears the other.
    this.reveal('sex1/chosen', this.userinfo.sex === Sex.male);
    this.reveal('sex2/chosen', this.userinfo.sex === Sex.female);
  }

  private confirm(): void {
    // Comes before the time is noted, so a press without a name doesn't use up the interval.
    if (!this.userinfo.name) {
      this.say(2150002);
      return;
    }
    const now = platform.clock.now();
    // The interval runs from the last press that was sent: of presses at 0, 1000, 2000 and 3500 ms
    // after the first, only 0 and 3500 go out.
    if (now - this.lastClickTime < CLICK_INTERVAL) return;
    this.lastClickTime = now;
    this.drawsLeft = mostDraws;
    this.awaitAnswer();
    userDataHandler.C2S_CREATE_ROLE_REQUEST(this.userinfo);
    // Goes out with each confirmation, without waiting to hear whether the role was made.
    userDataHandler.finishGuideStep(firstGuideStep);
  }

  /** Somebody has this name, or it isn't allowed. */
  private refused({ errorCode }: ServerError): void {
    // Other errors neither change the name nor use up a draw.
    if (errorCode !== ErrorCode.ERROR_NAME && errorCode !== ErrorCode.ERROR_NAMEEXIST) return;
    // Drawn before the draws are counted: after the sixth refusal in a row the player still hears
    // a new name, which he can confirm himself.
    this.drawName();
    if (this.drawsLeft <= 0) return;
    this.drawsLeft -= 1;
    this.awaitAnswer();
    userDataHandler.C2S_CREATE_ROLE_REQUEST(this.userinfo);
  }

  private created({ name, sex }: PlayerRecord): void {
    renameLogFile();
    // The message can come before there is a role; without a name or a sex the panel stays open.
    if (!name || !sex) return;
    SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameStartScene, 'main/GameMainPanel');
  }
}

/**
 * The three texts are joined without a separator, so any space between them has to be in the
 * texts.
 */
function become(sex: Sex): string {
  return [2150001, sexNames[sex], 2150021].map((tag) => getStringByTag(tag)).join('');
}
