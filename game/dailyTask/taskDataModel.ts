/** What the player has achieved, and what still waits to be collected: achievements, daily tasks and invitations. */
import { feed, type Mode } from '../achievement/completion';
import { InvitationTaskcfg, type InvitationTaskRow } from '../config/InvitationTaskcfg';
import { invitationDayAt } from '../config/InvitationTaskTimecfg';
import { minute } from '../config/numbers';
import { type AchievementRow, allLadders, stepsOf, TaskAchievecfg } from '../config/TaskAchievecfg';
import { minutesOnline, TaskDailycfg, type TaskDailyRow } from '../config/TaskDailycfg';
import * as commonUtils from '../Manager/core/commonUtils';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { heartbeatHandler } from '../net/heartbeatHandler';
import type { S2C_INVITATION_TASK_LIST_RESPONSE } from '../proto/MessageTask_pb';
import { taskHandler } from './taskHandler';
import { amend, inClaimOrder, type Progress, stateOf, type TaskRecord, taskIn } from './taskRecords';

export type Achievement = AchievementRow & Progress;
export type DailyTask = TaskDailyRow & Progress;
export type InvitationTier = InvitationTaskRow & Progress;

const ofStages = 3;

export const taskDataModel = {
  // Achievements

  /** Null until the server has told of them, or one has been fed or shown. */
  achievementList: null as TaskRecord[] | null,
  /** The thresholds of each measure that have been fed since then. */
  achieveDoneCache: {} as Record<string, Set<number>>,

  initAchievementList({ list }: { list: TaskRecord[] }): TaskRecord[] {
    taskDataModel.achievementList = list;
    // They may be another player's, or a report may have been lost with the connection.
    taskDataModel.achieveDoneCache = {};
    return list;
  },

  achievementDetail: (record: TaskRecord): void => amend(achievements(), record),

  setAchievementDone(id: number): void {
    achievementOf(id).reward = 1;
  },

  /** The step that a ladder shows: its first that is unclaimed. 0 while there is no list: the level comes before it at a login. */
  getAchieveTriggerId(ladder: number): number {
    return (taskDataModel.achievementList && shownStep(stepsOf(ladder))?.id) ?? 0;
  },

  /** Reports what a new value has achieved. */
  checkAndTriggerAchievement(id: number, value: number, mode: Mode = 1): void {
    const step = TaskAchievecfg[id];
    if (!step || achievementOf(id).reward) return;
    const completed = feed(step, value, mode, achievementOf);
    for (const { tid, count } of completed) taskHandler.C2S_ACHIEVE_FINISH_REQUEST(tid, count);
    if (completed.length === 0) return;
    messageAudioManager.playFinishAchieveAudio();
    RedPointManager.getInstance().updateRedPointByEvent('ACHIEVEMENT_REWARD');
  },

  /** The same for a first look at something; see `Visit`. */
  noteVisit(visit: number): void {
    taskDataModel.checkAndTriggerAchievement(visit, visit);
  },

  /** The same for the step that a ladder shows. */
  feedLadder(ladder: number, value: number, mode?: Mode): void {
    taskDataModel.checkAndTriggerAchievement(taskDataModel.getAchieveTriggerId(ladder), value, mode);
  },

  /** Feeds the achievement of each threshold that a measure has reached, once. */
  checkMilestoneAchievements(thresholds: Record<number, number>, value: number, measure: string): void {
    taskDataModel.achieveDoneCache[measure] ??= new Set();
    const fed = taskDataModel.achieveDoneCache[measure];
    for (const threshold of Object.keys(thresholds).map(Number)) {
      if (threshold > value || fed.has(threshold)) continue;
      taskDataModel.checkAndTriggerAchievement(thresholds[threshold], value);
      fed.add(threshold);
    }
  },

  /** For a chapter with all its stars. */
  checkChapterAchievement(chapter: number): void {
    for (const { id, type, param1, counts } of Object.values(TaskAchievecfg)) {
      if (type === ofStages && param1 === chapter)
        taskDataModel.checkAndTriggerAchievement(id, counts[0] || 1);
    }
  },

  /** A row for each ladder. */
  getFormattedAchievements(): Achievement[] {
    const steps = allLadders.flatMap((steps) => shownStep(steps) ?? []);
    const rows = steps.map((step) => {
      const { count = 0, reward = 0 } = taskIn(achievements(), step.id) ?? {};
      return { ...step, currentCount: count, state: stateOf(count >= step.param1, reward !== 0) };
    });
    return inClaimOrder(rows.sort((one, other) => one.achieveindex - other.achieveindex));
  },

  isHasReward: (): boolean =>
    taskDataModel.achievementList !== null && taskDataModel.getFormattedAchievements().some(isClaimable),

  // Daily tasks

  dailyTaskList: [] as TaskRecord[],

  initDailyTaskList({ list }: { list: TaskRecord[] }): TaskRecord[] {
    taskDataModel.dailyTaskList = list;
    return list;
  },

  dailyTaskProgress: (record: TaskRecord): void => amend(taskDataModel.dailyTaskList, record),

  setDailyTaskDone(id: number): void {
    recordOf(taskDataModel.dailyTaskList, id).reward = 1;
  },

  getDailyTaskDisplay: (): DailyTask[] => inClaimOrder(Object.values(TaskDailycfg).map(dailyTask)),

  isHasDailyReward: (): boolean => Object.values(TaskDailycfg).map(dailyTask).some(isClaimable),

  // Invitations

  CurActivityInviteCount: 0,
  /** The tiers of the day on which the server last told of them. */
  inviteDisplayList: [] as InvitationTier[],

  /** The day on which inviting others is rewarded just now; -1 when it isn't. */
  chooseInviteActivity: (): number => commonUtils.ifHeld(invitationDayAt(heartbeatHandler._stime))?.id ?? -1,

  initInviteTask({ invitationnum, list }: S2C_INVITATION_TASK_LIST_RESPONSE): InvitationTier[] {
    const day = taskDataModel.chooseInviteActivity();
    const tiers = Object.values(InvitationTaskcfg).filter(({ task_id }) => task_id === day);
    const rows = tiers.map((tier) => {
      // A tier that the server leaves out can't be claimed.
      const listed = list.find(({ tid }) => tid === tier.id);
      const isComplete = listed?.isget === 0 && invitationnum >= tier.invitation_num;
      return { ...tier, currentCount: invitationnum, state: stateOf(isComplete, listed?.isget === 1) };
    });
    taskDataModel.CurActivityInviteCount = invitationnum;
    taskDataModel.inviteDisplayList = inClaimOrder(rows);
    return taskDataModel.inviteDisplayList;
  },
};

function achievements(): TaskRecord[] {
  taskDataModel.achievementList ??= [];
  return taskDataModel.achievementList;
}

function achievementOf(tid: number): TaskRecord {
  return recordOf(achievements(), tid);
}

/** What the server hasn't listed gets its record now. */
function recordOf(records: TaskRecord[], tid: number): TaskRecord {
  const known = taskIn(records, tid);
  const record = known ?? { tid, count: 0, reward: 0 };
  if (!known) records.push(record);
  return record;
}

function shownStep(steps: readonly AchievementRow[]): AchievementRow | undefined {
  return steps.find(({ id }) => !taskIn(achievements(), id)?.reward) ?? steps.at(-1);
}

function dailyTask(task: TaskDailyRow): DailyTask {
  const { count = 0, reward = 0 } = taskIn(taskDataModel.dailyTaskList, task.id) ?? {};
  const isTime = task.type === minutesOnline;
  const currentCount = isTime ? Math.floor(heartbeatHandler._onLineTime / minute) : count;
  const isComplete = isTime ? currentCount > task.need : currentCount >= task.need;
  return { ...task, currentCount, state: stateOf(isComplete, reward === 1) };
}

function isClaimable({ state }: Progress): boolean {
  return state === 'claimable';
}
