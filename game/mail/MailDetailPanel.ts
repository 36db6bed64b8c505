import { type ItemChange, itemDataModel } from '../bag/itemDataModel';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { touch } from '../framework/touch';
import { copyText } from '../Manager/core/common';
import { sendEvent } from '../Manager/core/event';
import { GlobalTTSManager } from '../Manager/core/root';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { type Mail, mailDataModel, wordsOf } from './mailDataModel';
import { mailHandler } from './mailHandler';

const mailClaimed = 23;
const places = [1, 2, 3, 4];

/** One mail: its words, what it brings, and the ways to claim and to copy it. */
export class MailDetailPanel extends touch {
  private mail!: Mail;

  override onLoad(): void {
    super.onLoad();
    itemDataModel.initItemPrefab();
  }

  argsPanelData(opened: Mail): void {
    const mail = newest(opened);
    this.mail = mail;
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, tellReward);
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
    copy: () => copyText(`${this.mail.title} ${this.mail.content}`),
  };

  back = 'message/MailListPanel';

  /** What the mail has brought has been told: the list shows what else there is. */
  override onPopupPageClose(): void {
    this.onSlideUp();
  }

  private showAttachments(): Record<string, string> {
    const spoken = places.map((place) => {
      const item = this.mail.items[place - 1];
      const thing = item ? { id: item.id, type: item.type, count: item.sum } : null;
      showItemIcon(this.find(`items/itemIcon${place}`), thing, 0.8);
      return thing ? itemDataModel.getItemNameByIdAndType(thing.id, thing.type) + thing.count : '';
    });
    return Object.fromEntries(places.map((place) => [`Label${place}`, spoken[place - 1]]));
  }

  private claim(): void {
    const mail = newest(this.mail);
    if (!mail.id) return;
    if (mail.isget) {
      GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(2010047));
      return;
    }
    mail.isget = 1;
    mailHandler.C2S_EMAIL_GET_REQUEST(mail.id);
    taskDataModel.checkAndTriggerAchievement(mailClaimed, 1);
  }
}

/** Each list from the server replaces the mails of the one before. */
function newest(mail: Mail): Mail {
  return mailDataModel.getMailList().find(({ id }) => id === mail.id) ?? mail;
}

function tellReward(change: ItemChange): void {
  sendEvent('popupRewardItemPanel', change);
}
