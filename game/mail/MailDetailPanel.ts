/** One mail: its words, what it brings, and the ways to claim and to copy it. */
import { itemDataModel } from '../bag/itemDataModel';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { type Mail, mailDataModel, wordsOf } from './mailDataModel';
import { mailHandler } from './mailHandler';

const mailClaimed = 23;

export class MailDetailPanel extends touch {
  private mail!: Mail;

  argsPanelData(opened: Mail): void {
    const mail = newest(opened);
    this.mail = mail;
    this.tellRewards();
    this.hear(S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE, this.listCame);
    mailHandler.C2S_EMAIL_READ_REQUEST(mail.id);
    this.show({
      title: wordsOf(mail.title),
      content: wordsOf(mail.content),
      items: this.showAttachments(),
      claim: 2050006,
      copy: 2050009,
    });
  }

  actions = {
    claim: () => this.claim(),
    copy: () => commonUtils.copyText(`${wordsOf(this.mail.title)} ${wordsOf(this.mail.content)}`),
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
      texts[`Label${place}`] = id ? counted(name, count) : '';
    }
    return this.mail.hasAttachments()
      ? texts
      : { ...texts, Label1: getStringByTag('MailDetailPanel_nothing') };
  }

  private claim(): void {
    const { id, isget } = this.mail;
    if (!id) return;
    if (isget) {
      this.tell(2010047);
      return;
    }
    this.askServer(() => mailHandler.C2S_EMAIL_GET_REQUEST(id));
    // Not a part of the wait: the list comes even if the claim is lost.
    mailHandler.C2S_EMAIL_LIST_REQUEST();
    taskDataModel.checkAndTriggerAchievement(mailClaimed, 1);
  }

  /** Where no dialog tells of a reward, only the list shows that the claim has worked. */
  private listCame(): void {
    const { isget } = this.mail;
    this.mail = newest(this.mail);
    if (isget || !this.mail.isget || this.isCovered) return;
    this.answered();
    this.tell(2010047);
  }
}

/** Each list from the server replaces the mails of the one before. */
function newest(mail: Mail): Mail {
  return mailDataModel.getMailList().find(({ id }) => id === mail.id) ?? mail;
}
