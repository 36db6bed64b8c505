/** Giving and taking: one transaction, told to the player in one message. */
import { levelcfg, topLevel } from '../../game/config/levelcfg';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import { type Account, counterOf, countOf } from '../accounts/account';
import { countDeed } from '../accounts/deeds';
import { newArm } from '../accounts/loadout';
import { largestNumber } from '../connections/messages';
import type { Player } from '../player';
import { Counter, type Goods, Kind } from './goods';
import { sendArm, sendCounters, sendLevel } from './holdings';

/** Who tells the player of a change: the client decides by its reason. */
export const Reason = {
  /** A dialog that opens by itself. */
  gift: 1,
  /** The screen on which he asked for it. */
  asked: 2,
  /** Nobody, for what comes and goes by itself. */
  quiet: 7,
} as const;

interface Trade {
  pay?: Goods[];
  gain?: Goods[];
  reason?: number;
}

/** False when the player can't pay: then nothing has happened, and he has been told nothing. */
export function trade(player: Player, { pay = [], gain = [], reason = Reason.asked }: Trade): boolean {
  const { account } = player;
  const price = summed(pay);
  if (!canPay(account, price)) return false;

  const level = counterOf(account, Counter.level);
  const gains = summed(gain);
  const newArms = gains.filter(({ type, id }) => type === Kind.arm && !account.arms[id]);
  for (const { id } of newArms) account.arms[id] = newArm(id);
  for (const { type, id, count } of price) take(account, type, id, count);
  for (const { type, id, count } of gains) add(account, type, id, count);
  tellHeld(player, summed([...price, ...gains]), reason);
  // The change alone tells a client nothing of an arm's components.
  for (const { id } of newArms) sendArm(player, id);
  rise(player, level);
  const energy = price.find(({ type, id }) => type === Kind.counter && id === Counter.energy);
  if (energy) countDeed(player, 'energySpent', energy.count);
  return true;
}

/** Gives nothing. A client works out a gain from what it believes the player to hold, so it is first set back. */
export function tellGainAgain(player: Player, gain: Goods[], reason: number): void {
  if (gain.length === 0) return;
  tellHeldBefore(player, gain);
  tellHeld(player, summed(gain), reason);
}

/** Takes nothing away: only the client is told what he held before this gain. */
export function tellHeldBefore(player: Player, gain: Goods[]): void {
  const list = summed(gain).map(({ type, id, count }) => ({
    type,
    tid: id,
    count: countOf(player.account, type, id) - count,
  }));
  if (list.length > 0) player.send(S2C_NUMBER_CHANGE_RESPONSE, { type: Reason.quiet, list });
}

function tellHeld(player: Player, things: Pick<Goods, 'type' | 'id'>[], reason: number): void {
  const list = things.map(({ type, id }) => ({ type, tid: id, count: countOf(player.account, type, id) }));
  player.send(S2C_NUMBER_CHANGE_RESPONSE, { type: reason, list });
}

export function canPay(account: Account, price: Goods[]): boolean {
  return summed(price).every(({ type, id, count }) => countOf(account, type, id) >= count);
}

/** How many more of a thing an account can hold and still be told of. Medals are told with those that were spent. */
export function roomFor(account: Account, type: number, id: number): number {
  const spent = type === Kind.medal ? (account.spentMedals[id] ?? 0) : 0;
  return largestNumber - countOf(account, type, id) - spent;
}

function add(account: Account, type: number, id: number, count: number): void {
  account.held[type] ??= {};
  account.held[type][id] = countOf(account, type, id) + Math.min(count, roomFor(account, type, id));
}

function take(account: Account, type: number, id: number, count: number): void {
  add(account, type, id, -count);
  if (type === Kind.medal) account.spentMedals[id] = (account.spentMedals[id] ?? 0) + count;
}

/** Tables also name money by ids under which no client keeps it. */
const sameCounter: Record<number, number> = { 2: Counter.diamonds, 5: Counter.energy };

function summed(goods: Goods[]): Goods[] {
  const sums = new Map<string, Goods>();
  for (const { type, id: named, count } of goods) {
    const id = type === Kind.counter ? (sameCounter[named] ?? named) : named;
    const sum = sums.get(`${type}:${id}`);
    if (sum) sum.count += count;
    else sums.set(`${type}:${id}`, { type, id, count });
  }
  return [...sums.values()];
}

/**
 * Turns experience into levels, as far as they go. It is a change of its own: within the reward that has brought it,
 * the player would be told of experience lost.
 */
function rise(player: Player, before: number): void {
  const counters = player.account.held[Kind.counter];
  let level = Math.min(counters[Counter.level], topLevel);
  while (level < topLevel && counters[Counter.experience] >= levelcfg[level].exp) {
    counters[Counter.experience] -= levelcfg[level].exp;
    level += 1;
  }
  counters[Counter.level] = level;
  if (level <= before) return;
  const changed = [Counter.experience, Counter.level].map((id) => ({ type: Kind.counter, id }));
  tellHeld(player, changed, Reason.quiet);
  // The new cap of the energy comes first: only the level makes a client draw its figures again.
  sendCounters(player);
  sendLevel(player);
}
