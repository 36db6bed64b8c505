/** The end of a stage. It is kept with the account until it has surely arrived, for a connection can die unnoticed. */
import { S2C_GD_FIGHT_END_RESPONSE } from '../../../game/proto/MessageGudan_pb';
import { S2C_PVE_REJOIN_RESPONSE } from '../../../game/proto/MessagePve_pb';
import type { Goods } from '../../goods/goods';
import { tellGainAgain } from '../../goods/trade';
import type { Player } from '../../player';
import { BattleType, type RunningBattle } from '../running';

export interface Reward {
  gain: Goods[];
  reason: number;
}

export interface StageEnd {
  message: S2C_GD_FIGHT_END_RESPONSE;
  /** They have been paid. */
  rewards: Reward[];
  fullHealth: number;
}

export function sendEnd(player: Player, end: StageEnd): void {
  const { account } = player;
  account.unheardStageEnd = end;
  player.send(S2C_GD_FIGHT_END_RESPONSE, end.message);
  player.whenReceived(() => {
    if (account.unheardStageEnd === end) account.unheardStageEnd = undefined;
  });
}

/** For one who has missed the end the battle still runs: that leads his client to the lanes, where he is told. */
export class EndedStage implements RunningBattle {
  readonly type = BattleType.loneHero;

  constructor(private readonly end: StageEnd) {}

  rejoin(player: Player): void {
    const { message, rewards, fullHealth } = this.end;
    player.world.battles.leave(player.account);
    // The end names only the health that is left; of how much, a client learns on its way in.
    player.send(S2C_PVE_REJOIN_RESPONSE, {
      Playerhp: message.Playerhp,
      Playermaxhp: fullHealth,
      Playerx: 1,
      Params: JSON.stringify({ stageId: message.Stageid, normal: message.Normal }),
    });
    for (const { gain, reason } of rewards) tellGainAgain(player, gain, reason);
    sendEnd(player, this.end);
  }

  decide(player: Player): void {
    this.rejoin(player);
  }

  stop(): void {}
}
