/** What a player has bought, for as long as it counts against a limit. */
import { armscfg } from '../../game/config/armscfg';
import type { Limit } from '../../game/config/shops/goods';
import { LimitType } from '../../game/config/shops/goods';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import type { SHOP_BUY_INFO } from '../../game/proto/MessageShop_pb';
import { Slot } from '../accounts/loadout';
import type { WorldClock } from '../clock';
import { type Goods, Kind } from '../goods/goods';
import { canPay } from '../goods/trade';
import type { Player } from '../player';

export type Shop = 'common' | 'timer' | 'points';

/** By shop and row: how many, and the second at which that count is over; 0 is never. */
export type Purchases = Record<Shop, Record<number, { count: number; until: number }>>;

/** A row of any shop. */
export interface Sale extends Limit {
  shop: Shop;
  tid: number;
  goods: Goods;
  price: Goods[];
}

/** Only rows with a count: to a client a pack that is listed is a pack that is gone. */
export function boughtIn({ account, world }: Player, shop: Shop): SHOP_BUY_INFO[] {
  return Object.entries(account.purchases[shop])
    .filter(([, { until }]) => until === 0 || until > world.clock.seconds())
    .map(([tid, { count }]) => ({ tid: Number(tid), count }));
}

/** Why the player can't have one more of it, if he can't. */
export function faultOfSale(player: Player, sale: Sale): ErrorCode | undefined {
  const { type, id } = sale.goods;
  const isGear = type === Kind.arm && armscfg[id].type <= Slot.armour;
  if (sale.limitType !== LimitType.none && countOf(player, sale) >= sale.limitCount)
    return ErrorCode.ERROR_SHOP_BUYCOUNT;
  if (isGear && player.account.arms[id]) return ErrorCode.ERROR_ARMS_EXISTS;
  if (!canPay(player.account, sale.price)) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
}

export function noteSale(player: Player, sale: Sale): void {
  const until = endOfLimit(sale.limitType, player.world.clock);
  player.account.purchases[sale.shop][sale.tid] = { count: countOf(player, sale) + 1, until };
}

function countOf(player: Player, { shop, tid }: Sale): number {
  return boughtIn(player, shop).find((row) => row.tid === tid)?.count ?? 0;
}

/** The next midnight, Monday or first of a month. */
function endOfLimit(limitType: number, clock: WorldClock): number {
  const today = new Date(clock.now());
  if (limitType === LimitType.daily) return clock.midnight(1);
  if (limitType === LimitType.weekly) return clock.monday(1);
  return limitType === LimitType.monthly
    ? new Date(today.getFullYear(), today.getMonth() + 1).getTime() / 1000
    : 0;
}
