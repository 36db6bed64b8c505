/** The player's arms, and what he wears. */
import { type Prefab, platform } from '../../platform/platform';
import { itemDataModel } from '../bag/itemDataModel';
import { type ArmsRow, armscfg } from '../config/armscfg';
import { type ArmsLevelRow, armslevelcfg } from '../config/armslevelcfg';
import { type ComponentRow, componentcfg } from '../config/componentcfg';
import { type ComponentLevelRow, componentlevelcfg } from '../config/componentlevelcfg';
import { sum } from '../config/numbers';
import { amountsOf, levelKey } from '../config/rows';
import { gameLog } from '../Manager/core/log';
import type {
  S2C_ARMS_LIST_RESPONSE,
  S2C_ARMS_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../proto/MessageArms_pb';
import { type ArmComponent, type Equip, fightingSlots, isUsedUp, type LevelRow, WEAPONTYEP } from './arms';

export { type Equip, WEAPONTYEP };

type Equips = Partial<Record<number, Equip>>;

const icons: Record<string, Prefab | null> = { weaponIcon: null, componentIcon: null, skillIcon: null };

export const equipDataModel = {
  userEquipInfo: {} as Equips,
  /** Collector's pieces. */
  collectionEquipInfo: {} as Equips,
  /** Which of them are worn. */
  collectionWeaponList: [] as number[],

  // What the server tells

  /** Replaces all arms. */
  initEquipList({ list }: S2C_ARMS_LIST_RESPONSE): Equips {
    equipDataModel.userEquipInfo = {};
    equipDataModel.collectionEquipInfo = {};
    for (const arm of list) equipDataModel.initEquipInfo(arm);
    equipDataModel.initItemPrefab();
    return equipDataModel.userEquipInfo;
  },

  /** Null for an arm that no table knows: a newer server may send one. */
  initEquipInfo({ tid, isequip, lv, count, componentlist }: S2C_ARMS_RESPONSE): Equip | null {
    const armsInfo = equipDataModel.getEquipMessageById(tid);
    if (!armsInfo) {
      gameLog(`unknown arm ${tid}`);
      return null;
    }
    const armsLevelInfo = equipDataModel.getEquipInfoByIdAndLevel(tid, lv);
    const componentList = componentlist
      .filter(({ tid }) => tid)
      .map(({ tid, lv }) => ({
        id: tid,
        level: lv,
        componentlevelInfo: equipDataModel.getComponentInfoByIdAndLevel(tid, lv),
      }))
      .sort((one, other) => one.id - other.id);
    const arm = { id: tid, isEquip: isequip, level: lv, count, armsInfo, armsLevelInfo, componentList };
    equipDataModel[armsInfo.commemorative ? 'collectionEquipInfo' : 'userEquipInfo'][tid] = arm;
    return arm;
  },

  initCollectionList({ list }: S2C_MEMORIAL_ARMS_LIST_RESPONSE): number[] {
    equipDataModel.collectionWeaponList = list.map(({ id }) => id);
    return equipDataModel.collectionWeaponList;
  },

  /** Takes over a new count; answers how many have come, or gone where it is negative. */
  updateConsumablesEquip({ id, count }: { id: number; count: number }): number {
    const held = equipDataModel.userEquipInfo[id] ?? equipDataModel.collectionEquipInfo[id];
    if (held) {
      const before = held.count;
      held.count = count;
      return count - before;
    }
    const arm = equipDataModel.initEquipInfo({ tid: id, isequip: 0, lv: 1, count, componentlist: [] });
    if (!arm) return 0;
    return isUsedUp(arm.armsInfo) ? count : 1;
  },

  /** Somebody else may play from now on. */
  forget(): void {
    equipDataModel.userEquipInfo = {};
    equipDataModel.collectionEquipInfo = {};
    equipDataModel.collectionWeaponList = [];
  },

  // The tables

  getEquipMessageById: (id: number): ArmsRow | null => armscfg[id] ?? null,

  getComponentMessageById: (id: number): ComponentRow | null => componentcfg[id] ?? null,

  getEquipInfoByIdAndLevel(id: number, level: number): ArmsLevelRow | null {
    return armslevelcfg[levelKey(id, level)] ?? null;
  },

  getComponentInfoByIdAndLevel(id: number, level: number): ComponentLevelRow | null {
    return componentlevelcfg[levelKey(id, level)] ?? null;
  },

  // What he owns

  getEquipInfoById: (id: number): Equip | null => equipDataModel.userEquipInfo[id] ?? null,

  getCollectionEquipInfoById: (id: number): Equip | null => equipDataModel.collectionEquipInfo[id] ?? null,

  /** The ordinary arms of a slot, by their ids. */
  getEquipPossessInfo(slot: number): Equip[] {
    const arms = Object.values(equipDataModel.userEquipInfo);
    return arms.filter((arm): arm is Equip => arm?.armsInfo.type === slot);
  },

  getEquipWearInfo(slot: number): Equip | null {
    const worn = equipDataModel.getEquipPossessInfo(slot).filter(({ isEquip }) => isEquip);
    return worn.at(-1) ?? null;
  },

  // Fire power

  checkFireNumByData(arm: Equip | null): number {
    const parts = arm?.componentList.map(({ componentlevelInfo }) => componentlevelInfo) ?? [];
    return sum([arm?.armsLevelInfo, ...parts].map((row) => row?.firepower ?? 0));
  },

  /** Of what is worn in a slot. */
  checkFireNumByEquipType(slot: number): number {
    return equipDataModel.checkFireNumByData(equipDataModel.getEquipWearInfo(slot));
  },

  /** Of all that is worn. */
  getCheckAllFireNum(): number {
    return sum(fightingSlots.map(equipDataModel.checkFireNumByEquipType));
  },

  /** Of all that is owned. */
  getCheckAllWeaponFireNum(): number {
    return sum(
      fightingSlots.flatMap(equipDataModel.getEquipPossessInfo).map(equipDataModel.checkFireNumByData),
    );
  },

  // Whether there is a next level, and the player can pay for it

  checkWeaponCanLevelUP: ({ armsLevelInfo }: Equip): boolean => canRiseFrom(armsLevelInfo),

  checkComponentCanLevelUP: ({ componentlevelInfo }: ArmComponent): boolean =>
    canRiseFrom(componentlevelInfo),

  /** For the arm or any of its parts. */
  checkShowEquipLevelUpRedPointByData(arm: Equip | null): boolean {
    if (!arm) return false;
    const { checkWeaponCanLevelUP, checkComponentCanLevelUP } = equipDataModel;
    return checkWeaponCanLevelUP(arm) || arm.componentList.some(checkComponentCanLevelUP);
  },

  /** For anything that he wears. */
  checkShowEquipLevelUpRedPoint(): boolean {
    const worn = fightingSlots.map(equipDataModel.getEquipWearInfo);
    return worn.some(equipDataModel.checkShowEquipLevelUpRedPointByData);
  },

  // The templates of the icons; each is null until it has loaded

  async initItemPrefab(): Promise<void> {
    const load = async (name: string) => {
      icons[name] ??= await platform.assets.prefab(`prefabs/ui/common/${name}`);
      if (!icons[name]) gameLog(`the ${name} is missing`);
    };
    await Promise.all(Object.keys(icons).map(load));
  },

  getWeaponPrefab: (): Prefab | null => icons.weaponIcon,
  getComponentPrefab: (): Prefab | null => icons.componentIcon,
  getSkillPrefab: (): Prefab | null => icons.skillIcon,
};

function canRiseFrom(row: LevelRow | null): boolean {
  if (!row) {
    platform.log('检测武器数据错误，或者没有传入武器数据');
    return false;
  }
  return amountsOf(row).every((price) => price.count > 0 && itemDataModel.getItemIsFullByData(price).isFull);
}
