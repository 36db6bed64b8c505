/** One mail: its words, what it brings, and the ways to claim and to copy it. */
import { itemDataModel } from '../bag/itemDataModel';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { type Mail, mailDataModel, wordsOf } from './mailDataModel';
import { mailHandler } from './mailHandler';

const mailClaimed = 23;

export class MailDetailPanel extends touch {
  private mail!: Mail;

  argsPanelData(opened: Mail): void {
    const mail = newest(opened);
    this.mail = mail;
    this.tellRewards();
    mailHandler.C2S_EMAIL_READ_REQUEST(mail.id);
    this.show({
      title: wordsOf(mail.title),
      content: wordsOf(mail.content),
      items: mail.hasAttachments() ? this.showAttachments() : null,
      claim: 2050006,
      copy: 2050009,
    });
  }

  actions = {
    claim: () => this.claim(),
    copy: () => commonUtils.copyText(`${this.mail.title} ${this.mail.content}`),
  };

  back = 'message/MailListPanel';

  /** What the mail has brought has been told: the list shows what else there is. */
  override onPopupPageClose(): void {
    this.onSlideUp();
  }

  private showAttachments(): Record<string, string> {
    const texts: Record<string, string> = {};
    for (const place of [1, 2, 3, 4]) {
      const { id = 0, type = 0, sum: count = 0 } = this.mail.items[place - 1] ?? {};
      const name = itemDataModel.getItemNameByIdAndType(id, type);
      showItemIcon(this.find(`items/itemIcon${place}`), id ? { id, type, count } : null, 0.8);
      texts[`name${place}`] = name;
      texts[`Label${place}`] = id ? name + count : '';
    }
    return texts;
  }

  private claim(): void {
    const mail = newest(this.mail);
    if (!mail.id) return;
    if (mail.isget) {
      this.tell(2010047);
      return;
    }
    mail.isget = 1;
    if (mail.hasAttachments()) this.awaitAnswer();
    else this.tell(2010047);
    mailHandler.C2S_EMAIL_GET_REQUEST(mail.id);
    taskDataModel.checkAndTriggerAchievement(mailClaimed, 1);
  }
}

/** Each list from the server replaces the mails of the one before. */
function newest(mail: Mail): Mail {
  return mailDataModel.getMailList().find(({ id }) => id === mail.id) ?? mail;
}
