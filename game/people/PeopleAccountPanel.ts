/** What concerns the player's account and not his play. */
import { touch } from '../framework/touch';
import { uploadFTPLog } from '../Manager/core/log';
import { getStringByTag } from '../texts/stringGet';

export class PeopleAccountPanel extends touch {
  argsPanelData(): void {
    this.show({ demo14: 1300015, demo15: 1300016, demo16: 1300017, demo17: 2150023 });
  }

  actions = {
    demo14: () => this.go('common/ConfirmPanel1', { type: 1, message: getStringByTag(1300038) }),
    demo15: () => this.go('common/ConfirmPanel1', { type: 2, message: getStringByTag(1300046) }),
    demo16: () => this.go('people/PeopleAgreementPanel'),
    /** The host never says how an upload went. */
    demo17: () => {
      const isAsked = uploadFTPLog();
      this.tell(getStringByTag(isAsked ? 'PeopleAccountPanel_logAsked' : 'PeopleAccountPanel_noLog'));
    },
  };

  back = 'people/PeopleMainPanel';
}
