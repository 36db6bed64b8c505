/** What the field says. Those who play by ear hear it; the others read it. */
import type { Component } from '../../../platform/platform';
import { sendEvent } from '../../Manager/core/event';
import { GlobalTTSManager } from '../../Manager/core/root';
import { letBeHeard } from '../../Manager/core/speech/speech';
import type { Values } from '../../texts/placeholders';
import { getStringByTag } from '../../texts/stringGet';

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

/** News that nobody may miss in the noise comes now, after 3 and after 6 seconds, while its bringer is there. */
export function thrice(bringer: Component, tell: () => void): void {
  const note = () => {
    tell();
    letBeHeard();
  };
  note();
  bringer.after(3, note);
  bringer.after(6, note);
}
