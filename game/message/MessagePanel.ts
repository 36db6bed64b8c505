/** Where all that others send to the player arrives. */
import { touch } from '../framework/touch';
import { mailDataModel } from '../mail/mailDataModel';

const somethingNew = 2150043;

export class MessagePanel extends touch {
  argsPanelData(): void {
    this.mark('mail', mailDataModel.checkMailRedPoint(), somethingNew);
    this.show({ mail: 2060009 });
  }

  actions = { mail: () => this.go('message/MailListPanel') };

  back = 'main/GameMainPanel';
}
