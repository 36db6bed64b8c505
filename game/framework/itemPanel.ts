/**
 * What all panels are beneath: a list of items, one of which has the focus. Slides, fingers and keys move the
 * focus and each move is heard; players who see press the items' buttons.
 */
import { type Button, type Key, type Node, type Point, platform, type Touch } from '../../platform/platform';
import { AudioManager } from '../Manager/core/AudioManager';
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import type { Ended } from '../Manager/core/speech/speech';
import { UIManager } from '../Manager/core/UIManager';
import { moveFrame, spokenText } from './announcing';
import { FocusList, type Step } from './focusList';
import { GestureZone } from './gestureZone';
import { setUpButton, setUpTopButton } from './itemButtons';
import { keyCodes } from './keyCodes';
import { arrangeMenus, dimPageButtons, hideFrame, menusOf } from './panelMenus';
import type { MainGuidePage } from './shell/MainGuidePage';

declare module '../Manager/core/event' {
  interface EventData {
    /** A double tap on an item, which may belong to one of the shared menus. */
    touchTopMenu: Node | undefined;
    /** A click on the button of an item. */
    onSunPersonClick: Button;
  }
}

const keyHooks: Record<
  number,
  'onDoubleClick' | 'onSlideEsc' | 'onSlideLeft' | 'onSlideUp' | 'onSlideRight' | 'onSlideDown' | undefined
> = {
  [keyCodes.enter]: 'onDoubleClick',
  [keyCodes.escape]: 'onSlideEsc',
  [keyCodes.left]: 'onSlideLeft',
  [keyCodes.up]: 'onSlideUp',
  [keyCodes.right]: 'onSlideRight',
  [keyCodes.down]: 'onSlideDown',
};

/** The panel that took the last click. */
let clicked: unknown;

export abstract class ItemPanel<Row> extends GestureZone {
  /** A dab and then an exploring finger choose nothing. On a phone these are some 14 mm, and 7 if it is held upright. */
  override _widestDoubleTap = 150;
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
  /** True where a press may cost something: a double click that began on another panel chooses nothing. */
  protected isCostly = false;
  readonly list = new FocusList<Row>();

  override onLoad(): void {
    this.node.width = 1920;
    this.node.height = 1080;
    const audio = AudioManager.getInstance();
    audio.registerGameObject(audio.getUIEffect4(), 'UIMusic');
    platform.view.takeKeys();
  }

  /** Sighted players use buttons in place of gestures. */
  startTouch(): void {
    if (isBlind()) this.takeTouches();
  }

  /** The frame around the focused item. Who sees needs it only while he plays by keys. */
  get rangeNode(): Node | null {
    return isBlind() || platform.lastInput === 'keys' ? menusOf(this.node).frame : null;
  }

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

  get selectPage(): number {
    return this.list.selectPage;
  }

  get pageInfoList(): readonly Row[] {
    return this.list.rows ?? [];
  }

  /** Empty when nothing has the focus. */
  get focusedName(): string {
    return this.list.focused?.name ?? '';
  }

  /** None while the focus is on the top bar or the return item. */
  get focusedRow(): Row | undefined {
    return this.list.rows?.[this.list.focusedRow];
  }

  /** A panel beneath another one keeps quiet, and leaves the shared menus alone. */
  get isCovered(): boolean {
    return UIManager.getInstance().isCovered(this.node);
  }

  /** Gathers the items: the active children of "Layout", and those of the menus that this opening shows. */
  initItemList(): void {
    const { top, back } = menusOf(this.node);
    const topItems = (this.openTopMenu && top?.touchList) || [];
    const returnItem = (this.openReturnMenu && back?.touchList?.[0]) || null;
    this.list.gather(this.ownItems, topItems, returnItem);
    this.showMenus();
    this.setUpButtons();
    for (const item of topItems) setUpTopButton(item);
    this.callGuide();
  }

  /** Some of the panel's own items have been shown or hidden. Nothing is said unless the focus had to move. */
  protected changeItems(): void {
    const { focused } = this.list;
    // The slots of a list come and go with its rows.
    if (!this.list.rows) this.list.changeSlots(this.ownItems);
    this.setUpButtons();
    if (this.list.focused !== focused) this.selectItem();
  }

  /** The same with other rows in the places of the old ones: who stands on another one now hears it. */
  protected changeRows(rows: readonly Row[]): void {
    const standsOn = () => (this.focusedRow as { id?: number } | undefined)?.id ?? this.list.focusedRow;
    const before = standsOn();
    this.list.changeRows(rows);
    this.showMenus();
    this.showItemlistPage();
    if (standsOn() !== before) this.selectItem();
  }

  /** Leaves nothing to see or walk through until something is shown: for lists that are still to come, or empty. */
  hideItems(): void {
    this.list.rows = [];
    this.list.gather(this.node.find('Layout')?.children ?? [], [], null);
    for (const slot of this.slots) slot.active = false;
    hideFrame(this.node);
  }

  /** Frames the focused item and reads it out; `ended` is called once that is over. */
  selectItem(ended?: Ended): void {
    if (this.items.length === 0 || this.isCovered) return;
    dimPageButtons(this.node, this.list);
    this.showFrame();
    const item = this.list.focused;
    if (this.ttstype === 0) GlobalTTSManager.TTSSpeak(item?.name ? spokenText(item) : '', ended);
  }

  private showFrame(): void {
    const item = this.list.focused;
    if (this.rangeNode && item?.name) moveFrame(this.rangeNode, item);
    else hideFrame(this.node);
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

  /** For a player who comes back: also what the guide has sent him to do. */
  readAgain(): void {
    this.guide?.sayAgain();
    this.selectPanel();
  }

  /** Puts the rows of the present page into the slots. */
  abstract showItemlistPage(): void;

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

  override explore(at: Point): void {
    if (this.list.focusAt(at)) this.tellStep('moved');
    else this.showFrame();
  }

  override onSingleClick(_fingers: number, touch: Touch): void {
    this.explore(touch.at);
  }

  /** Hands the focused item to the shared menus and the guide, for it may be theirs. */
  override onDoubleClick(_fingers: number): void {
    const audio = AudioManager.getInstance();
    if (this.list.inTopBar) audio.doubleLeftClickSoundEffect();
    else if (!this.isonDoubleClickAudio) audio.doubleRightClickSoundEffect();
    sendEvent('touchTopMenu', this.list.focused);
    UIManager.getInstance().setAudioStauts(1);
  }

  /** A sighted player's click on an item; the button bears the item's name. */
  onSunPersonClick(_button: Button): void {}

  override onSlideUp(_fingers?: number): void {
    UIManager.getInstance().setAudioStauts(0);
  }

  override onSlideLeft(_fingers: number): void {
    this.selectLeftItem();
  }

  override onSlideRight(_fingers: number): void {
    this.selectRightItem();
  }

  /** The Escape key. */
  onSlideEsc(_fingers: number): void {
    UIManager.getInstance().setAudioStauts(0);
  }

  /** Any key without a meaning of its own. */
  onSlideTouch(_keyCode: number): void {}

  keyDown1({ keyCode }: Key): void {
    const hook = keyHooks[keyCode];
    if (hook) this[hook](1);
    else if (keyCode !== keyCodes.f12) this.onSlideTouch(keyCode);
  }

  /** A pop-up over this panel has closed. */
  onPopupPageClose(): void {
    this.showMenus();
    this.callGuide();
    this.selectPanel();
  }

  /** The same without a word: what it would say now is about to be out of date. */
  onQuestionAnswered(): void {
    this.showMenus();
    this.showFrame();
  }

  private callGuide(): void {
    if (!this.isCovered) this.guide?.initPanel(this);
  }

  private get guide(): MainGuidePage | null | undefined {
    return menusOf(this.node).guide?.component<MainGuidePage>('MainGuidePage');
  }

  private get ownItems(): readonly Node[] {
    return this.node.find('Layout')?.children.filter((item) => item.active) ?? [];
  }

  /** Shows what this panel wants of the menus. */
  private showMenus(): void {
    if (this.isCovered) return;
    const pages = !isBlind() && this.pageInfoList.length > 0;
    arrangeMenus(this.node, { top: this.openTopMenu, back: this.openReturnMenu, pages });
    dimPageButtons(this.node, this.list);
  }

  private setUpButtons(): void {
    for (const item of this.slots) {
      setUpButton(item, this, this.clickItem);
      if (!isBlind()) GlobalTTSManager.setLabelsOpacity(item, this.uidisable ? 255 : 0);
    }
  }

  private clickItem(button: Button): void {
    if (this.isCostly && clicked !== this && button.isPressedAgain) return;
    clicked = this;
    hideFrame(this.node);
    if (button.node.parent) this.list.focus(button.node.parent);
    UIManager.getInstance().setAudioStauts(1);
    this.onSunPersonClick(button);
    sendEvent('onSunPersonClick', button);
  }

  /** Lets him hear where a slide, a key or his finger has led. */
  protected tellStep(step: Step): void {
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

function isBlind(): boolean {
  return globalData.GlobalData_TouchExplor;
}
