/** The arsenal's orders. */
import { receive, request } from '../net/messages';
import {
  C2S_PRODUCE_BEGIN_REQUEST,
  C2S_PRODUCING_GET_REQUEST,
  S2C_PRODUCING_PROGRESS_INFO_RESPONSE,
} from '../proto/MessageArms_pb';
import { arsenalsDataModel } from './arsenalsDataModel';

export const arsenalsHandler = {
  registAll(): void {
    // Each login brings the player's own, maybe before it names him.
    arsenalsDataModel.forget();
    receive(S2C_PRODUCING_PROGRESS_INFO_RESPONSE, (order) => arsenalsDataModel.initProduceingData(order));
  },

  /** The id is the recipe's, not the arm's. */
  C2S_PRODUCE_BEGIN_REQUEST(order: { tid: number; count: number }): void {
    request(C2S_PRODUCE_BEGIN_REQUEST, order);
  },

  /** Collects what is finished. */
  C2S_PRODUCING_GET_REQUEST(): void {
    request(C2S_PRODUCING_GET_REQUEST);
  },
};
