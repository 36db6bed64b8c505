/** The common questions: none yet. */
import { HelpList } from './helpList';

/**
 * Shows a list without rows, so `onRow` has nothing to open until `showRows` gets some.
 */
export class NewbiehelpFaqPanel extends HelpList<unknown> {
  argsPanelData(): void {
    this.showRows([], () => undefined);
  }

  onRow(entry: unknown): void {
    this.go('help/NewbiehelpFaqDetailPanel', entry);
  }

  back = 'help/NewbiehelpMainPanel';
}
