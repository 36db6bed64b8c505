/** One arm with its parts; each of them leads to its next level. */
import { type Texts, touch } from '../framework/touch';
import { trainersDataModel } from '../trainingBase/trainersDataModel';
import { trainedLevel } from '../trainingBase/trainingBonuses';
import type { KindIndex } from '../trainingBase/trainingKinds';
import { type Equip, WEAPONTYEP } from './arms';
import {
  getComponentDataLabel,
  getComponentLevelLabel,
  getComponentName,
  getWeaponNameString,
  statsText,
  upgradeNote,
} from './armTexts';
import { equipDataModel } from './equipDataModel';
import { componentIconIn, weaponIconIn } from './icons/placeIcon';

/**
 * Shows an arm and up to five parts, each with its figures and a mark when the next level can be
 * paid for. The arm handed in is kept in showData, from which the rows, the taps and the way back
 * all read. A part is known by its place from 0 to 4, which links the item names, componentList
 * and the trainings, so these must keep the same order.
 */
const parts = ['component1', 'component2', 'component3', 'component4', 'component5'];
/** The training that goes with each part of a gun; the grip has none. */
const trainings: (KindIndex | null)[] = [3, 6, 7, null, 4];

export class EquipDetailPanel extends touch {
  private showData!: Equip;

  argsPanelData(arm: Equip): void {
    // Has to come first, because showPart reads the arm from showData and not from an argument.
    this.showData = arm;
    const icon = weaponIconIn(this.find('weapon/icon'), 1.2);
    icon?.initData(arm);
    icon?.setNameNodeShow(false);
    icon?.setFeaturesNodeShow(false);
    this.mark('weapon', equipDataModel.checkWeaponCanLevelUP(arm), upgradeNote(), 'first');
    this.show({
      weapon: { Label1: getWeaponNameString(arm), Label2: statsText(arm) },
      ...Object.fromEntries(parts.map((item, place) => [item, this.showPart(item, place)])),
    });
  }

  actions = {
    weapon: () => this.go('equip/EquipUpgradePanel', this.showData),
    ...Object.fromEntries(parts.map((item, place) => [item, () => this.openPart(place)])),
  };

  back(): void {
    // The list panel takes a slot number, so the arm's type leads back to the arms of the same
    // slot.
    this.go('equip/EquipListPanel', this.showData.armsInfo.type);
  }

  private openPart(selectIdx: number): void {
    this.go('equip/EquipUpgradeComponentPanel', { showData: this.showData, selectIdx });
  }

  private showPart(item: string, place: number): Texts | null {
    const { componentList, armsInfo } = this.showData;
    const part = componentList[place];
    // An arm may have fewer than five parts; a place without one yields null before its icon or
    // mark is touched.
    if (!part) return null;
    // For a gun, place 1 (component2) gives training 6 and place 3 gives null, which leaves Label3
    // empty. Armour has no training at any place.
    const training = armsInfo.type === WEAPONTYEP.ARMOR ? null : trainings[place];
    componentIconIn(this.find(`${item}/icon`), 0.7)?.initData(part);
    this.mark(item, equipDataModel.checkComponentCanLevelUP(part), upgradeNote(), 'first');
    return {
      Label1: getComponentName(part),
      Label4: getComponentLevelLabel(part),
      Label2: getComponentDataLabel(part),
      Label3: training ? trainersDataModel.getCurLevelAttributeText(training, trainedLevel(training)) : '',
    };
  }
}
