/**
 * The class behind every panel. A panel is a list that is walked by slides and keys while a voice reads it;
 * its items are the children of its node "Layout". To write one:
 *
 *   export class MailPanel extends touch<Mail> {
 *     argsPanelData() {                              // called at every opening, with what the opener passed on
 *       this.hear(S2CMsgDefine.S2C_MAIL_LIST_RESPONSE, this.showMails); // as long as the panel is open
 *       this.showMails();
 *     }
 *     showMails() {
 *       this.showRows(mailModel.mails, (mail) => mail.title); // or `show({ itemName: textTag })` without rows
 *     }
 *     onRow(mail: Mail) { this.go('mail/MailDetailPanel', mail); }
 *     back = 'message/MessagePanel';
 *   }
 *
 * Items without a row act by name: `actions = { confirm: () => this.buy() }`. A double tap, Enter and a sighted
 * player's click are the same to a panel. For more than that, override a gesture's hook and call its `super`.
 */
import { type Button, Label, type Node, platform, Sprite } from '../../platform/platform';
import { registEvent, sendEvent, unregistEvent } from '../Manager/core/event';
import { JumpManager } from '../Manager/core/JumpManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { ItemPanel } from './itemPanel';

/** What a panel adds of its own, each where it needs it. */
export interface PanelParts<Row> {
  argsPanelData?(data: unknown): void;
  /** What the items do, by name. */
  actions?: Record<string, () => void>;
  /** What a row does. */
  onRow?(row: Row): void;
  /** The panel to which the way back leads, or a method that finds it. */
  back?: string | (() => void);
  /** Called once when an opening ends. What `hear` and `whileOpen` began ends by itself. */
  close?(): void;
}

/** A number is a text tag; a text stands as it is. */
export type Text = string | number;
/** What stands in a text in place of its names in braces. */
type Values = Record<string, string | number>;
/** What stands in an item's "Label", or in several of its labels by name. */
export type Texts = Text | Record<string, Text>;
/** An item, or anything else on the panel: by name, or itself. Where there is none, nothing happens. */
export type Place = string | Node | null;

export abstract class touch<Row = unknown> extends ItemPanel<Row> {
  private fill: (row: Row, slot: Node) => Texts | undefined = () => undefined;
  private opening = 0;
  /** How to end what this opening has begun. */
  private readonly endings: (() => void)[] = [];

  // Showing

  /** Writes the items' texts by item name, null hiding one, and reads the focused item out. */
  show(texts: Record<string, Texts | null> = {}, focus = ''): void {
    this.fillItems(texts);
    this.list.rows = null;
    this.initItemList();
    const place = this.items.findIndex((item) => item.name === focus);
    this.selectIdx = Math.max(0, place);
    this.isOnSlideUp = true;
    this.selectItem();
  }

  /** Shows a list of any length, a page at a time; `fill` gives an item the texts of its row. */
  showRows(rows: readonly Row[], fill: (row: Row, slot: Node) => Texts | undefined, focusedRow = 0): void {
    for (const slot of this.slots) slot.active = true;
    this.fill = fill;
    this.list.rows = rows;
    this.initItemList();
    this.list.focusRow(focusedRow);
    this.isOnSlideUp = true;
    this.selectItemPage();
  }

  /** Changes texts, and which items there are, while the player goes on: nothing is said, the focus stays. */
  refresh(texts: Record<string, Texts | null>): void {
    this.fillItems(texts);
    this.updateItemList();
  }

  /** The same for a list: other rows in the places of the old ones. */
  refreshRows(rows: readonly Row[]): void {
    this.list.changeRows(rows);
    this.showItemlistPage();
  }

  override showItemlistPage(): void {
    for (const [place, slot] of this.slots.entries()) {
      const row = this.pageInfoList[this.list.firstRow + place];
      slot.active = row !== undefined;
      const texts = row === undefined ? undefined : this.fill(row, slot);
      if (texts !== undefined) this.write(slot, texts);
    }
  }

  /** Puts texts into the labels of an item, or of anything else on the panel, without a word. */
  write(where: Place, texts: Texts): void {
    const labels = typeof texts === 'object' ? texts : { Label: texts };
    for (const [name, text] of Object.entries(labels)) {
      const label = this.at(where)?.find(name)?.component(Label);
      if (label) label.text = inWords(text);
    }
  }

  /** Shows a picture, "<atlas>#<frame>", as soon as it has loaded; an empty name takes it away. */
  async paint(where: Place, picture: string): Promise<void> {
    const sprite = this.at(where)?.component(Sprite);
    if (sprite) sprite.frame = picture ? await platform.assets.frame(picture) : null;
  }

  /** Shows an item or anything else on the panel, or hides it. */
  reveal(name: string, isShown = true): void {
    const node = this.find(name);
    if (node) node.active = isShown;
  }

  /** Puts a red dot on an item, or takes it away; the note tells it to those who can't see it. */
  mark(item: Place, isWaiting: boolean, note: Text, noteStands: 'first' | 'last' = 'last'): void {
    const button = this.at(item)?.find('sunbtn');
    const place = noteStands === 'first' ? 1 : 2;
    if (button) RedPointManager.getInstance().refreshRedPoint(button, isWaiting, inWords(note), place);
  }

  /** An item by name, or something else on the panel. */
  find(name: string): Node | null {
    return this.node.find(`Layout/${name}`) ?? this.node.find(name);
  }

  /** Speaks a text, and shows nothing. */
  say(text: Text, values?: Values): void {
    GlobalTTSManager.TTSSpeak(inWords(text, values));
  }

  /** Shows a short note and speaks it, also over the next panel. */
  tell(text: Text, values?: Values): void {
    GlobalTTSManager.TTSShowTipsSpeak(inWords(text, values));
  }

  // Going elsewhere

  /** Opens another panel in place of this one. */
  go(path: string, data?: unknown): void {
    UIManager.getInstance().closeOpenPanel(this.node.name, path, data);
  }

  /** Like `go`, but this panel begins anew when it is opened again. */
  leave(path: string, data?: unknown): void {
    UIManager.getInstance().closeOpenPanel(this.node.name, path, data, true);
  }

  /** Goes on when the text has been heard. */
  speakThenGo(text: Text, path: string, data?: unknown): void {
    const next = this.whileOpen(() => this.go(path, data));
    GlobalTTSManager.TTSShowTipsSpeak(inWords(text), false, next);
  }

  /** Opens a panel over this one, which stays as it is. */
  popUp(path: string, data?: unknown): void {
    UIManager.getInstance().openPanel(path, data);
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
  hear<Data>(name: string | number, method: (data: Data) => void): void {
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
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, tellReward);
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
    const isOwn = focused !== undefined && this.slots.includes(focused);
    const act = this.whileOpen(this.actionOf(this.focusedName));
    super.onDoubleClick(fingers);
    if (isOwn) act();
  }

  override onSunPersonClick(button: Button): void {
    this.actionOf(button.name)();
  }

  override onSlideUp(fingers?: number): void {
    super.onSlideUp(fingers);
    this.goBack();
  }

  override onSlideEsc(fingers: number): void {
    super.onSlideEsc(fingers);
    this.goBack();
  }

  private fillItems(texts: Record<string, Texts | null>): void {
    for (const [name, text] of Object.entries(texts)) {
      this.reveal(name, text !== null);
      if (text !== null) this.write(name, text);
    }
  }

  private at(where: Place): Node | null {
    return typeof where === 'string' ? this.find(where) : where;
  }

  private get parts(): PanelParts<Row> {
    return this as PanelParts<Row>;
  }

  private goBack(): void {
    const { back } = this.parts;
    if (back === home) JumpManager.getInstance().JumpPanelByName(back);
    else if (typeof back === 'string') this.go(back);
    else back?.call(this);
  }

  /** What the item would do now; a panel that has closed by then no longer knows its rows. */
  private actionOf(name: string): () => void {
    const { actions, onRow } = this.parts;
    const row = this.focusedRow;
    return row === undefined ? () => actions?.[name]?.() : () => onRow?.call(this, row);
  }

  // Called by the panel manager

  /** Comes before every `argsPanelData`. */
  beginOpening(): void {
    this.endOpening();
    this.openTopMenu = true;
    this.openReturnMenu = true;
  }

  /** Comes after every closing: nothing of this opening goes on. */
  clearItems(): void {
    this.endOpening();
    RedPointManager.getInstance()._unregistRedPoint(this);
    this.stopTouch();
    this.ttstype = 0;
  }

  override onDestroy(): void {
    this.clearItems();
  }

  private endOpening(): void {
    this.opening++;
    for (const end of this.endings.splice(0)) end();
    this.list.clear();
  }
}

/** Whoever goes back here leaves everything else behind. */
const home = 'main/GameMainPanel';

function inWords(text: Text, values?: Values): string {
  return typeof text === 'number' ? getStringByTag(text, values) : text;
}

function tellReward(change: unknown): void {
  sendEvent('popupRewardItemPanel', change);
}
