/** Everything that can be read about playing. */
import { type IllustrateRow, illustratecfg } from '../config/illustratecfg';
import { HelpList } from './helpList';

/**
 * Lists the rows whose `types` equals the `type` it is opened with, and hands the chosen row whole
 * to HelpMainPanel, which takes its texts from it.
 */
export class NewbiehelpInstructionsPanel extends HelpList<IllustrateRow> {
  argsPanelData({ type }: { type: number }): void {
    const rows = Object.values(illustratecfg).filter((row) => row.types === type);
    this.showRows(rows, (row) => row.items);
  }

  onRow(row: IllustrateRow): void {
    this.go('help/HelpMainPanel', row);
  }

  back = 'help/NewbiehelpMainPanel';
}
