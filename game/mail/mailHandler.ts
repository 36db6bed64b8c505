/** Mails: the list, and what the player does with one. */
import { debuglog } from '../Manager/core/log';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { receive, request } from '../net/messages';
import {
  C2S_EMAIL_GET_REQUEST,
  C2S_EMAIL_LIST_REQUEST,
  C2S_EMAIL_READ_REQUEST,
  S2C_EMAIL_ADD_NOTIFY_RESPONSE,
  S2C_EMAIL_LIST_RESPONSE,
} from '../proto/MessageMail_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { type Mail, mailDataModel } from './mailDataModel';

/**
 * Links the mailbox to the server. An incoming list is stored in the data model and handed to
 * listeners as mails with times in milliseconds, as the event type declared here promises. The
 * requests only send and change nothing in the mailbox. registAll has to run before the answers
 * can be taken in.
 */
declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE]: Mail[];
  }
}

export const mailHandler = {
  registAll(): void {
    receive(S2C_EMAIL_LIST_RESPONSE, ({ mails }) => {
      // The list is replaced before the red point is updated, so whatever the update reads from
      // the mailbox is already new.
      const list = mailDataModel.initMailList(mails);
      RedPointManager.getInstance().updateRedPointByEvent('NEW_MESSAGE');
      return list;
    });
    // The mail itself comes with the next list.
    receive(S2C_EMAIL_ADD_NOTIFY_RESPONSE, () => {
      messageAudioManager.playMailAudio();
      RedPointManager.getInstance().updateRedPointByEvent('NEW_MESSAGE');
    });
  },

  C2S_EMAIL_LIST_REQUEST(): void {
    debuglog('C2S_EMAIL_LIST_REQUEST');
    request(C2S_EMAIL_LIST_REQUEST);
  },

  C2S_EMAIL_READ_REQUEST(id: number): void {
    request(C2S_EMAIL_READ_REQUEST, { id });
  },

  /** What the mail brings comes as any other gain. */
  C2S_EMAIL_GET_REQUEST(id: number): void {
    // The stored mail keeps its old isget until a later list replaces it.
    request(C2S_EMAIL_GET_REQUEST, { id });
  },
};
