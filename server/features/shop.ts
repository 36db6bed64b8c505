/** The store's four shops. Each purchase is of one, and is followed by the list in which it counts. */
import { amountsIn } from '../../game/config/rows';
import { ShopCommoncfg } from '../../game/config/ShopCommoncfg';
import { ShopPointscfg } from '../../game/config/ShopPointscfg';
import { saleAt } from '../../game/config/ShopTimercfg';
import { limitForGood } from '../../game/config/shops/goods';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_SCORE_BOS_BUY_REQUEST,
  C2S_SHOP_COMMON_BUY_REQUEST,
  C2S_SHOP_TIMER_BUY_REQUEST,
  S2C_SCORE_BOS_INFO_RESPONSE,
  S2C_SHOP_COMMON_BUY_RESPONSE,
  S2C_SHOP_TIMER_BUY_RESPONSE,
  S2C_SHOP_TIMER_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import { type Feature, on } from '../feature';
import { trade } from '../goods/trade';
import type { Player } from '../player';
import { mysteryRequests, sendMystery } from '../store/mystery';
import { boughtIn, faultOfSale, noteSale, type Sale, type Shop } from '../store/purchases';
import { whenChanged } from '../store/whenChanged';
import { sendPoints } from './items';

/**
 * Which message carries the list of purchases for each shop; sendBought picks it by the shop's
 * key.
 */
const lists = {
  common: S2C_SHOP_COMMON_BUY_RESPONSE,
  timer: S2C_SHOP_TIMER_BUY_RESPONSE,
  points: S2C_SCORE_BOS_INFO_RESPONSE,
};

const timedSale = whenChanged(onSale, (player) =>
  player.send(S2C_SHOP_TIMER_INFO_RESPONSE, { list: onSale(player) }),
);

export const shop: Feature = {
  requests: [
    on(C2S_SHOP_COMMON_BUY_REQUEST, (player, { tid, count }) => {
      const row = ShopCommoncfg[tid];
      // A request buys exactly one row's goods at one row's price, so any other count is refused
      // rather than multiplied.
      if (!row || count !== 1) return ErrorCode.ERROR_PARAM;
      const goods = { type: row.types1, id: row.ids1, count: row.num1 };
      // The row is spread first, so that the keys named after it win over columns of the same
      // name.
      return sell(player, {
        ...row,
        shop: 'common',
        tid,
        goods,
        price: amountsIn(row.types2, row.ids2, row.num2),
      });
    }),

    on(C2S_SHOP_TIMER_BUY_REQUEST, (player, { tid, count }) => {
      if (count !== 1) return ErrorCode.ERROR_PARAM;
      // Searched only among what is on sale at this second, so an offer that has run out is
      // refused as timed out, and so is an unknown tid.
      const row = saleAt(player.world.clock.seconds()).find(({ id }) => id === tid);
      if (!row) return ErrorCode.ERROR_SHOP_TIMEOUT;
      const { types, ids, counts, costType, costId, costCount, limit } = row;
      const goods = { type: types, id: ids, count: counts };
      const limits = limitForGood(limit);
      return sell(player, {
        ...limits,
        shop: 'timer',
        tid,
        goods,
        price: amountsIn(costType, costId, costCount),
      });
    }),

    on(C2S_SCORE_BOS_BUY_REQUEST, (player, { tid, count }) => {
      const row = ShopPointscfg[tid];
      if (!row || count !== 1) return ErrorCode.ERROR_PARAM;
      const goods = { type: row.types1, id: row.ids1, count: row.num1 };
      // A row without a second currency costs points alone, and its price list stays empty.
      const price = row.types2 ? [{ type: row.types2, id: row.ids2, count: row.num2 }] : [];
      const sale: Sale = { ...row, shop: 'points', tid, goods, price };
      // Everything is checked before the points are touched. With 500 points and a score of 300,
      // 200 are left; with 200 points the purchase is refused and they remain 200.
      const fault =
        player.account.points < row.score ? ErrorCode.ERROR_ITEM_NOT_ENOUGH : faultOfSale(player, sale);
      // Points are not part of the sale's price, so the trade in sell doesn't take them; they have
      // to go here.
      if (!fault) player.account.points -= row.score;
      // Also with a refusal, for the client has taken the points off already; and first, for it reads them on the change.
      sendPoints(player);
      return fault ?? sell(player, sale);
    }),

    ...mysteryRequests,
  ],

  entry(player) {
    sendBought(player, 'common');
    timedSale.send(player);
    sendTheRest(player);
  },

  day(player) {
    // Has to precede sendTheRest, which tells the client about the mystery shop.
    player.account.mystery = { refreshes: 0, bought: [] };
    sendBought(player, 'common');
    sendTheRest(player);
  },

  second: (player) => timedSale.check(player),
};

/**
 * The common way of all three purchases here: check, trade, note, tell. The sale must be noted
 * before sendBought, or the list sent would lack it. Nothing is returned on success, which the
 * request handlers pass on as no refusal.
 */
function sell(player: Player, sale: Sale): ErrorCode | undefined {
  const fault = faultOfSale(player, sale);
  if (fault) return fault;
  trade(player, { pay: sale.price, gain: [sale.goods] });
  noteSale(player, sale);
  sendBought(player, sale.shop);
}

/**
 * Reduces the rows on sale to their ids, the shape in which the client is told of them.
 */
function onSale({ world }: Player): { tid: number }[] {
  return saleAt(world.clock.seconds()).map(({ id }) => ({ tid: id }));
}

/**
 * The type arguments are spelled out because the schema may be any of three messages, of which
 * only the list is filled.
 */
function sendBought(player: Player, shop: Shop): void {
  player.send<unknown, { list: ReturnType<typeof boughtIn> }>(lists[shop], { list: boughtIn(player, shop) });
}

/**
 * Shared by entry and day. The common shop's list goes out before it in both, and on entry the
 * timed offers go out before what was bought of them.
 */
function sendTheRest(player: Player): void {
  sendBought(player, 'timer');
  sendMystery(player);
  sendBought(player, 'points');
}
