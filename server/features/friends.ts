/** Friends: who is one, who wants to be, and who is blocked. Invented players keep no lists; they answer in time. */
import { day } from '../../game/config/numbers';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_ADD_FRIEND_REQUEST,
  C2S_AGREE_FRIEND_REQUEST,
  C2S_BLACK_FRIEND_REQUEST,
  C2S_DELETE_FRIEND_REQUEST,
  C2S_FRIEND_APPLY_LIST_REQUEST,
  C2S_FRIEND_INFO_REQUEST,
  C2S_FRIEND_LIST_REQUEST,
  C2S_UNBLACK_FRIEND_REQUEST,
  type FRIEND_INFO,
  S2C_ADD_FRIEND_RESPONSE,
  S2C_AGREE_FRIEND_RESPONSE,
  S2C_FRIEND_APPLY_LIST_RESPONSE,
  S2C_FRIEND_APPLY_NOTIFY_RESPONSE,
  S2C_FRIEND_INFO_RESPONSE,
  S2C_FRIEND_LIST_RESPONSE,
} from '../../game/proto/MessageIm_pb';
import type { Circle } from '../accounts/circle';
import { Slot, wornArms } from '../accounts/loadout';
import { type Profile, personOf } from '../accounts/people';
import { accountOf, profileOf } from '../accounts/profiles';
import { type Feature, on } from '../feature';
import { type Player, reach } from '../player';
import type { World } from '../world';

/**
 * The most friends a player can have when he applies or accepts. At 1000 the list is full.
 */
const longestList = 1000;
/**
 * The value of Agree that means yes. Anything else is a refusal.
 */
const accepts = 1;
/**
 * How long an invented player lets an application wait before he accepts it.
 */
const answerSeconds = 3;

export const friends: Feature = {
  requests: [
    on(C2S_FRIEND_LIST_REQUEST, (player, { Type }) => {
      const { friends, blocked, recent } = player.account.circle;
      // Type counts from 1: 1 is friends, 2 is blocked and 3 is recent. Any other number finds no
      // list and is refused.
      const ids = [friends, blocked, recent][Type - 1];
      if (!ids) return ErrorCode.ERROR_PARAM;
      player.send(S2C_FRIEND_LIST_RESPONSE, { Type, List: ids.flatMap((id) => listed(player.world, id)) });
    }),

    on(C2S_FRIEND_APPLY_LIST_REQUEST, (player, { Type }) => {
      const { received, sent } = player.account.circle.applications;
      // Type 1 is what others have asked of him, 2 what he has asked of them. Within the callback,
      // sent is the time of a single application and no longer the list.
      const List = [received, sent][Type - 1]?.flatMap(({ id, sent }) =>
        listed(player.world, id).map((info) => ({ ...info, Sendtime: sent })),
      );
      if (!List) return ErrorCode.ERROR_PARAM;
      player.send(S2C_FRIEND_APPLY_LIST_RESPONSE, { Type, List });
    }),

    on(C2S_FRIEND_INFO_REQUEST, (player, { Id }) => {
      const profile = profileOf(player.world, Id);
      if (!profile) return ErrorCode.ERROR_PARAM;
      // Only the slots up to armour are shown, and held is left empty because a profile brings
      // only its arms.
      const worn = wornArms({ arms: profile.arms, held: {} }).filter(({ slot }) => slot <= Slot.armour);
      player.send(S2C_FRIEND_INFO_RESPONSE, {
        ...describe(player.world, profile),
        Armslist: worn.map(({ id, figures }) => ({ Tid: id, Score: figures.firepower })),
        StageId: profile.stage,
        City: profile.region,
      });
    }),

    on(C2S_ADD_FRIEND_REQUEST, (player, { Id }) => {
      const { world, account } = player;
      if (Id === account.id) return ErrorCode.ERROR_ADDFRIEND_SELF;
      if (!profileOf(world, Id)) return ErrorCode.ERROR_PARAM;
      if (isBlocked(world, account.id, Id)) return ErrorCode.ERROR_INBLACKLIST;
      if (account.circle.friends.includes(Id)) return ErrorCode.ERROR_ISFRIEND;
      if (hasNoRoom(world, account.id, Id)) return ErrorCode.ERROR_FRIENDNUMFULL;
      // Confirmed even when an earlier application still waits, in which case apply does nothing
      // more.
      player.send(S2C_ADD_FRIEND_RESPONSE, { Id });
      apply(world, account.id, Id);
    }),

    on(C2S_AGREE_FRIEND_REQUEST, (player, { Id, Agree }) => {
      const { world, account } = player;
      if (!account.circle.applications.received.some(({ id }) => id === Id)) return ErrorCode.ERROR_NOTAPPLY;
      // Room matters only for a yes: with a full list one can still refuse.
      if (Agree === accepts && hasNoRoom(world, account.id, Id)) return ErrorCode.ERROR_FRIENDNUMFULL;
      // Goes both ways, so if the two have asked each other, one answer settles both applications.
      dropApplications(world, account.id, Id);
      // A client may take any answer for an acceptance.
      if (Agree !== accepts) return;
      befriend(world, account.id, Id);
      player.send(S2C_AGREE_FRIEND_RESPONSE, { Id });
    }),

    on(C2S_DELETE_FRIEND_REQUEST, ({ world, account }, { Id }) => {
      // Friendship stands in both circles, so it has to be taken out of both.
      for (const [circle, other] of bothSides(world, account.id, Id)) {
        circle.friends = circle.friends.filter((id) => id !== other);
      }
    }),

    on(C2S_BLACK_FRIEND_REQUEST, ({ world, account: { id, circle } }, { Id }) => {
      if (Id === id || !profileOf(world, Id)) return ErrorCode.ERROR_PARAM;
      if (!circle.blocked.includes(Id)) circle.blocked.push(Id);
      // Whoever is blocked can neither wait for an answer nor be waited for.
      dropApplications(world, id, Id);
    }),

    on(C2S_UNBLACK_FRIEND_REQUEST, ({ account: { circle } }, { Id }) => {
      // Lifts only his own block. If the other has blocked him too, isBlocked stays true.
      circle.blocked = circle.blocked.filter((id) => id !== Id);
    }),
  ],

  entry({ world, account }) {
    account.circle.entered = world.clock.seconds();
  },

  second(player) {
    // Written every second while he plays, so once he has left it stays at his last second here
    // and serves as his logout time.
    player.account.circle.seen = player.world.clock.seconds();
    letPeopleAccept(player);
  },
};

/** Whether either of the two has blocked the other. */
export function isBlocked(world: World, one: number, other: number): boolean {
  // An invented player has no circle and so blocks nobody. Between him and a player, only the
  // player's list counts.
  return bothSides(world, one, other).some(([circle, id]) => circle.blocked.includes(id));
}

/** Asking again while the first application waits tells the other nothing new. */
export function apply(world: World, from: number, to: number): void {
  const sent = world.clock.seconds();
  const [sender, receiver] = [accountOf(world, from), accountOf(world, to)];
  // Either list can reveal a waiting application. Both are asked because an invented player has no
  // account, and then only the other side has noted it.
  if (sender?.circle.applications.sent.some(({ id }) => id === to)) return;
  if (receiver?.circle.applications.received.some(({ id }) => id === from)) return;
  sender?.circle.applications.sent.push({ id: to, sent });
  receiver?.circle.applications.received.push({ id: from, sent });
  if (receiver) reach(world, receiver).send(S2C_FRIEND_APPLY_NOTIFY_RESPONSE);
}

function letPeopleAccept({ world, account }: Player): void {
  // dropApplications puts a new array in place of this one, so the loop goes on undisturbed over
  // the old one and skips nobody.
  for (const { id, sent } of account.circle.applications.sent) {
    // An application sent at second 100 is accepted from second 103 on. Those to real players wait
    // for their own answer.
    if (!personOf(id) || world.clock.seconds() - sent < answerSeconds) continue;
    dropApplications(world, account.id, id);
    befriend(world, account.id, id);
  }
}

/** The circle of each of two players who has one, with the id of the other. */
function bothSides(world: World, one: number, other: number): [Circle, number][] {
  // An empty list for whoever has no account lets callers loop over both sides without asking who
  // is invented.
  const side = (own: number, across: number): [Circle, number][] => {
    const account = accountOf(world, own);
    return account ? [[account.circle, across]] : [];
  };
  return [...side(one, other), ...side(other, one)];
}

function hasNoRoom(world: World, one: number, other: number): boolean {
  // One full list is enough to refuse, as a friendship needs a place in both.
  return bothSides(world, one, other).some(([circle]) => circle.friends.length >= longestList);
}

function befriend(world: World, one: number, other: number): void {
  // Either side is checked by itself, so a friend who already stands in one list isn't entered
  // there twice.
  for (const [{ friends }, id] of bothSides(world, one, other)) if (!friends.includes(id)) friends.push(id);
}

function dropApplications(world: World, one: number, other: number): void {
  // Each side loses what it sent to the other and what it got from him.
  for (const [{ applications }, across] of bothSides(world, one, other)) {
    applications.received = applications.received.filter(({ id }) => id !== across);
    applications.sent = applications.sent.filter(({ id }) => id !== across);
  }
}

/** Nothing for an id that nobody has any more. */
function listed(world: World, id: number): FRIEND_INFO[] {
  const profile = profileOf(world, id);
  return profile ? [describe(world, profile)] : [];
}

function describe(world: World, { id, name, sex, level, tier, isOnline }: Profile): FRIEND_INFO {
  // An invented player who has been away for 2 days was last here 2 days ago. For anybody else
  // this comes to now.
  const lastHere = world.clock.seconds() - (personOf(id)?.daysAway ?? 0) * day;
  // The account's own times go first. The estimate fills in where there is no account or a time
  // was never set.
  const { entered = lastHere, seen = lastHere } = accountOf(world, id)?.circle ?? {};
  return {
    Id: id,
    Name: name,
    Sex: sex,
    Logintime: entered,
    Logouttime: seen,
    Status: isOnline ? 1 : 0,
    Millrank: level,
    Pvprank: tier,
    Skinid: 0,
  };
}
