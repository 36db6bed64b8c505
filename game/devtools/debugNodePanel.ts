/** The commands of the development server's cheat service. */
import { CheatPanel } from './cheatPanel';

/**
 * One cheat as the menu hands it to its form, which shows a row for each key and sends the typed
 * values under the same keys.
 */
export interface Cheat {
  /** The command, and the keys under which the service expects its values. */
  debugName: string;
  debugMsg: string[];
}

/**
 * Shown in this order. An entry without debugInfo has no form, so choosing it only tells 2140006.
 */
const entries: { name: string; debugInfo?: Cheat }[] = [
  { name: '增加机甲', debugInfo: { debugName: 'addMecha', debugMsg: ['mechaid'] } },
  { name: '增加装备', debugInfo: { debugName: 'addequipment', debugMsg: ['equipmentid'] } },
  { name: '增加道具', debugInfo: { debugName: 'addProp', debugMsg: ['proptype', 'id', 'sum'] } },
  { name: '增加任务', debugInfo: { debugName: 'addTask', debugMsg: ['taskid'] } },
  { name: '增加任务进度', debugInfo: { debugName: 'addTaskProgress', debugMsg: ['taskid', 'progress'] } },
  { name: '删除任务', debugInfo: { debugName: 'removeTask', debugMsg: ['taskid'] } },
  { name: '发送邮件' },
];

type Entry = (typeof entries)[number];

export class debugNodePanel extends CheatPanel<Entry> {
  argsPanelData(): void {
    this.showEntries(entries, ({ name }) => name);
  }

  onRow({ debugInfo }: Entry): void {
    // The cheat goes along as the argument, which the form takes in its argsPanelData and keeps
    // until another is chosen.
    if (debugInfo) this.go('debugNodeSettingPanel', debugInfo);
    else this.tell(2140006);
  }

  back(): void {
    this.dismiss();
  }
}
