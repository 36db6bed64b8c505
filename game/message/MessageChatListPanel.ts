/** The player's private talks, the latest first. */
import { touch } from '../framework/touch';
import { keepSpeechOutOfLog } from '../Manager/core/speech/speech';
import { type Conversation, messageDataModel } from './messageDataModel';

export class MessageChatListPanel extends touch<Conversation> {
  argsPanelData(): void {
    // Has to come before the rows, whose labels name the people he talks with. Closing the panel
    // lifts it again.
    keepSpeechOutOfLog(true);
    this.showRowsOrLeave(
      messageDataModel.getPrivateChatList(),
      ({ channelName, unReadNums }) => ({ Label1: channelName, Label2: String(unReadNums) }),
      2060041,
    );
  }

  /**
   * The talk itself is handed over, and the next panel takes its channel from it.
   */
  onRow(talk: Conversation): void {
    this.go('message/MessageWorldPanel', talk);
  }

  back = 'message/MessagePanel';

  close(): void {
    keepSpeechOutOfLog(false);
  }
}
