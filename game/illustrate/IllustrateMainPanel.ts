/** The cover of the guide book. */
import { touch } from '../framework/touch';
import { categories } from './entries';

export class IllustrateMainPanel extends touch {
  argsPanelData(): void {
    // The same three names stand in `actions` and in the panel's prefab; a renamed button has to
    // change in all three places.
    this.show({ demo14: 2060001, demo15: 2060002, demo16: 2060003 });
  }

  actions = {
    demo14: () => this.openCategory(categories.instructions),
    demo15: () => this.openCategory(categories.sounds),
    demo16: () => this.openCategory(categories.questions),
  };

  back = 'main/GameMainPanel';

  /**
   * The list gets no `Idx` here, unlike on the way back from a page.
   */
  private openCategory(type: number): void {
    this.go('illustrate/IllustrateListPanel', { type });
  }
}
