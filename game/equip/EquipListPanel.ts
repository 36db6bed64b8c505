/** The player's arms of one slot: the worn one first, then the best. */
import type { Node } from '../../platform/platform';
import { type Texts, touch } from '../framework/touch';
import { type Equip, getWeaponData } from './arms';
import { getShowLabelInWeaponList1, statsText, upgradeNote } from './armTexts';
import { equipDataModel } from './equipDataModel';
import { weaponIconIn } from './icons/placeIcon';
import { summaryOr } from './loadoutReturn';

/**
 * Lists what the player owns in the slot whose number is handed in, and a tap hands the whole arm
 * to the detail panel. With nothing to list, it leaves at once by the same way as back.
 */
export class EquipListPanel extends touch<Equip> {
  argsPanelData(slot: number): void {
    const arms = equipDataModel.getEquipPossessInfo(slot);
    // Worn arms have isEquip 1 and so come before 0; within each group the higher id wins. With 3
    // worn, ids 3, 5 and 7 appear as 3, 7, 5.
    arms.sort((one, other) => other.isEquip - one.isEquip || other.id - one.id);
    if (arms.length === 0) this.back();
    else this.showRows(arms, (arm, item) => this.showArm(arm, item));
  }

  onRow(arm: Equip): void {
    this.go('equip/EquipDetailPanel', arm);
  }

  back(): void {
    this.go(summaryOr('equip/EquipMainPanel'));
  }

  private showArm(arm: Equip, item: Node): Texts {
    const icon = weaponIconIn(item.find('icon'), 1.2);
    icon?.initData(arm);
    icon?.setWeaponNodeShow(false);
    icon?.setIsWearNodeShow(arm.isEquip !== 0);
    this.mark(item, equipDataModel.checkShowEquipLevelUpRedPointByData(arm), upgradeNote(), 'first');
    // Label1 counts the parts in: a rate of 600 less a part's 100 is 500, told as 120 shots a
    // minute.
    return { Label: getShowLabelInWeaponList1(arm), Label1: statsText(arm, getWeaponData(arm)) };
  }
}
