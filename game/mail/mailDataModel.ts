/** The player's mailbox, as the server has last told it. */
import { platform } from '../../platform/platform';
import type { USEREMAIL } from '../proto/MessageMail_pb';
import { getStringByTag } from '../texts/stringGet';

/** A mail as the server sends it, but with all times in milliseconds. */
export interface Mail extends USEREMAIL {
  hasAttachments(): boolean;
  /** Shows whether they have been claimed; null for a mail that brings nothing. */
  getAttachmentStatusIcon(): string | null;
}

export const mailDataModel = {
  mailDataList: [] as Mail[],

  initMailList(mails: readonly USEREMAIL[]): Mail[] {
    mailDataModel.mailDataList = mails.map(keep);
    return mailDataModel.mailDataList;
  },

  getMailList(): Mail[] {
    return mailDataModel.mailDataList;
  },

  /** Whether a mail waits to be claimed, with or without something in it. */
  checkMailRedPoint(): boolean {
    return mailDataModel.mailDataList.some((mail) => !mail.isget && isValid(mail));
  },
};

/** By the device's clock. */
export function isValid({ expiretime }: Mail): boolean {
  return expiretime > platform.clock.now();
}

/** Mails that every player gets name a text, others bring their own. */
export function wordsOf(text: string): string {
  return getStringByTag(text) || text;
}

function keep(mail: USEREMAIL): Mail {
  return {
    ...mail,
    sendtime: mail.sendtime * 1000,
    readtime: mail.readtime * 1000,
    gettime: mail.gettime * 1000,
    expiretime: mail.expiretime * 1000,
    hasAttachments() {
      return this.items.length > 0;
    },
    getAttachmentStatusIcon() {
      if (!this.hasAttachments()) return null;
      return this.isget ? 'yilingqu' : 'weilingqu';
    },
  };
}
