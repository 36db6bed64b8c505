/** Where all that others send to the player arrives. */
import { type Texts, touch } from '../framework/touch';
import { mailDataModel } from '../mail/mailDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { worldChannelId } from './channels';
import { messageDataModel } from './messageDataModel';

/**
 * Goes with the dots of the system and mail items. The private item passes an empty text instead;
 * its own label already tells how many are unread.
 */
const somethingNew = 2150043;

export class MessagePanel extends touch {
  argsPanelData(): void {
    // Opening the panel and later news share one count, so dots and numbers can't drift apart.
    // Only the three items that count are refreshed; the texts of feedback and mail stay as first
    // shown.
    const recount = () => this.refresh(this.count());
    // Chat messages change the world and private counts, the two kinds of invitation the system
    // count. Each event simply has everything counted anew.
    this.hear(S2CMsgDefine.S2C_CHAT_LIST_RESPONSE, recount);
    this.hear(S2CMsgDefine.S2C_BATTLE_INVITE_RESPONSE, recount);
    this.hear(S2CMsgDefine.S2C_BAMBOO_INVITE_RESPONSE, recount);
    this.show({ ...this.count(), feedback: 2060008, mail: 2060009 });
  }

  actions = {
    world: () => this.go('message/MessageWorldPanel', { channelId: worldChannelId }),
    private: () => this.go('message/MessageChatListPanel'),
    system: () => this.go('message/MessageSystemListPanel'),
    feedback: () => this.go('message/MessageFeedbackPanel'),
    mail: () => this.go('message/MailListPanel'),
  };

  back = 'main/GameMainPanel';

  /** Sets the red dots, and answers the texts of the items that count. */
  private count(): Record<string, Texts> {
    // The dots are set here and not through the answer, so whoever calls this for the texts
    // updates the dots as well.
    this.mark('private', messageDataModel.checkPrivateMessageRedPoint(), '');
    this.mark('system', messageDataModel.checkSystemMessageRedPoint(), somethingNew);
    this.mark('mail', mailDataModel.checkMailRedPoint(), somethingNew);
    return {
      world: withUnread(2060005, messageDataModel.getUnReadWorldMessageNums()),
      private: withUnread(2060006, messageDataModel.getUnreadPrivateNumsById()),
      system: { Label: 2060007, count: String(messageDataModel.getSystemMessageNums()) },
    };
  }
}

/**
 * The number appears twice, within a phrase and on its own: with 3 unread, the phrase is filled
 * with 3 and count is '3'. None unread still gives '0', not an empty text.
 */
function withUnread(title: number, unread: number): Texts {
  return { Label: title, unreadLabel: getStringByTag(2060010, { num1: unread }), count: String(unread) };
}
