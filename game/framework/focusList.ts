/**
 * What a player can walk through on a panel: its own items, one of them with the focus, the shared top bar,
 * and the return item at the end. A long list shows its rows a page at a time in the panel's items, the slots.
 */
import type { Node, Point } from '../../platform/platform';
import { clamp } from '../config/numbers';

/** What a step has come to. Past the last row of a panel without a top bar nothing sounds. */
export type Step = 'moved' | 'stopped' | 'silent';

export class FocusList<Row> {
  /** What steps move through: the panel's items with the return item, or the top bar's. */
  items: readonly Node[] = [];
  /** The place of the focus in `items`. */
  selectIdx = 0;
  selectPage = 0;
  /** What the slots show; null where the items stand for themselves. */
  rows: readonly Row[] | null = null;
  /** The panel's own items. */
  slots: readonly Node[] = [];
  topItems: readonly Node[] = [];
  inTopBar = false;
  private returnItem: Node | null = null;
  /** The page whose rows stand in the slots. */
  private shownPage = -1;

  /** Begins with the panel's own items. The focus keeps its place, for the panel says where it belongs. */
  gather(slots: readonly Node[], topItems: readonly Node[], returnItem: Node | null): void {
    this.slots = slots;
    this.topItems = topItems;
    this.returnItem = returnItem;
    this.inTopBar = false;
    this.shownPage = -1;
    this.items = this.ownItems;
  }

  /** Some of the panel's items have come or gone: the focus stays with its item, or goes to the next one. */
  changeSlots(slots: readonly Node[]): void {
    const { focused } = this;
    this.slots = slots;
    if (this.inTopBar) return;
    this.items = this.ownItems;
    const place = focused ? this.items.indexOf(focused) : -1;
    this.selectIdx = place >= 0 ? place : clamp(this.selectIdx, 0, this.items.length - 1);
  }

  /** There are other rows: the focus keeps its place among them, and goes to the first where there were none. */
  changeRows(rows: readonly Row[]): void {
    const row = this.focusedRow;
    const wasEmpty = this.rowCount === 0;
    this.rows = rows;
    this.selectPage = Math.min(this.selectPage, this.pageOf(rows.length - 1));
    if (this.inTopBar) return;
    if (rows.length === 0) this.changeSlots(this.slots);
    else if (wasEmpty) this.stepToRow(0);
    else if (row >= 0) this.focusRow(row);
  }

  clear(): void {
    for (const slot of this.slots) slot.active = true;
    this.items = [];
    this.slots = [];
    this.rows = null;
    this.selectIdx = 0;
    this.selectPage = 0;
    this.inTopBar = false;
  }

  get focused(): Node | undefined {
    return this.items[this.selectIdx];
  }

  get paged(): boolean {
    return this.rowCount > 0 && !this.inTopBar;
  }

  /** The number of the focused row; -1 when something else has the focus. */
  get focusedRow(): number {
    return this.paged && !this.onReturn ? this.firstRow + this.selectIdx : -1;
  }

  /** The first row of the page. */
  get firstRow(): number {
    return this.selectPage * this.slots.length;
  }

  focusRow(row: number): void {
    const place = clamp(row, 0, this.rowCount - 1);
    this.selectPage = this.pageOf(place);
    this.selectIdx = place - this.firstRow;
  }

  /** True once after each change of page: the slots then need other rows. */
  takePageChange(): boolean {
    const changed = this.paged && this.selectPage !== this.shownPage;
    if (changed) this.shownPage = this.selectPage;
    return changed;
  }

  stepLeft(): Step {
    if (!this.paged) return this.stepTo(this.selectIdx - 1);
    const row = this.onReturn ? this.firstRow + this.rowsHere : this.focusedRow;
    return this.stepToRow(row - 1);
  }

  /** In a paged list the return item follows the last row, but only where there is a top bar. */
  stepRight(): Step {
    if (!this.paged) return this.stepTo(this.selectIdx + 1);
    const hasTopBar = this.topItems.length > 0;
    if (this.onReturn) return hasTopBar ? 'stopped' : this.stepToRow(this.firstRow + this.rowsHere);
    if (this.focusedRow < this.rowCount - 1) return this.stepToRow(this.focusedRow + 1);
    if (!hasTopBar || !this.returnItem) return 'silent';
    this.focusReturn(this.returnItem);
    return 'stopped';
  }

  hasPage(by: 1 | -1): boolean {
    const row = this.firstRow + by * this.slots.length;
    return row >= 0 && row < this.rowCount;
  }

  /** From the top bar, too: who sees presses the page buttons wherever the focus is. */
  turnPage(by: 1 | -1): boolean {
    return this.stepToRow(this.firstRow + by * this.slots.length) === 'moved';
  }

  /** Focuses the item at a point of the screen; false when there is none or it has the focus already. */
  focusAt(point: Point): boolean {
    if (!this.focused) return false;
    const isThere = (item: Node) => item.active && item.name !== '' && covers(item, point);
    const own = this.slots.find(isThere);
    const top = own ? undefined : this.topItems.find(isThere);
    const found = own ?? top ?? [this.returnItem].find((item) => item && isThere(item));
    if (!found || found === this.focused) return false;
    this.focus(found);
    return true;
  }

  /** Steps then move through the group to which it belongs. */
  focus(item: Node): void {
    this.inTopBar = this.topItems.includes(item);
    this.items = this.inTopBar ? this.topItems : this.ownItems;
    if (this.paged && item === this.returnItem) this.focusReturn(item);
    else this.selectIdx = this.items.indexOf(item);
  }

  /** While there are rows, the return item comes in only when it gets the focus. */
  private get ownItems(): readonly Node[] {
    if (this.rowCount > 0) return this.slots;
    const items = this.rows ? [] : this.slots;
    return this.returnItem ? [...items, this.returnItem] : items;
  }

  private get rowCount(): number {
    return this.rows?.length ?? 0;
  }

  private get onReturn(): boolean {
    return this.focused !== undefined && this.focused === this.returnItem;
  }

  /** The last page may hold fewer rows than slots. */
  private get rowsHere(): number {
    return Math.min(this.slots.length, this.rowCount - this.firstRow);
  }

  private pageOf(row: number): number {
    return Math.floor(Math.max(0, row) / this.slots.length) || 0;
  }

  private stepTo(place: number): Step {
    if (place < 0 || place >= this.items.length) return 'stopped';
    this.selectIdx = place;
    return 'moved';
  }

  private stepToRow(row: number): Step {
    if (row < 0 || row >= this.rowCount) return 'stopped';
    this.inTopBar = false;
    this.items = this.slots;
    this.focusRow(row);
    return 'moved';
  }

  private focusReturn(item: Node): void {
    this.items = [...this.slots, item];
    this.selectIdx = this.slots.length;
  }
}

export function covers(item: Node, point: Point): boolean {
  const { x, y } = item.toLocal(point);
  return Math.abs(x) <= item.width / 2 && Math.abs(y) <= item.height / 2;
}
