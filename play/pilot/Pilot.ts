/**
 * Somebody who fights by ear. He has the ears and the thumbs of a human and nothing else: no screen, no model, no
 * word from the server. Each kind of battle brings his tactics, which are what he notices and what he then does.
 */
import type { Player } from '../driver/player';
import { transcriptOf } from '../driver/transcript';
import { Ears, type Perception } from './ears';

/** What he can do. */
export type Hands = Pick<Player, 'leftZone' | 'rightZone' | 'walk' | 'wait' | 'slide' | 'doubleTap'>;

/** Whatever he is given to play with: a game in this process, or a browser and its keys. */
export interface Body extends Hands, Pick<Player, 'heard'> {
  ends: { clock: { now(): number } };
}

/** Four shots a second are what a thumb keeps up through a battle. */
const [pressed, lifted] = [0.05, 0.2];

export abstract class Pilot {
  protected readonly hands: Hands;
  /** In milliseconds. */
  protected readonly now: () => number;
  protected readonly ears: Ears;
  private readonly transcript: () => string;

  constructor({ heard, leftZone, rightZone, walk, wait, slide, doubleTap, ends }: Body) {
    this.hands = { leftZone, rightZone, walk, wait, slide, doubleTap };
    this.now = () => ends.clock.now();
    this.ears = new Ears(heard, this.now);
    this.transcript = () => transcriptOf(heard);
  }

  /** Takes in one thing that he has heard. */
  protected abstract notice(heard: Perception): void;

  /** Does the one thing that is best now, if any. */
  protected abstract act(): Promise<void>;

  /** Fights until he hears speech or a sound that fits, and answers it. */
  async fightUntil(end: Pick<RegExp, 'test'>, withinSeconds = 300): Promise<Perception> {
    const limit = this.now() + withinSeconds * 1000;
    while (this.now() < limit) {
      for (const heard of this.ears.news()) {
        if (end.test(heard.speech || heard.sound)) return heard;
        this.notice(heard);
      }
      await Promise.all([this.act().catch(unlessBattleIsOver), this.hands.wait(0.05)]);
    }
    throw new Error(`Not heard within ${withinSeconds} s: ${end}. Heard last:\n${this.transcript()}`);
  }

  protected async shoot(): Promise<void> {
    await this.hands.rightZone.hold(pressed);
    await this.hands.wait(lifted);
  }
}

/** A battle ends a moment before he knows it, and his thumbs go on meanwhile. */
function unlessBattleIsOver(error: unknown): void {
  if (!String(error).includes('no battle is running')) throw error;
}
