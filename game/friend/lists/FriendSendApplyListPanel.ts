/** Those who haven't answered the player's wish to be friends yet. He can only wait. */
import { ApplyList, friendDataModel } from '../friendDataModel';
import { applications, PlayerList } from './playerList';

export class FriendSendApplyListPanel extends PlayerList {
  protected readonly source = applications(ApplyList.sent, friendDataModel.getSendApplyList);
  protected readonly empty = 1200038;
  protected override readonly tellsNumbers = true;

  back = 'friend/FriendInteractionPanel';
}
