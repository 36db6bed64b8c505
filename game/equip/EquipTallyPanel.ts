/** What the player takes into battle, as every lobby shows it. */
import { Supplies } from '../arsenals/arsenalsDataModel';
import { openSupplies } from '../arsenals/openSupplies';
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { WEAPONTYEP } from './arms';
import { getWeaponNameString } from './armTexts';
import { equipDataModel } from './equipDataModel';
import { weaponIconIn } from './icons/placeIcon';
import { lobbyBehind } from './loadoutReturn';

/**
 * Shows one worn item for each of six slots, with its icon and name, or words for an empty slot.
 * The four fighting slots lead to the list of arms, while grenade and healing open the supplies.
 * Everything is read from equipDataModel on opening; the panel keeps nothing itself.
 */
export class EquipTallyPanel extends touch {
  argsPanelData(): void {
    this.show({
      weapon1: this.showWorn('weapon1', WEAPONTYEP.LONG),
      weapon2: this.showWorn('weapon2', WEAPONTYEP.MEDIUM),
      weapon3: this.showWorn('weapon3', WEAPONTYEP.SHORT),
      arms: this.showWorn('arms', WEAPONTYEP.ARMOR),
      grenade: this.showWorn('grenade', WEAPONTYEP.THROW, getStringByTag(2020004)),
      healing: this.showWorn('healing', WEAPONTYEP.MEDICAL, getStringByTag(2020005)),
    });
  }

  actions = {
    weapon1: () => this.go('equip/EquipListPanel', WEAPONTYEP.LONG),
    weapon2: () => this.go('equip/EquipListPanel', WEAPONTYEP.MEDIUM),
    weapon3: () => this.go('equip/EquipListPanel', WEAPONTYEP.SHORT),
    arms: () => this.go('equip/EquipListPanel', WEAPONTYEP.ARMOR),
    grenade: () => openSupplies(this, Supplies.throwables),
    healing: () => openSupplies(this, Supplies.medical),
  };

  back(): void {
    // Without a lobby to return to, back does nothing and the panel stays.
    const lobby = lobbyBehind();
    if (lobby) this.go(lobby);
  }

  /** Answers the item's words. */
  private showWorn(item: string, slot: number, slotName = ''): string {
    const arm = equipDataModel.getEquipWearInfo(slot);
    // Runs before the early return, so that an empty slot has its icon hidden too.
    this.reveal(`${item}/icon`, arm !== null);
    // Only here is slotName used: an empty grenade or healing slot says its own name first, while
    // the other slots pass none.
    if (!arm) return slotName + getStringByTag(8500024);
    const icon = weaponIconIn(this.find(`${item}/icon`), 1.4);
    icon?.initData(arm);
    icon?.setIsWearNodeShow(false);
    icon?.setNameNodeShow(false);
    // Rests on the numbering of the slots: 1 to 4 have fire power, while 5 and 6, the supplies, do
    // not.
    icon?.setFireNodeShow(slot <= WEAPONTYEP.ARMOR);
    return getWeaponNameString(arm);
  }
}
