/**
 * The class behind every panel. A panel is a list that is walked by slides and keys while a voice reads it;
 * its items are the children of its node "Layout". To write one:
 *
 *   export class MailListPanel extends touch<MAIL_INFO> {
 *     argsPanelData() {                                       // at every opening, with what the opener passed on
 *       this.hear(1002, this.refresh);                        // until the panel closes
 *       this.showRows(mailModel.mails, (mail) => mail.title); // or this.show({ itemName: textTag })
 *     }
 *     refresh() { ... }
 *     onRow(mail: MAIL_INFO) { this.go('mail/MailDetailPanel', mail); }
 *     actions = { claimAll: () => mailHandler.claimAll() };   // what the items without a row do
 *     back = 'message/MessagePanel';
 *   }
 *
 * Double tap, Enter and a sighted player's click all end in `actions` or `onRow`. Whatever is more than this
 * overrides a gesture's hook, `onSlideDown` for instance, and calls `super` for what all panels do.
 */
import {
  type Button,
  Component,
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
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { getStringByTag } from '../texts/stringGet';
import { FocusList, type Step } from './focusList';
import { Gestures } from './gestures';

/** What a panel supplies itself, each where it needs it. */
export interface PanelParts<Row> {
  /** Called at every opening with what the opener passed on. */
  argsPanelData?(data: unknown): void;
  /** What the items do, by name. */
  actions?: Record<string, () => void>;
  /** What a row of a list does. */
  onRow?(row: Row): void;
  /** The path of the panel to which the back gesture leads, or a method that finds the way. */
  back?: string | (() => void);
  /** Called once when an opening ends; the base has its own cleaning up. */
  close?(): void;
}

/** A number is a text tag, a text stands as it is. */
export type Text = string | number;
/** For an item's "Label", or for several of its labels by name. */
export type Texts = Text | Record<string, Text>;

export class touch<Row = unknown> extends Component {
  _enableDoubleClicked = true;
  _waitDoubleClickedTime = 0.2;
  _longPressWaitTime = 0.25;
  _doublelongPressWaitTime = 0.25;
  _longPressMoveLength = 200;

  /** Whether steps and repeated announcements count; `show` and `showRows` set it. */
  isOnSlideUp = false;
  /** Whether the top bar is shown; true at every opening until the panel says otherwise. */
  openTopMenu = true;
  /** The same for the return item. */
  openReturnMenu = true;
  /** 0: focus changes are spoken. */
  ttstype = 0;
  /** True: the panel has a sound of its own for the double tap. */
  isonDoubleClickAudio = false;
  /** Whether sighted players see the items' labels. */
  uidisable = true;
  rangeNode: Node | null = null;

  readonly list = new FocusList<Row>();
  private readonly gestures = new Gestures(this, () => platform.clock.now());
  private readonly heard: [name: string | number, method: Handler][] = [];
  private opening = 0;
  private bindRow: ((row: Row, slot: Node) => Texts | undefined) | null = null;

  // Showing

  /** Writes the items' texts by item name, gathers the items, and speaks the focused one. */
  show(texts: Record<string, Texts> = {}, focus = 0): void {
    for (const [name, text] of Object.entries(texts)) {
      const item = this.node.find(`Layout/${name}`) ?? this.node.find(name);
      if (item) this.write(item, text);
    }
    this.pageInfoList = [];
    this.initItemList();
    this.selectIdx = focus;
    this.isOnSlideUp = true;
    this.selectItem();
  }

  /** Shows a list of any length in the panel's items; `fill` says what stands in an item for a row. */
  showRows(rows: readonly Row[], fill: (row: Row, slot: Node) => Texts | undefined): void {
    for (const slot of this.slots) slot.active = true;
    this.bindRow = fill;
    this.pageInfoList = [...rows];
    this.initItemList();
    this.selectIdx = 0;
    this.selectPage = 0;
    this.isOnSlideUp = true;
    this.selectItemPage();
  }

  /** Puts texts into a node's labels. */
  write(node: Node, texts: Texts): void {
    const labels = typeof texts === 'object' ? texts : { Label: texts };
    for (const [name, text] of Object.entries(labels)) {
      const label = node.find(name)?.component(Label);
      if (label) label.text = typeof text === 'number' ? getStringByTag(text) : text;
    }
  }

  // Going elsewhere

  /** Closes this panel and opens another; this one keeps its state for its next opening. */
  go(path: string, data?: unknown): void {
    UIManager.getInstance().closeOpenPanel(this.node.name, path, data);
  }

  /** Like `go`, for a panel that won't be needed again soon. */
  leave(path: string, data?: unknown): void {
    UIManager.getInstance().closeOpenPanel(this.node.name, path, data, true);
  }

  /** Says something, and opens the next panel when it has been heard. */
  speakThenGo(text: Text, path: string, data?: unknown): void {
    const words = typeof text === 'number' ? getStringByTag(text) : text;
    GlobalTTSManager.TTSShowTipsSpeak(
      words,
      false,
      this.whileOpen(() => this.go(path, data)),
    );
  }

  // While the panel is open

  /** Subscribes a method of this panel to an event until the panel closes. */
  hear<Data>(name: string | number, method: (data: Data) => void): void {
    registEvent(name, this, method);
    this.heard.push([name, method]);
  }

  /** A callback that counts only as long as this opening lasts. */
  whileOpen<Given extends unknown[]>(callback: (...given: Given) => void): (...given: Given) => void {
    const opening = this.opening;
    return (...given) => {
      if (opening === this.opening && this.node.isValid) callback(...given);
    };
  }

  // Items and focus

  get items(): Node[] {
    return this.list.items;
  }
  set items(items: Node[]) {
    this.list.gather(items, [], null);
  }
  get selectIdx(): number {
    return this.list.selectIdx;
  }
  set selectIdx(index: number) {
    this.list.selectIdx = index;
  }
  get selectPage(): number {
    return this.list.selectPage;
  }
  set selectPage(page: number) {
    this.list.selectPage = page;
  }
  get pageInfoList(): Row[] {
    return this.list.rows;
  }
  set pageInfoList(rows: Row[]) {
    this.list.rows = rows;
    this.list.total = rows.length;
  }
  get total(): number {
    return this.list.total;
  }
  set total(total: number) {
    this.list.total = total;
  }

  /** The panel's own items, the return item not among them. */
  get slots(): readonly Node[] {
    return this.list.slots;
  }
  /** Empty when nothing has the focus. */
  get focusedName(): string {
    return this.list.focused?.name ?? '';
  }
  /** The row that has the focus; none on the top bar or the return item. */
  get focusedRow(): Row | undefined {
    return this.list.rows[this.list.row];
  }

  /** Takes the active children of "Layout" as items and shows the menus that the panel wants. */
  initItemList(): void {
    const menus = JumpManager.getInstance();
    const topMenu = menus.getTopMenu();
    const returnMenu = menus.getReturnMenu();
    if (topMenu) topMenu.active = this.openTopMenu;
    if (returnMenu) returnMenu.active = this.openReturnMenu;
    this.list.gather(
      this.node.find('Layout')?.children.filter((item) => item.active) ?? [],
      (this.openTopMenu && topMenu?.touchList) || [],
      (this.openReturnMenu && returnMenu?.touchList?.[0]) || null,
    );
    if (globalData.GlobalData_TouchExplor) this.rangeNode = menus.getRangeNode();
  }

  /** Frames and speaks the focused item. */
  selectItem(): void {
    if (!this.items.length) return;
    const item = this.list.focused;
    if (item?.name && this.rangeNode) frame(this.rangeNode, item);
    if (this.ttstype === 0) GlobalTTSManager.TTSSpeak(item?.name ? spokenText(item) : '');
  }

  selectLeftItem(): void {
    if (this.isOnSlideUp && this.items.length) this.announceStep(this.list.stepLeft());
  }

  selectRightItem(): void {
    if (this.isOnSlideUp && this.items.length) this.announceStep(this.list.stepRight(this.openTopMenu));
  }

  /** Fills the items with the rows of the present page and speaks the focused one. */
  selectItemPage(): void {
    this.list.takePageChange();
    this.showItemlistPage();
    this.selectItem();
  }

  /** Speaks the focused item again, for instance when a pop-up has closed. */
  selectPanel(): void {
    if (!this.isOnSlideUp) return;
    if (this.list.paged) this.selectItemPage();
    else this.selectItem();
  }

  selectNextPage(): void {
    this.turnPage(1);
  }

  selectLastPage(): void {
    this.turnPage(-1);
  }

  /** Puts the rows of the present page into the slots and hides the slots that stay empty. */
  showItemlistPage(): void {
    for (const [place, slot] of this.slots.entries()) {
      const row = this.list.rows[this.selectPage * this.slots.length + place];
      slot.active = row !== undefined;
      const texts = row !== undefined && this.bindRow?.(row, slot);
      if (texts) this.write(slot, texts);
    }
  }

  /** Focuses what lies under the finger. */
  explore(at: Point): void {
    if (!this.list.focusAt(at)) return;
    this.selectCue();
    this.selectItem();
  }

  // Life

  override onLoad(): void {
    this.node.width = 1920;
    this.node.height = 1080;
    const audio = AudioManager.getInstance();
    audio.registerGameObject(audio.getUIEffect4(), 'UIMusic');
    this.startTouch();
  }

  /** Called by the panel manager after every `argsPanelData`. */
  registerKeyboard(_name: string): void {
    this.startTouch();
    registEvent('keyDown1', this, this.keyDown1);
    registEvent('keyUp1', this, this.keyUp1);
    registEvent('returnPanel', this, this.goBack);
    registEvent('selectPanel', this, this.onPopupPageClose);
    registEvent('onPrePageBtn', this, this.selectLastPage);
    registEvent('onNextPageBtn', this, this.selectNextPage);
  }

  /** Ends an opening: the panel forgets its items and hears nothing more. */
  clearItems(): void {
    this.opening++;
    for (const [name, method] of this.heard.splice(0)) unregistEvent(name, this, method);
    for (const name of [
      'keyDown1',
      'keyUp1',
      'returnPanel',
      'selectPanel',
      'onPrePageBtn',
      'onNextPageBtn',
    ]) {
      unregistEvent(name, this);
    }
    this.stopTouch();
    this.list.clear();
    this.ttstype = 0;
  }

  override onDestroy(): void {
    this.clearItems();
  }

  /** Players who see use buttons in place of gestures. */
  startTouch(): void {
    if (globalData.GlobalData_TouchExplor) this.takeTouches();
  }

  /** Takes gestures in either mode, as the battle zones do. */
  takeTouches(): void {
    const { touch } = this.node;
    touch.on('start', this, this.onTouchStart);
    touch.on('move', this, this.onTouchMove);
    touch.on('end', this, this.onTouchEnd);
    touch.on('cancel', this, this.onTouchCancel);
  }

  stopTouch(): void {
    for (const kind of ['start', 'move', 'end', 'cancel']) this.node.touch.off(kind, this);
    this.gestures.reset();
  }

  onTouchStart(touch: Touch): void {
    touch.stop();
    this.gestures.start(touch);
  }
  onTouchMove(touch: Touch): void {
    touch.stop();
    this.gestures.move(touch);
  }
  onTouchEnd(touch: Touch): void {
    touch.stop();
    this.gestures.end(touch);
  }
  onTouchCancel(touch: Touch): void {
    touch.stop();
    this.gestures.cancel(touch);
  }

  // What gestures and keys do

  onSingleClick(_fingers: number, touch: Touch): void {
    this.explore(touch.at);
  }

  onDoubleClick(_fingers: number): void {
    const item = this.list.focused;
    const row = this.focusedRow;
    const audio = AudioManager.getInstance();
    if (this.list.inTopBar) audio.doubleLeftClickSoundEffect();
    else if (!this.isonDoubleClickAudio) audio.doubleRightClickSoundEffect();
    const act = this.whileOpen(() => this.act(item?.name ?? '', row));
    const own = item !== undefined && this.slots.includes(item);
    sendEvent('touchTopMenu', item);
    UIManager.getInstance().setAudioStauts(1);
    if (own) act();
  }

  onSunPersonClick(button: Button): void {
    this.act(button.name, this.focusedRow);
  }

  /** Back. */
  onSlideUp(_fingers?: number): void {
    UIManager.getInstance().setAudioStauts(0);
    this.followBack();
  }
  onSlideDown(_fingers: number): void {}
  onSlideLeft(_fingers: number): void {
    this.selectLeftItem();
  }
  onSlideRight(_fingers: number): void {
    this.selectRightItem();
  }
  onSlideEsc(_fingers: number): void {
    this.followBack();
  }
  /** Any key that has no meaning of its own. */
  onSlideTouch(_keyCode: number): void {}
  /** A path with corners calls the method of its name, `onGestureUpDown` for instance. */
  onGesture(name: string): void {
    (this as unknown as Record<string, ((fingers: number) => void) | undefined>)[name]?.(1);
  }
  onPressHoldStart(_fingers: number): void {}
  onPressHoldMove(_fingers: number, _touch: Touch): void {}
  onPressHoldEnd(_fingers: number, _touch: Touch): void {}
  onPressHoldCancel(_fingers: number): void {}
  onDoublePressHoldStart(_fingers: number): void {}
  onDoublePressHoldMove(_fingers: number, _touch: Touch): void {}
  onDoublePressHoldEnd(_fingers: number, _touch: Touch): void {}
  onPopupPageClose(): void {
    this.selectPanel();
  }

  keyDown1({ keyCode }: Key): void {
    const key = keys[keyCode];
    if (key) this[key](1);
    else if (keyCode !== 123) this.onSlideTouch(keyCode);
  }
  keyUp1(_key: Key): void {}

  private goBack(): void {
    this.onSlideUp();
  }

  private followBack(): void {
    const { back } = this as PanelParts<Row>;
    if (typeof back === 'string') this.go(back);
    else back?.call(this);
  }

  private act(name: string, row: Row | undefined): void {
    const panel = this as PanelParts<Row>;
    if (row !== undefined) panel.onRow?.(row);
    else panel.actions?.[name]?.();
  }

  private announceStep(step: Step): void {
    if (step === 'moved') this.selectCue();
    else if (step === 'stopped') AudioManager.getInstance().stopSoundEffect();
    if (this.list.takePageChange()) this.showItemlistPage();
    this.selectItem();
  }

  private turnPage(by: 1 | -1): void {
    if (!this.items.length) return;
    if (this.list.turnPage(by)) this.selectItemPage();
    AudioManager.getInstance().focusRightSoundEffect();
  }

  private selectCue(): void {
    const audio = AudioManager.getInstance();
    if (this.list.inTopBar) audio.focusLeftSoundEffect();
    else audio.focusRightSoundEffect();
  }
}

const keys: Record<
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

/** All that the labels of an item say, with the note of a red dot on one of them. */
function spokenText(item: Node): string {
  const labels = item.children.filter((child) => child.name.includes('Label'));
  const text = labels
    .map((label) => (label.name.includes('status0') ? '' : (label.component(Label)?.text ?? '')))
    .join(', \n');
  const dot = item.children.filter((child) => child.haveRedPoint).at(-1);
  if (!dot?.TTSString) return text;
  return dot.TTSPlayType === 1 ? dot.TTSString + text : `${text},${dot.TTSString}`;
}

function frame(range: Node, item: Node): void {
  range.active = true;
  range.width = item.width * item.scaleX;
  range.height = item.height * item.scaleY;
  range.x = item.x;
  range.y = item.y;
}
