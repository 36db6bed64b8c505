/** The last question before a blind player is sent to pay. */
import { PopUp } from '../framework/dialogs/popUp';
import { globalData } from '../Manager/core/globalData';
import { isPhone } from '../Manager/core/phone';
import { getStringByTag } from '../texts/stringGet';

export const confirmed = 1;
const declined = 2;

interface Question {
  hearAnswer(answer: number): void;
  /** What the yes says where he has already been asked, and only his press is missing. */
  yes?: string;
}

export class diamondPopupPanel extends PopUp {
  private hearAnswer!: Question['hearAnswer'];

  argsPanelData({ hearAnswer, yes }: Question): void {
    this.hearAnswer = hearAnswer;
    // Who plays by ear may have muted his screen reader. A desktop's order is paid without another page.
    const isByEar = globalData.GlobalData_TouchExplor && isPhone();
    const question = isByEar ? getStringByTag('diamondPopupPanel_byEar') : 2150024;
    this.show({ itemdetails: yes ? null : question, surePopup: yes ?? 1300039, closePopup: 1300040 });
    this.playCue();
  }

  actions = {
    surePopup: () => this.answer(confirmed),
    closePopup: () => this.answer(declined),
  };

  private answer(answer: number): void {
    this.hearAnswer(answer);
    this.dismiss();
  }
}
