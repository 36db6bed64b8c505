/** Says how to reach those who run the game. */
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { getStringByTag } from '../texts/stringGet';

/**
 * Shown and copied from this one tag, so the player gets exactly the words he was told.
 */
const howToReachUs = 2060037;

export class MessageFeedbackPanel extends touch {
  argsPanelData(): void {
    this.write('title', 2060008);
    this.show({ text: howToReachUs, copy: 2050009 });
  }

  /**
   * The words are looked up only when he asks for the copy.
   */
  actions = { copy: () => commonUtils.copyText(getStringByTag(howToReachUs)) };

  back = 'message/MessagePanel';
}
