/** Friends, and the energy that they send each other. */
import { S2C_SEND_ENERGY_COUNT_RESPONSE } from '../../game/proto/MessageIm_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';

export const friends: Feature = { entry: sendGiftCounts, day: sendGiftCounts };

function sendGiftCounts(player: Player): void {
  player.send(S2C_SEND_ENERGY_COUNT_RESPONSE);
}
