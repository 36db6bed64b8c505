/** What both views of a channel do: follow what arrives in it, and lead to the sender of a message. */
import { Button, type Node } from '../../platform/platform';
import type { Step } from '../framework/focusList';
import { touch } from '../framework/touch';
import { FriendPanelEnum } from '../friend/FriendPanelEnum';
import { friendDataModel } from '../friend/friendDataModel';
import { friendHandler } from '../friend/friendHandler';
import type { PlayerProfile, Report } from '../friend/players';
import { globalData } from '../Manager/core/globalData';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { keepSpeechOutOfLog } from '../Manager/core/speech/speech';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { type Channel, type ChatEntry, worldChannelId } from './channels';
import { isOwn } from './chatRow';
import { messageDataModel } from './messageDataModel';
import { txGvoice } from './voice/txGvoice';

export abstract class ChannelPanel extends touch<ChatEntry> {
  /** What the panel was opened with, for the way back to it. */
  private jumpData = { channelId: worldChannelId };
  /** The message whose sender has been asked for. */
  private reportData: Report | null = null;
  /** The message that was read out last: newer ones take its place without a word. */
  private heard?: ChatEntry;

  /** The message that stands in an item. */
  protected abstract messageIn(item: Node): ChatEntry | undefined;
  protected abstract opened(): void;
  protected abstract messagesCame(): void;

  argsPanelData(jumpData: { channelId: number }): void {
    this.jumpData = jumpData;
    this.reportData = null;
    keepSpeechOutOfLog(!this.isWorld);
    this.hear(S2CMsgDefine.S2C_CHAT_LIST_RESPONSE, (channel) => {
      if (channel?.channelId === this.channelId) this.messagesCame();
    });
    this.hear(S2CMsgDefine.S2C_FRIEND_INFO_RESPONSE, this.showSender);
    this.setUpAvatars();
    this.opened();
  }

  close(): void {
    keepSpeechOutOfLog(false);
    txGvoice.StopPlayFile();
  }

  override selectItem(): void {
    this.heard = this.focusedMessage;
    super.selectItem();
  }

  /** Beneath a message that plays he wouldn't hear where he goes. */
  protected override tellStep(step: Step): void {
    txGvoice.endPlaying();
    super.tellStep(step);
  }

  override onSlideDown(): void {
    this.askForSender(globalData.GlobalData_TouchExplor ? this.heard : this.focusedMessage);
  }

  /** The player has gone somewhere else altogether, perhaps into a battle: no message may follow him there. */
  override onDestroy(): void {
    super.onDestroy();
    friendDataModel.resetPanelStack();
    txGvoice.StopPlayFile();
  }

  protected get channelId(): number {
    return this.jumpData.channelId;
  }

  protected get isWorld(): boolean {
    return this.channelId === worldChannelId;
  }

  protected get channel(): Channel {
    return messageDataModel.getChannel(this.channelId);
  }

  private get focusedMessage(): ChatEntry | undefined {
    const { focused } = this.list;
    return focused && this.messageIn(focused);
  }

  private setUpAvatars(): void {
    for (const item of this.find('Layout')?.children ?? []) {
      const button = item.find('touxiang')?.component(Button);
      if (!button) continue;
      button.enabled = button.interactable = button.scales = !globalData.GlobalData_TouchExplor;
      button.clicks.on('click', this, this.clickAvatar);
    }
  }

  private clickAvatar({ node }: Button): void {
    if (node.parent) this.askForSender(this.messageIn(node.parent));
  }

  private askForSender(message?: ChatEntry): void {
    if (!message) return;
    if (isOwn(message)) {
      messageAudioManager.playFailAudio();
      return;
    }
    this.reportData = {
      id: this.channelId,
      content: message.content,
      text: message.text,
      userId: message.id,
    };
    friendHandler.C2S_FRIEND_INFO_REQUEST(message.id);
  }

  private showSender(profile: PlayerProfile): void {
    if (profile.id !== this.reportData?.userId) return;
    friendDataModel.pushPanel(`message/${this.node.name}`, this.jumpData);
    this.go(FriendPanelEnum.FRIEND_PLAYER_OPERATION, { ...profile, reportData: this.reportData });
  }
}
