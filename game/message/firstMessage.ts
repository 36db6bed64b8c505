/** Joining in the chat is an achievement. */
import { taskDataModel } from '../dailyTask/taskDataModel';

const firstMessage = 22;

export function countMessageSent(): void {
  taskDataModel.checkAndTriggerAchievement(firstMessage, 1);
}
