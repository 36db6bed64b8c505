/** The titles of one category. */
import { touch } from '../framework/touch';
import { categories, type Entry, entriesOf } from './entries';

interface CategoryRequest {
  type: number;
  /** The place on the first page that gets the focus. */
  Idx?: number;
}

export class IllustrateListPanel extends touch<Entry> {
  argsPanelData({ type, Idx }: CategoryRequest): void {
    this.showRows(entriesOf(type), ([row]) => row.items, Idx);
  }

  onRow(entry: Entry): void {
    const [row] = entry;
    if (row.types === categories.sounds) this.go('illustrate/IllustrateAudioPanel', entry);
    else this.go('illustrate/IllustrateTextPanel', { instruct: row, preIdx: this.selectIdx });
  }

  back = 'illustrate/IllustrateMainPanel';
}
