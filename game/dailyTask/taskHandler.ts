/** Tasks, achievements and invitations: how they stand, and the claims of their rewards. */
import { platform } from '../../platform/platform';
import { Ladder } from '../config/TaskAchievecfg';
import * as commonUtils from '../Manager/core/commonUtils';
import { registEvent } from '../Manager/core/event';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { receive, request } from '../net/messages';
import {
  C2S_ACHIEVE_FINISH_REQUEST,
  C2S_ACHIEVE_REWARD_REQUEST,
  C2S_INVITATION_TASK_GET_REQUEST,
  C2S_INVITATION_TASK_LIST_REQUEST,
  C2S_TASK_DAILY_REWARD_REQUEST,
  S2C_ACHIEVE_INFO_LIST_RESPONSE,
  S2C_ACHIEVE_INFO_RESPONSE,
  S2C_INVITATION_TASK_LIST_RESPONSE,
  S2C_TASK_DAILY_LIST_RESPONSE,
  S2C_TASK_DAILY_RESPONSE,
} from '../proto/MessageTask_pb';
import { taskDataModel } from './taskDataModel';

/** Milliseconds between two claims of one kind. */
const claimPause = 700;

/**
 * This module and `taskDataModel` import each other. That works because each uses the other only
 * inside functions, which run after both have loaded; a use at the top level could meet an
 * undefined value.
 */
export const taskHandler = {
  lastRequestTimes: { daily: -Infinity, achieve: -Infinity },

  // The rules for the dots are set before the receivers, whose answers make the dots be worked out
  // again.
  registAll(): void {
    const dots = RedPointManager.getInstance();
    dots.useRule('ACHIEVEMENT_REWARD', () => taskDataModel.isHasReward());
    dots.useRule('DAILYTASK_REWARD', () => taskDataModel.isHasDailyReward());
    registEvent('guideStepDone', taskHandler, countGuideStep);
    receive(S2C_TASK_DAILY_RESPONSE, withDots(taskDataModel.dailyTaskProgress));
    receive(S2C_TASK_DAILY_LIST_RESPONSE, withDots(taskDataModel.initDailyTaskList));
    receive(S2C_ACHIEVE_INFO_RESPONSE, withDots(taskDataModel.achievementDetail));
    receive(S2C_ACHIEVE_INFO_LIST_RESPONSE, withDots(taskDataModel.initAchievementList));
    // No dot here depends on invitations, so this answer goes to the model without a refresh.
    receive(S2C_INVITATION_TASK_LIST_RESPONSE, taskDataModel.initInviteTask);
  },

  /** False when the claim came too soon after the last, and wasn't sent. */
  C2S_TASK_DAILY_REWARD_REQUEST(tid: number): boolean {
    const isDue = checkThrottle('daily');
    // The time of the claim has already been noted by the check, so asking `checkThrottle` twice
    // for one claim would refuse it.
    if (isDue) request(C2S_TASK_DAILY_REWARD_REQUEST, { tid });
    return isDue;
  },

  /** The same for an achievement. */
  C2S_ACHIEVE_REWARD_REQUEST(tid: number): boolean {
    const isDue = checkThrottle('achieve');
    if (isDue) request(C2S_ACHIEVE_REWARD_REQUEST, { tid });
    return isDue;
  },

  // There is no pause here: one value can complete several steps, and each is reported in a
  // request of its own, one right after another.
  C2S_ACHIEVE_FINISH_REQUEST(tid: number, count: number): void {
    request(C2S_ACHIEVE_FINISH_REQUEST, { tid, count });
  },

  C2S_INVITATION_TASK_LIST_REQUEST(): void {
    request(C2S_INVITATION_TASK_LIST_REQUEST);
  },

  C2S_INVITATION_TASK_GET_REQUEST(tid: number): void {
    request(C2S_INVITATION_TASK_GET_REQUEST, { tid });
  },
};

/**
 * Until there is an achievement list the ladder has no step to feed, and a guide step done by then
 * isn't counted.
 */
function countGuideStep(step: number): void {
  taskDataModel.feedLadder(Ladder.guides, step);
}

/** The server completes things too, and the dots must not wait for the next change of holdings. */
function withDots<Message>(take: (message: Message) => unknown): (message: Message) => unknown {
  // The records must be changed first, since the rules of the dots read them. The takers of whole
  // lists return the list; those of a single record return nothing, and then the message itself is
  // passed on.
  return (message) => {
    const list = take(message);
    RedPointManager.getInstance().updateAllRedPoint();
    return list ?? message;
  };
}

/**
 * Only a claim that is let through moves the time, so impatient touches don't lengthen the wait.
 * Each kind starts at -Infinity, which lets its first claim pass.
 */
function checkThrottle(kind: 'daily' | 'achieve'): boolean {
  if (commonUtils.isRecent(taskHandler.lastRequestTimes[kind], claimPause)) return false;
  taskHandler.lastRequestTimes[kind] = platform.clock.now();
  return true;
}
