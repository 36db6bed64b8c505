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
import {
  type Button,
  type Handler,
  type Key,
  Label,
  type Node,
  type Point,
  platform,
  type Touch,
} from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { registEvent, sendEvent, unregistEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { JumpManager } from '../Manager/core/JumpManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { moveFrame, spokenText } from './announcing';
import { FocusList, type Step } from './focusList';
import { GestureZone } from './gestureZone';
import { setUpButton, setUpTopButton } from './itemButtons';
import type { MainGuidePage } from './shell/MainGuidePage';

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

export abstract class touch<Row = unknown> extends GestureZone {
  /** Whether this opening shows the shared top bar, and the return item. */
  openTopMenu = true;
  openReturnMenu = true;
  /** False while a panel isn't ready: steps do nothing. Showing something makes it ready. */
  isOnSlideUp = false;
  /** Anything but 0 keeps the panel from speaking, while the guide does. */
  ttstype = 0;
  /** True: a double tap makes no sound but the panel's own. */
  isonDoubleClickAudio = false;
  /** False: sighted players don't see the labels, only the buttons. */
  uidisable = true;
  /** The frame around the focused item. */
  rangeNode: Node | null = null;

  /** The items, the pages and the focus. */
  readonly list = new FocusList<Row>();
  private fill: (row: Row, slot: Node) => Texts | undefined = () => undefined;
  private opening = 0;
  private readonly heard: [name: string | number, method: Handler][] = [];

  // Showing

  /** Writes the items' texts by item name, null hiding one, and reads the focused item out. */
  show(texts: Record<string, Texts | null> = {}, focus = ''): void {
    for (const [name, text] of Object.entries(texts)) {
      const item = this.find(name);
      if (item) item.active = text !== null;
      if (text !== null) this.write(name, text);
    }
    this.list.rows = null;
    this.initItemList();
    this.selectIdx = Math.max(
      0,
      this.items.findIndex((item) => item.name === focus),
    );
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

  /** Leaves nothing to see or walk through until something is shown: for lists that are still to come, or empty. */
  hideItems(): void {
    this.list.rows = [];
    this.list.gather(this.node.find('Layout')?.children ?? [], [], null);
    for (const slot of this.slots) slot.active = false;
    setActive(JumpManager.getInstance().getRangeNode(), false);
  }

  /** Puts texts into the labels of an item, or of anything else on the panel, without a word. */
  write(where: string | Node, texts: Texts): void {
    const node = typeof where === 'string' ? this.find(where) : where;
    const labels = typeof texts === 'object' ? texts : { Label: texts };
    for (const [name, text] of Object.entries(labels)) {
      const label = node?.find(name)?.component(Label);
      if (label) label.text = inWords(text);
    }
  }

  /** Shows a short note and speaks it, also over the next panel. */
  tell(text: Text, values?: Values): void {
    GlobalTTSManager.TTSShowTipsSpeak(inWords(text, values));
  }

  /** As long as the panel is open, whatever the player receives is told to him. */
  tellRewards(): void {
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, tellReward);
  }

  /** An item by name, or something else on the panel. */
  find(name: string): Node | null {
    return this.node.find(`Layout/${name}`) ?? this.node.find(name);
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

  /** Takes a pop-up away, and the panel below reads its focused item again. */
  dismiss(): void {
    const panels = UIManager.getInstance();
    panels.setAudioStauts(0);
    panels.closeRemovePanel(this.node.name);
    sendEvent('selectPanel');
  }

  // As long as the panel is open

  hear<Data>(name: string | number, method: (data: Data) => void): void {
    registEvent(name, this, method);
    this.heard.push([name, method]);
  }

  /** For answers that come later: they count only if this opening hasn't ended by then. */
  whileOpen<Given extends unknown[]>(callback: (...given: Given) => void): (...given: Given) => void {
    const { opening } = this;
    return (...given) => {
      if (opening === this.opening) callback(...given);
    };
  }

  // Items and focus

  get items(): readonly Node[] {
    return this.list.items;
  }

  /** The panel's own items, without the return item. */
  get slots(): readonly Node[] {
    return this.list.slots;
  }

  get selectIdx(): number {
    return this.list.selectIdx;
  }

  set selectIdx(place: number) {
    this.list.selectIdx = place;
  }

  get selectPage(): number {
    return this.list.selectPage;
  }

  set selectPage(page: number) {
    this.list.selectPage = page;
  }

  get pageInfoList(): readonly Row[] {
    return this.list.rows ?? [];
  }

  set pageInfoList(rows: readonly Row[]) {
    this.list.rows = rows.length > 0 ? rows : null;
  }

  /** Empty when nothing has the focus. */
  get focusedName(): string {
    return this.list.focused?.name ?? '';
  }

  /** None while the focus is on the top bar or the return item. */
  get focusedRow(): Row | undefined {
    return this.list.rows?.[this.list.focusedRow];
  }

  /** Gathers the items: the active children of "Layout", and those of the shared menus that this opening shows. */
  initItemList(): void {
    const menus = JumpManager.getInstance();
    const topItems = (this.openTopMenu && menus.getTopMenu()?.touchList) || [];
    const returnItem = (this.openReturnMenu && menus.getReturnMenu()?.touchList?.[0]) || null;
    const layout = this.node.find('Layout');
    this.list.gather(layout?.children.filter((item) => item.active) ?? [], topItems, returnItem);
    this.showMenus();
    for (const item of this.slots) {
      setUpButton(item, this, this.clickItem);
      if (!isBlind()) GlobalTTSManager.setLabelsOpacity(item, this.uidisable ? 255 : 0);
    }
    for (const item of topItems) setUpTopButton(item);
    menus.getGuidePage()?.component<MainGuidePage>('MainGuidePage')?.initPanel(this);
  }

  /** Frames the focused item and reads it out. */
  selectItem(): void {
    if (this.items.length === 0) return;
    const item = this.list.focused;
    if (item?.name && this.rangeNode) moveFrame(this.rangeNode, item);
    if (this.ttstype === 0) GlobalTTSManager.TTSSpeak(item?.name ? spokenText(item) : '');
  }

  selectLeftItem(): void {
    if (this.isOnSlideUp && this.items.length > 0) this.tellStep(this.list.stepLeft());
  }

  selectRightItem(): void {
    if (this.isOnSlideUp && this.items.length > 0) this.tellStep(this.list.stepRight());
  }

  selectNextPage(): void {
    this.turnPage(1);
  }

  selectLastPage(): void {
    this.turnPage(-1);
  }

  /** Fills the items with the rows of the present page and reads the focused one out. */
  selectItemPage(): void {
    this.list.takePageChange();
    this.showItemlistPage();
    this.selectItem();
  }

  /** Reads the focused item out again. */
  selectPanel(): void {
    if (!this.isOnSlideUp) return;
    if (this.list.paged) this.selectItemPage();
    else this.selectItem();
  }

  /** Gives each slot its row of the present page, and hides those that stay empty. */
  showItemlistPage(): void {
    for (const [place, slot] of this.slots.entries()) {
      const row = this.pageInfoList[this.list.firstRow + place];
      slot.active = row !== undefined;
      const texts = row !== undefined && this.fill(row, slot);
      if (texts !== false && texts !== undefined) this.write(slot, texts);
    }
  }

  // Gestures and keys

  override explore(at: Point): void {
    if (!this.list.focusAt(at)) return;
    this.playSelect();
    this.selectItem();
  }

  override onSingleClick(_fingers: number, touch: Touch): void {
    this.explore(touch.at);
  }

  override onDoubleClick(_fingers: number): void {
    const { focused, inTopBar } = this.list;
    const isOwn = focused !== undefined && this.slots.includes(focused);
    const act = this.whileOpen(this.actionOf(this.focusedName));
    const audio = AudioManager.getInstance();
    if (inTopBar) audio.doubleLeftClickSoundEffect();
    else if (!this.isonDoubleClickAudio) audio.doubleRightClickSoundEffect();
    sendEvent('touchTopMenu', focused);
    UIManager.getInstance().setAudioStauts(1);
    if (isOwn) act();
  }

  /** A sighted player's click on an item; the button bears the item's name. */
  onSunPersonClick(button: Button): void {
    this.actionOf(button.name)();
  }

  override onSlideUp(_fingers?: number): void {
    UIManager.getInstance().setAudioStauts(0);
    this.goBack();
  }

  override onSlideLeft(_fingers: number): void {
    this.selectLeftItem();
  }

  override onSlideRight(_fingers: number): void {
    this.selectRightItem();
  }

  /** The Escape key leads back too. */
  onSlideEsc(_fingers: number): void {
    UIManager.getInstance().setAudioStauts(0);
    this.goBack();
  }

  /** Any key without a meaning of its own. */
  onSlideTouch(_keyCode: number): void {}

  keyDown1({ keyCode }: Key): void {
    const hook = keyHooks[keyCode];
    if (hook) this[hook](1);
    else if (keyCode !== f12) this.onSlideTouch(keyCode);
  }

  /** A pop-up over this panel has closed. */
  onPopupPageClose(): void {
    this.showMenus();
    this.selectPanel();
  }

  // Life, as the panel manager leads it

  override onLoad(): void {
    this.node.width = 1920;
    this.node.height = 1080;
    const audio = AudioManager.getInstance();
    audio.registerGameObject(audio.getUIEffect4(), 'UIMusic');
    platform.view.takeKeys();
    this.startTouch();
  }

  /** Comes before every `argsPanelData`. */
  beginOpening(): void {
    this.endOpening();
    this.openTopMenu = true;
    this.openReturnMenu = true;
  }

  /** Forgets the items and everything that lasts only as long as the panel is open. */
  clearItems(): void {
    this.endOpening();
    RedPointManager.getInstance()._unregistRedPoint(this);
    this.stopTouch();
    this.list.clear();
    this.ttstype = 0;
  }

  override onDestroy(): void {
    this.clearItems();
  }

  /** Sighted players use buttons in place of gestures. */
  startTouch(): void {
    if (isBlind()) this.takeTouches();
  }

  /** Shows what this panel wants of the shared menus. In battles there are none, and panels bring a frame along. */
  private showMenus(): void {
    const menus = JumpManager.getInstance();
    const frame = menus.getRangeNode() ?? this.node.find('MainRangeIcon');
    this.rangeNode = isBlind() ? frame : null;
    if (!isBlind()) setActive(frame, false);
    setActive(menus.getTopMenu(), this.openTopMenu);
    setActive(menus.getReturnMenu(), this.openReturnMenu);
    setActive(menus.getChagePage(), !isBlind() && this.list.paged);
  }

  private endOpening(): void {
    this.opening++;
    for (const [name, method] of this.heard.splice(0)) unregistEvent(name, this, method);
  }

  private get parts(): PanelParts<Row> {
    return this as PanelParts<Row>;
  }

  private goBack(): void {
    const { back } = this.parts;
    if (typeof back === 'string') this.go(back);
    else back?.call(this);
  }

  /** What the item would do now; a panel that has closed by then no longer knows its rows. */
  private actionOf(name: string): () => void {
    const { actions, onRow } = this.parts;
    const row = this.focusedRow;
    return row === undefined ? () => actions?.[name]?.() : () => onRow?.call(this, row);
  }

  private clickItem(button: Button): void {
    this.selectIdx = this.items.findIndex((item) => item.name === button.name);
    UIManager.getInstance().setAudioStauts(1);
    this.onSunPersonClick(button);
    sendEvent('onSunPersonClick', button);
  }

  private tellStep(step: Step): void {
    if (step === 'moved') this.playSelect();
    else if (step === 'stopped') AudioManager.getInstance().stopSoundEffect();
    if (this.list.takePageChange()) this.showItemlistPage();
    this.selectItem();
  }

  private turnPage(by: 1 | -1): void {
    if (this.items.length === 0) return;
    if (this.list.turnPage(by)) this.selectItemPage();
    AudioManager.getInstance().focusRightSoundEffect();
  }

  private playSelect(): void {
    const audio = AudioManager.getInstance();
    if (this.list.inTopBar) audio.focusLeftSoundEffect();
    else audio.focusRightSoundEffect();
  }
}

const f12 = 123;
const keyHooks: Record<
  number,
  'onDoubleClick' | 'onSlideEsc' | 'onSlideLeft' | 'onSlideUp' | 'onSlideRight' | 'onSlideDown' | undefined
> = {
  13: 'onDoubleClick',
  27: 'onSlideEsc',
  37: 'onSlideLeft',
  38: 'onSlideUp',
  39: 'onSlideRight',
  40: 'onSlideDown',
};

function inWords(text: Text, values?: Values): string {
  return typeof text === 'number' ? getStringByTag(text, values) : text;
}

function tellReward(change: unknown): void {
  sendEvent('popupRewardItemPanel', change);
}

function isBlind(): boolean {
  return globalData.GlobalData_TouchExplor;
}

function setActive(node: Node | null, active: boolean): void {
  if (node) node.active = active;
}
