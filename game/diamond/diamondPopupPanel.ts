/** The last question before a blind player is sent to pay. */
import { PopUp } from '../framework/dialogs/popUp';

export const confirmed = 1;
const declined = 2;

export class diamondPopupPanel extends PopUp {
  private hearAnswer!: (answer: number) => void;

  argsPanelData(hearAnswer: (answer: number) => void): void {
    this.hearAnswer = hearAnswer;
    this.show({ itemdetails: 2150024, surePopup: 1300039, closePopup: 1300040 });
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
