/** The mystery shop: nine slots, drawn anew each day and at each refresh, each sold once. */
import { gameParam } from '../../game/config/GameParamscfg';
import { ShopMysterycfg, type ShopMysteryRow } from '../../game/config/ShopMysterycfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_SHOP_MYSTERY_BUY_REQUEST,
  C2S_SHOP_MYSTERY_REFRESH_REQUEST,
  S2C_SHOP_MYSTERY_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import type { Account } from '../accounts/account';
import { on } from '../feature';
import { diamonds } from '../goods/goods';
import { trade } from '../goods/trade';
import type { Player } from '../player';
import { Random } from '../random';

/** Today's refreshes, and the slots, from 1, that have been bought since the last. */
export interface Mystery {
  refreshes: number;
  bought: number[];
}

const slotCount = 9;

export const mysteryRequests = [
  on(C2S_SHOP_MYSTERY_REFRESH_REQUEST, (player, { count }) => {
    const { account } = player;
    // A request that is sent twice names a count that is over.
    if (count !== account.mystery.refreshes) return ErrorCode.ERROR_PARAM;
    if (count >= mostRefreshes(player)) return ErrorCode.ERROR_SHOP_REFRESHCOUNT;
    if (count >= gameParam('freeRefreshes') && !trade(player, { pay: [diamonds(gameParam('refreshPrice'))] }))
      return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
    account.mystery = { refreshes: count + 1, bought: [] };
    sendMystery(player);
  }),

  on(C2S_SHOP_MYSTERY_BUY_REQUEST, (player, { index }) => {
    const { account } = player;
    const row = slotsOf(account)[index - 1];
    if (!row) return ErrorCode.ERROR_PARAM;
    if (account.mystery.bought.includes(index)) return ErrorCode.ERROR_SHOP_BUYREPEATED;
    const pay = [{ type: row.types2, id: row.ids2, count: row.count2 }];
    const gain = [{ type: row.types1, id: row.ids1, count: row.count1 }];
    if (!trade(player, { pay, gain })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
    account.mystery.bought.push(index);
    sendMystery(player);
  }),
];

export function sendMystery(player: Player): void {
  const { refreshes, bought } = player.account.mystery;
  const list = slotsOf(player.account).map(({ id }, place) => ({
    tid: id,
    count: Number(bought.includes(place + 1)),
  }));
  player.send(S2C_SHOP_MYSTERY_INFO_RESPONSE, { list, refresh: refreshes });
}

/** They follow from who asks, the day and his refreshes, so they need not be kept. */
function slotsOf({ id, day, mystery }: Account): ShopMysteryRow[] {
  const random = new Random(day + id * 16 + mystery.refreshes);
  const rows = Object.values(ShopMysterycfg);
  return Array.from({ length: slotCount }, () => rows.splice(random.between(0, rows.length - 1), 1)[0]);
}

function mostRefreshes({ account: { cards }, world }: Player): number {
  const now = world.clock.seconds();
  return (
    gameParam('freeRefreshes') +
    gameParam('paidRefreshes') +
    (cards.month.until > now ? gameParam('monthCardRefreshes') : 0) +
    (cards.week.until > now ? gameParam('weekCardRefreshes') : 0)
  );
}
