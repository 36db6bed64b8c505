/** Asks before a training is finished for diamonds. */
import { itemDataModel } from '../../bag/itemDataModel';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { trainersHandler } from '../../trainingBase/trainersHandler';
import { type KindIndex, typeOf } from '../../trainingBase/trainingKinds';
import type { ListPlace } from '../../trainingBase/trainingsPanel';
import { touch } from '../touch';

export interface Acceleration extends ListPlace {
  trainType: KindIndex;
  costDiamond: number;
}

/**
 * Used as a text tag, for the name of the currency in the question and in the refusal.
 */
const diamonds = 1;

export class ConfirmPanel2 extends touch {
  private training!: Acceleration;
  /**
   * Tells an answer to the player's own request from progress that the server reports unasked.
   */
  private isAsked = false;

  argsPanelData(training: Acceleration): void {
    this.training = training;
    this.isAsked = false;
    this.hear(S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE, () => {
      // After a lost connection the server may tell of a training that still runs.
      if (this.isAsked && !trainersHandler.running()) this.tell(2030023);
      // Any progress message ends the question, finished or not, because its cost belongs to the
      // training as it was when the panel opened.
      this.back();
    });
    const cost = { num1: training.costDiamond, num2: getStringByTag(diamonds) };
    this.show({ itemdetails: getStringByTag(2030022, cost), confirm: 1300039 });
  }

  actions = {
    confirm: () => {
      const { costDiamond, trainType } = this.training;
      // Read at each tap and not at opening, so diamonds that arrive meanwhile count. The exact
      // sum is enough: 6 held for a cost of 6 passes.
      if (itemDataModel.userDiamond < costDiamond) {
        this.tell(2150009, { num1: getStringByTag(diamonds) });
        return;
      }
      this.askServer(() => {
        this.isAsked = true;
        // The panel works with an index, the server with a type: index 2 is sent as type 3.
        trainersHandler.C2S_TRAINING_ACCELERATE_REQUEST(typeOf(trainType));
      });
    },
  };

  back(): void {
    // The training panel gets the kind as `type`, with the place in the list, so that the player
    // returns to where he was.
    const { trainType: type, selectP, selectI } = this.training;
    this.go('trainingBase/TrainingPanel', { type, selectP, selectI });
  }
}
