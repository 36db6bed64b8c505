/** What the arsenal makes for the player. */
import type { S2C_PRODUCING_PROGRESS_INFO_RESPONSE } from '../proto/MessageArms_pb';

export const arsenalsDataModel = {
  /** The running order; its recipe is 0 when there is none. */
  produceInfo: { produceId: 0, count: 0, endTime: 0 },

  initProduceingData({ tid, count, endtime }: S2C_PRODUCING_PROGRESS_INFO_RESPONSE): void {
    arsenalsDataModel.produceInfo = { produceId: tid, count, endTime: endtime };
  },
};
