import { touch } from '../framework/touch';
import { categories } from './entries';

/** The cover of the guide book. */
export class IllustrateMainPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = {
    demo14: () => this.openCategory(categories.instructions),
    demo15: () => this.openCategory(categories.sounds),
    demo16: () => this.openCategory(categories.questions),
  };

  back = 'main/GameMainPanel';

  private openCategory(type: number): void {
    this.go('illustrate/IllustrateListPanel', { type });
  }
}
