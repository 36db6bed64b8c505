/** Inviting friends: the player's link, how many have followed it, and until when that is rewarded. */
import { platform } from '../../platform/platform';
import { InvitationTaskTimecfg } from '../config/InvitationTaskTimecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { isPhone } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { userDataHandler } from '../net/userDataHandler';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

export class shareMainPanel extends touch {
  /** -1 when the day of rewards has ended on the way here. */
  private shareActivityId = -1;

  argsPanelData(): void {
    this.shareActivityId = taskDataModel.chooseInviteActivity();
    const day = InvitationTaskTimecfg[this.shareActivityId];
    this.hear(S2CMsgDefine.S2C_INVITATION_CODE_RESPONSE, commonUtils.copyText);
    this.show({
      demo13: 2190007,
      demo14: 2190008,
      demo15: 2190009,
      demo16: getStringByTag(2190010, { num1: taskDataModel.CurActivityInviteCount }),
      demo17: getStringByTag(2190011) + (day ? dateOf(day.end_time) : ''),
    });
  }

  actions = {
    demo13: () => this.askServer(requestInviteCode),
    demo15: () => (this.shareActivityId === -1 ? this.tell(2140006) : this.go('share/shareTaskPanel')),
  };

  back = 'main/GameMainPanel';
}

function requestInviteCode(): void {
  userDataHandler.C2S_INVITATION_CODE_REQUEST(inviter());
}

/** A phone is known by its own id, a desktop by the player's. */
function inviter(): { fct: string; device: string } {
  if (!isPhone()) return { fct: '3', device: String(userDataModel.model.id) };
  return {
    fct: platform.profile.system === 'android' ? '1' : '2',
    device: String(GlobalTTSManager.androidId),
  };
}

/** In the device's time zone. */
function dateOf(seconds: number): string {
  const date = new Date(seconds * 1000);
  return `${date.getFullYear()}.${date.getMonth() + 1}.${date.getDate()}`;
}
