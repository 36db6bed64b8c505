/**
 * The class behind every panel. A panel is a list that is walked by slides and keys while a voice reads it;
 * its items are the children of its node "Layout". To write one:
 *
 *   export class MailPanel extends touch<Mail> {
 *     argsPanelData() {                              // called at every opening, with what the opener passed on
 *       this.hear(S2CMsgDefine.S2C_EMAIL_LIST_RESPONSE, this.showMails); // as long as the panel is open
 *       this.showMails();
 *     }
 *     showMails() {
 *       this.showRows(mailModel.mails, (mail) => mail.title); // or `show({ itemName: textTag })` without rows
 *     }
 *     onRow(mail: Mail) { this.go('message/MailDetailPanel', mail); }
 *     back = 'message/MessagePanel';
 *   }
 *
 * Items without a row act by name: `actions = { confirm: () => this.buy() }`. One that does nothing is read again.
 * A double tap, Enter and a sighted player's click are the same to a panel. What changes while it is open is shown by
 * `refresh` and `refreshRows`, which leave the player where he is. A request that he waits for goes through
 * `askServer`, and `hearOwnAnswer` acts on its answer alone. For more than that, override a gesture's hook and call
 * its `super`.
 */
import type { Button, Node, Timer } from '../../platform/platform';
import { type DataOf, type EventName, registEvent, sendEvent, unregistEvent } from '../Manager/core/event';
import { JumpManager } from '../Manager/core/JumpManager';
import { gameLog } from '../Manager/core/log';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { secondsToHear } from '../Manager/core/speech/speech';
import { UIManager } from '../Manager/core/UIManager';
import { answersTo, mayAnswer } from '../net/answers';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import type { Values } from '../texts/placeholders';
import { getStringByTag } from '../texts/stringGet';
import { FilledPanel, inWords, type Text, type Texts } from './filledPanel';
import type { Opening } from './opening';
import { type Item, toHearIt, Waits } from './waiting';

export type { Place, Text, Texts } from './filledPanel';

declare module '../Manager/core/event' {
  interface EventData {
    /** A pop-up has gone, and the panel below reads its focused item again. */
    selectPanel: unknown;
  }
}

/** What a panel adds of its own, each where it needs it. */
export interface PanelParts<Row> {
  argsPanelData?(data: unknown): void;
  /** What the items do, by name. */
  actions?: Record<string, () => void>;
  /** What a row does. */
  onRow?(row: Row): void;
  /** The panel to which the way back leads, or a method that finds it. */
  back?: string | (() => void);
  /**
   * Called when the panel is closed, but not when it is opened anew while it is open. What `hear` and `whileOpen`
   * began ends by itself, either way.
   */
  close?(): void;
}

export abstract class touch<Row = unknown> extends FilledPanel<Row> {
  private opening = 0;
  /** How to end what this opening has begun. */
  private readonly endings: (() => void)[] = [];
  private readonly waits: Waits<Row> = new Waits(this);
  /** The item for whose request the newest message ended the wait. */
  protected answeredItem?: Item;

  // Speaking

  /** Speaks a text, and shows nothing. */
  say(text: Text, values?: Values): void {
    if (!this.isCovered) GlobalTTSManager.TTSSpeak(inWords(text, values));
  }

  /** Shows a short note and speaks it, also over the next panel. */
  tell(text: Text, values?: Values): void {
    this.waits.letHimHear();
    GlobalTTSManager.TTSShowTipsSpeak(inWords(text, values));
  }

  /** Calls back in so many seconds, or later: once the player has heard what is being said then, if he is still here. */
  onceHeard(run: () => void, seconds = toHearIt): Timer {
    const look = this.whileOpen(() => {
      const left = secondsToHear();
      if (left === 0) run();
      // He may leave a long text before its end.
      else timer = this.after(Math.min(left, 1), look);
    });
    let timer = this.after(seconds, look);
    return { cancel: () => timer.cancel() };
  }

  // Going elsewhere

  /** Opens another panel in place of this one. */
  go<Path extends string>(path: Path, ...[data]: Opening<Path>): void {
    UIManager.getInstance().closeOpenPanel(this.node.name, path, data);
  }

  /** Goes on when the text has been heard. */
  speakThenGo<Path extends string>(text: Text, path: Path, ...data: Opening<Path>): void {
    const next = this.whileOpen(() => this.go(path, ...data));
    GlobalTTSManager.TTSShowTipsSpeak(inWords(text), false, next);
  }

  /** For a list that is no use without rows: the player then hears why, and is led back. */
  showRowsOrLeave(
    rows: readonly Row[],
    fill: (row: Row, slot: Node) => Texts | undefined,
    empty: Text,
  ): void {
    if (rows.length > 0) {
      this.showRows(rows, fill);
      return;
    }
    this.hideItems();
    GlobalTTSManager.TTSShowTipsSpeak(
      inWords(empty),
      false,
      this.whileOpen(() => this.goBack()),
    );
  }

  /** Opens a panel over this one, which stays as it is. */
  popUp<Path extends string>(path: Path, ...data: Opening<Path>): void {
    UIManager.getInstance().openPanel(path, ...data);
  }

  /** Takes a pop-up away, and the panel below reads its focused item again. */
  dismiss(): void {
    const panels = UIManager.getInstance();
    panels.setAudioStauts(0);
    panels.closeRemovePanel(this.node.name);
    sendEvent('selectPanel');
  }

  // As long as the panel is open

  /** Calls a method of this panel at every event of that name. */
  hear<Name extends EventName>(name: Name, method: (data: DataOf<Name>) => void): void {
    registEvent(name, this, method);
    this.endings.push(() => unregistEvent(name, this, method));
  }

  /** For whatever counts down; the first time is in a second. */
  everySecond(count: () => void): void {
    const timer = this.every(1, () => count.call(this));
    this.endings.push(() => timer.cancel());
  }

  /** Tells the player whatever he receives. */
  tellRewards(): void {
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, (change) => sendEvent('popupRewardItemPanel', change));
  }

  /**
   * Sends a request whose answer the player hears. Until that answer or an error has come, the same item asks
   * nothing more. If neither comes in time, or the connection is lost, he hears that the outcome is unknown. The item
   * is the focused one; name it where the focus or the rows may have moved, and give one name to items whose answers
   * could be mistaken for one another. With `isNamed` the answer itself says which item it is for, and the panel ends
   * that item's wait by `answered`.
   */
  askServer(request: () => void, item = this.focusedItem, isNamed = false): void {
    if (this.waits.has(item)) {
      this.tell(getStringByTag('touch_waiting'));
      return;
    }
    const sent: number[] = [];
    const note = (id: number) => sent.push(id);
    registEvent('requestSent', this, note);
    request();
    unregistEvent('requestSent', this, note);
    const answers = sent.flatMap(answersTo);
    if (sent.length > 0 && answers.length === 0) gameLog(`nothing is known to answer ${sent}: nobody waits`);
    if (answers.length > 0) this.waits.beginFor(item, isNamed ? [] : answers);
  }

  /**
   * Like `hear`, but only for answers to this opening's `askServer`, late ones too. The same message also comes
   * unasked: after a reconnect, or for a panel that has been left. `isMeant` is for answers that say what they
   * are about.
   */
  hearOwnAnswer<Id extends number>(
    id: Id,
    method: (data: DataOf<Id>) => void,
    isMeant = (_data: DataOf<Id>) => true,
  ): void {
    this.hear(id, (data) => {
      if (mayAnswer(id, data) && isMeant(data) && this.waits.takeOwed(id)) method.call(this, data);
    });
  }

  /**
   * Tells the player from time to time what he waits for, however long. It ends with an error, with the panel, and by
   * `answered`: a start, for instance, may take its price long before it brings the battle.
   */
  awaitAnswer(what = getStringByTag('touch_waiting')): void {
    this.answered();
    this.waits.beginWithoutLimit(what);
  }

  /** Ends the wait for one item, or every wait. */
  answered(item?: Item): void {
    if (item === undefined) this.waits.endAll();
    else this.waits.endFor(item);
  }

  /** For answers that come later: they count only if this opening hasn't ended by then. */
  whileOpen<Given extends unknown[]>(callback: (...given: Given) => void): (...given: Given) => void {
    const { opening } = this;
    return (...given) => {
      if (opening === this.opening) callback(...given);
    };
  }

  // What the panel's own parts do

  override onDoubleClick(fingers: number): void {
    const { focused } = this.list;
    super.onDoubleClick(fingers);
    // One of the shared menus may have led away from here: then nothing is left to act on.
    if (focused && this.slots.includes(focused)) this.act(focused.name);
  }

  override onSunPersonClick(button: Button): void {
    this.act(button.name);
  }

  override onSlideUp(fingers?: number): void {
    super.onSlideUp(fingers);
    this.goBack();
  }

  override onSlideEsc(fingers: number): void {
    super.onSlideEsc(fingers);
    this.goBack();
  }

  private get parts(): PanelParts<Row> {
    return this as PanelParts<Row>;
  }

  private get focusedItem(): Item {
    return this.focusedRow === undefined ? this.focusedName : this.list.focusedRow;
  }

  private goBack(): void {
    const { back } = this.parts;
    if (back === home) JumpManager.getInstance().JumpPanelByName(back);
    else if (typeof back === 'string') this.go(back);
    else back?.call(this);
  }

  /** An item with a row acts on it, any other by its name; one that only tells something is read again. */
  private act(name: string): void {
    const { actions, onRow } = this.parts;
    const row = this.focusedRow;
    if (row !== undefined && onRow) onRow.call(this, row);
    else if (actions?.[name]) actions[name]();
    else this.selectPanel();
  }

  // Called by the panel manager

  /** Comes before every `argsPanelData`. */
  beginOpening(): void {
    this.openTopMenu = true;
    this.openReturnMenu = true;
    this.startTouch();
    this.hear('answerArrived', (id) => {
      this.answeredItem = this.waits.arrived(id);
    });
    this.hear('sessionEnded', () => this.waits.connectionLost());
    this.waits.tellDoubtOfLastPanel();
  }

  /** Comes after every closing: nothing of this opening goes on. */
  clearItems(): void {
    this.opening++;
    this.waits.panelClosed();
    for (const end of this.endings.splice(0)) end();
    RedPointManager.getInstance()._unregistRedPoint(this);
    this.stopTouch();
    this.list.clear();
    this.ttstype = 0;
  }

  override onDestroy(): void {
    this.clearItems();
  }
}

/** Whoever goes back here leaves everything else behind. */
const home = 'main/GameMainPanel';
