/** What the field says. Those who play by ear hear it; the others read it. */
import type { Component, Timer } from '../../../platform/platform';
import { sendEvent } from '../../Manager/core/event';
import { GlobalTTSManager } from '../../Manager/core/root';
import { fateOf, isQuiet, justSaid, letBeHeard, type Said } from '../../Manager/core/speech/speech';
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

/** The last text that has named somebody. */
let name: Said | undefined;

export function sayName(text: string): void {
  say(text);
  name = justSaid();
}

/** Nobody understands what is cut sooner. */
const understoodMs = 1000;

/**
 * Something that a listener must know. Where another text cuts it, he is told again as soon as it is quiet, until he
 * has heard it.
 */
export class Owed {
  /** How he was told last. */
  said?: Said;
  private waiting?: Timer;

  constructor(private readonly bringer: Component) {}

  get isBeingSaid(): boolean {
    return this.said !== undefined && !fateOf(this.said);
  }

  /** What matters more than a name is then said again before it. */
  get isCutByName(): boolean {
    const { said } = this;
    return (
      justSaid() === name && said !== undefined && fateOf(said) === 'cut' && name.at - said.at < understoodMs
    );
  }

  /** In place of what was owed before. */
  tell(say: () => void, again = () => this.tell(say)): void {
    this.waiting?.cancel();
    say();
    const said = justSaid();
    this.said = said;
    this.waiting = this.bringer.every(0.1, () => {
      const fate = fateOf(said);
      if (!fate || (fate === 'cut' && !isQuiet())) return;
      this.waiting?.cancel();
      if (fate === 'cut') again();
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
    if (told.every((said) => fateOf(said) === 'cut')) new Owed(bringer).tell(note);
    else note();
  });
}
