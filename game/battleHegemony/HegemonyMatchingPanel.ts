/** Waits for opponents. */
import { MatchingPanel } from '../lobby/matchingPanel';
import { GlobalTTSManager } from '../Manager/core/root';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { gameBWPlayerHandler } from './gameBWPlayerHandler';

const lobby = 'battleHegemony/HegemonyMainPanel';
/** By then the server has given up the search by itself. */
const longestSearch = 120;

export class HegemonyMatchingPanel extends MatchingPanel {
  /** The player has asked to stop the search, and needn't be told that it has stopped. */
  private closeTip = false;

  argsPanelData(): void {
    this.closeTip = false;
    this.hear(S2CMsgDefine.S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE, this.searchEnded);
    gameBWPlayerHandler.C2S_SOLDIER_KING_MATCH_START_REQUEST();
    this.beginSearch('GameBWPveScene');
  }

  back(): void {
    if (this.timeNum >= longestSearch) this.go(lobby);
    else this.callOff();
  }

  protected callOff(): void {
    this.closeTip = true;
    gameBWPlayerHandler.C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST();
  }

  private searchEnded(result: number): void {
    if (result !== 0) return;
    this.isCounting = false;
    // No slide may cut the notice short.
    this.isOnSlideUp = false;
    const leave = this.whileOpen(() => this.go(lobby));
    if (this.closeTip) leave();
    else GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(2600040), true, leave);
  }
}
