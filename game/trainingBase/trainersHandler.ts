/** The trainings that make the player stronger. */
import { receive, request } from '../net/messages';
import {
  C2S_TRAINING_ACCELERATE_REQUEST,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../proto/MessageTraining_pb';

/** The training that runs. */
export interface TrainingProgress {
  isTraining: number;
  /** -1 when none runs. */
  type: number;
  /** In seconds of the server's clock. */
  endTime: number;
}

export const trainersHandler = {
  /** Empty until the server has told of it. */
  progressTrainData: {} as Partial<TrainingProgress>,

  registAll(): void {
    receive(S2C_TRAINING_PROGRESS_INFO_RESPONSE, ({ istraining, type, endtime }) => {
      trainersHandler.progressTrainData = { isTraining: istraining, type, endTime: endtime };
      return trainersHandler.progressTrainData;
    });
  },

  /** Finishes the running training for diamonds. */
  C2S_TRAINING_ACCELERATE_REQUEST(type: number): void {
    request(C2S_TRAINING_ACCELERATE_REQUEST, { type });
  },
};
