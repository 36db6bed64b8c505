/** What the player can do about the sender of a message. The chat has fetched his profile already. */
import { friendHandler } from '../friendHandler';
import type { PlayerProfile } from '../players';
import { goBackToOpener } from '../wayBack';
import { StrangerMenu } from './strangerMenu';

/**
 * Serves the sender of a chat message, whose whole profile is passed in. That is why demo13 shows
 * it at once instead of asking the server, and why the message is at hand for a report.
 */
export class FriendPlayerOperationPanel extends StrangerMenu {
  protected readonly labels = {
    demo13: 1200016,
    demo14: 1200012,
    demo15: 1200047,
    demo16: 1200015,
    demo17: 2060042,
  };
  private sender!: PlayerProfile;

  /**
   * Keeps the sender under his own type before the common part runs, for player may also be a mere
   * list entry, which has no reportData.
   */
  override argsPanelData(sender: PlayerProfile): void {
    this.sender = sender;
    super.argsPanelData(sender);
  }

  actions = {
    demo13: () => this.showProfile(this.sender),
    demo14: () => this.chat(),
    demo15: () => this.apply(),
    demo16: () => this.askBefore('block'),
    demo17: () => this.report(),
  };

  back(): void {
    goBackToOpener(this);
  }

  /**
   * Without a message nothing is sent or told. Otherwise the words follow the request at once,
   * without waiting for an answer.
   */
  private report(): void {
    const { reportData } = this.sender;
    if (!reportData) return;
    friendHandler.C2S_CHAT_REPORT_MESSAGE_REQUEST(reportData);
    this.tell(2060043);
  }
}
