/** What the player holds: currencies, levels and items. His arms are in a model of their own. */
import { type Prefab, platform } from '../../platform/platform';
import { armscfg } from '../config/armscfg';
import { ItemCommoncfg } from '../config/ItemCommoncfg';
import { ItemPackagecfg } from '../config/ItemPackagecfg';
import { ItemPiececfg } from '../config/ItemPiececfg';
import { ItemSelectcfg } from '../config/ItemSelectcfg';
import { Medalcfg } from '../config/Medalcfg';

/** The kinds of things that can be held, paid and won. */
export const ITEMTYEP = {
  DIAMOUD: 1,
  COMMON: 2,
  WEAPON: 3,
  PACKAGE: 4,
  PACKAGE_SELECTED: 5,
  PIECE: 6,
  MEDAL: 9,
} as const;

/** What a thing is called (a text tag) and how it looks. */
export interface ItemInfo {
  id: number;
  name: number | string;
  icon?: number | string;
}

/** So much of one thing. */
export interface ItemAmount {
  id: number;
  type: number;
  count: number;
  /** How much of it has just been received. */
  addCount?: number;
}

/** Why holdings have changed, and to what. */
export interface ItemChange {
  type?: number;
  itemList: ItemAmount[];
}

const tables: Record<number, Record<number, ItemInfo>> = {
  [ITEMTYEP.COMMON]: ItemCommoncfg,
  [ITEMTYEP.WEAPON]: armscfg,
  [ITEMTYEP.PACKAGE]: ItemPackagecfg,
  [ITEMTYEP.PACKAGE_SELECTED]: ItemSelectcfg,
  [ITEMTYEP.PIECE]: ItemPiececfg,
  [ITEMTYEP.MEDAL]: Medalcfg,
};

let iconPrefab: Prefab | null = null;

export const itemDataModel = {
  userGold: 0,
  userDiamond: 0,
  userEnergy: 0,
  userEnergyMax: 0,
  level: 1,

  getItemInfoByIdAndType(id: number, type: number): ItemInfo | null {
    if (!id || !type) return null;
    if (type === ITEMTYEP.DIAMOUD) return { id, name: id, icon: `numb${id}` };
    return tables[type]?.[id] ?? null;
  },

  /** What the player has gained by a change. */
  checkRewardtItem({ itemList }: ItemChange): ItemAmount[] {
    return itemList.filter(({ addCount = 0 }) => addCount > 0);
  },

  async initItemPrefab(): Promise<void> {
    iconPrefab ??= await platform.assets.prefab('prefabs/ui/common/ItemIcon');
  },

  /** The template of all item icons; null until it has loaded. */
  getItemPrefab(): Prefab | null {
    return iconPrefab;
  },
};
