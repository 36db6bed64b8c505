/** What is on sale and what the player has bought. It only mirrors the server's lists: nothing is counted here. */
import { ShopCommoncfg, type ShopCommonRow } from '../config/ShopCommoncfg';
import { ShopPointscfg, type ShopPointsRow } from '../config/ShopPointscfg';
import { type ShopTimerRow, timedGoods } from '../config/ShopTimercfg';
import * as commonUtils from '../Manager/core/commonUtils';
import type { SHOP_BUY_INFO, SHOP_TIMER } from '../proto/MessageShop_pb';

/** A row of a shop's table, and how often it has been bought. */
export type Counted<Row> = Row & { curCount: number };

interface Bought {
  list: SHOP_BUY_INFO[];
}

const ownGoods = 1;

export const shopDataModel = {
  /** All that has been bought of the common table, packs included. A pack that is listed is gone, whatever its count. */
  finishBuyList: [] as { tid: number; curCount: number }[],
  commonShopBuy: [] as Counted<ShopCommonRow>[],
  pointShopBuy: [] as Counted<ShopPointsRow>[],
  timerShopBuy: [] as SHOP_BUY_INFO[],
  /** The limited-time goods on sale; none means that their shop is closed. */
  timerShopInfo: [] as SHOP_TIMER[],

  initCommonShopBuy({ list }: Bought): Counted<ShopCommonRow>[] {
    const rows = Object.values(ShopCommoncfg).filter(({ shopTypes }) => shopTypes === ownGoods);
    shopDataModel.finishBuyList = list.map(({ tid, count }) => ({ tid, curCount: count }));
    shopDataModel.commonShopBuy = counted(rows, list);
    return shopDataModel.commonShopBuy;
  },

  initPointShopBuy({ list }: Bought): Counted<ShopPointsRow>[] {
    shopDataModel.pointShopBuy = counted(Object.values(ShopPointscfg), list);
    return shopDataModel.pointShopBuy;
  },

  initTimerShopBuy({ list }: Bought): SHOP_BUY_INFO[] {
    shopDataModel.timerShopBuy = list;
    return list;
  },

  initTimerShopInfo({ list }: { list: SHOP_TIMER[] }): SHOP_TIMER[] {
    shopDataModel.timerShopInfo = list;
    return list;
  },

  getOrdinaryPropList(): Counted<ShopCommonRow>[] {
    return shopDataModel.commonShopBuy;
  },

  /** The server's list alone says what is on sale, whatever the table's times are. */
  getTimerShopDisplay(): Counted<ShopTimerRow>[] {
    const rows = shopDataModel.timerShopInfo.flatMap(({ tid }) => commonUtils.ifHeld(timedGoods(tid)) ?? []);
    return counted(rows, shopDataModel.timerShopBuy).sort((one, other) => one.id - other.id);
  },
};

function counted<Row extends { id: number }>(rows: Row[], bought: readonly SHOP_BUY_INFO[]): Counted<Row>[] {
  return rows.map((row) => ({ ...row, curCount: bought.find(({ tid }) => tid === row.id)?.count ?? 0 }));
}
