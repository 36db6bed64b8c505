/** The service behind the developers' cheat menu. */
import { TaskDailycfg } from '../../game/config/TaskDailycfg';
import { S2C_TASK_DAILY_RESPONSE } from '../../game/proto/MessageTask_pb';
import { taskRecord } from '../accounts/deeds';
import { accountOf } from '../accounts/profiles';
import { largestNumber } from '../connections/messages';
import { Kind } from '../goods/goods';
import { handOut } from '../goods/handOut';
import { type Player, reach } from '../player';
import { json, type Page } from './page';

/** `value` reads a key of the query as a positive whole number, or as 0. Answers why not, when nothing was done. */
type Cheat = (player: Player, value: (key: string) => number) => string | undefined;

const commands: Record<string, Cheat> = {
  // No mecha has been built; until then the command hands out arms too.
  addMecha: (player, value) => handOut(player, Kind.arm, value('mechaid'), 1),
  addequipment: (player, value) => handOut(player, Kind.arm, value('equipmentid'), 1),
  addProp: (player, value) => handOut(player, value('proptype'), value('id'), value('sum')),
  // Everybody has every daily task: one that is added begins anew, one that is removed counts as claimed.
  addTask: (player, value) => setTask(player, value('taskid'), () => ({ count: 0, reward: 0 })),
  addTaskProgress: (player, value) =>
    setTask(player, value('taskid'), ({ count, reward }) => ({ count: count + value('progress'), reward })),
  removeTask: (player, value) => setTask(player, value('taskid'), ({ count }) => ({ count, reward: 1 })),
};

export const cheats: Page = ({ world, query }) => {
  const value = (key: string) => Number(query.get(key)?.match(/^\d+$/)?.[0] ?? 0);
  const account = accountOf(world, value('userid'));
  const type = query.get('type') ?? '';
  if (!account || !Object.hasOwn(commands, type)) return json({ msg: 'There is no such player or command.' });
  return json({ msg: commands[type](reach(world, account), value) ?? 'ok' });
};

type Progress = Omit<S2C_TASK_DAILY_RESPONSE, 'tid'>;

function setTask(player: Player, tid: number, change: (before: Progress) => Progress): string | undefined {
  if (!(tid in TaskDailycfg)) return `There is no task ${tid}.`;
  const { account } = player;
  const { count, reward } = change(taskRecord(account, tid));
  if (count > largestNumber) return `That is too much: a task counts up to ${largestNumber}.`;
  account.tasks[tid] = count;
  account.claimed.tasks = [...account.claimed.tasks.filter((id) => id !== tid), ...(reward ? [tid] : [])];
  player.send(S2C_TASK_DAILY_RESPONSE, taskRecord(account, tid));
}
