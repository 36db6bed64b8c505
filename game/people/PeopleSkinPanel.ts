import { touch } from '../framework/touch';

/** What the player's figure wears. So far there is one uniform. */
export class PeopleSkinPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = { demo13: () => this.go('people/PeopleSkinOperationPanel') };

  back = 'people/PeopleMainPanel';
}
