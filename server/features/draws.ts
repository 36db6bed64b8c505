/** The lucky draw: one prize or ten from the pool that is open. */
import { Gachacfg, type GachaRow } from '../../game/config/Gachacfg';
import { amountsIn } from '../../game/config/rows';
import { C2S_LOTTERY_REQUEST, S2C_LOTTERY_RESPONSE } from '../../game/proto/MessageActivity_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { type Account, counterOf, countOf } from '../accounts/account';
import { type Feature, on } from '../feature';
import { Counter, counted, type Goods } from '../goods/goods';
import { trade } from '../goods/trade';

export const draws: Feature = {
  requests: [
    on(C2S_LOTTERY_REQUEST, (player, { tid, count }) => {
      const { account, world } = player;
      // An unknown tid finds no pool and is answered like one that is closed.
      const pool = Gachacfg[tid];
      const now = world.clock.seconds();
      if (count !== 1 && count !== 10) return ErrorCode.ERROR_PARAM;
      // Both bounds are outside the pool's time: it is still closed in the second of beginTime and
      // closed again in that of endTime.
      if (!pool || now <= pool.beginTime || now >= pool.endTime) return ErrorCode.ERROR_NOOPEN;
      // The counter holds the draws that are left, and the trade below takes count from it along
      // with the price.
      if (counterOf(account, Counter.draws) < count) return ErrorCode.ERROR_LOTTERY_NOT_ENOUGH;
      const prizes = [
        ...amountsIn(pool.pools1types, pool.pools1ids, pool.pools1counts),
        ...amountsIn(pool.pools2types, pool.pools2ids, pool.pools2counts),
      ];
      // The index drawn from the chances picks from the prizes, so both lists must join the first
      // pool and the second in the same order.
      const chances = [...pool.showprobability1, ...pool.showprobability2];
      // Each draw stands alone, so one prize can come up several times.
      const gain = Array.from({ length: count }, () => prizes[world.random.weighted(chances)]);
      const pay = [...priceOf(account, pool, count), counted(Counter.draws, count)];
      // The prizes are settled before it is known whether the player can pay. If he can't, he
      // isn't told what they were.
      if (!trade(player, { pay, gain })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      player.send(S2C_LOTTERY_RESPONSE, {
        list: gain.map((prize, place) => ({ ...prize, index: place + 1 })),
      });
    }),
  ],
};

/** Ten draws are paid as nine: with tickets as far as they go, the rest with diamonds. */
function priceOf(account: Account, pool: GachaRow, times: number): Goods[] {
  // A single draw is paid in full, since the smaller of 1 and 9 is 1.
  const due = Math.min(times, 9);
  // Only whole draws are covered. At 2 tickets a draw, 5 tickets cover 2 draws and 1 ticket stays;
  // of ten draws, 9 are due, and diamonds pay for the other 7.
  const covered = Math.min(due, Math.floor(countOf(account, pool.types1, pool.ids1) / pool.counts1));
  const tickets = { type: pool.types1, id: pool.ids1, count: covered * pool.counts1 };
  const diamonds = { type: pool.types2, id: pool.ids2, count: (due - covered) * pool.counts2 };
  // A part that comes to nothing is left out of the price.
  return [tickets, diamonds].filter(({ count }) => count > 0);
}
