/** How far a player has come in the campaign, and how his client is told. */
import { S2C_GD_STAGE_INFO_RESPONSE } from '../../game/proto/MessageGudan_pb';
import type { Player } from '../player';
import type { Account } from './account';

/** How a stage of the campaign has gone so far. */
export interface Stage {
  normal: { clears: number; stars: number };
  elite: { clears: number; stars: number };
}

/** The id of the furthest stage of the campaign that has been cleared; 0 before the first. */
export function furthestStage({ stages }: Account): number {
  const cleared = Object.entries(stages).filter(([, { normal }]) => normal.clears > 0);
  return Math.max(0, ...cleared.map(([id]) => Number(id)));
}

/** An account keeps only the stages that have been won. */
export function recordOf(account: Account, id: number): Stage {
  return account.stages[id] ?? { normal: { clears: 0, stars: 0 }, elite: { clears: 0, stars: 0 } };
}

/** Won once, with all that there is to win. */
export function clearedStage(): Stage {
  return { normal: { clears: 1, stars: 3 }, elite: { clears: 0, stars: 0 } };
}

export function sendStage(player: Player, id: number): void {
  player.send(S2C_GD_STAGE_INFO_RESPONSE, describeStage(player.account, id));
}

export function describeStage(account: Account, id: number): S2C_GD_STAGE_INFO_RESPONSE {
  const { normal, elite } = account.stages[id];
  return {
    Stageid: id,
    Normalclearnum: normal.clears,
    Eliteclearnum: elite.clears,
    Normalstar: normal.stars,
    Elitestar: elite.stars,
  };
}
