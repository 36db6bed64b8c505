/** The training base: trainings that take their time, and tracks that are raised at once. */
import { amountsIn, amountsOf, levelKey } from '../../game/config/rows';
import { TrainingAdvancedcfg } from '../../game/config/TrainingAdvancedcfg';
import { TrainingAdvancedLevelcfg } from '../../game/config/TrainingAdvancedLevelcfg';
import { pricedSeconds, Trainingcfg } from '../../game/config/Trainingcfg';
import { trainingLevels } from '../../game/config/Traininglvcfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_TRAINING_ACCELERATE_REQUEST,
  C2S_TRAINING_ADVANCE_UPGRADE_REQUEST,
  C2S_TRAINING_BEGIN_REQUEST,
  S2C_TRAINING_ADVANCE_INFO_RESPONSE,
  S2C_TRAINING_ADVANCE_LIST_RESPONSE,
  S2C_TRAINING_INFO_RESPONSE,
  S2C_TRAINING_LIST_RESPONSE,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../../game/proto/MessageTraining_pb';
import type { Account } from '../accounts/account';
import { countDeed } from '../accounts/deeds';
import { trackLevel, trainedLevel } from '../accounts/loadout';
import { type Feature, on } from '../feature';
import { trade } from '../goods/trade';
import type { Player } from '../player';

export const training: Feature = {
  requests: [
    on(C2S_TRAINING_BEGIN_REQUEST, (player, { type }) => {
      const { training } = player.account;
      const kind = Trainingcfg[type];
      // The client's clock may be a moment ahead.
      finishIfDue(player, 1);
      if (!kind || training.running) return ErrorCode.ERROR_PARAM;
      const value = training.values[type] ?? 0;
      // Refused only when the value has reached the experience of every level of this type.
      if (trainingLevels(type).every(({ exp }) => value >= exp)) return ErrorCode.ERROR_REACHTRAININGLIMIT;
      // Paid after all other checks, so no other refusal costs anything.
      if (!trade(player, { pay: amountsOf(kind) })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      training.running = { type, ends: player.world.clock.seconds() + kind.time };
      sendProgress(player);
      countDeed(player, 'trainingStarted');
    }),

    on(C2S_TRAINING_ACCELERATE_REQUEST, (player, { type }) => {
      const { running } = player.account.training;
      // Also refuses when nothing runs, since undefined equals no type. Past this line the type is
      // that of a running training.
      if (running?.type !== type) return ErrorCode.ERROR_PARAM;
      const { types1, ids1, counts1 } = Trainingcfg[type];
      // Each begun unit of time is paid in full. Were a unit 60 seconds, 61 left would cost two. A
      // training already due costs none, as the number is kept from going below 0.
      const begun = Math.max(0, Math.ceil((running.ends - player.world.clock.seconds()) / pricedSeconds));
      const pay = amountsIn(
        types1,
        ids1,
        counts1.map((count) => count * begun),
      );
      if (!trade(player, { pay })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      // With no bound on the time, whatever remains is skipped and the training ends in the usual
      // way.
      finishIfDue(player, Infinity);
    }),

    on(C2S_TRAINING_ADVANCE_UPGRADE_REQUEST, (player, { tid, level }) => {
      const { account } = player;
      // The client names the level it wants to raise from. A request repeated after success names
      // the old level and is refused, so it isn't paid for twice.
      if (!TrainingAdvancedcfg[tid] || level !== trackLevel(account, tid)) return ErrorCode.ERROR_PARAM;
      const row = TrainingAdvancedLevelcfg[levelKey(tid, level)];
      // A row without a next one is the last level.
      if (!row.next) return ErrorCode.ERROR_LEVEL_MAX;
      if (!trade(player, { pay: amountsOf(row) })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      // Stored before track reads the level for the answer.
      account.training.tracks[tid] = level + 1;
      player.send(S2C_TRAINING_ADVANCE_INFO_RESPONSE, track(account, tid));
      countDeed(player, 'trackRaised');
    }),
  ],

  entry(player) {
    const { account } = player;
    const topic = Object.values(Trainingcfg).map(({ type }) => describe(account, type));
    player.send(S2C_TRAINING_LIST_RESPONSE, { topic });
    sendProgress(player);
    const list = Object.values(TrainingAdvancedcfg).map(({ id }) => track(account, id));
    player.send(S2C_TRAINING_ADVANCE_LIST_RESPONSE, { list });
  },

  second: (player) => finishIfDue(player),
};

/**
 * Ends the running training if it is due within the given seconds, else does nothing. One that
 * ends at 100 is finished at 100 by the check each second, but at 99 with a margin of 1.
 */
function finishIfDue(player: Player, withinSeconds = 0): void {
  const { training } = player.account;
  if (!training.running || training.running.ends > player.world.clock.seconds() + withinSeconds) return;
  const { type } = training.running;
  // Cleared before the value is raised and the progress sent: the client then hears that nothing
  // runs, and the next check can't credit it again.
  training.running = null;
  // A type never trained before starts from 0.
  training.values[type] = (training.values[type] ?? 0) + Trainingcfg[type].proficiency;
  player.send(S2C_TRAINING_INFO_RESPONSE, describe(player.account, type));
  sendProgress(player);
}

/**
 * Reads the running training from the account, so callers have to change it first.
 */
function sendProgress(player: Player): void {
  const { running } = player.account.training;
  // The client takes any other type for a training that runs.
  const progress = running ? { istraining: 1, type: running.type, endtime: running.ends } : { type: -1 };
  player.send(S2C_TRAINING_PROGRESS_INFO_RESPONSE, progress);
}

/**
 * Gives the same shape for the full list on entry and for the news of a single finished training.
 */
function describe(account: Account, type: number): S2C_TRAINING_INFO_RESPONSE {
  return { type, value: account.training.values[type] ?? 0, level: trainedLevel(account, type) };
}

function track(account: Account, tid: number): S2C_TRAINING_ADVANCE_INFO_RESPONSE {
  return { tid, level: trackLevel(account, tid) };
}
