/** The Lone Hero's stages. */
import { S2C_GD_STAGE_INFO_RESPONSE, S2C_GD_STAGE_LIST_RESPONSE } from '../../game/proto/MessageGudan_pb';
import type { Account, Stage } from '../account';
import type { Feature } from '../feature';
import type { Player } from '../player';

export const campaign: Feature = {
  entry(player) {
    const { account } = player;
    const List = Object.keys(account.stages).map((id) => describe(account, Number(id)));
    player.send(S2C_GD_STAGE_LIST_RESPONSE, { List });
  },
};

/** Won once, with all that there is to win. */
export function clearedStage(): Stage {
  return { normal: { clears: 1, stars: 3 }, elite: { clears: 0, stars: 0 } };
}

export function sendStage(player: Player, id: number): void {
  player.send(S2C_GD_STAGE_INFO_RESPONSE, describe(player.account, id));
}

function describe(account: Account, id: number): S2C_GD_STAGE_INFO_RESPONSE {
  const { normal, elite } = account.stages[id];
  return {
    Stageid: id,
    Normalclearnum: normal.clears,
    Eliteclearnum: elite.clears,
    Normalstar: normal.stars,
    Elitestar: elite.stars,
  };
}
