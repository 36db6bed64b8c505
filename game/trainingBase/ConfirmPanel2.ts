/** Asks before a training is finished for diamonds. */
import { canPay, diamonds, nameAfterCount, nameOf, shortOf } from '../bag/amounts';
import { touch } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { trainersHandler } from './trainersHandler';
import { type KindIndex, typeOf } from './trainingKinds';
import type { ListPlace } from './trainingsPanel';

interface Acceleration extends ListPlace {
  trainType: KindIndex;
  costDiamond: number;
}

export class ConfirmPanel2 extends touch {
  private training!: Acceleration;
  private isAsked = false;

  argsPanelData(training: Acceleration): void {
    this.training = training;
    this.isAsked = false;
    this.hear(S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE, () => {
      // After a lost connection the server may tell of a training that still runs.
      if (this.isAsked && !trainersHandler.running()) this.tellOutcome(2030023);
      this.back();
    });
    const price = diamonds(training.costDiamond);
    const cost = { num1: price.count, num2: nameAfterCount(price) };
    this.show({ itemdetails: getStringByTag(2030022, cost), confirm: 1300039 });
  }

  actions = {
    confirm: () => {
      const { costDiamond, trainType } = this.training;
      const price = diamonds(costDiamond);
      if (!canPay(price)) {
        this.tell(shortOf(nameOf(price)));
        return;
      }
      this.askServer(() => {
        this.isAsked = true;
        trainersHandler.C2S_TRAINING_ACCELERATE_REQUEST(typeOf(trainType));
      });
    },
  };

  back(): void {
    const { trainType: type, selectP, selectI } = this.training;
    this.go('trainingBase/TrainingPanel', { type, selectP, selectI });
  }
}
