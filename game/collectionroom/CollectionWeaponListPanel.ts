/** Every collector's piece, owned or not. */
import { armscfg } from '../config/armscfg';
import { type CollectionRow, Zelvor_armscfg } from '../config/Zelvor_armscfg';
import { equipDataModel } from '../equip/equipDataModel';
import { touch } from '../framework/touch';
import { armPicture } from '../pictures/ofRows';

/**
 * Shows one row for each entry of Zelvor_armscfg and hands the touched entry to the page of that
 * piece, which cannot open without it.
 */
export class CollectionWeaponListPanel extends touch<CollectionRow> {
  argsPanelData(): void {
    this.showRows(Object.values(Zelvor_armscfg), ({ id, describe }, item) => {
      // Each id must also be in armscfg, or reading the name below throws.
      const arm = armscfg[id];
      this.paint(item.find('icon'), armPicture(arm));
      // Only null means that the piece is not owned.
      const isOwned = equipDataModel.getCollectionEquipInfoById(id) !== null;
      return { Label1: arm.name, Label2: describe, Label3: isOwned ? 1100028 : 1100029 };
    });
  }

  onRow(piece: CollectionRow): void {
    this.go('collectionroom/CollectionWeaponMessagePanel', piece);
  }

  back = 'collectionroom/CollectionroommailPanel';
}
