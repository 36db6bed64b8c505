/** Parties for the team raid and the world boss: making, inviting, joining, leaving. */
import * as pb from '../../game/proto/MessageBattle_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { friendsOf } from '../accounts/circle';
import { type Person, people, personOf } from '../accounts/people';
import { accountOf, profileOf } from '../accounts/profiles';
import { type Feature, on } from '../feature';
import { refusalOf } from '../lobby/entries';
import { Party } from '../lobby/party';
import { bossParty, type PartyKind, raidParty } from '../lobby/partyKinds';
import type { Player } from '../player';
import type { World } from '../world';
import { isOpen } from './schedule';

/**
 * Where a request begins with refusalOf, the ?? lets the action run only if there was no refusal;
 * otherwise the refusal is the answer and nothing has changed.
 */
export const party: Feature = {
  requests: [
    on(
      pb.C2S_BATTLE_CREATE_GROUP_REQUEST,
      (player) => refusalOf(player, raidParty.admission) ?? create(player, raidParty),
    ),
    on(pb.C2S_BATTLE_INVITE_REQUEST, (player, { userid }) => invite(player, raidParty, userid)),
    on(
      pb.C2S_BATTLE_JOIN_GROUP_REQUEST,
      (player, { groupid }) => refusalOf(player, raidParty.admission) ?? join(player, raidParty, groupid),
    ),
    on(pb.C2S_BATTLE_LEAVE_GROUP_REQUEST, (player, { groupid }) => leave(player, raidParty, groupid)),

    // Against the boss only he who starts the battle needs an entry.
    on(pb.C2S_BAMBOO_CREATE_GROUP_REQUEST, (player) => {
      // While the boss is closed the client still gets the message for a created party, with 0 as
      // its id, instead of an error code.
      if (isOpen(player.world)) return create(player, bossParty);
      player.send(bossParty.created, { groupid: 0 });
    }),
    on(pb.C2S_BAMBOO_INVITE_REQUEST, (player, { userid }) => invite(player, bossParty, userid)),
    on(pb.C2S_BAMBOO_JOIN_GROUP_REQUEST, (player, { groupid }) => join(player, bossParty, groupid)),
    on(pb.C2S_BAMBOO_LEAVE_GROUP_REQUEST, (player, { groupid }) => leave(player, bossParty, groupid)),
    on(pb.C2S_BAMBOO_ENTER_BATTLE_REQUEST, (player) => {
      // A mate has been quicker.
      if (player.world.battles.of(player.account)) return;
      const own = partyOf(player, bossParty);
      // Being in no party is settled first, so the entry is checked only for a member. Any member
      // may start, not just the leader.
      const refusal = own ? refusalOf(player, bossParty.admission) : ErrorCode.ERROR_NOTINGROUP;
      if (!refusal) own?.start();
      return refusal;
    }),
  ],

  entry(player) {
    const { world, account } = player;
    // An entry invites him anew only once, so his line must hold by then, or the invitation would be lost with it.
    player.whenReceived(() => {
      // Goes through the parties of both kinds and leaves it to each one whether this account
      // concerns it.
      for (const one of world.lobbies.parties) one.callBack(account);
    });
  },

  // Now and then an idle player is invited by one of his friends among the computer players. The
  // moment depends on onlineToday alone, so a turn that falls while he is busy is dropped and not
  // made up for.
  second(player) {
    const { world, account } = player;
    const every = world.settings.invitationEvery;
    const isIdle =
      world.online.has(account.login) && !world.battles.of(account) && !world.lobbies.of(account);
    // 0 is excluded by itself, since it is a multiple of everything and would bring an invitation
    // at once.
    if (!isIdle || account.onlineToday === 0 || account.onlineToday % every !== 0) return;
    const friends = people.filter(({ id, isOnline }) => isOnline && friendsOf(account).includes(id));
    // Counts the invitations due today and picks both kind and friend. With every at 60 and three
    // friends online, 120 gives turn 2: the boss if it is open, and friends[2]. 180 gives turn 3:
    // a raid, and friends[0].
    const turn = account.onlineToday / every;
    const kind = turn % 2 === 0 && isOpen(world) ? bossParty : raidParty;
    if (friends.length > 0) inviteFromComputer(player, kind, friends[turn % friends.length]);
  },
};

/** A computer player asks him into a party. */
export function inviteFromComputer(
  { world, account }: Player,
  kind: PartyKind,
  host: Person = people[0],
): void {
  // A party is looked up by its host's id, so a computer player who already has one of this kind
  // invites into it instead of opening a second.
  const hosted = findParty(world, kind, host.id) ?? new Party(world, kind, host);
  hosted.invite(account, host);
}

function create(player: Player, kind: PartyKind): ErrorCode | undefined {
  const { world, account } = player;
  if (world.battles.of(account)) return ErrorCode.ERROR_BATTLEIN;
  // He gives up whatever he had in the lobbies before the new party exists. After it, the
  // withdrawal could hit the new party too.
  world.lobbies.withdraw(account);
  player.send(kind.created, { groupid: new Party(world, kind, account).id });
}

function invite(player: Player, kind: PartyKind, id: number): ErrorCode | undefined {
  const { world, account } = player;
  const own = partyOf(player, kind);
  // Real accounts are tried first, then the computer players, so both can be invited by id.
  const friend = accountOf(world, id) ?? personOf(id);
  if (!own) return ErrorCode.ERROR_NOTINGROUP;
  // In a kind that isn't led, every member may invite.
  if (kind.isLed && own.leader !== account) return ErrorCode.ERROR_NOTGROUPMANAGER;
  // The leader's room is open and counts down, whether anybody can come or not.
  own.beginWait();
  if (!friend || !account.circle.friends.includes(id)) return ErrorCode.ERROR_PARAM;
  if (!profileOf(world, id)?.isOnline) return ErrorCode.ERROR_USEROFFLINE;
  if (own.isFull) return ErrorCode.ERROR_GROUPPLAYERMAX;
  own.invite(friend, account);
}

function join(player: Player, kind: PartyKind, groupid: number): ErrorCode | undefined {
  const { world, account } = player;
  const wanted = findParty(world, kind, groupid);
  if (world.battles.of(account)) return ErrorCode.ERROR_BATTLEIN;
  // Covers both a party that is gone and one that doesn't expect this player, so knowing a group's
  // id isn't enough to get in.
  if (!wanted?.expects(account)) return ErrorCode.ERROR_GROUPNOTEXIST;
  // Someone who is already a member skips both steps: in a full party he would be refused because
  // of his own place, and there is no other lobby for him to leave. He is still admitted again
  // below.
  if (!wanted.accounts.includes(account)) {
    if (wanted.isFull) return ErrorCode.ERROR_GROUPPLAYERMAX;
    world.lobbies.withdraw(account);
  }
  wanted.admit(account);
  const { leader } = wanted;
  // A computer player who leads doesn't keep a guest waiting for a third.
  if (personOf(leader.id))
    wanted.invite(people.find((other) => other !== leader && other.isOnline) ?? leader, leader);
}

/** Whoever is in no party is let go all the same, or his client would wait for ever. */
function leave(player: Player, kind: PartyKind, groupid: number): undefined {
  // groupid matters only when he is in no party of this kind. If it is his own id he is told that
  // the party was dismissed, otherwise that he himself has left.
  const { account } = player;
  const own = partyOf(player, kind);
  if (own) own.release(account);
  else if (groupid === account.id) player.send(kind.dismissed);
  else player.send(kind.left, { userid: account.id });
}

/**
 * Finds the party by membership, whoever leads it, whereas findParty goes by the party's id. Both
 * compare the kind, so a raid party is never taken for a boss party.
 */
function partyOf({ world, account }: Player, kind: PartyKind): Party | undefined {
  return [...world.lobbies.parties].find((one) => one.kind === kind && one.accounts.includes(account));
}

function findParty({ lobbies }: World, kind: PartyKind, id: number): Party | undefined {
  return [...lobbies.parties].find((one) => one.kind === kind && one.id === id);
}
