/**
 * What a player can walk through on a panel: its own items, one of them with the focus, the shared top bar,
 * and the return item at the end. A long list shows its rows a page at a time in the panel's items, the slots.
 */
import type { Node, Point } from '../../platform/platform';

/** What a step has come to. Past the last row of a panel without a top bar nothing sounds. */
export type Step = 'moved' | 'stopped' | 'silent';

export class FocusList<Row> {
  /** What steps move through at the moment. */
  items: Node[] = [];
  /** The place of the focus in `items`. */
  selectIdx = 0;
  selectPage = 0;
  /** The rows of a paged list; an empty list has no pages. */
  rows: Row[] = [];
  total = 0;
  /** The panel's own items, without the return item. */
  slots: readonly Node[] = [];
  /** The items of the shared top bar, while the panel shows it. */
  topItems: Node[] = [];
  private returnItem: Node | null = null;
  inTopBar = false;
  /** The page whose rows stand in the slots. */
  private shownPage = -1;

  /** Begins with the panel's own items; the focus keeps its place. */
  gather(slots: readonly Node[], topItems: Node[], returnItem: Node | null): void {
    this.slots = slots;
    this.topItems = topItems;
    this.returnItem = returnItem;
    this.inTopBar = false;
    this.shownPage = -1;
    this.items = [...slots];
    if (returnItem && !this.rows.length) this.items.push(returnItem);
  }

  clear(): void {
    for (const slot of this.slots) slot.active = true;
    this.items = [];
    this.slots = [];
    this.rows = [];
    this.selectIdx = 0;
    this.selectPage = 0;
  }

  get focused(): Node | undefined {
    return this.items[this.selectIdx];
  }

  get paged(): boolean {
    return this.rows.length > 0 && !this.inTopBar;
  }

  get onReturn(): boolean {
    return this.focused !== undefined && this.focused === this.returnItem;
  }

  /** The place of the focused row in `rows`; -1 when the focus isn't on a row. */
  get row(): number {
    if (!this.paged || this.onReturn) return -1;
    return this.selectPage * this.slots.length + this.selectIdx;
  }

  get lastPage(): number {
    return Math.max(0, Math.ceil(this.total / this.slots.length) - 1);
  }

  /** True once after each change of page: the slots need the rows of the new one. */
  takePageChange(): boolean {
    const changed = this.paged && this.selectPage !== this.shownPage;
    this.shownPage = this.selectPage;
    return changed;
  }

  stepLeft(): Step {
    if (this.paged && this.onReturn) return this.leaveReturn();
    if (this.selectIdx > 0) this.selectIdx--;
    else if (this.paged && this.selectPage > 0) {
      this.selectPage--;
      this.selectIdx = this.slots.length - 1;
    } else return 'stopped';
    return 'moved';
  }

  /** With a top bar the return item follows the last row. */
  stepRight(hasTopBar: boolean): Step {
    if (!this.paged) {
      if (this.selectIdx >= this.items.length - 1) return 'stopped';
      this.selectIdx++;
      return 'moved';
    }
    if (this.onReturn && (hasTopBar || this.selectPage === this.lastPage)) return 'stopped';
    if (this.row + 1 >= this.total && !this.onReturn) {
      if (!hasTopBar || !this.returnItem) return 'silent';
      this.focusReturn(this.returnItem);
      return 'stopped';
    }
    if (this.onReturn || this.selectIdx === this.slots.length - 1) {
      this.items = [...this.slots];
      this.selectPage++;
      this.selectIdx = 0;
    } else this.selectIdx++;
    return 'moved';
  }

  turnPage(by: 1 | -1): boolean {
    const page = this.selectPage + by;
    if (!this.paged || page < 0 || page > this.lastPage) return false;
    this.items = [...this.slots];
    this.selectPage = page;
    this.selectIdx = 0;
    return true;
  }

  /** Moves the focus to the item at a point of the view; false when there is none or it has the focus already. */
  focusAt(point: Point): boolean {
    const holds = (item: Node) => item.active && item.name !== '' && covers(item, point);
    const own = this.slots.find(holds);
    const top = own ? undefined : this.topItems.find(holds);
    const found = own ?? top ?? (this.returnItem && holds(this.returnItem) ? this.returnItem : undefined);
    if (!found || !this.focused || found === this.focused) return false;
    this.inTopBar = found === top;
    if (this.inTopBar) this.items = [...this.topItems];
    else {
      this.items = [...this.slots];
      if (this.returnItem && (!this.rows.length || found === this.returnItem))
        this.items.push(this.returnItem);
    }
    this.selectIdx = this.items.indexOf(found);
    return true;
  }

  private focusReturn(item: Node): void {
    this.items = [...this.slots, item];
    this.selectIdx = this.slots.length;
  }

  private leaveReturn(): Step {
    this.items = [...this.slots];
    const rowsHere = Math.min(this.slots.length, this.total - this.selectPage * this.slots.length);
    this.selectIdx = rowsHere - 1;
    return 'moved';
  }
}

function covers(item: Node, point: Point): boolean {
  const { x, y } = item.toLocal(point);
  return Math.abs(x) <= item.width / 2 && Math.abs(y) <= item.height / 2;
}
