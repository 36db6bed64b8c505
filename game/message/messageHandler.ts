/** The chat. Nothing is ever asked for: the server sends every message, the player's own ones too. */
import { registEvent } from '../Manager/core/event';
import { GlobalData_SCENE_ENUM, type SceneName } from '../Manager/core/globalData';
import { takeHostCallbacks } from '../Manager/core/hostCallbacks';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { receive, request } from '../net/messages';
import { userDataModel } from '../net/userDataModel';
import { whenAnotherEnters } from '../net/whenAnotherEnters';
import {
  C2S_CHAT_READ_REQUEST,
  C2S_CHAT_SEND_MESSAGE_REQUEST,
  S2C_CHAT_LIST_RESPONSE,
} from '../proto/MessageIm_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { type Channel, isPrivateChannel } from './channels';
import { messageDataModel } from './messageDataModel';
import { agora_leaveChannel } from './voice/agora';
import { txGvoice } from './voice/txGvoice';

/**
 * Gives the event its payload type: listeners get the channel that the receiver below returns, or
 * undefined when the id named none.
 */
declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_CHAT_LIST_RESPONSE]: Channel | undefined;
  }
}

export interface Outgoing {
  /** The channel. */
  id: number;
  type: number;
  content: string;
  /**
   * Milliseconds, as in ChatEntry.
   */
  duration: number;
  text: string;
}

export const messageHandler = {
  registAll(): void {
    // announce asks for an update under this same name, so the two must agree.
    RedPointManager.getInstance().useRule('NEW_MESSAGE', messageDataModel.checkMessageRedPoint);
    registEvent('connectionLost', messageHandler, agora_leaveChannel);
    registEvent('sceneChanging', messageHandler, leaveAtLogin);
    takeHostCallbacks({
      // The arrows call each method on txGvoice, so it keeps its `this` when the host calls back.
      OnUploadReccordFileComplete: (fileId) => txGvoice.gvoice_OnUploadReccordFileComplete(fileId),
      OnDownloadRecordFileComplete: (path) => txGvoice.OnDownloadRecordFileComplete(path),
      OnPlayRecordFilComplete: () => txGvoice.OnPlayRecordFilComplete(),
      OnSpeechToTextFilComplete: (text) => txGvoice.OnSpeechToTextFilComplete(text),
    });
    // Messages and voice state belong to one account and must not be there for the next.
    whenAnotherEnters(messageHandler, () => {
      messageDataModel.forget();
      txGvoice.forget();
    });
    registEvent(S2CMsgDefine.S2C_USER_INFO_RESPONSE, txGvoice, txGvoice.playerNamed);
    receive(S2C_CHAT_LIST_RESPONSE, (news) => {
      // The channel is filled before announce runs, because the rule of the red dot counts what
      // the model holds as unread.
      const channel = messageDataModel.initMessageData(news);
      // World messages neither sound nor touch the red dot, which doesn't count them.
      if (isPrivateChannel(news.Id)) announce(news);
      return channel;
    });
  },

  C2S_CHAT_SEND_MESSAGE_REQUEST({ id, type, content, duration, text }: Outgoing): void {
    request(C2S_CHAT_SEND_MESSAGE_REQUEST, {
      Id: id,
      Type: type,
      Content: content,
      Duration: duration,
      Text: text,
    });
  },

  // Marking a channel as read in messageDataModel only moves the local cursor; this call is what
  // tells the server.
  C2S_CHAT_READ_REQUEST(Id: number, Cursor: number): void {
    request(C2S_CHAT_READ_REQUEST, { Id, Cursor });
  },
};

function announce({ List, Cursor }: S2C_CHAT_LIST_RESPONSE): void {
  // The server lists the oldest first, an order that addMessages relies on too when it reverses
  // the list.
  const newest = List.at(-1);
  // A history that ends at message 5 with a read cursor of 5 holds nothing new and stays silent.
  // So does an empty list, and so does the player's own message when it comes back from the
  // server.
  const isNews = newest && newest.Cursor !== Cursor && newest.Userid !== userDataModel.model.id;
  if (isNews) messageAudioManager.playPrivateChatAudio();
  // Updated even without news, since the list also sets the read cursor and may have left nothing
  // unread.
  RedPointManager.getInstance().updateRedPointByEvent('NEW_MESSAGE');
}

/** However a session ends, the microphone must not stay open to the team. */
function leaveAtLogin(scene: SceneName): void {
  if (scene === GlobalData_SCENE_ENUM.GameLoginScene) agora_leaveChannel();
}
