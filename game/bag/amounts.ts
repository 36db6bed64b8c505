/** Goods, prices and prizes: whether the player has them, in words, and as icons. */
import type { Node } from '../../platform/platform';
import { armscfg } from '../config/armscfg';
import { addItemIcon } from '../framework/icons/showItemIcon';
import { afterNumber, counted, listed } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { itemDataModel } from './itemDataModel';
import { ITEMTYEP, type ItemAmount, NUMBERTYPE } from './itemKinds';

export function diamonds(count: number): ItemAmount {
  return { type: ITEMTYEP.DIAMOUD, id: NUMBERTYPE.DIAMOND, count };
}

export function isDiamonds({ type, id }: ItemAmount): boolean {
  return type === ITEMTYEP.DIAMOUD && id === NUMBERTYPE.DIAMOND;
}

export function nameOf({ id, type }: Omit<ItemAmount, 'count'>): string {
  return itemDataModel.getItemNameByIdAndType(id, type);
}

/** "Diamond" behind a 1, "Diamonds" behind a 2. */
export function nameAfterCount({ id, type, count }: ItemAmount): string {
  const info = itemDataModel.getItemInfoByIdAndType(id, type);
  return info ? afterNumber(count, info.name) : '';
}

export function descriptionOf({ id, type }: ItemAmount): string {
  if (type === ITEMTYEP.WEAPON) return getStringByTag(armscfg[id]?.des1);
  const hasOne = type === ITEMTYEP.COMMON || type === ITEMTYEP.PACKAGE;
  return hasOne ? getStringByTag(itemDataModel.getItemInfoByIdAndType(id, type)?.des) : '';
}

/** How much of it the player has. */
export function heldOf(thing: Omit<ItemAmount, 'count'>): ItemAmount {
  return { ...thing, count: itemDataModel.getItemNumberByIdAndType(thing.id, thing.type) };
}

/** A change says how much the player has now; he wants to hear how much has come. Counters tell only their total. */
export function gained(item: ItemAmount): ItemAmount {
  return { ...item, count: item.addCount || item.count };
}

export function canPay(price: ItemAmount): boolean {
  return itemDataModel.getItemIsFullByData(price).isFull;
}

export function nameAndCount(amount: ItemAmount): string {
  return counted(nameOf(amount), amount.count);
}

export function getCurrencyNameAndNum(amounts: readonly ItemAmount[]): string {
  return listed(amounts.map(nameAndCount));
}

/** "Not enough ..." */
export function shortOf(what: string): string {
  return getStringByTag(2150009, { num1: what });
}

/** How much the player has of each thing that a price asks for; `more` is told first. */
export function youHave(price: readonly ItemAmount[], ...more: string[]): string {
  const held = price.map(heldOf).map((thing) => `${thing.count} ${nameAfterCount(thing)}`);
  return getStringByTag(2020010, { num1: [...more, ...held].join(', ') });
}

/** An icon for each, in place of those that stood there. */
export function showAmounts(place: Node | null, amounts: readonly ItemAmount[]): void {
  place?.destroyChildren();
  for (const amount of amounts) addItemIcon(place, amount, 1);
}
