/** The rules of the game, and what it knows about its players: both stand in one text. */
import { touch } from '../framework/touch';

export class PeopleAgreementPanel extends touch {
  argsPanelData(): void {
    this.show({ demo14: 1300020, demo15: 1300021 });
  }

  actions = {
    demo14: () => this.go('people/PeopleTextPanel'),
    demo15: () => this.go('people/PeopleTextPanel'),
  };

  back = 'people/PeopleAccountPanel';
}
