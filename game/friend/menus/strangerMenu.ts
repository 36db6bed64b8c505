/** The menu about somebody who may not be a friend yet. */
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { applicationSent, applyTo } from '../applyTo';
import { FriendList, friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import { PlayerMenu } from './playerMenu';

export abstract class StrangerMenu extends PlayerMenu {
  protected override opened(): void {
    // The question about unblocking sends a request too.
    this.hear(S2CMsgDefine.S2C_ADD_FRIEND_RESPONSE, () => this.tell(applicationSent));
    // He may have become a friend since the list last came.
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.friends);
  }

  protected apply(): void {
    const { id } = this.player;
    if (friendDataModel.isMyLimit()) this.tell(1200048);
    if (friendDataModel.isInBlackList(id)) this.askToUnblock();
    applyTo(this, id);
  }
}
