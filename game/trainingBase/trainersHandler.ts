/** The trainings that make the player stronger. */
import { receive, request } from '../net/messages';
import {
  C2S_TRAINING_ACCELERATE_REQUEST,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../proto/MessageTraining_pb';

export const trainersHandler = {
  registAll(): void {
    receive(S2C_TRAINING_PROGRESS_INFO_RESPONSE, (progress) => progress);
  },

  /** Finishes the running training for diamonds. */
  C2S_TRAINING_ACCELERATE_REQUEST(type: number): void {
    request(C2S_TRAINING_ACCELERATE_REQUEST, { type });
  },
};
