/** The picture of a part. */
import type { Atlas } from '../../../platform/platform';
import type { ArmComponent } from '../arms';
import { equipDataModel } from '../equipDataModel';
import { ArmsIcon } from './armsIcon';

export class componentIcon extends ArmsIcon {
  /** The prefab fills it. */
  WeaponPartList: Atlas | null = null;

  /**
   * The row found by the id names the picture within the atlas. An id without a row draws nothing
   * and leaves the icon as it stands.
   */
  initData({ id }: ArmComponent): void {
    const part = equipDataModel.getComponentMessageById(id);
    if (part) this.draw(this.node.find('icon'), this.WeaponPartList, part.icon);
  }
}
