/** Reads an announcement of the operators out, and copies it for whoever wants to keep it. */
import type { Touch } from '../../platform/platform';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

declare module '../Manager/core/event' {
  interface EventData {
    /** Nobody in the game listens for it. */
    closeNoticePanel: unknown;
  }
}

interface Notice {
  /** By the column of each language; English is always there. */
  text: Partial<Record<string, string>> & { english: string };
}

export class GameNoticeMessagetPanel extends touch {
  private notice!: Notice;

  argsPanelData({ noticeMsg }: { noticeMsg: Notice }): void {
    this.notice = noticeMsg;
    this.openReturnMenu = false;
    const { text } = noticeMsg;
    this.show({
      userMessage1: text[globalData.GlobalData_Translate] || text.english,
      userMessage2: getStringByTag('GameNoticeMessagetPanel_copy'),
      back: getStringByTag('GameMainStage_back'),
    });
  }

  actions = { userMessage2: () => this.clickCopy(), back: () => this.onSlideEsc() };

  override onSlideDown(): void {
    this.selectRightItem();
  }

  override onSlideUp(): void {
    this.selectLeftItem();
  }

  override onSlideEsc(): void {
    sendEvent('closeNoticePanel');
    this.dismiss();
  }

  override onSingleClick(fingers: number, at: Touch): void {
    super.onSingleClick(fingers, at);
    if (this.focusedName === 'userMessage2') this.clickCopy();
  }

  /** Only the Chinese text is copied in its own language. */
  async clickCopy(): Promise<void> {
    const isChinese = globalData.GlobalData_Translate === 'china';
    const { china, english } = this.notice.text;
    const copied = await commonUtils.copy(isChinese ? (china ?? english) : english);
    const done = isChinese ? getStringByTag(2050008) : 'copy success';
    GlobalTTSManager.TTSShowTipsSpeak(copied ? done : getStringByTag(900002), true);
  }
}
