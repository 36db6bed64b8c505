/** The last question before a blind player is sent to pay. */
import { PopUp } from '../framework/dialogs/popUp';
import { AudioManager } from '../Manager/core/AudioManager';

export const confirmed = 1;
const declined = 2;
const popUpCue = 200004;

export class diamondPopupPanel extends PopUp {
  private hearAnswer!: (answer: number) => void;

  argsPanelData(hearAnswer: (answer: number) => void): void {
    this.hearAnswer = hearAnswer;
    this.show({ itemdetails: 2150024, surePopup: 1300039, closePopup: 1300040 });
    AudioManager.getInstance().playPlayerCue(popUpCue);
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
