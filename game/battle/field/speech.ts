/** What the field says. Those who play by ear hear it; the others read it. */
import type { Component, Timer } from '../../../platform/platform';
import { sendEvent } from '../../Manager/core/event';
import { GlobalTTSManager } from '../../Manager/core/root';
import { isQuiet, justSaid, letBeHeard, type Said } from '../../Manager/core/speech/speech';
import { UIManager } from '../../Manager/core/UIManager';
import type { Values } from '../../texts/placeholders';
import { getStringByTag } from '../../texts/stringGet';
import { gameFBDataModel } from '../gameFBDataModel';

declare module '../../Manager/core/event' {
  interface EventData {
    saidOnField: string;
  }
}

export function say(text: string): void {
  if (!text) return;
  GlobalTTSManager.TTSSpeak(text);
  sendEvent('saidOnField', text);
}

export function sayTag(tag: number, values?: Values): void {
  say(getStringByTag(tag, values));
}

/** "Tank" and "has left". */
export function followedBy(text: string, tag: number): string {
  return `${text} ${getStringByTag(tag)}`;
}

/** Whether the field may repeat itself: not to the dead, and between the items of a menu it would sound like one. */
function isCalm(): boolean {
  return isQuiet() && !gameFBDataModel.userIsDie && !UIManager.getInstance().isAnyShown;
}

/**
 * Something that a listener must know. Where another text cuts it, he is told again as soon as it is quiet, until he
 * has heard it.
 */
export class Owed {
  private waiting?: Timer;

  constructor(private readonly bringer: Component) {}

  /** In place of what was owed before. */
  tell(news: () => void): void {
    this.waiting?.cancel();
    news();
    const said = justSaid();
    this.waiting = this.bringer.every(0.1, () => {
      if (isCalm() && !said.endedAt) this.tell(news);
    });
  }
}

/** News that nobody may miss in the noise comes now, after 3 and after 6 seconds, while its bringer is there. */
export function thrice(bringer: Component, tell: () => void): void {
  const told: Said[] = [];
  const note = () => {
    tell();
    letBeHeard();
    told.push(justSaid());
  };
  note();
  bringer.after(3, note);
  bringer.after(6, () => {
    if (told.every(({ endedAt }) => !endedAt)) new Owed(bringer).tell(note);
    else note();
  });
}
