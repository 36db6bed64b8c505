import { HelpList } from './helpList';

/** The common questions: none yet. */
export class NewbiehelpFaqPanel extends HelpList<unknown> {
  argsPanelData(): void {
    this.showRows([], () => undefined);
  }

  onRow(entry: unknown): void {
    this.go('help/NewbiehelpFaqDetailPanel', entry);
  }

  back = 'help/NewbiehelpMainPanel';
}
