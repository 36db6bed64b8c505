/** The energy that friends give each other: one gift a friend and day, which keeps until midnight. */
import { gameParam } from '../../game/config/GameParamscfg';
import { day } from '../../game/config/numbers';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_RECV_ENERGY_REQUEST,
  C2S_SEND_ENERGY_LIST_REQUEST,
  C2S_SEND_ENERGY_REQUEST,
  S2C_SEND_ENERGY_COUNT_RESPONSE,
  S2C_SEND_ENERGY_LIST_RESPONSE,
  S2C_SEND_ENERGY_RESPONSE,
} from '../../game/proto/MessageIm_pb';
import { friendsOf, type Gift } from '../accounts/circle';
import { personOf } from '../accounts/people';
import { accountOf, profileOf } from '../accounts/profiles';
import { type Feature, on } from '../feature';
import { energy } from '../goods/goods';
import { trade } from '../goods/trade';
import type { Player } from '../player';
import type { World } from '../world';
import { isBlocked } from './friends';

/**
 * Gifts stay in the lists for seven days, though they can be collected only on the day they are
 * sent.
 */
const keptSeconds = 7 * day;
/** So many invented friends think of him every morning. */
const earlyGivers = 2;

export const gifts: Feature = {
  requests: [
    on(C2S_SEND_ENERGY_LIST_REQUEST, (player, { Type }) => {
      const { sent, received } = player.account.circle.gifts;
      // Type 1 is sent and 2 is received. Any other number is refused.
      const List = [sent, received][Type - 1]?.map((gift) => describe(player.world, gift));
      if (!List) return ErrorCode.ERROR_PARAM;
      player.send(S2C_SEND_ENERGY_LIST_RESPONSE, { Type, List });
    }),

    on(C2S_SEND_ENERGY_REQUEST, (player, { Id }) => {
      const { world, account } = player;
      // Counted before the new gift is noted, so a limit of 5 lets the fifth through and stops the
      // sixth.
      const given = ofToday(world, account.circle.gifts.sent);
      if (!account.circle.friends.includes(Id)) return ErrorCode.ERROR_NOTFRIEND;
      if (given.some(({ id }) => id === Id)) return ErrorCode.ERROR_SENDENERGY;
      if (given.length >= gameParam('giftsADay')) return ErrorCode.ERROR_SENDENERGY_FULL;
      note(world, account.circle.gifts.sent, Id);
      deliver(world, account.id, Id);
      // An invented friend who is online returns the gift at once. If he has already given
      // something today, deliver leaves it at that.
      if (personOf(Id)?.isOnline) deliver(world, Id, account.id);
      player.send(S2C_SEND_ENERGY_RESPONSE);
      sendCounts(player);
    }),

    on(C2S_RECV_ENERGY_REQUEST, (player, { Id }) => {
      const { world, account } = player;
      // A gift from yesterday isn't found here, although the list still holds it, and is answered
      // as if none had been sent.
      const gift = ofToday(world, account.circle.gifts.received).find(({ id }) => id === Id);
      if (!gift) return ErrorCode.ERROR_NOTSENDENERGY;
      if (gift.collected) return ErrorCode.ERROR_RECVENERGY;
      if (collectedToday(player) >= gameParam('collectsADay')) return ErrorCode.ERROR_RECVENERGY_FULL;
      // The time doubles as the mark of a collected gift, where 0 means not yet. It is set before
      // sendCounts, which counts this gift as well.
      gift.collected = world.clock.seconds();
      const count = gameParam('energyInGift');
      trade(player, { gain: [energy(count)] });
      sendCounts(player);
    }),
  ],

  entry: sendCounts,

  day(player) {
    const { world, account } = player;
    const givers = friendsOf(account).filter((id) => personOf(id)?.isOnline);
    // The first ones in the order of the friends list, so as long as that stays the same, so do
    // the morning's givers.
    for (const id of givers.slice(0, earlyGivers)) deliver(world, id, account.id);
    sendCounts(player);
  },
};

/** Nothing reaches an invented player, or passes a block. */
function deliver(world: World, from: number, to: number): void {
  // An invented player has no account and therefore no list to put a gift in.
  const received = accountOf(world, to)?.circle.gifts.received;
  if (!received || isBlocked(world, from, to)) return;
  // One gift a day from each friend, however often this is called.
  if (!ofToday(world, received).some(({ id }) => id === from)) note(world, received, from);
}

/** The newest stands first: a client judges each friend by his first gift in the list. */
function note(world: World, list: Gift[], id: number): void {
  const now = world.clock.seconds();
  // With the newest in front, the oldest is at the end, which is where the next line clears away.
  list.unshift({ id, sent: now, collected: 0 });
  // Stops at the gift just added at the latest, as its age is 0. One that is exactly seven days
  // old still stays.
  while (now - (list.at(-1)?.sent ?? now) > keptSeconds) list.pop();
}

function ofToday(world: World, list: readonly Gift[]): Gift[] {
  // A gift sent in the very second of midnight belongs to the new day.
  return list.filter(({ sent }) => sent >= world.clock.midnight());
}

function collectedToday({ world, account }: Player): number {
  // Counts by the day a gift was sent, which is also the day it was collected, since older ones
  // can't be.
  return ofToday(world, account.circle.gifts.received).filter(({ collected }) => collected).length;
}

function sendCounts(player: Player): void {
  // Both counts cover today only, so they start from 0 again after midnight. That is why the new
  // day sends them too.
  const Sendenergynum = ofToday(player.world, player.account.circle.gifts.sent).length;
  player.send(S2C_SEND_ENERGY_COUNT_RESPONSE, { Sendenergynum, Recvenergynum: collectedToday(player) });
}

function describe(world: World, { id, sent, collected }: Gift) {
  // A giver whose profile is gone stays in the list, only without a name.
  const Name = profileOf(world, id)?.name ?? '';
  return { Id: id, Name, State: collected ? 1 : 0, Sendtime: sent, Recvtime: collected };
}
