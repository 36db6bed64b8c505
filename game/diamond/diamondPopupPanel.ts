/** The last question before a blind player is sent to pay. */
import { PopUp } from '../framework/dialogs/popUp';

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
    this.show({ itemdetails: yes ? null : 2150024, surePopup: yes ?? 1300039, closePopup: 1300040 });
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
