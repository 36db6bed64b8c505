/** The service behind the developers' cheat menu. */
import { armscfg } from '../../game/config/armscfg';
import { ItemCommoncfg } from '../../game/config/ItemCommoncfg';
import { ItemPackagecfg } from '../../game/config/ItemPackagecfg';
import { ItemPiececfg } from '../../game/config/ItemPiececfg';
import { ItemSelectcfg } from '../../game/config/ItemSelectcfg';
import { Medalcfg } from '../../game/config/Medalcfg';
import { TaskDailycfg } from '../../game/config/TaskDailycfg';
import { S2C_TASK_DAILY_RESPONSE } from '../../game/proto/MessageTask_pb';
import { taskRecord } from '../accounts/deeds';
import { accountOf } from '../accounts/profiles';
import { Counter, Kind } from '../goods/goods';
import { Reason, trade } from '../goods/trade';
import { type Player, reach } from '../player';
import { json, type Page } from './page';

/** `value` reads a key of the query as a positive whole number, or as 0. False: nothing was done. */
type Cheat = (player: Player, value: (key: string) => number) => boolean;

const commands: Record<string, Cheat> = {
  // No mecha has been built; until then the command hands out arms too.
  addMecha: (player, value) => give(player, Kind.arm, value('mechaid'), 1),
  addequipment: (player, value) => give(player, Kind.arm, value('equipmentid'), 1),
  addProp: (player, value) => give(player, value('proptype'), value('id'), value('sum')),
  // Everybody has every daily task: one that is added begins anew, one that is removed counts as claimed.
  addTask: (player, value) => setTask(player, value('taskid'), () => ({ count: 0, reward: 0 })),
  addTaskProgress: (player, value) =>
    setTask(player, value('taskid'), ({ count, reward }) => ({ count: count + value('progress'), reward })),
  removeTask: (player, value) => setTask(player, value('taskid'), ({ count }) => ({ count, reward: 1 })),
};

export const cheats: Page = ({ world, query }) => {
  const value = (key: string) => Number(query.get(key)?.match(/^\d{1,9}$/)?.[0] ?? 0);
  const account = accountOf(world, value('userid'));
  const type = query.get('type') ?? '';
  const isDone = account && Object.hasOwn(commands, type) && commands[type](reach(world, account), value);
  return json({ msg: isDone ? 'ok' : 'no such player, command or thing' });
};

/** What there is of each kind: an account is saved, and must not hold what no client knows. */
const things: Record<number, object | undefined> = {
  [Kind.counter]: Object.fromEntries(Object.values(Counter).map((id) => [id, true])),
  [Kind.item]: ItemCommoncfg,
  [Kind.arm]: armscfg,
  [Kind.package]: ItemPackagecfg,
  [Kind.choice]: ItemSelectcfg,
  [Kind.piece]: ItemPiececfg,
  [Kind.medal]: Medalcfg,
};

function give(player: Player, type: number, id: number, count: number): boolean {
  return (
    count > 0 &&
    id in (things[type] ?? {}) &&
    trade(player, { gain: [{ type, id, count }], reason: Reason.gift })
  );
}

type Progress = Omit<S2C_TASK_DAILY_RESPONSE, 'tid'>;

function setTask(player: Player, tid: number, change: (before: Progress) => Progress): boolean {
  if (!(tid in TaskDailycfg)) return false;
  const { account } = player;
  const { count, reward } = change(taskRecord(account, tid));
  account.tasks[tid] = count;
  account.claimed.tasks = [...account.claimed.tasks.filter((id) => id !== tid), ...(reward ? [tid] : [])];
  player.send(S2C_TASK_DAILY_RESPONSE, taskRecord(account, tid));
  return true;
}
