/** What can be held, paid and won, and how it is written down. */
import type { MedalRow } from '../config/Medalcfg';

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

/** The ids of the first kind: currencies and counters. Each is also the text tag of its name. */
export const NUMBERTYPE = {
  DIAMOND: 1,
  MONEYDIAMOND: 2,
  GOLD: 3,
  ENERGY: 4,
  ENERGY2: 5,
  ENERGYMAX: 6,
  LEVEL: 7,
  EXPERIENCE: 8,
  FBENTERNUM: 9,
  FISHENTERNUM: 10,
  LOTTERY: 11,
  DUM: 12,
  ZX: 13,
  KINGENTERNUM: 14,
  BAMBOOENTERNUM: 15,
} as const;

/** What the tables tell of a thing; only some kinds have more than a name. */
export interface ItemInfo {
  id: number;
  /** Text tags. */
  name: number;
  des?: number;
  icon?: number | string;
  /** Lists go by this, then by id. */
  order?: number;
  showType?: readonly number[];
  /** Server seconds; 0 means that it stays. */
  endTime?: number;
}

/** So much of one thing: a price, a reward, or what the player has. */
export interface ItemAmount {
  id: number;
  type: number;
  count: number;
  /** How much has just come, or gone where it is negative. Counters have none. */
  addCount?: number;
  info?: ItemInfo;
}

/** Also for a medal that the player doesn't have. */
export interface Medal extends MedalRow {
  count: number;
  /** How many he has ever had. */
  total: number;
}

/** Why holdings have changed, and to what. */
export interface ItemChange {
  type?: number;
  itemList: ItemAmount[];
}

/** Where the model keeps each kind of item. */
export const itemLists = {
  [ITEMTYEP.COMMON]: 'commonItemModel',
  [ITEMTYEP.PACKAGE]: 'packageItemModel',
  [ITEMTYEP.PACKAGE_SELECTED]: 'packageSelectItemModel',
  [ITEMTYEP.PIECE]: 'pieceItemModel',
} as const;
export type ListedKind = keyof typeof itemLists;

export function isListed(type: number): type is ListedKind {
  return type in itemLists;
}

export function isLevel({ id, type }: ItemAmount): boolean {
  return type === ITEMTYEP.DIAMOUD && id === NUMBERTYPE.LEVEL;
}

/** Whether the player has given something for it. */
export function hasCost({ itemList }: ItemChange): boolean {
  return itemList.some(({ addCount = 0 }) => addCount < 0);
}
