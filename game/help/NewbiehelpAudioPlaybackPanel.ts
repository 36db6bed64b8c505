import { HelpList } from './helpList';

/** The parts of one sound: none yet. */
export class NewbiehelpAudioPlaybackPanel extends HelpList<unknown> {
  argsPanelData(): void {
    this.showRows([], () => undefined);
  }

  back = 'help/NewbiehelpAudioPanel';
}
