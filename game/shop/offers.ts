/** What the four shops sell, in one form: each of their tables says it in other columns. */
import { ITEMTYEP, type ItemAmount } from '../bag/itemKinds';
import { amountsIn } from '../config/rows';
import type { Limit } from '../config/shops/goods';
import { LimitType, limitForGood } from '../config/shops/goods';
import { getStringByTag } from '../texts/stringGet';
import { shopDataModel } from './shopDataModel';
import { shopHandler } from './shopHandler';

export type ShopType = 'common' | 'timer' | 'mystery' | 'point';

export interface Offer extends Limit {
  shopType: ShopType;
  /** What the purchase names: the row, or in the mystery shop the slot. */
  requistId: number;
  item: ItemAmount;
  /** The price, and in the points shop the points that come on top. */
  currency: ItemAmount[];
  score?: number;
  curCount: number;
}

export const offersOf: Record<ShopType, () => Offer[]> = {
  common: () =>
    shopDataModel.getOrdinaryPropList().map(({ id, types1, ids1, num1, types2, ids2, num2, ...limit }) => ({
      shopType: 'common',
      requistId: id,
      item: { type: types1, id: ids1, count: num1 },
      currency: amountsIn(types2, ids2, num2),
      ...limit,
    })),

  timer: () =>
    shopDataModel.getTimerShopDisplay().map((row) => ({
      shopType: 'timer',
      requistId: row.id,
      item: { type: row.types, id: row.ids, count: row.counts },
      currency: amountsIn(row.costType, row.costId, row.costCount),
      ...limitForGood(row.limit),
      curCount: row.curCount,
    })),

  mystery: () =>
    (shopHandler.mysteryShopObj?.mysterArr ?? []).map((slot) => ({
      shopType: 'mystery',
      requistId: slot.index,
      item: { type: slot.types1, id: slot.ids1, count: slot.count1 },
      currency: [{ type: slot.types2, id: slot.ids2, count: slot.count2 }],
      ...limitForGood(1),
      curCount: slot.curCount,
    })),

  point: () =>
    shopDataModel.pointShopBuy.map(({ id, types1, ids1, num1, types2, ids2, num2, ...limitAndScore }) => ({
      shopType: 'point',
      requistId: id,
      item: { type: types1, id: ids1, count: num1 },
      currency: types2 ? [{ type: types2, id: ids2, count: num2 }] : [],
      ...limitAndScore,
    })),
};

/** Whether the latest list still has the same goods in the same place for the same price. */
export function isOfferedNow(known: Offer): boolean {
  const deal = ({ requistId, item, currency }: Offer) => JSON.stringify([requistId, item, currency]);
  return offersOf[known.shopType]().some((offer) => deal(offer) === deal(known));
}

export function isSoldOut({ limitType, limitCount, curCount }: Offer): boolean {
  return limitType !== LimitType.none && curCount >= limitCount;
}

/** The whole price as it is shown; points have an icon, although nobody holds them as a currency. */
export function priceIcons({ currency, score }: Offer): ItemAmount[] {
  return score === undefined ? currency : [...currency, { type: ITEMTYEP.DIAMOUD, id: 99, count: score }];
}

/** How much of the limit is used: short for the eye, and as a sentence for the ear. */
export function getLimitString({ limitType, limitCount, curCount }: Offer): {
  _limitBuy: string;
  ttsString: string;
} {
  if (limitType < LimitType.daily || limitType > LimitType.forGood) return { _limitBuy: '', ttsString: '' };
  return {
    _limitBuy: `${getStringByTag(1700017 + limitType)}${curCount}/${limitCount}`,
    ttsString: getStringByTag(1700006 + limitType, { num1: limitCount, num2: curCount }),
  };
}
