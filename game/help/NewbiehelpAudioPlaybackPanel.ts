/** The parts of one sound: none yet. */
import { HelpList } from './helpList';

export class NewbiehelpAudioPlaybackPanel extends HelpList<unknown> {
  argsPanelData(): void {
    this.showRows([], () => undefined);
  }

  back = 'help/NewbiehelpAudioPanel';
}
