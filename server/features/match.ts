/** Finding others for a battle. */
import { S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE } from '../../game/proto/MessageBattle_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';

export const match: Feature = { entry: sendBestScore, day: sendBestScore };

function sendBestScore(player: Player): void {
  player.send(S2C_BATTLE_MAX_SCORE_TODAY_RESPONSE);
}
