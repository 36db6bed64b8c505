/** Brings the server's new amounts into the item model, and works out what has come by them. */
import { platform } from '../../platform/platform';
import { equipDataModel } from '../equip/equipDataModel';
import { AudioManager } from '../Manager/core/AudioManager';
import { itemDataModel } from './itemDataModel';
import {
  ITEMTYEP,
  type ItemAmount,
  isLevel,
  isListed,
  itemLists,
  type ListedKind,
  NUMBERTYPE,
} from './itemKinds';

/** Where the model keeps each number, and whether a change of it is told as a gain. */
const numbers: Record<number, { field: NumberField; told: boolean } | undefined> = {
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
};

type Model = typeof itemDataModel;
/**
 * The names of those model fields that hold a number. The lists and methods map to never and drop
 * out of the union, so the table above can't name them by mistake.
 */
type NumberField = { [Field in keyof Model]: Model[Field] extends number ? Field : never }[keyof Model];

/** Answers the amount with its `addCount`, where there is one to tell. */
export function takeAmount(item: ItemAmount): ItemAmount {
  // Each kind is kept differently, so each has its own way of comparing old and new. A kind that
  // none of these knows comes back unchanged, without an addCount.
  const { type } = item;
  if (isListed(type)) return takeItem(item, type);
  if (type === ITEMTYEP.DIAMOUD) return takeNumber(item);
  if (type === ITEMTYEP.MEDAL) return takeMedal(item);
  if (type === ITEMTYEP.WEAPON) return { ...item, addCount: equipDataModel.updateConsumablesEquip(item) };
  return item;
}

function takeItem({ id, count }: ItemAmount, type: ListedKind): ItemAmount {
  // This is the model's own array, so the write below changes the model directly. New items land
  // at the end; updateItemList sorts the lists once all amounts are in.
  const held = itemDataModel[itemLists[type]];
  const info = itemDataModel.getItemInfoByIdAndType(id, type) ?? undefined;
  const place = held.findIndex((one) => one.id === id);
  // A place of -1 finds nothing, so an item not held before counts from 0. With 3 held and 5 told,
  // addCount is 2; a new item with 4 gets 4. A count of 0 is stored too and the entry stays.
  const before = held[place]?.count ?? 0;
  held[place < 0 ? held.length : place] = { id, type, count, info };
  return { id, type, count, info, addCount: count - before };
}

function takeNumber(item: ItemAmount): ItemAmount {
  // An id that the table lacks leaves both undefined: the model isn't touched and the item comes
  // back as it was.
  const { field, told } = numbers[item.id] ?? {};
  // Must be worked out before the next line overwrites the old number, or it would come to 0.
  const addCount = field && item.count - itemDataModel[field];
  if (field) itemDataModel[field] = item.count;
  if (isLevel(item) && addCount && addCount > 0) AudioManager.getInstance().playLevelUpSoundEffect();
  platform.systemEvents.emit('currency-updated');
  // Counters go without an addCount, so gained falls back on their total and checkRewardtItem
  // passes over them.
  return told ? { ...item, addCount } : item;
}

/**
 * Only a rise adds to the total. From count 2 and total 5, a new count of 4 makes the total 7,
 * while a new count of 1 leaves it at 5. Until the medal list has been filled, nothing is found
 * and the item comes back without an addCount.
 */
function takeMedal(item: ItemAmount): ItemAmount {
  const medal = itemDataModel.medalModel.find(({ id }) => id === item.id);
  if (!medal) return item;
  const addCount = item.count - medal.count;
  medal.total += Math.max(0, addCount);
  medal.count = item.count;
  return { ...item, addCount };
}
