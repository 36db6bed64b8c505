import { C2S_HEARTBEAT_REQUEST, S2C_HEARTBEAT_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { type Feature, on } from '../feature';

/** Shows that the server is there, and what time it is. */
export const heartbeat: Feature = {
  requests: [
    on(C2S_HEARTBEAT_REQUEST, (player, { serialnum, ctime }) => {
      player.send(S2C_HEARTBEAT_RESPONSE, {
        ctime,
        serialnum,
        stime: Math.floor(player.world.clock.now()),
        onlinetime: player.account.onlineToday,
      });
    }),
  ],
};
