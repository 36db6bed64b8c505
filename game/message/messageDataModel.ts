/** What others have written to the player. */
import { mailDataModel } from '../mail/mailDataModel';

export const messageDataModel = {
  /** Whether an unread message, an invitation or an unclaimed mail waits. */
  checkMessageRedPoint(): boolean {
    return mailDataModel.checkMailRedPoint();
  },
};
