/** Daily tasks and achievements: the claims of their rewards, and what clients report as achieved. */
import { minute } from '../../game/config/numbers';
import { type AchievementRow, Ladder, TaskAchievecfg } from '../../game/config/TaskAchievecfg';
import { minutesOnline, TaskDailycfg, type TaskDailyRow } from '../../game/config/TaskDailycfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_ACHIEVE_FINISH_REQUEST,
  C2S_ACHIEVE_REWARD_REQUEST,
  C2S_TASK_DAILY_REWARD_REQUEST,
  S2C_ACHIEVE_INFO_LIST_RESPONSE,
  S2C_ACHIEVE_INFO_RESPONSE,
  S2C_TASK_DAILY_LIST_RESPONSE,
  S2C_TASK_DAILY_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { type Account, counterOf } from '../accounts/account';
import { achievementRecord, countDeed, isTallied, sendShownStep, taskRecord } from '../accounts/deeds';
import { firePower, wornArms } from '../accounts/loadout';
import { furthestStage } from '../accounts/stages';
import { BattleType } from '../battle/running';
import { type Feature, on } from '../feature';
import { claim } from '../goods/claim';
import { Counter } from '../goods/goods';
import type { Player } from '../player';

export const tasks: Feature = {
  requests: [
    on(C2S_TASK_DAILY_REWARD_REQUEST, (player, { tid }) => {
      const { account } = player;
      const task = TaskDailycfg[tid];
      if (!task) return ErrorCode.ERROR_PARAM;
      // The result isn't needed: the record goes out either way, and shows the client whether the
      // task counts as claimed.
      claim(player, account.claimed.tasks, task, isDone(account, task));
      player.send(S2C_TASK_DAILY_RESPONSE, taskRecord(account, tid));
    }),

    on(C2S_ACHIEVE_REWARD_REQUEST, (player, { tid }) => {
      const { account } = player;
      const step = TaskAchievecfg[tid];
      if (!step) return ErrorCode.ERROR_PARAM;
      // Judged by the server's record, never by a number from the request.
      const isComplete = achievementRecord(account, step).count >= step.param1;
      const isPaid = claim(player, account.claimed.achievements, step, isComplete);
      player.send(S2C_ACHIEVE_INFO_RESPONSE, achievementRecord(account, step));
      // Only a paid claim can change which step of the ladder is shown. It follows the record of
      // the claimed step.
      if (isPaid) sendShownStep(player, step.indexid);
    }),

    // Nobody waits for an answer: a report that isn't believed is put right without a word.
    on(C2S_ACHIEVE_FINISH_REQUEST, (player, { tid, count }) => {
      const { account } = player;
      const step = TaskAchievecfg[tid];
      if (!step) return ErrorCode.ERROR_PARAM;
      // Steps that are tallied can't be reported at all. For others both the report and the
      // server's own knowledge must reach the goal: with a goal of level 10, a report of 10 from a
      // player at level 9 gives 9 and isn't believed.
      const isBelieved = !isTallied(step) && Math.min(count, knownValue(account, step)) >= step.param1;
      if (isBelieved) account.achievements[tid] = count;
      // Sent whether or not the report was believed; this is what puts a wrong client right.
      player.send(S2C_ACHIEVE_INFO_RESPONSE, achievementRecord(account, step));
    }),
  ],

  entry(player) {
    // All of them, for a client passes over later news of one that wasn't in this list.
    const list = Object.values(TaskAchievecfg).map((step) => achievementRecord(player.account, step));
    player.send(S2C_ACHIEVE_INFO_LIST_RESPONSE, { list });
    sendDailyTasks(player);
  },

  day(player) {
    // Emptied before the list is sent, so the client sees the tasks as claimable again.
    player.account.claimed.tasks = [];
    countDeed(player, 'dayPlayed');
    sendDailyTasks(player);
  },

  battleEnded(player, { type, monsters, bosses }) {
    // Finishing is enough, won or lost, but only raids and survival count. Kills count from
    // battles of every type.
    if (type === BattleType.raid || type === BattleType.survival) countDeed(player, 'battleFinished');
    // Bosses are monsters too: 30 and 2 make 32.
    countDeed(player, 'monsterKilled', monsters + bosses);
  },
};

function sendDailyTasks(player: Player): void {
  const list = Object.values(TaskDailycfg).map(({ id }) => taskRecord(player.account, id));
  player.send(S2C_TASK_DAILY_LIST_RESPONSE, { list });
}

/**
 * One kind of task is measured by today's time online, turned into minutes and not rounded, so
 * 29.9 don't meet a need of 30. The rest go by their own tally, and a missing one compares as not
 * done.
 */
function isDone(account: Account, { id, type, need }: TaskDailyRow): boolean {
  return (type === minutesOnline ? account.onlineToday / minute : account.tasks[id]) >= need;
}

/** Which panels he has seen, and which step of a guide he is about to finish, only the client knows. */
function knownValue(account: Account, { indexid }: AchievementRow): number {
  if (indexid === Ladder.level) return counterOf(account, Counter.level);
  if (indexid === Ladder.firePower) return firePower(wornArms(account));
  // Stages and chapters are both measured by the furthest stage.
  return indexid === Ladder.stages || indexid === Ladder.chapters ? furthestStage(account) : Infinity;
}
