/** What the server says of the arsenal. */
import { receive } from '../net/messages';
import { S2C_PRODUCING_PROGRESS_INFO_RESPONSE } from '../proto/MessageArms_pb';
import { arsenalsDataModel } from './arsenalsDataModel';

export const arsenalsHandler = {
  registAll(): void {
    receive(S2C_PRODUCING_PROGRESS_INFO_RESPONSE, (order) => arsenalsDataModel.initProduceingData(order));
  },
};
