/** The Lone Hero's stages: who may fight or sweep which, and how far each player has come. */
import { Difficulty, GdStagecfg, termsOf } from '../../game/config/GdStagecfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_GD_BATTLE_START_REQUEST,
  C2S_GD_REJOIN_REQUEST,
  C2S_GD_SWEEP_REQUEST,
  S2C_GD_STAGE_LIST_RESPONSE,
} from '../../game/proto/MessageGudan_pb';
import { C2S_PVE_BATTLE_INFO_PACK_REQUEST } from '../../game/proto/MessagePve_pb';
import { countDeed } from '../accounts/deeds';
import { describeStage, recordOf } from '../accounts/stages';
import { rewardsOf } from '../battle/lanes/balance';
import { EndedStage } from '../battle/lanes/ending';
import { LaneBattle } from '../battle/lanes/laneBattle';
import { type Feature, on } from '../feature';
import { energy } from '../goods/goods';
import { Reason, trade } from '../goods/trade';
import type { Player } from '../player';

/**
 * Needed in two places: on the normal stage before its elite form opens, and on the chosen
 * difficulty before a sweep.
 */
const allStars = 3;

export const campaign: Feature = {
  requests: [
    on(C2S_GD_BATTLE_START_REQUEST, start),
    on(C2S_GD_SWEEP_REQUEST, sweep),
    on(C2S_GD_REJOIN_REQUEST, (player) => {
      const battle = player.world.battles.of(player.account);
      // An ended stage can be rejoined like a running one; entry puts it there for a player who
      // has not heard the end.
      if (!(battle instanceof LaneBattle || battle instanceof EndedStage)) return ErrorCode.ERROR_BATTLENOTIN;
      battle.rejoin(player);
    }),
    // The last shots may still be on their way when the battle ends.
    on(C2S_PVE_BATTLE_INFO_PACK_REQUEST, (player, deeds) => void laneBattleOf(player)?.take(player, deeds)),
  ],

  entry(player) {
    const { account, world } = player;
    const List = Object.keys(account.stages).map((id) => describeStage(account, Number(id)));
    player.send(S2C_GD_STAGE_LIST_RESPONSE, { List });
    // Joining it as a battle lets the rejoin request find it. If he is in some battle already,
    // that one stays and the end remains in the account.
    const end = account.unheardStageEnd;
    if (end && !world.battles.of(account)) world.battles.join(account, new EndedStage(end));
  },
};

function start(player: Player, choice: C2S_GD_BATTLE_START_REQUEST): ErrorCode | undefined {
  const { account, world } = player;
  const { Stageid, Normal } = choice;
  if (!exists(choice)) return ErrorCode.ERROR_PARAM;
  const running = laneBattleOf(player);
  // A player who hears nothing taps again, and mustn't pay twice.
  if (running?.stage.id === Stageid && running.difficulty === Normal) return void running.begin(player);
  // Comes after the check for the same stage, which would otherwise be refused here. An ended
  // stage that he has joined counts as a battle too.
  if (world.battles.of(account)) return ErrorCode.ERROR_BATTLEIN;

  const stage = GdStagecfg[Stageid];
  // A front_id of 0 means that no stage comes before. Otherwise the one before must have been
  // cleared on normal, also when this one is to be played as elite.
  const isOpen = stage.front_id === 0 || recordOf(account, stage.front_id).normal.clears > 0;
  if (!isOpen) return ErrorCode.ERROR_FRONTSTAGENOTCLEAR;
  if (Normal === Difficulty.elite && recordOf(account, Stageid).normal.stars < allStars) {
    return ErrorCode.ERROR_FRONTSTAGENOTSTAR3;
  }
  const pay = [energy(termsOf(stage, Normal).energy)];
  // Paying is the last thing that can fail, so a refusal costs no energy, and a battle is made
  // just after the payment.
  if (!trade(player, { pay, reason: Reason.quiet })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  const battle = new LaneBattle(player, stage, Normal);
  world.battles.join(account, battle);
  battle.begin(player);
}

function sweep(player: Player, choice: C2S_GD_SWEEP_REQUEST): ErrorCode | undefined {
  const { Stageid, Normal } = choice;
  if (!exists(choice)) return ErrorCode.ERROR_PARAM;
  // The stars count for the difficulty that is to be swept: three on normal don't allow a sweep of
  // elite.
  const { normal, elite } = recordOf(player.account, Stageid);
  if ((Normal === Difficulty.normal ? normal : elite).stars < allStars) return ErrorCode.ERROR_SWEEP_STAR_3;
  const stage = GdStagecfg[Stageid];
  const cost = termsOf(stage, Normal).sweep;
  // Price and rewards go into a single trade, so if the ticket or the energy is lacking, nothing
  // is gained either. Of the stage's rewards just the part named always is given.
  const deal = { pay: [cost.ticket, energy(cost.energy)], gain: rewardsOf(stage, Normal).always };
  if (!trade(player, deal)) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  countDeed(player, 'stageWon');
}

/**
 * Asked before a row of GdStagecfg is used, since both numbers come from the client. Starting and
 * sweeping share it, as their requests have the same two fields.
 */
function exists({ Stageid, Normal }: C2S_GD_SWEEP_REQUEST): boolean {
  return Stageid in GdStagecfg && (Normal === Difficulty.normal || Normal === Difficulty.elite);
}

/**
 * Null for a battle of another kind as well as for none, so late shots are dropped without an
 * answer once the lane battle has been left.
 */
function laneBattleOf({ world, account }: Player): LaneBattle | null {
  const battle = world.battles.of(account);
  return battle instanceof LaneBattle ? battle : null;
}
