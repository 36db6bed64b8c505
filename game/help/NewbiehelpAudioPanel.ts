/** The sounds to listen to: none yet. */
import { HelpList } from './helpList';

export class NewbiehelpAudioPanel extends HelpList<unknown> {
  argsPanelData(): void {
    this.showRows([], () => undefined);
  }

  onRow(entry: unknown): void {
    this.go('help/NewbiehelpAudioPlaybackPanel', entry);
  }

  back = 'help/NewbiehelpMainPanel';
}
