/** The rewards for invited players. */
import { type InvitationTier, taskDataModel } from '../dailyTask/taskDataModel';
import { taskHandler } from '../dailyTask/taskHandler';
import { TaskList } from '../dailyTask/taskList';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

export class shareTaskPanel extends TaskList<InvitationTier> {
  override argsPanelData(): void {
    // It follows a claim that was refused.
    this.hear(S2CMsgDefine.S2C_INVITATION_TASK_LIST_RESPONSE, this.refreshList);
    super.argsPanelData();
  }

  back = 'share/shareMainPanel';

  protected rows = () => taskDataModel.inviteDisplayList;

  protected titleOf = ({ invitation_num }: InvitationTier) =>
    getStringByTag(2190012, { num1: invitation_num });

  /** Marked at once: no message tells of a tier that is paid, and the next list puts right one that isn't. */
  protected claim({ id }: InvitationTier): boolean {
    taskHandler.C2S_INVITATION_TASK_GET_REQUEST(id);
    taskDataModel.setInviteTaskDone(id);
    this.refreshList();
    return true;
  }
}
