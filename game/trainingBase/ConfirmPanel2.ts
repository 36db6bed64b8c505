/** Asks before a training is finished for diamonds. */
import { canPay, diamonds, nameAfterCount, nameOf, shortOf } from '../bag/amounts';
import { touch } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { trainersHandler } from './trainersHandler';
import { type KindIndex, typeOf } from './trainingKinds';
import type { ListPlace } from './trainingsPanel';

/**
 * What the question needs: the kind of training, its price, and the place in the list to which
 * `back` returns.
 */
interface Acceleration extends ListPlace {
  trainType: KindIndex;
  costDiamond: number;
}

export class ConfirmPanel2 extends touch {
  protected override isCostly = true;
  private training!: Acceleration;

  argsPanelData(training: Acceleration): void {
    this.training = training;
    // An answer may come while a training still runs; the success is told only when none does.
    this.hearOwnAnswer(S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE, () => {
      if (!trainersHandler.running()) this.tell(2030023);
    });
    this.hear(S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE, this.back);
    // The text takes the number and the name apart, so that the name can have the form that goes
    // with the number.
    const price = diamonds(training.costDiamond);
    const cost = { num1: price.count, num2: nameAfterCount(price) };
    this.show({ itemdetails: getStringByTag(2030022, cost), confirm: 1300039 });
  }

  actions = {
    confirm: () => {
      const { costDiamond, trainType } = this.training;
      const price = diamonds(costDiamond);
      // Whether the player can pay is decided at the press, not when the panel opens. If he can't,
      // he hears what is short and nothing is sent.
      if (!canPay(price)) this.tell(shortOf(nameOf(price)));
      else this.askServer(() => trainersHandler.C2S_TRAINING_ACCELERATE_REQUEST(typeOf(trainType)));
    },
  };

  back(): void {
    const { trainType: type, selectP, selectI } = this.training;
    this.go('trainingBase/TrainingPanel', { type, selectP, selectI });
  }
}
