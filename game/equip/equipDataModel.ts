/** The player's arms, and what he wears. */
import { itemDataModel } from '../bag/itemDataModel';
import { type ArmsRow, armscfg } from '../config/armscfg';
import { type ArmsLevelRow, armslevelcfg } from '../config/armslevelcfg';
import type {
  S2C_ARMS_LIST_RESPONSE,
  S2C_ARMS_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../proto/MessageArms_pb';

/** The slots, each with its number in the arms table. */
export const WEAPONTYEP = { LONG: 1, MEDIUM: 2, SHORT: 3, ARMOR: 4, THROW: 5, MEDICAL: 6 } as const;

/** A part that improves an arm. */
export interface ArmComponent {
  id: number;
  level: number;
}

/** One of the player's arms. */
export interface Equip {
  id: number;
  /** 1 when it is worn; collector's pieces are worn in a list of their own. */
  isEquip: number;
  level: number;
  /** How many there are: the stock of throwables and medical kits. */
  count: number;
  armsInfo: ArmsRow | null;
  /** What it does at its level, and what the next one costs. */
  armsLevelInfo: ArmsLevelRow | null;
  componentList: ArmComponent[];
}

type Equips = Record<number, Equip>;

export const equipDataModel = {
  userEquipInfo: {} as Equips,
  /** Collector's pieces. */
  collectionEquipInfo: {} as Equips,
  /** Which of them are worn. */
  collectionWeaponList: [] as number[],

  /** Replaces all arms. */
  initEquipList({ list }: S2C_ARMS_LIST_RESPONSE): Equips {
    equipDataModel.userEquipInfo = {};
    equipDataModel.collectionEquipInfo = {};
    for (const arm of list) equipDataModel.initEquipInfo(arm, true);
    return equipDataModel.userEquipInfo;
  },

  initEquipInfo({ tid, isequip, lv, count, componentlist }: S2C_ARMS_RESPONSE, keep: boolean): Equip {
    const equip: Equip = {
      id: tid,
      isEquip: isequip,
      level: lv,
      count,
      armsInfo: equipDataModel.getEquipMessageById(tid),
      armsLevelInfo: equipDataModel.getEquipInfoByIdAndLevel(tid, lv),
      componentList: componentlist
        .filter(({ tid }) => tid)
        .map(({ tid, lv }) => ({ id: tid, level: lv }))
        .sort((one, other) => one.id - other.id),
    };
    if (keep) store(equip);
    return equip;
  },

  initCollectionList({ list }: S2C_MEMORIAL_ARMS_LIST_RESPONSE): number[] {
    equipDataModel.collectionWeaponList = list.map(({ id }) => id);
    return equipDataModel.collectionWeaponList;
  },

  /** Takes over a new count; answers how much of a gain is told to the player. */
  updateConsumablesEquip({ id, count }: { id: number; count: number }): number {
    const held = equipDataModel.userEquipInfo[id] ?? equipDataModel.collectionEquipInfo[id];
    if (held) {
      held.count = count;
      return 1;
    }
    const armsInfo = equipDataModel.getEquipMessageById(id);
    const armsLevelInfo = equipDataModel.getEquipInfoByIdAndLevel(id, 1);
    store({ id, isEquip: 0, level: 1, count, armsInfo, armsLevelInfo, componentList: [] });
    return isUsedUp(armsInfo) ? count : 1;
  },

  getEquipMessageById(id: number): ArmsRow | null {
    return armscfg[id] ?? null;
  },

  getEquipInfoByIdAndLevel(id: number, level: number): ArmsLevelRow | null {
    return armslevelcfg[id * 1000 + level] ?? null;
  },

  /** Whether there is a next level, and the player can pay for it. */
  checkWeaponCanLevelUP({ armsLevelInfo }: Equip): boolean {
    if (!armsLevelInfo) return false;
    const { types, ids, counts } = armsLevelInfo;
    const isCovered = (count: number, place: number) =>
      count > 0 && itemDataModel.getItemIsFullByData({ type: types[place], id: ids[place], count }).isFull;
    return counts.every(isCovered);
  },

  /** Whether an arm that he wears can be levelled up now. */
  checkShowEquipLevelUpRedPoint(): boolean {
    return Object.values(equipDataModel.userEquipInfo).some(
      (equip) => equip.isEquip && !isUsedUp(equip.armsInfo) && equipDataModel.checkWeaponCanLevelUP(equip),
    );
  },
};

function isUsedUp(arm: ArmsRow | null): boolean {
  return arm?.type === WEAPONTYEP.THROW || arm?.type === WEAPONTYEP.MEDICAL;
}

function store(equip: Equip): void {
  const arms = equip.armsInfo?.commemorative
    ? equipDataModel.collectionEquipInfo
    : equipDataModel.userEquipInfo;
  arms[equip.id] = equip;
}
