import { touch } from '../framework/touch';
import { JumpManager } from '../Manager/core/JumpManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { mailDataModel } from '../mail/mailDataModel';
import { getStringByTag } from '../texts/stringGet';

const somethingNew = 2150043;

/** Where all that others send to the player arrives. */
export class MessagePanel extends touch {
  argsPanelData(): void {
    const button = this.find('mail/sunbtn');
    const waits = mailDataModel.checkMailRedPoint();
    if (button) RedPointManager.getInstance().refreshRedPoint(button, waits, getStringByTag(somethingNew));
    this.show({ mail: 2060009 });
  }

  actions = { mail: () => this.leave('message/MailListPanel', '1') };

  back(): void {
    JumpManager.getInstance().JumpPanelByName('main/GameMainPanel');
  }
}
