/** All that is kept of a channel, the oldest message first. */
import type { Node } from '../../platform/platform';
import { FriendPanelEnum } from '../friend/FriendPanelEnum';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { ChannelPanel } from './channelPanel';
import type { ChatEntry } from './channels';
import { playMessage, showMessage } from './chatRow';
import { messageDataModel } from './messageDataModel';

/** The chat shows three messages beside the item that leads here: the one before them comes next. */
const fromTheEnd = 4;

export class MessageListPanel extends ChannelPanel {
  protected opened(): void {
    messageAudioManager.recoverVolume();
    const messages = this.read();
    this.showRows(messages, this.describe, messages.length - fromTheEnd);
  }

  protected messagesCame(): void {
    this.showRowsOrLeave(this.read(), this.describe, 2060041);
  }

  /** Voice messages that are chosen before the first has come are heard in turn. */
  onRow(message: ChatEntry): void {
    playMessage(message);
  }

  back(): void {
    this.go(FriendPanelEnum.MESSAGE_CHAT_WORLD, { channelId: this.channelId });
  }

  protected messageIn(item: Node): ChatEntry | undefined {
    const place = this.slots.indexOf(item);
    return place < 0 ? undefined : this.pageInfoList[this.list.firstRow + place];
  }

  private readonly describe = (message: ChatEntry, slot: Node) => showMessage(this, slot, message);

  private read(): ChatEntry[] {
    if (this.isWorld) messageDataModel.setWorldChatReadById();
    return [...this.channel.messageList].sort((one, other) => one.cursor - other.cursor);
  }
}
