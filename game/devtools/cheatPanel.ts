/** What the two screens of the cheat menu share: they are walked up and down, and a single tap chooses. */
import { touch } from '../framework/touch';

export abstract class CheatPanel<Row> extends touch<Row> {
  abstract onRow(row: Row): void;

  protected showEntries(rows: readonly Row[], textOf: (row: Row) => string): void {
    this.openReturnMenu = false;
    this.showRows(rows, (row) => ({ status: textOf(row), Label: textOf(row) }));
  }

  override onSlideDown(): void {
    this.selectRightItem();
  }

  override onSlideUp(): void {
    this.selectLeftItem();
  }

  override onSingleClick(): void {
    if (this.focusedRow !== undefined) this.onRow(this.focusedRow);
  }
}
