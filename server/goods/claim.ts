/** Rewards that are earned first, and then claimed once. */
import { amountsOf, type Triples } from '../../game/config/rows';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import type { Player } from '../player';
import { trade } from './trade';

/**
 * Pays and notes the id among the claimed ones, or says why not and answers false.
 * A client marks a claim at once, so after a refusal it needs the true record.
 */
export function claim(
  player: Player,
  claimed: number[],
  reward: Triples & { id: number },
  isEarned: boolean,
): boolean {
  const isRepeated = claimed.includes(reward.id);
  if (isRepeated || !isEarned) {
    player.refuse(isRepeated ? ErrorCode.ERROR_REWARDREPEATED : ErrorCode.ERROR_FAILED);
    return false;
  }
  claimed.push(reward.id);
  return trade(player, { gain: amountsOf(reward) });
}
