/** A player's level, and how far the next one is. */
import { S2C_LEVEL_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { counterOf } from '../accounts/account';
import type { Feature } from '../feature';
import { Counter } from '../goods/goods';
import type { Player } from '../player';

export const level: Feature = { entry: sendLevel };

export function sendLevel(player: Player): void {
  player.send(S2C_LEVEL_INFO_RESPONSE, {
    level: counterOf(player.account, Counter.level),
    experience: counterOf(player.account, Counter.experience),
  });
}
