/** What a player holds, and the packages that he opens. */
import { armscfg } from '../../game/config/armscfg';
import { ItemPackagecfg } from '../../game/config/ItemPackagecfg';
import { ItemSelectcfg } from '../../game/config/ItemSelectcfg';
import { amountsOf } from '../../game/config/rows';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_GET_SCORE_BOS_REQUEST,
  C2S_ITEM_PACKAGE_SELECTED_REQUEST,
  C2S_ITEM_SELL_REQUEST,
  C2S_ITEM_USE_REQUEST,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_ITEM_MEDAL_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_SELECTED_RESPONSE,
  S2C_ITEM_PIECE_LIST_RESPONSE,
  S2C_SCORE_BOS_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import { counterOf, countOf, heldOf } from '../accounts/account';
import { type Feature, on } from '../feature';
import { Counter, Kind } from '../goods/goods';
import { sendCounters } from '../goods/holdings';
import { openPackage } from '../goods/packages';
import { trade } from '../goods/trade';
import type { Player } from '../player';

/** Each package is drawn by itself while everybody waits. A player would press a thousand times to ask for so many. */
const mostOpened = 10_000;

export const items: Feature = {
  requests: [
    on(C2S_ITEM_USE_REQUEST, (player, { tid, count }) => {
      const fault = faultOfOpening(player, Kind.package, ItemPackagecfg[tid], count);
      if (fault) return fault;
      if (count > mostOpened) return ErrorCode.ERROR_PARAM;
      const gain = Array.from({ length: count }, () => openPackage(tid, player.world.random)).flat();
      trade(player, { pay: [{ type: Kind.package, id: tid, count }], gain });
    }),

    on(C2S_ITEM_PACKAGE_SELECTED_REQUEST, (player, { tid, count, index }) => {
      const row = ItemSelectcfg[tid];
      const fault = faultOfOpening(player, Kind.choice, row, count);
      if (fault) return fault;
      const choice = amountsOf(row)[index - 1];
      const exists = choice && (choice.type !== Kind.arm || choice.id in armscfg);
      if (!exists) return ErrorCode.ERROR_PARAM;
      const gain = [{ ...choice, count: choice.count * count }];
      trade(player, { pay: [{ type: Kind.choice, id: tid, count }], gain });
    }),

    // Nothing has a price at which it could be sold.
    on(C2S_ITEM_SELL_REQUEST, () => ErrorCode.ERROR_PARAM),

    on(C2S_GET_SCORE_BOS_REQUEST, sendPoints),
  ],

  entry(player) {
    const { account } = player;
    sendCounters(player);
    player.send(S2C_ITEM_COMMON_LIST_RESPONSE, { list: heldOf(account, Kind.item) });
    player.send(S2C_ITEM_PACKAGE_LIST_RESPONSE, { list: heldOf(account, Kind.package) });
    player.send(S2C_ITEM_PACKAGE_SELECTED_RESPONSE, { list: heldOf(account, Kind.choice) });
    player.send(S2C_ITEM_PIECE_LIST_RESPONSE, { list: heldOf(account, Kind.piece) });
    const medals = heldOf(account, Kind.medal).map((medal) => ({
      ...medal,
      total: medal.count + (account.spentMedals[medal.tid] ?? 0),
    }));
    player.send(S2C_ITEM_MEDAL_LIST_RESPONSE, { list: medals });
  },

  day: sendCounters,
};

/** The player must hold as many as he opens, and be of the level that they ask for. */
function faultOfOpening(
  { account }: Player,
  type: number,
  row: { id: number; needLevel: number } | undefined,
  count: number,
): ErrorCode | undefined {
  if (count < 1) return ErrorCode.ERROR_PARAM;
  if (!row || countOf(account, type, row.id) < count) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  if (counterOf(account, Counter.level) < row.needLevel) return ErrorCode.ERROR_LEVEL;
}

/** Never unasked: in the store's menu it would open the points shop. */
export function sendPoints(player: Player): undefined {
  player.send(S2C_SCORE_BOS_RESPONSE, { score: player.account.points, percent: 100 });
}
