/**
 * What a panel shows: texts, pictures and red dots in its items, which are either a fixed set or the places
 * through which a longer list is shown. Most panels fill all their items in one call.
 */
import { type Node, platform, Sprite } from '../../platform/platform';
import * as commonUtils from '../Manager/core/commonUtils';
import { RedPointManager } from '../Manager/core/RedPointManager';
import type { Values } from '../texts/placeholders';
import { getStringByTag } from '../texts/stringGet';
import { ItemPanel } from './itemPanel';

/** A number is a text tag; a text stands as it is. */
export type Text = string | number;
/** What stands in an item's "Label", or in several of its labels by name. */
export type Texts = Text | Record<string, Text>;
/** An item, or anything else on the panel: by name, or itself. Where there is none, nothing happens. */
export type Place = string | Node | null;

export abstract class FilledPanel<Row> extends ItemPanel<Row> {
  private fill: (row: Row, slot: Node) => Texts | undefined = () => undefined;
  /** What was asked for last: a page may be turned while its pictures still load. */
  private readonly painting = new WeakMap<Sprite, string>();

  /** Writes the items' texts by item name, null hiding one, and reads the focused item out. */
  show(texts: Record<string, Texts | null> = {}, focus = ''): void {
    this.fillItems(texts);
    this.list.rows = null;
    this.initItemList();
    const place = this.items.findIndex((item) => item.name === focus);
    this.list.selectIdx = Math.max(0, place);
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

  /** Changes texts, and which items there are, while the player goes on: nothing is said, and the focus stays. */
  refresh(texts: Record<string, Texts | null>): void {
    this.fillItems(texts);
    this.changeItems();
  }

  /** The same for a list: other rows in the places of the old ones. */
  refreshRows(rows: readonly Row[]): void {
    if (this.items.length === 0 && rows.length > 0) this.showRows(rows, this.fill);
    else this.changeRows(rows);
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
    const node = this.at(where);
    const labels = typeof texts === 'object' ? texts : { Label: texts };
    for (const [name, text] of Object.entries(labels)) commonUtils.writeLabel(node, name, inWords(text));
  }

  /** Shows a picture, "<atlas>#<frame>", as soon as it has loaded; an empty name takes it away. */
  async paint(where: Place, picture: string): Promise<void> {
    const sprite = this.at(where)?.component(Sprite);
    if (!sprite) return;
    this.painting.set(sprite, picture);
    const frame = picture ? await platform.assets.frame(picture) : null;
    if (this.painting.get(sprite) === picture) sprite.frame = frame;
  }

  /** Shows an item or anything else on the panel, or hides it. */
  reveal(where: Place, isShown: boolean): void {
    const node = this.at(where);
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

  private fillItems(texts: Record<string, Texts | null>): void {
    for (const [name, text] of Object.entries(texts)) {
      this.reveal(name, text !== null);
      if (text !== null) this.write(name, text);
    }
  }

  private at(where: Place): Node | null {
    return typeof where === 'string' ? this.find(where) : where;
  }
}

export function inWords(text: Text, values?: Values): string {
  return typeof text === 'number' ? getStringByTag(text, values) : text;
}
