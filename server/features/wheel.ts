/** The lucky wheel: whatever a spin hits leaves the wheel, and when all prizes are won the next round fills it. */
import { Longcfg, type LongRow } from '../../game/config/Longcfg';
import { LongRoundcfg } from '../../game/config/LongRoundcfg';
import { range } from '../../game/config/rows';
import { C2S_LONG_REQUEST, S2C_LONG_INFO_RESPONSE } from '../../game/proto/MessageActivity_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { type Feature, on } from '../feature';
import { goods, zip } from '../goods';
import type { Player } from '../player';
import { whenChanged } from '../store/whenChanged';
import { canPay, trade } from '../trade';

/** How far a player is on one wheel; `left` are the places, from 1, that a spin can still hit. */
export interface Spins {
  round: number;
  left: number[];
}

const blank = 9;
const newRound = (round: number): Spins => ({ round, left: range(1, blank) });

const state = whenChanged(
  (player) => turning(player)?.id ?? 0,
  (player) => {
    const longId = turning(player)?.id;
    const { round, left } = player.account.wheels[longId ?? 0] ?? newRound(1);
    player.send(
      S2C_LONG_INFO_RESPONSE,
      longId ? { longId, round, indexlist: left.map((index) => ({ index })) } : {},
    );
  },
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
  const table = LongRoundcfg[100 * row.id + Math.min(round, row.max)];
  const ticket = zip(table.cost_types, table.cost_ids, table.cost_counts);
  const pay = canPay(account, ticket) ? ticket : goods(`1:1x${table.cost_diamond}`);
  const hit = left[world.random.weighted(left.map((place) => table.weights[place - 1]))];
  const gain = hit === blank ? [] : [zip(table.types, table.ids, table.counts)[hit - 1]];
  if (!trade(player, { pay, gain })) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  const rest = left.filter((place) => place !== hit);
  account.wheels[row.id] = rest.every((place) => place === blank)
    ? newRound(round + 1)
    : { round, left: rest };
  state.send(player);
}

function turning({ world }: Player): LongRow | undefined {
  const now = world.clock.seconds();
  return Object.values(Longcfg).find(({ start_time, end_time }) => start_time <= now && now <= end_time);
}
