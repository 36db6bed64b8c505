/** What the arsenal can make for the player, and how far his order is. */
import { itemDataModel } from '../bag/itemDataModel';
import type { ItemAmount } from '../bag/itemKinds';
import { type ArmsRow, armscfg } from '../config/armscfg';
import { arsenalscfg } from '../config/arsenalscfg';
import { amountsIn } from '../config/rows';
import { equipDataModel } from '../equip/equipDataModel';
import * as commonUtils from '../Manager/core/commonUtils';
import { heartbeatHandler } from '../net/heartbeatHandler';
import type { S2C_PRODUCING_PROGRESS_INFO_RESPONSE } from '../proto/MessageArms_pb';
import { decimal } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';

export const Supplies = { throwables: 1, medical: 2 } as const;

/** A throwable or a medical kit, with its recipe. */
export interface Product {
  configId: number;
  weaponId: number;
  armsInfo: ArmsRow;
  /** Only in the lists of what the player owns. */
  isEquip?: number;
}

export const arsenalsDataModel = {
  /** The running order; its recipe is 0 when there is none. */
  produceInfo: { produceId: 0, count: 0, endTime: 0 },

  /** An order by a recipe that no table knows counts as none. */
  initProduceingData({ tid, count, endtime }: S2C_PRODUCING_PROGRESS_INFO_RESPONSE): void {
    arsenalsDataModel.produceInfo = { produceId: arsenalscfg[tid] ? tid : 0, count, endTime: endtime };
  },

  /** Somebody else may play from now on. */
  forget(): void {
    arsenalsDataModel.produceInfo = { produceId: 0, count: 0, endTime: 0 };
  },

  // What can be made

  getAllWeaponList(): Product[] {
    return Object.values(arsenalscfg).map(({ id, ids }) => ({
      configId: id,
      weaponId: ids,
      armsInfo: armscfg[ids],
    }));
  },

  /** The supplies of one kind that the player owns, or has owned. */
  getWeaponList(kind: number): Product[] {
    return arsenalsDataModel.getAllWeaponList().flatMap((product) => {
      const owned = equipDataModel.getEquipInfoById(product.weaponId);
      return owned && arsenalscfg[product.configId].type === kind
        ? { ...product, isEquip: owned.isEquip }
        : [];
    });
  },

  getWeaponCount: (armId: number): number => equipDataModel.getEquipInfoById(armId)?.count ?? 0,

  getWeaponDescId: (armId: number): number | undefined => armscfg[armId].des,

  getMaterialCount: (itemId: number): number => itemDataModel.getItemNumberById(itemId),

  /** How many arms one unit is. */
  getProduceNumOnce: (recipe: number): number => arsenalscfg[recipe].counts,

  /** For one unit. */
  getWeaponMaterials(recipe: number): ItemAmount[] {
    const { types1, ids1, counts1 } = arsenalscfg[recipe];
    return amountsIn(types1, ids1, counts1);
  },

  /** As many as the materials and one order allow. */
  getProducibleCountMax(recipe: number): number {
    const materials = arsenalsDataModel.getWeaponMaterials(recipe).filter(({ count }) => count > 0);
    const limits = materials.map(({ id, count }) =>
      Math.floor(arsenalsDataModel.getMaterialCount(id) / count),
    );
    return Math.min(arsenalscfg[recipe].max, ...limits);
  },

  getIsCanProduce: (recipe: number): boolean => arsenalsDataModel.getProducibleCountMax(recipe) > 0,

  /** Hours for one unit, with two decimals. */
  getProduceOneTime: (recipe: number): string => decimal(Math.round(arsenalscfg[recipe].time / 36) / 100, 2),

  // The running order

  /** The clocks of server and client differ by up to a second, which must not make a unit more. */
  getLeftProduceTimes(): number {
    const { produceId, count } = arsenalsDataModel.produceInfo;
    return produceId ? Math.min(count, Math.ceil(secondsLeft() / arsenalscfg[produceId].time)) : 0;
  },

  /** Finished, and waiting to be collected. */
  getProducedNum(): number {
    const { produceId, count } = arsenalsDataModel.produceInfo;
    return produceId ? count - arsenalsDataModel.getLeftProduceTimes() : 0;
  },

  getPoduceTimeDisplay(): string {
    const left = secondsLeft();
    return left > 0 ? commonUtils.formatTimeToHHMMSS(left) : getStringByTag(2020025);
  },
};

function secondsLeft(): number {
  return Math.max(0, arsenalsDataModel.produceInfo.endTime - heartbeatHandler._stime);
}
