/** What the player's figure wears. So far there is one uniform. */
import { touch } from '../framework/touch';

export class PeopleSkinPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = { demo13: () => this.go('people/PeopleSkinOperationPanel') };

  back = 'people/PeopleMainPanel';
}
