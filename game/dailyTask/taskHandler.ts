/** What the server says of tasks, achievements and invitations. */

import { registEvent } from '../Manager/core/event';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { receive, request } from '../net/messages';
import { C2S_INVITATION_TASK_LIST_REQUEST, S2C_INVITATION_TASK_LIST_RESPONSE } from '../proto/MessageTask_pb';
import { taskDataModel } from './taskDataModel';

const guideAchievements = 22;

export const taskHandler = {
  registAll(): void {
    const dots = RedPointManager.getInstance();
    dots.useRule('ACHIEVEMENT_REWARD', () => taskDataModel.isHasReward());
    dots.useRule('DAILYTASK_REWARD', () => taskDataModel.isHasDailyReward());
    registEvent('guideStepDone', taskHandler, countGuideStep);
    receive(S2C_INVITATION_TASK_LIST_RESPONSE, (invitations) => invitations);
  },

  C2S_INVITATION_TASK_LIST_REQUEST(): void {
    request(C2S_INVITATION_TASK_LIST_REQUEST);
  },
};

function countGuideStep(step: number): void {
  const achievement = taskDataModel.getAchieveTriggerId(guideAchievements);
  if (achievement) taskDataModel.checkAndTriggerAchievement(achievement, step, 1);
}
