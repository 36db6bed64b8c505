/** The loadout at the base: its fire power, and the way to the arms of each slot. */
import { range } from '../config/rows';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { WEAPONTYEP } from './arms';
import { equipDataModel } from './equipDataModel';
import { beginAtBase } from './loadoutReturn';

/**
 * Sums up what is worn in the four fighting slots and leads to the arms of each. The slots table
 * ties each menu item to its slot number and drives the marks, the figures and the taps. Each
 * opening also hands the total to the achievements, and loading the panel notes the visit.
 */
const slots = {
  farrangeweapons: WEAPONTYEP.LONG,
  mediumrangeweapons: WEAPONTYEP.MEDIUM,
  shortrangeweapons: WEAPONTYEP.SHORT,
  combatuniforms: WEAPONTYEP.ARMOR,
};

/** Achievements by the fire power that brings them. */
const milestones = Object.fromEntries(
  [...range(1, 10).map((step) => 5000 * step), ...range(2, 10).map((step) => 50000 * step)].map(
    (firePower, place) => [firePower, 126 + place],
  ),
);

export class EquipMainPanel extends touch {
  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.arms);
  }

  argsPanelData(): void {
    beginAtBase();
    for (const [item, slot] of Object.entries(slots)) {
      // An empty slot gives null, for which the check answers false, so the item needs no case of
      // its own.
      const worn = equipDataModel.getEquipWearInfo(slot);
      this.mark(item, equipDataModel.checkShowEquipLevelUpRedPointByData(worn), 2150031);
    }
    const num1 = equipDataModel.getCheckAllFireNum();
    // The figures follow the order of the keys in slots: long, medium, short, armour. Moving a key
    // would put them under the wrong numbers in the text. The method can be passed bare because it
    // never uses this.
    const [num2, num3, num4, num5] = Object.values(slots).map(equipDataModel.checkFireNumByEquipType);
    // Gives string1 the total and string2 to string5 the slots. Worn arms of 4000, 3000, 2000 and
    // 1500 make string1 "10500".
    const seen = [num1, num2, num3, num4, num5].map((power, place) => [`string${place + 1}`, String(power)]);
    // The table starts with 5000 for achievement 126 and 10000 for 127; each further step takes
    // the next number, so the steps must stay in order.
    taskDataModel.checkMilestoneAchievements(milestones, num1, 'firepower');
    this.show({
      information: {
        ...Object.fromEntries(seen),
        Label: getStringByTag(2100001, { num1, num2, num3, num4, num5 }),
      },
      rank: 2100002,
      farrangeweapons: 2100003,
      mediumrangeweapons: 2100004,
      shortrangeweapons: 2100005,
      combatuniforms: 2100006,
      relation: 2300001,
    });
  }

  actions = {
    rank: () => this.go('equip/EquipRankListPanel'),
    farrangeweapons: () => this.go('equip/EquipListPanel', slots.farrangeweapons),
    mediumrangeweapons: () => this.go('equip/EquipListPanel', slots.mediumrangeweapons),
    shortrangeweapons: () => this.go('equip/EquipListPanel', slots.shortrangeweapons),
    combatuniforms: () => this.go('equip/EquipListPanel', slots.combatuniforms),
    relation: () => this.go('Relation/RelationMainPanel'),
  };

  back = 'bag/GameBattleMenuPanel';
}
