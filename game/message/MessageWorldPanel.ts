/** Where the player takes part in a channel, the world's or a private one: its newest messages, and his own turn. */
import type { Node, Touch } from '../../platform/platform';
import { keyCodes } from '../framework/keyCodes';
import type { Text, Texts } from '../framework/touch';
import { FriendPanelEnum } from '../friend/FriendPanelEnum';
import { globalData } from '../Manager/core/globalData';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { getStringByTag } from '../texts/stringGet';
import { ChannelPanel } from './channelPanel';
import type { ChatEntry } from './channels';
import { playMessage, showMessage, showMore } from './chatRow';
import { messageDataModel } from './messageDataModel';
import { messageHandler } from './messageHandler';
import { setUpTalkButton } from './voice/talkButton';
import { TalkHold } from './voice/talkHold';
import { txGvoice } from './voice/txGvoice';

/** From the newest message to the oldest; the last row leads to the history when there are more. */
const rows = ['demo16', 'demo15', 'demo14', 'demo13'];
const talkItem = 'demo17';

export class MessageWorldPanel extends ChannelPanel {
  override _longPressWaitTime = 0.15;
  private readonly hold = new TalkHold();

  protected opened(): void {
    this.hold.cancel();
    setUpTalkButton(this.find(talkItem), this.hold, (at) => {
      this.list.focusAt(at);
      this.talk();
    });
    this.hear('keyUp1', ({ keyCode }) => {
      if (isTalkKey(keyCode)) this.hold.release();
    });
    this.markRead();
    this.write('Label1', this.isWorld ? 2060005 : 2060006);
    this.show({ ...this.fillRows(), [talkItem]: howToTalk(), demo18: 2061020 }, talkItem);
  }

  protected messagesCame(): void {
    this.refresh(this.fillRows());
  }

  actions = {
    ...Object.fromEntries(rows.map((row) => [row, () => this.open(row)])),
    demo18: () => this.go('message/MessageMemesPanel', this.channelId),
  };

  back(): void {
    this.go(this.isWorld ? 'message/MessagePanel' : 'message/MessageChatListPanel');
  }

  override close(): void {
    super.close();
    this.hold.cancel();
    this.markRead();
  }

  // The ways to hold the talk item: a double tap that stays, its button, and a key.

  override onDoublePressHoldStart(): void {
    if (this.focusedName === talkItem) this.talk();
  }

  override onDoublePressHoldEnd(): void {
    this.hold.release();
  }

  override onSlideTouch(keyCode: number): void {
    if (!isTalkKey(keyCode)) return;
    this.show({}, talkItem);
    this.talk();
  }

  /** A call has come in, for instance: he hasn't finished. */
  override onTouchCancel(touch: Touch): void {
    if (!this.gestures.isBesideHold(touch)) this.hold.fail();
    super.onTouchCancel(touch);
  }

  private talk(): void {
    if (!txGvoice.isOffered) {
      this.tell(howToTalk());
      return;
    }
    // The long words of the item would be recorded with the player's.
    this.say('');
    this.hold.press(this.channelId);
  }

  /** Whoever leaves the talk item, or has something come over it, is no longer speaking to the channel. */
  override update(): void {
    if (this.hold.isHeld && (this.focusedName !== talkItem || this.isCovered)) this.hold.fail();
  }

  // The messages

  protected messageIn({ name }: Pick<Node, 'name'>): ChatEntry | undefined {
    return this.leadsToHistory(name) ? undefined : this.channel.messageList[rows.indexOf(name)];
  }

  private leadsToHistory(row: string): boolean {
    return row === rows.at(-1) && this.channel.messageList.length > rows.length;
  }

  private fillRows(): Record<string, Texts | null> {
    const fill = (row: Node | null) => {
      if (row && this.leadsToHistory(row.name)) return showMore(this, row);
      const message = row && this.messageIn(row);
      return message ? showMessage(this, row, message) : null;
    };
    return Object.fromEntries(rows.map((row) => [row, fill(this.find(row))]));
  }

  private open(row: string): void {
    const message = this.messageIn({ name: row });
    txGvoice.StopPlayFile();
    if (message) playMessage(message);
    else this.go(FriendPanelEnum.MESSAGE_CHAT_LIST, { channelId: this.channelId });
  }

  private markRead(): void {
    const cursor = this.isWorld
      ? messageDataModel.setWorldChatReadById()
      : messageDataModel.setPrivateChatReadById(this.channelId);
    if (cursor > 0) messageHandler.C2S_CHAT_READ_REQUEST(this.channelId, cursor);
    RedPointManager.getInstance().updateRedPointByEvent('NEW_MESSAGE');
  }
}

/** By ear the key is a double tap that stays; by sight the panel takes no gestures. */
function isTalkKey(keyCode: number): boolean {
  return keyCode === keyCodes.space && !globalData.GlobalData_TouchExplor;
}

function howToTalk(): Text {
  if (!txGvoice.isOffered) return getStringByTag('chat_noVoice');
  return globalData.GlobalData_TouchExplor ? 2060044 : 2060011;
}
