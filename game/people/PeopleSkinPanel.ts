import { SettingsPanel } from './settingsPanel';

/** What the player's figure wears. So far there is one uniform. */
export class PeopleSkinPanel extends SettingsPanel {
  argsPanelData(): void {
    this.show();
  }

  actions = { demo13: () => this.go('people/PeopleSkinOperationPanel') };

  back = 'people/PeopleMainPanel';
}
