/** The battle tower. */
import { S2C_TOWER_INFO_RESPONSE, S2C_TOWER_REWARD_RESPONSE } from '../../game/proto/MessageTower_pb';
import type { Feature } from '../feature';

export const tower: Feature = {
  entry(player) {
    player.send(S2C_TOWER_INFO_RESPONSE, { Round: 3 });
    player.send(S2C_TOWER_REWARD_RESPONSE);
  },
};
