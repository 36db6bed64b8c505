/** What the player holds: currencies, levels and items. His arms are in a model of their own. */
import { type Prefab, platform } from '../../platform/platform';
import { ItemCommoncfg } from '../config/ItemCommoncfg';
import { ItemPackagecfg } from '../config/ItemPackagecfg';
import { ItemPiececfg } from '../config/ItemPiececfg';
import { ItemSelectcfg } from '../config/ItemSelectcfg';
import { levelcfg } from '../config/levelcfg';
import { Medalcfg, type MedalRow } from '../config/Medalcfg';
import { equipDataModel } from '../equip/equipDataModel';
import { AudioManager } from '../Manager/core/AudioManager';
import { gameLog } from '../Manager/core/log';
import type {
  ITEM_INFO,
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_MEDAL_LIST_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
  S2C_SCORE_BOS_RESPONSE,
} from '../proto/MessageItem_pb';
import { getStringByTag } from '../texts/stringGet';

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

/** Why holdings have changed, and to what. */
export interface ItemChange {
  type?: number;
  itemList: ItemAmount[];
}

/** Where the model keeps each kind of item. */
const lists = {
  [ITEMTYEP.COMMON]: 'commonItemModel',
  [ITEMTYEP.PACKAGE]: 'packageItemModel',
  [ITEMTYEP.PACKAGE_SELECTED]: 'packageSelectItemModel',
  [ITEMTYEP.PIECE]: 'pieceItemModel',
} as const;
type ListedKind = keyof typeof lists;

/** Where it keeps each number, and whether a change of it is told as a gain. */
const numbers = {
  [NUMBERTYPE.DIAMOND]: { field: 'userDiamond', told: true },
  [NUMBERTYPE.GOLD]: { field: 'userGold', told: true },
  [NUMBERTYPE.ENERGY]: { field: 'userEnergy', told: true },
  [NUMBERTYPE.LEVEL]: { field: 'level', told: true },
  [NUMBERTYPE.EXPERIENCE]: { field: 'experience', told: true },
  [NUMBERTYPE.FBENTERNUM]: { field: 'fbEnterNum', told: false },
  [NUMBERTYPE.FISHENTERNUM]: { field: 'fishEnterNum', told: false },
  [NUMBERTYPE.LOTTERY]: { field: 'lottery', told: false },
  [NUMBERTYPE.DUM]: { field: 'userdum', told: false },
  [NUMBERTYPE.ZX]: { field: 'userzx', told: false },
  [NUMBERTYPE.KINGENTERNUM]: { field: 'kingEnterNum', told: false },
  [NUMBERTYPE.BAMBOOENTERNUM]: { field: 'bambooEnterNum', told: false },
} as const;

const spendable: readonly number[] = [NUMBERTYPE.DIAMOND, NUMBERTYPE.GOLD, NUMBERTYPE.ENERGY];

const tables: Record<number, Record<number, ItemInfo>> = {
  [ITEMTYEP.COMMON]: ItemCommoncfg,
  [ITEMTYEP.PACKAGE]: ItemPackagecfg,
  [ITEMTYEP.PACKAGE_SELECTED]: ItemSelectcfg,
  [ITEMTYEP.PIECE]: ItemPiececfg,
  [ITEMTYEP.MEDAL]: Medalcfg,
};

const inBag = 1;
const inArsenal = 2;

let iconPrefab: Prefab | null = null;

export const itemDataModel = {
  userGold: 0,
  userDiamond: 0,
  userEnergy: 0,
  userEnergyMax: 0,
  level: 1,
  /** Since the last rise. */
  experience: 0,
  fbEnterNum: 0,
  fishEnterNum: 0,
  kingEnterNum: 0,
  bambooEnterNum: 0,
  lottery: 0,
  userdum: 0,
  userzx: 0,
  /** What the points shop is paid with; the shop takes a price off at once. */
  userPoints: 0,
  userPercent: 0,

  /** What has been used up stays, with a count of 0. */
  commonItemModel: [] as ItemAmount[],
  packageItemModel: [] as ItemAmount[],
  packageSelectItemModel: [] as ItemAmount[],
  pieceItemModel: [] as ItemAmount[],
  /** Every medal there is; empty until the server has told of them. */
  medalModel: [] as Required<MedalRow>[],

  // What the server tells

  initItemList({ list }: { list: ITEM_INFO[] }, type: ListedKind): ItemAmount[] {
    itemDataModel.initItemPrefab();
    const held = list.map(({ tid: id, count }) => ({ id, type, count, info: tables[type][id] }));
    itemDataModel[lists[type]] = held;
    return held;
  },

  initMedalList({ list }: S2C_ITEM_MEDAL_LIST_RESPONSE): Required<MedalRow>[] {
    itemDataModel.medalModel = Object.values(Medalcfg).map((row) => {
      const { count = 0, total = 0 } = list.find(({ tid }) => tid === row.id) ?? {};
      return Object.assign(row, { count, total });
    });
    return itemDataModel.medalModel;
  },

  updateCurrencyList(message: S2C_CURRENCY_INFO_RESPONSE): true {
    itemDataModel.userGold = message.gold;
    itemDataModel.userDiamond = message.diamond;
    itemDataModel.userEnergy = message.energy;
    itemDataModel.userEnergyMax = message.energymax;
    itemDataModel.fbEnterNum = message.fbenternum;
    itemDataModel.fishEnterNum = message.fishenternum;
    itemDataModel.lottery = message.lottery;
    itemDataModel.userdum = message.dum;
    itemDataModel.userzx = message.zx;
    itemDataModel.kingEnterNum = message.kingenternum;
    itemDataModel.bambooEnterNum = message.bambooenternum;
    return true;
  },

  update_level_experience_score({ level, experience }: S2C_LEVEL_INFO_RESPONSE): void {
    itemDataModel.level = level;
    itemDataModel.experience = experience;
    tellNumbersChanged();
  },

  updatePoints({ score, percent }: S2C_SCORE_BOS_RESPONSE): void {
    itemDataModel.userPoints = score;
    itemDataModel.userPercent = percent;
  },

  /** Takes over new amounts and works out what they have brought. A new level is left out: it has a cue of its own. */
  updateItemList({ type, list }: S2C_NUMBER_CHANGE_RESPONSE): ItemChange {
    const itemList = list.map(({ type, tid: id, count }) => take({ id, type, count }));
    for (const name of Object.values(lists)) itemDataModel[name].sort((one, other) => one.id - other.id);
    return { type, itemList: itemList.filter((item) => !isLevel(item)) };
  },

  // What anybody may ask

  /** Null for what no table knows. */
  getItemInfoByIdAndType(id: number, type: number): ItemInfo | null {
    if (!id || !type) return null;
    if (type === ITEMTYEP.DIAMOUD) return { id, name: id, icon: `numb${id}` };
    if (type === ITEMTYEP.WEAPON) return equipDataModel.getEquipMessageById(id);
    return tables[type]?.[id] ?? null;
  },

  getItemNameByIdAndType(id: number, type: number): string {
    const info = itemDataModel.getItemInfoByIdAndType(id, type);
    return info ? getStringByTag(info.name) : '';
  },

  /** How much of it the player could spend. Counters and arms can't be spent like this: 0. */
  getItemNumberByIdAndType(id: number, type: number): number {
    if (type === ITEMTYEP.DIAMOUD) return (spendable.includes(id) && numberOf(id)) || 0;
    if (type === ITEMTYEP.MEDAL) return find(itemDataModel.medalModel, id)?.count ?? 0;
    return isListed(type) ? (find(itemDataModel[lists[type]], id)?.count ?? 0) : 0;
  },

  getItemNumberById(id: number): number {
    return itemDataModel.getItemNumberByIdAndType(id, ITEMTYEP.COMMON);
  },

  /** Whether the player can pay this. */
  getItemIsFullByData({ id, type, count }: ItemAmount): { isFull: boolean; haveDataCount: number } {
    const haveDataCount = itemDataModel.getItemNumberByIdAndType(id, type);
    return { isFull: count <= haveDataCount, haveDataCount };
  },

  /** What the player has gained by a change. */
  checkRewardtItem({ itemList }: ItemChange): ItemAmount[] {
    return itemList.filter(({ addCount = 0 }) => addCount > 0);
  },

  getBagItemList(): ItemAmount[] {
    const { packageItemModel, packageSelectItemModel, commonItemModel } = itemDataModel;
    return [packageItemModel, packageSelectItemModel, shownIn(inBag, commonItemModel)].flatMap(inOrder);
  },

  /** The materials that the arsenal works with. */
  getType2ItemList(): ItemAmount[] {
    return inOrder(shownIn(inArsenal, itemDataModel.commonItemModel));
  },

  // The level, in words

  getUserLevelString(): string {
    return getStringByTag(levelcfg[itemDataModel.level]?.name);
  },

  getUserNextLevelNeedExp(): number {
    return neededExperience() - itemDataModel.experience;
  },

  getUserNextLevelExpString(): string {
    return `${itemDataModel.experience}/${neededExperience()}`;
  },

  // Icons

  async initItemPrefab(): Promise<void> {
    if (iconPrefab) return;
    iconPrefab = await platform.assets.prefab('prefabs/ui/common/ItemIcon');
    if (!iconPrefab) gameLog('the item icon is missing');
  },

  /** The template of all item icons; null until it has loaded. */
  getItemPrefab(): Prefab | null {
    return iconPrefab;
  },
};

/** Keeps a new amount, and adds what has come by it. */
function take(item: ItemAmount): ItemAmount {
  const { id, type, count } = item;
  if (isListed(type)) return takeItem(item, type);
  if (type === ITEMTYEP.WEAPON) item.addCount = equipDataModel.updateConsumablesEquip(item);
  if (type === ITEMTYEP.DIAMOUD) {
    takeNumber(item);
    tellNumbersChanged();
  }
  const medal = type === ITEMTYEP.MEDAL && find(itemDataModel.medalModel, id);
  if (medal) {
    item.addCount = count - medal.count;
    medal.total += Math.max(0, item.addCount);
    medal.count = count;
  }
  return item;
}

function takeItem({ id, count }: ItemAmount, type: ListedKind): ItemAmount {
  const held = itemDataModel[lists[type]];
  const item = { id, type, count, info: tables[type][id] };
  const place = held.findIndex((one) => one.id === id);
  const before = held[place]?.count ?? 0;
  // A copy, for whoever hears of the change may do with it what he likes.
  if (place < 0) held.push({ ...item });
  else held[place] = { ...item };
  return { ...item, addCount: count - before };
}

function takeNumber(item: ItemAmount): void {
  const before = numberOf(item.id);
  if (before === undefined) return;
  const { field, told } = numbers[item.id as keyof typeof numbers];
  itemDataModel[field] = item.count;
  if (told) item.addCount = item.count - before;
  if (isLevel(item) && item.count > before) AudioManager.getInstance().playLevelUpSoundEffect();
}

/** Undefined for the ids that have no field. */
function numberOf(id: number): number | undefined {
  return id in numbers ? itemDataModel[numbers[id as keyof typeof numbers].field] : undefined;
}

function tellNumbersChanged(): void {
  platform.systemEvents.emit('currency-updated');
}

function isLevel({ id, type }: ItemAmount): boolean {
  return type === ITEMTYEP.DIAMOUD && id === NUMBERTYPE.LEVEL;
}

function isListed(type: number): type is ListedKind {
  return type in lists;
}

function find<Thing extends { id: number }>(things: readonly Thing[], id: number): Thing | undefined {
  return things.find((thing) => thing.id === id);
}

function shownIn(list: number, items: readonly ItemAmount[]): ItemAmount[] {
  return items.filter(({ info }) => info?.showType?.includes(list));
}

/** What is there, as lists show it. A newer server may send things that this client has no words for. */
function inOrder(items: readonly ItemAmount[]): ItemAmount[] {
  const orderOf = ({ info }: ItemAmount) => info?.order ?? 0;
  return items
    .filter(({ count, info }) => count > 0 && info)
    .sort((one, other) => orderOf(one) - orderOf(other) || one.id - other.id);
}

function neededExperience(): number {
  return levelcfg[itemDataModel.level]?.exp ?? 0;
}
