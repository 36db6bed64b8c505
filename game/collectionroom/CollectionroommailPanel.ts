/** The collection room: collector's pieces, and medals. */
import { touch } from '../framework/touch';

/**
 * Leads to the list of pieces or that of medals; both come back here, and its own way back is the
 * battle menu.
 */
export class CollectionroommailPanel extends touch {
  argsPanelData(): void {
    this.show({ demo13: 2800006, demo14: 2800001 });
  }

  actions = {
    demo13: () => this.go('collectionroom/CollectionWeaponListPanel'),
    demo14: () => this.go('collectionroom/CollectionmedalListPanel'),
  };

  back = 'bag/GameBattleMenuPanel';
}
