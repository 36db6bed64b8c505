/**
 * What a panel waits for. The player is told of it by a picture that moves and by a voice, for silence means a
 * broken game; and where no answer comes, he is told that too.
 *
 * Neither an answer nor an error says what it answers. So an item that waits asks nothing more, and items whose
 * answers could be mistaken for one another wait under one name; the player hears why.
 */
import { Animation, type Timer } from '../../platform/platform';
import { globalData } from '../Manager/core/globalData';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import type { touch } from './touch';

/** Most answers are there before anything has to be said; and who waits long wants to hear that it goes on. */
const [first, again] = [2, 5];
/**
 * After so many seconds an answer counts as lost, and the request may be made again. Shorter, a server that is merely
 * slow would be asked, and paid, twice; longer, the player would be left alone with a lost one.
 */
export const patience = 25;
/** Seconds in which a short note is read, and mostly heard, before anything follows it. */
export const toHearIt = 3;

/** An item's name, or a number that tells a row from the others. */
export type Item = string | number;

interface Wait {
  item?: Item;
  /** What the player hears meanwhile. */
  what: string;
  /** The ids of the messages that end it. None after a lost connection: what the next one brings is no answer. */
  endedBy: number[];
  limit?: Timer;
}

/** A panel has closed on a request that was lost with the connection, and the player doesn't know yet. */
let isDoubtUntold = false;

export class Waits<Row> {
  /** Oldest first. */
  private running: Wait[] = [];
  /** The ids of the answers that may still come, also to requests that are given up. */
  private owed: number[] = [];
  /** Tells the player what he waits for. */
  private voice?: Timer;

  constructor(private readonly panel: touch<Row>) {}

  has(item: Item): boolean {
    return this.running.some((wait) => wait.item === item);
  }

  /** For a request that has just left. */
  beginFor(item: Item, answers: number[]): void {
    const limit = this.panel.after(patience, () => this.giveUp(wait));
    const wait: Wait = { item, what: getStringByTag('touch_waiting'), endedBy: [], limit };
    const isReconnecting = globalData.GlobalData_ReConetPanel;
    if (!isReconnecting) {
      wait.endedBy = [...answers, S2CMsgDefine.S2C_ERROR_RESPONSE];
      this.owed.push(...answers);
    }
    this.begin(wait);
  }

  beginWithoutLimit(what: string): void {
    this.begin({ what, endedBy: [S2CMsgDefine.S2C_ERROR_RESPONSE] });
  }

  /** One message ends one wait; answers whose. */
  arrived(id: number): Item | undefined {
    const wait = this.running.find(({ endedBy }) => endedBy.includes(id));
    if (wait) this.end(wait);
    return wait?.item;
  }

  /** Whether such an answer was still to come. */
  takeOwed(id: number): boolean {
    const place = this.owed.indexOf(id);
    if (place >= 0) this.owed.splice(place, 1);
    return place >= 0;
  }

  connectionLost(): void {
    this.owed = [];
    for (const wait of this.running) if (wait.limit) wait.endedBy = [];
  }

  endFor(item: Item): void {
    for (const wait of this.running) if (wait.item === item) this.end(wait);
  }

  endAll(): void {
    this.owed = [];
    for (const wait of this.running) this.end(wait);
  }

  panelClosed(): void {
    isDoubtUntold ||= this.running.some(({ endedBy }) => endedBy.length === 0);
    this.endAll();
  }

  /**
   * A reconnect leads to another panel, whose first words would cut whatever was said before it opens. Where it
   * leads into a battle, that battle is the answer.
   */
  tellDoubtOfLastPanel(): void {
    if (isDoubtUntold && !globalData.GlobalGameData_StageType) this.tellDoubt();
    isDoubtUntold = false;
  }

  /** The voice that tells of a wait pauses first. It never cuts what the player is hearing. */
  letHimHear(seconds = again): void {
    this.voice?.cancel();
    const next = this.running.at(-1);
    this.voice =
      next &&
      this.panel.onceHeard(() => {
        this.panel.say(next.what);
        this.letHimHear();
      }, seconds);
  }

  private begin(wait: Wait): void {
    this.running.push(wait);
    this.letHimHear(first);
    this.showPicture();
  }

  private end(wait: Wait): void {
    wait.limit?.cancel();
    this.running = this.running.filter((other) => other !== wait);
    this.letHimHear();
    this.showPicture();
  }

  private giveUp(wait: Wait): void {
    this.end(wait);
    this.tellDoubt();
  }

  private tellDoubt(): void {
    this.panel.tell(getStringByTag('touch_unanswered'));
  }

  private showPicture(): void {
    const picture = this.panel.find('effect');
    const animation = picture?.component(Animation);
    if (!picture) return;
    picture.active = this.running.length > 0;
    if (picture.active) animation?.play('effect');
    else animation?.stop();
  }
}
