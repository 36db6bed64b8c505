/** Purchases with the game's own currencies. Nobody asks for a list: the server sends each when it changes. */
import { platform } from '../../platform/platform';
import { gameParam } from '../config/GameParamscfg';
import { ShopMysterycfg, type ShopMysteryRow } from '../config/ShopMysterycfg';
import { patience } from '../framework/waiting';
import { GlobalTTSManager } from '../Manager/core/root';
import { receive, request } from '../net/messages';
import { userDataModel } from '../net/userDataModel';
import {
  C2S_SCORE_BOS_BUY_REQUEST,
  C2S_SHOP_COMMON_BUY_REQUEST,
  C2S_SHOP_MYSTERY_BUY_REQUEST,
  C2S_SHOP_MYSTERY_REFRESH_REQUEST,
  C2S_SHOP_TIMER_BUY_REQUEST,
  S2C_SCORE_BOS_INFO_RESPONSE,
  S2C_SHOP_COMMON_BUY_RESPONSE,
  S2C_SHOP_MYSTERY_INFO_RESPONSE,
  S2C_SHOP_TIMER_BUY_RESPONSE,
  S2C_SHOP_TIMER_INFO_RESPONSE,
} from '../proto/MessageShop_pb';
import { type Counted, shopDataModel } from './shopDataModel';

export interface MysteryShop {
  /** Each slot with its place in the server's list, from 1: that is all a purchase names. */
  mysterArr: (Counted<ShopMysteryRow> & { index: number })[];
  /** The refreshes that have been used. */
  refreshnum: number;
  freenum: number;
  maxPaidRefresh: number;
  /** In diamonds. */
  refreshPrice: number;
}

/** Until when the answer to a refresh of the mystery shop is awaited. */
let refreshAwaitedUntil = 0;

export const shopHandler = {
  /** Null until the server has told of it. */
  mysteryShopObj: null as MysteryShop | null,

  registAll(): void {
    receive(S2C_SHOP_COMMON_BUY_RESPONSE, shopDataModel.initCommonShopBuy);
    receive(S2C_SHOP_TIMER_INFO_RESPONSE, shopDataModel.initTimerShopInfo);
    receive(S2C_SHOP_TIMER_BUY_RESPONSE, shopDataModel.initTimerShopBuy);
    receive(S2C_SHOP_MYSTERY_INFO_RESPONSE, (slots) => {
      // The list that follows a purchase says nothing of the refresh.
      if (slots.refresh !== shopHandler.mysteryShopObj?.refreshnum) refreshAwaitedUntil = 0;
      shopHandler.mysteryShopObj = mysteryShopOf(slots);
      return shopHandler.mysteryShopObj;
    });
    receive(S2C_SCORE_BOS_INFO_RESPONSE, shopDataModel.initPointShopBuy);
  },

  C2S_SHOP_COMMON_BUY_REQUEST(tid: number, count: number): void {
    request(C2S_SHOP_COMMON_BUY_REQUEST, { tid, count });
  },

  C2S_SHOP_TIMER_BUY_REQUEST(tid: number, count: number): void {
    request(C2S_SHOP_TIMER_BUY_REQUEST, { tid, count });
  },

  /** `count` is how many refreshes have been used, so that one that is sent twice is made once. */
  C2S_SHOP_MYSTERY_REFRESH_REQUEST(count: number): void {
    refreshAwaitedUntil = platform.clock.now() + patience * 1000;
    request(C2S_SHOP_MYSTERY_REFRESH_REQUEST, { count });
  },

  /** Whether the server's slots may already hold other goods than those that the player knows. */
  isRefreshAwaited(): boolean {
    return platform.clock.now() < refreshAwaitedUntil;
  },

  C2S_SHOP_MYSTERY_BUY_REQUEST(index: number): void {
    request(C2S_SHOP_MYSTERY_BUY_REQUEST, { index });
  },

  C2S_SCORE_BOS_BUY_REQUEST(purchase: { tid: number; count: number; fct: string; device: string }): void {
    request(C2S_SCORE_BOS_BUY_REQUEST, purchase);
  },
};

/** Whose points are meant: they belong to a phone, or on a desktop to the player. */
export function pointsOwner(): { fct: string; device: string } {
  const { system } = platform.profile;
  if (system === 'android') return { fct: '1', device: GlobalTTSManager.androidId };
  if (system === 'ios') return { fct: '2', device: GlobalTTSManager.androidId };
  return system === 'windows'
    ? { fct: '3', device: String(userDataModel.model.id) }
    : { fct: '', device: '' };
}

function mysteryShopOf({ list, refresh }: S2C_SHOP_MYSTERY_INFO_RESPONSE): MysteryShop {
  return {
    mysterArr: list.flatMap(({ tid, count }, place) =>
      tid in ShopMysterycfg ? { ...ShopMysterycfg[tid], curCount: count, index: place + 1 } : [],
    ),
    refreshnum: refresh,
    freenum: gameParam('freeRefreshes'),
    maxPaidRefresh: gameParam('paidRefreshes') || 5,
    refreshPrice: gameParam('refreshPrice') || 10,
  };
}
