/** The rewards for invited players. */
import { type InvitationTier, taskDataModel } from '../dailyTask/taskDataModel';
import { taskHandler } from '../dailyTask/taskHandler';
import { TaskList } from '../dailyTask/taskList';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

export class shareTaskPanel extends TaskList<InvitationTier> {
  override argsPanelData(): void {
    // The answer to the request in `onRow` ends here, so the list is drawn anew from fresh
    // records.
    this.hear(S2CMsgDefine.S2C_INVITATION_TASK_LIST_RESPONSE, this.refreshList);
    super.argsPanelData();
  }

  /** No record follows a claim by itself. */
  override onRow(tier: InvitationTier): void {
    // The press is dealt with first and the list requested after it, whether or not anything was
    // claimed.
    super.onRow(tier);
    taskHandler.C2S_INVITATION_TASK_LIST_REQUEST();
  }

  back = 'share/shareMainPanel';

  /**
   * A function, so that each call reads the list as it then is.
   */
  protected rows = () => taskDataModel.inviteDisplayList;

  protected titleOf = ({ invitation_num }: InvitationTier) =>
    getStringByTag(2190012, { num1: invitation_num });

  protected claim({ id }: InvitationTier): boolean {
    taskHandler.C2S_INVITATION_TASK_GET_REQUEST(id);
    return true;
  }
}
