/** Daily tasks and achievements. */
import { TaskDailycfg } from '../../game/config/TaskDailycfg';
import {
  S2C_ACHIEVE_INFO_LIST_RESPONSE,
  S2C_TASK_DAILY_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';

export const tasks: Feature = {
  entry(player) {
    const complete = player.account.achievements.map((tid) => ({ tid, count: 1 }));
    player.send(S2C_ACHIEVE_INFO_LIST_RESPONSE, { list: complete });
    sendDailyTasks(player);
  },
  day: sendDailyTasks,
};

function sendDailyTasks(player: Player): void {
  const list = Object.values(TaskDailycfg).map(({ id }) => ({ tid: id, count: player.account.tasks[id] }));
  player.send(S2C_TASK_DAILY_LIST_RESPONSE, { list });
}
