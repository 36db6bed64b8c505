/** One mail: its words, what it brings, and the ways to claim and to copy it. */
import { itemDataModel } from '../bag/itemDataModel';
import type { ItemChange } from '../bag/itemKinds';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { gainsToTell } from '../main/GameStartScene';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { counted } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { type Mail, mailDataModel, wordsOf } from './mailDataModel';
import { mailHandler } from './mailHandler';

const mailClaimed = 23;

export class MailDetailPanel extends touch {
  private mail!: Mail;
  /** From the claim until the player has heard what came of it. */
  private isClaiming = false;

  argsPanelData(opened: Mail): void {
    const mail = newest(opened);
    this.mail = mail;
    this.isClaiming = false;
    this.tellRewards();
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.rewarded);
    this.hear(S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE, this.confirmClaim);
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
    const mail = newest(this.mail);
    if (!mail.id) return;
    if (mail.isget) {
      this.tell(2010047);
      return;
    }
    this.askServer(() => {
      this.isClaiming = true;
      mailHandler.C2S_EMAIL_GET_REQUEST(mail.id);
    });
    // Not a part of the wait: the list comes even if the claim is lost.
    mailHandler.C2S_EMAIL_LIST_REQUEST();
    taskDataModel.checkAndTriggerAchievement(mailClaimed, 1);
  }

  /** Entries and draws are gifts that no dialog tells of. */
  private rewarded(change: ItemChange): void {
    if (gainsToTell(change).length > 0) this.isClaiming = false;
  }

  /** Where no reward is told, only the next list shows that the claim has worked. */
  private confirmClaim(): void {
    if (!this.isClaiming || !newest(this.mail).isget) return;
    this.isClaiming = false;
    this.tellOutcome(2010047);
  }
}

/** Each list from the server replaces the mails of the one before. */
function newest(mail: Mail): Mail {
  return mailDataModel.getMailList().find(({ id }) => id === mail.id) ?? mail;
}
