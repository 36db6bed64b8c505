/** The mails that the player can still claim or read. */
import type { Node } from '../../platform/platform';
import { type Texts, touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { isValid, type Mail, wordsOf } from './mailDataModel';
import { mailHandler } from './mailHandler';

/**
 * Shows the mailbox as rows and opens a mail when its row is chosen. Opening only empties the rows
 * and asks the server; they are filled when the answer is heard, and again with any later list
 * while the panel listens.
 */
export class MailListPanel extends touch<Mail> {
  argsPanelData(): void {
    this.hideItems();
    this.write('title', 2060009);
    this.hear(S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE, this.showMails);
    this.askServer(() => mailHandler.C2S_EMAIL_LIST_REQUEST());
  }

  onRow(mail: Mail): void {
    this.go('message/MailDetailPanel', mail);
  }

  back = 'message/MessagePanel';

  private showMails(all: readonly Mail[]): void {
    // The filter makes a new array, so sorting leaves the data model's own list as it was. The
    // sort is stable: unclaimed mails come first, and within each group the server's order stays.
    const mails = all.filter(isValid).sort((one, other) => claimed(one) - claimed(other));
    this.showRowsOrLeave(mails, (mail, slot) => this.showMail(mail, slot), 2050007);
  }

  private showMail(mail: Mail, slot: Node): Texts {
    const icon = mail.getAttachmentStatusIcon();
    this.paint(slot.find('icon'), icon ? `image/message/mailPlist#${icon}` : '');
    return {
      Label1: wordsOf(mail.title),
      Label2: getStringByTag(2050004) + commonUtils.leftTimeFormat(Math.floor(mail.expiretime / 1000)),
      Label3: mail.isget ? 2010047 : ' ',
    };
  }
}

function claimed({ isget }: Mail): number {
  return isget ? 1 : 0;
}
