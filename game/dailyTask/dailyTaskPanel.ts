/** The tasks of the day. */
import { Visit } from '../config/TaskAchievecfg';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { type DailyTask, taskDataModel } from './taskDataModel';
import { taskHandler } from './taskHandler';
import { TaskList } from './taskList';

/**
 * `rows`, `titleOf`, `setDone` and `claim` are fields, so they exist only once the base
 * constructor has returned.
 */
export class dailyTaskPanel extends TaskList<DailyTask> {
  override argsPanelData(): void {
    taskDataModel.noteVisit(Visit.tasks);
    this.hear(S2CMsgDefine.S2C_TASK_DAILY_RESPONSE, this.refreshList);
    // At midnight.
    this.hear(S2CMsgDefine.S2C_TASK_DAILY_LIST_RESPONSE, this.refreshList);
    super.argsPanelData();
  }

  back = 'bag/GameBattleMenuPanel';

  /** The time online goes on, and every page shows the newest. */
  override showItemlistPage(): void {
    // Minutes online are worked out inside this call, so it must come before the base class goes
    // on with the page.
    this.list.rows = this.rows();
    super.showItemlistPage();
  }

  protected override rewardCame(): void {
    super.rewardCame();
    messageAudioManager.playReceiveRewardAudio();
  }

  /**
   * The function can be handed over without its object, since it names `taskDataModel` and not
   * `this`.
   */
  protected rows = taskDataModel.getDailyTaskDisplay;

  protected titleOf = ({ des }: DailyTask) => getStringByTag(des);

  protected override setDone = taskDataModel.setDailyTaskDone;

  /**
   * False from the handler means that the claim wasn't sent, so the reward is still to be claimed.
   */
  protected claim = ({ id }: DailyTask) => taskHandler.C2S_TASK_DAILY_REWARD_REQUEST(id);
}
