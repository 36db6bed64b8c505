/** The hours in which activities are open. */
import type { S2C_OPEN_SCHEDULE_RESPONSE } from '../proto/MessageActivity_pb';

/** In seconds of the server's clock. */
interface OpenTime {
  /** The activity: 1 hegemony, 3 the world boss. */
  id: number;
  startTime: number;
  endTime: number;
}

export const mainDataModel = {
  openInfo: {} as Record<number, OpenTime[]>,

  /** The opening hours in the message are added to the hours already known. */
  initOpenTimeList({ list }: S2C_OPEN_SCHEDULE_RESPONSE): void {
    for (const { type: id, starttime: startTime, endtime: endTime } of list) {
      mainDataModel.openInfo[id] ??= [];
      mainDataModel.openInfo[id].push({ id, startTime, endTime });
    }
  },

  getOpenTimeByID(id: number): OpenTime[] | undefined {
    return mainDataModel.openInfo[id];
  },
};
