/** Where supplies are made. */
import { S2C_PRODUCING_PROGRESS_INFO_RESPONSE } from '../../game/proto/MessageArms_pb';
import type { Feature } from '../feature';

/** Three grenades are ready to be collected. */
const ordered = { tid: 1, count: 3 };

export const arsenal: Feature = {
  entry(player) {
    player.send(S2C_PRODUCING_PROGRESS_INFO_RESPONSE, { ...ordered, endtime: player.world.clock.seconds() });
  },
};
