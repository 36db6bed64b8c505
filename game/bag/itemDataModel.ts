/** What the player holds: currencies, levels and items. His arms are in a model of their own. */
import { type Prefab, platform } from '../../platform/platform';
import { ItemCommoncfg } from '../config/ItemCommoncfg';
import { ItemPackagecfg } from '../config/ItemPackagecfg';
import { ItemPiececfg } from '../config/ItemPiececfg';
import { ItemSelectcfg } from '../config/ItemSelectcfg';
import { levelcfg } from '../config/levelcfg';
import { Medalcfg } from '../config/Medalcfg';
import { equipDataModel } from '../equip/equipDataModel';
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
import {
  ITEMTYEP,
  type ItemAmount,
  type ItemChange,
  type ItemInfo,
  isLevel,
  isListed,
  itemLists,
  type ListedKind,
  type Medal,
  NUMBERTYPE,
} from './itemKinds';
import { takeAmount } from './takeAmount';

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
  medalModel: [] as Medal[],

  // What the server tells

  initItemList({ list }: { list: ITEM_INFO[] }, type: ListedKind): ItemAmount[] {
    itemDataModel.initItemPrefab();
    const held = list.map(({ tid: id, count }) => ({ id, type, count, info: tables[type][id] }));
    itemDataModel[itemLists[type]] = held;
    return held;
  },

  initMedalList({ list }: S2C_ITEM_MEDAL_LIST_RESPONSE): Medal[] {
    itemDataModel.medalModel = Object.values(Medalcfg).map((row) => {
      const { count = 0, total = 0 } = list.find(({ tid }) => tid === row.id) ?? {};
      return { ...row, count, total };
    });
    return itemDataModel.medalModel;
  },

  updateCurrencyList(message: S2C_CURRENCY_INFO_RESPONSE): void {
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
    platform.systemEvents.emit('currency-updated');
  },

  update_level_experience_score({ level, experience }: S2C_LEVEL_INFO_RESPONSE): void {
    itemDataModel.level = level;
    itemDataModel.experience = experience;
    platform.systemEvents.emit('currency-updated');
  },

  updatePoints({ score, percent }: S2C_SCORE_BOS_RESPONSE): void {
    itemDataModel.userPoints = score;
    itemDataModel.userPercent = percent;
  },

  /** Takes over new amounts and works out what they have brought. A new level is left out: it has a cue of its own. */
  updateItemList({ type, list }: S2C_NUMBER_CHANGE_RESPONSE): ItemChange {
    const itemList = list.map(({ type, tid: id, count }) => takeAmount({ id, type, count }));
    for (const name of Object.values(itemLists)) itemDataModel[name].sort((one, other) => one.id - other.id);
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
    if (type === ITEMTYEP.DIAMOUD) return spendable()[id] ?? 0;
    if (type === ITEMTYEP.MEDAL) return find(itemDataModel.medalModel, id)?.count ?? 0;
    return isListed(type) ? (find(itemDataModel[itemLists[type]], id)?.count ?? 0) : 0;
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

function spendable(): Record<number, number> {
  const { userDiamond, userGold, userEnergy } = itemDataModel;
  return {
    [NUMBERTYPE.DIAMOND]: userDiamond,
    [NUMBERTYPE.GOLD]: userGold,
    [NUMBERTYPE.ENERGY]: userEnergy,
  };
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
