/** The lucky wheel: whatever a spin hits leaves the wheel, and when all prizes are won the next round fills it. */
import { type LongRow, wheelAt } from '../../game/config/Longcfg';
import { LongRoundcfg } from '../../game/config/LongRoundcfg';
import { amountsIn, amountsOf, range } from '../../game/config/rows';
import { C2S_LONG_REQUEST, S2C_LONG_INFO_RESPONSE } from '../../game/proto/MessageActivity_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import type { Spins } from '../accounts/account';
import { type Feature, on } from '../feature';
import { diamonds } from '../goods/goods';
import { canPay, trade } from '../goods/trade';
import type { Player } from '../player';
import { whenChanged } from '../store/whenChanged';

/**
 * Keeps for each player and wheel id a round and the places still left in it, and sells spins that
 * remove one place at a time. A spin reads this record, trades price for prize, stores what
 * remains and sends the new state. The same state goes out on entry and when the watched ids
 * change. An account without a record counts as being in round 1 with all nine places.
 */
const blank = 9;
const newRound = (round: number): Spins => ({ round, left: range(1, blank) });

/**
 * Two ids are watched because a wheel can still be found after its end: then only the second one
 * becomes undefined.
 */
const state = whenChanged(
  (player) => [wheelAt(player.world.clock.seconds())?.id, turning(player)?.id],
  sendWheel,
);

export const wheel: Feature = {
  requests: [on(C2S_LONG_REQUEST, spin)],
  entry: (player) => state.send(player),
  second: (player) => state.check(player),
};

function spin(player: Player): ErrorCode | undefined {
  const { account, world } = player;
  const row = turning(player);
  if (!row) return ErrorCode.ERROR_NOOPEN;
  const { round, left } = account.wheels[row.id] ?? newRound(1);
  // Wheel 2 in round 3 reads row 203. Rounds beyond the row's max go on counting but keep using
  // the last row.
  const table = LongRoundcfg[100 * row.id + Math.min(round, row.max)];
  const ticket = amountsIn(table.cost_types, table.cost_ids, table.cost_counts);
  const pay = canPay(account, ticket) ? ticket : [diamonds(table.cost_diamond)];
  // The draw gives an index into what is left, not a place: with 2, 5 and 9 left, index 1 means
  // place 5, whose weight is at index 4.
  const hit = left[world.random.weighted(left.map((place) => table.weights[place - 1]))];
  const gain = hit === blank ? [] : [amountsOf(table)[hit - 1]];
  // Nothing has changed when the trade fails, so the wheel may be written only after it.
  if (!trade(player, { pay, gain })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  const rest = left.filter((place) => place !== hit);
  // With 4 and 9 left, hitting 4 leaves only the blank and starts the next round. Had the blank
  // gone earlier, the empty rest would do the same.
  account.wheels[row.id] = rest.every((place) => place === blank)
    ? newRound(round + 1)
    : { round, left: rest };
  state.send(player);
}

function sendWheel(player: Player): void {
  const row = wheelAt(player.world.clock.seconds());
  if (!row) {
    player.send(S2C_LONG_INFO_RESPONSE);
    return;
  }
  const longId = turning(player)?.id ?? 0;
  const { round, left } = player.account.wheels[row.id] ?? newRound(1);
  // Of a wheel that has ended a client shows the first round, in which whoever came further has left nothing.
  const places = longId || round === 1 ? left : [];
  player.send(S2C_LONG_INFO_RESPONSE, { longId, round, indexlist: places.map((index) => ({ index })) });
}

function turning({ world }: Player): LongRow | undefined {
  const now = world.clock.seconds();
  // The second of end_time itself still counts as open.
  const row = wheelAt(now);
  return row && now <= row.end_time ? row : undefined;
}
