/** Sends a meme to a channel. */
import { type MemeRow, Memescfg, memeDuration } from '../config/Memescfg';
import { touch } from '../framework/touch';
import { FriendPanelEnum } from '../friend/FriendPanelEnum';
import { keepSpeechOutOfLog } from '../Manager/core/speech/speech';
import { getStringByTag } from '../texts/stringGet';
import { MessageKind, worldChannelId } from './channels';
import { pictureOf } from './chatRow';
import { countMessageSent } from './firstMessage';
import { messageHandler } from './messageHandler';

export class MessageMemesPanel extends touch<MemeRow> {
  /**
   * Kept from opening on, for both sending and going back need the channel.
   */
  private channelId = worldChannelId;

  argsPanelData(channelId: number): void {
    this.channelId = channelId;
    // What is said in any channel but the world's is private, so speech stays out of the log there
    // until the panel closes.
    keepSpeechOutOfLog(channelId !== worldChannelId);
    this.showRows(Object.values(Memescfg), (meme, slot) => {
      this.paint(slot.find('icon'), pictureOf(meme));
      return meme.describe;
    });
  }

  /**
   * The content carries only the meme's id, as a string; its description goes along as text, in
   * words already looked up. Once it is sent, the panel returns to the channel, so one choice
   * sends one meme.
   */
  onRow({ id, describe }: MemeRow): void {
    messageHandler.C2S_CHAT_SEND_MESSAGE_REQUEST({
      id: this.channelId,
      type: MessageKind.meme,
      content: String(id),
      duration: memeDuration,
      text: getStringByTag(describe),
    });
    countMessageSent();
    this.back();
  }

  /**
   * Without the channel's id, the chat would not know which talk to return to.
   */
  back(): void {
    this.go(FriendPanelEnum.MESSAGE_CHAT_WORLD, { channelId: this.channelId });
  }

  close(): void {
    keepSpeechOutOfLog(false);
  }
}
