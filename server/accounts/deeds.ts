/** What players do that counts for a daily task or for a ladder of achievements. */
import { type AchievementRow, Ladder, stepsOf } from '../../game/config/TaskAchievecfg';
import { TaskDailycfg } from '../../game/config/TaskDailycfg';
import { S2C_ACHIEVE_INFO_RESPONSE, S2C_TASK_DAILY_RESPONSE } from '../../game/proto/MessageTask_pb';
import type { Player } from '../player';
import type { Account } from './account';

/** The type of the daily tasks and the ladder that count each deed. The texts of both must say the same. */
const deeds = {
  energySpent: { task: 1 },
  /** Also by a sweep. */
  stageWon: { task: 2 },
  /** A team raid or a survival battle, however it ended. */
  battleFinished: { task: 3 },
  trainingStarted: { task: 4, ladder: Ladder.trainings },
  /** Or one of its parts. */
  armRaised: { task: 5, ladder: Ladder.upgrades },
  dayPlayed: { ladder: Ladder.days },
  monsterKilled: { ladder: Ladder.monsters },
  trackRaised: { ladder: Ladder.upgrades },
};

/** Counts a deed, and tells the player of whatever it has brought further. */
export function countDeed(player: Player, deed: keyof typeof deeds, times = 1): void {
  const { task, ladder }: { task?: number; ladder?: number } = deeds[deed];
  if (times <= 0) return;
  if (task) countForTasks(player, task, times);
  if (ladder) countForLadder(player, ladder, times);
}

function countForTasks(player: Player, type: number, times: number): void {
  const { tasks } = player.account;
  for (const task of Object.values(TaskDailycfg)) {
    const count = tasks[task.id] ?? 0;
    if (task.type !== type || count >= task.need) continue;
    tasks[task.id] = Math.min(count + times, task.need);
    player.send(S2C_TASK_DAILY_RESPONSE, taskRecord(player.account, task.id));
  }
}

function countForLadder(player: Player, ladder: number, times: number): void {
  const { tallies } = player.account;
  tallies[ladder] = (tallies[ladder] ?? 0) + times;
  sendShownStep(player, ladder);
}

/** Of a ladder whose count runs on, a client needs to know only the step that it shows. */
export function sendShownStep(player: Player, ladder: number): void {
  const { account } = player;
  const step = stepsOf(ladder).find(({ id }) => !account.claimed.achievements.includes(id));
  if (step && isTallied(step)) player.send(S2C_ACHIEVE_INFO_RESPONSE, achievementRecord(account, step));
}

export function taskRecord({ tasks, claimed }: Account, tid: number): S2C_TASK_DAILY_RESPONSE {
  return { tid, count: tasks[tid] ?? 0, reward: Number(claimed.tasks.includes(tid)) };
}

export function achievementRecord(account: Account, step: AchievementRow): S2C_ACHIEVE_INFO_RESPONSE {
  const count = isTallied(step) ? account.tallies[step.indexid] : account.achievements[step.id];
  return { tid: step.id, count: count ?? 0, reward: Number(account.claimed.achievements.includes(step.id)) };
}

/** The server counts for it; the others are reported by the client. */
export function isTallied({ indexid }: AchievementRow): boolean {
  return Object.values(deeds).some((deed) => 'ladder' in deed && deed.ladder === indexid);
}
