/** The hours in which activities are open. */
import { S2C_OPEN_SCHEDULE_RESPONSE } from '../../game/proto/MessageActivity_pb';
import type { Feature } from '../feature';

const activity = { hegemony: 1, worldBoss: 3 };
const tenMinutes = 600;

export const schedule: Feature = {
  entry(player) {
    const { clock } = player.world;
    const windows = [activity.hegemony, activity.worldBoss].flatMap((type) =>
      [0, 1].map((day) => ({
        type,
        starttime: clock.midnight(day) + tenMinutes,
        endtime: clock.midnight(day + 1) - tenMinutes,
      })),
    );
    player.send(S2C_OPEN_SCHEDULE_RESPONSE, { list: windows });
  },
};
