/** Entries, searches and returns, with a server that says what the test likes. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_ERROR_RESPONSE, S2C_HEARTBEAT_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_OPEN_SCHEDULE_RESPONSE } from '../../game/proto/MessageActivity_pb';
import * as pb from '../../game/proto/MessageBattle_pb';
import { S2C_FRIEND_LIST_RESPONSE } from '../../game/proto/MessageIm_pb';
import {
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import { C2S_PVEP_REJOIN_REQUEST, S2C_PVEP_BATTLE_INFO_RESPONSE } from '../../game/proto/MessagePvep_pb';
import { speakingTime } from '../../platform/platform';
import { bossParty, raidParty } from '../../server/lobby/partyKinds';
import { hostCalls } from '../driver/backstage';
import { hasHeard, lastSpoken, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { cues } from '../social/cues';

// The counts are set by the server's messages before the player acts, so each case decides by
// itself: an entry or a ticket gives one request, neither gives none.
test('without an entry a ticket will do, and without both the player hears why', async () => {
  const cases = [
    { entries: 2, tickets: 0, requests: 1 },
    { entries: 0, tickets: 1, requests: 1 },
    { entries: 0, tickets: 0, requests: 0 },
  ];
  for (const { entries, tickets, requests } of cases) {
    const player = await onPanel('battleSingleSurvive/SingleSurviveMainPanel', {
      before(server) {
        // The 9 belongs to another counter. With 0 here and no ticket the start must still be
        // refused, so reading the wrong counter would fail the third case.
        server.says(S2C_CURRENCY_INFO_RESPONSE, { fishenternum: entries, fbenternum: 9 });
        server.says(S2C_NUMBER_CHANGE_RESPONSE, {
          type: 7,
          list: [{ type: 2, tid: 206004, count: tickets }],
        });
      },
    });
    // The flag s lets the dot run over line breaks, and $ without m fits only the very end. So the
    // count of tickets must be the last thing read, and is known to have arrived before he
    // chooses.
    await player.hears(new RegExp(`^Fire power .*Entry pass, \n${tickets}$`, 's'));
    await player.choose('Find a battle');
    if (requests === 0) await player.hears('Not enough tries. 0 left today');
    // The refusal is awaited first, so a count of 0 is not merely taken too early.
    assert.equal(player.server.asked(pb.C2S_FISH_GAME_REQUEST).length, requests);
  }
});

test('a start that takes the entry first is still waited for, until it is refused', async () => {
  const player = await onPanel('battleSingleSurvive/SingleSurviveMainPanel', {
    before: (server) => server.says(S2C_CURRENCY_INFO_RESPONSE, { fishenternum: 1 }),
  });
  await player.choose('Find a battle');
  // A count falls to 0 before the start is answered. The client must not take that for the answer,
  // nor for a reason to give up.
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type: 2, list: [{ type: 1, tid: 9, count: 0 }] });
  await player.wait(14);
  // Three times in 14 seconds means gaps of 7 seconds at most on average. The 12 seconds after the
  // refusal would therefore hold another one if the waiting went on, and the total must stay at 3.
  assert.equal(timesHeard(player, 'Waiting for the server'), 3);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 1 });
  await player.wait(12);
  assert.equal(timesHeard(player, 'Waiting for the server'), 3);
});

test('a raid without an entry, and a hegemony that is closed or has none, say why and ask nothing', async () => {
  const now = 1_000_000;
  const [raid, hegemony] = ['battleTeamRaid/TeamRaidMainPanel', 'battleHegemony/HegemonyMainPanel'];
  // The game keeps all hours that it has been told, so the closed hegemony comes first.
  const cases = [
    { lobby: hegemony, item: 'Find a battle', said: 'The hegemony is closed', kingenternum: 3, opensIn: 600 },
    { lobby: raid, item: 'Find a battle', said: 'Not enough tries. 0 left today' },
    { lobby: raid, item: 'Invite friends', said: 'Not enough tries. 0 left today' },
    { lobby: hegemony, item: 'Find a battle', said: 'Not enough tries' },
  ];
  // The defaults describe a hegemony that opened ten minutes ago and has no entries left. Only the
  // first case overrides both, with 3 entries but 600 seconds still to go, so that the hour alone
  // can be the reason.
  for (const { lobby, item, said, kingenternum = 0, opensIn = -600 } of cases) {
    const player = await onPanel(lobby, {
      before(server) {
        // The heartbeat counts in milliseconds and the schedule in seconds, hence the factor:
        // 1,000,000 seconds are sent as 1,000,000,000.
        server.says(S2C_HEARTBEAT_RESPONSE, { stime: now * 1000 });
        server.says(S2C_OPEN_SCHEDULE_RESPONSE, {
          list: [{ type: 1, starttime: now + opensIn, endtime: now + 9000 }],
        });
        // Again a 9 in a counter that neither lobby may use; both must refuse in spite of it.
        server.says(S2C_CURRENCY_INFO_RESPONSE, { fbenternum: 0, fishenternum: 9, kingenternum });
        server.says(S2C_ITEM_COMMON_LIST_RESPONSE);
        server.says(S2C_FRIEND_LIST_RESPONSE, { Type: 1, List: [{ Id: 8, Name: 'Bob', Status: 1 }] });
      },
    });
    await player.choose(item);
    await player.hears(said);
    // Taken off its object, asked has to work without this.
    const { asked } = player.server;
    // All three kinds of request are checked in either lobby, and comparing with an empty list
    // shows in a failure what was sent.
    assert.deepEqual(asked(pb.C2S_BATTLE_MATCH_REQUEST), []);
    assert.deepEqual(asked(pb.C2S_BATTLE_CREATE_GROUP_REQUEST), []);
    assert.deepEqual(asked(pb.C2S_SOLDIER_KING_MATCH_START_REQUEST), []);
  }
});

test('a battle that keeps hours says when it opens, and opens by itself', async () => {
  const now = 1_000_000;
  const player = await onPanel('battleWorldBoss/WorldBossMainPanel', {
    before(server) {
      server.says(S2C_HEARTBEAT_RESPONSE, { stime: now * 1000 });
      // Opens 20 seconds from now and closes after 9000, which is two and a half hours. Once it
      // has opened, less than 8980 seconds are left, read as 2 hours.
      server.says(S2C_OPEN_SCHEDULE_RESPONSE, {
        list: [{ type: 3, starttime: now + 20, endtime: now + 9000 }],
      });
    },
  });
  await player.choose('Opens in: Less than a minute');
  await player.hears('Not open yet');
  // The server says nothing more at the opening; the lobby has to notice it from the clock it was
  // given.
  await player.wait(20);
  await player.slide('left');
  await player.choose('Closes in: 2 hours');
  assert.equal(player.server.asked(pb.C2S_BAMBOO_CREATE_GROUP_REQUEST).length, 1);
  // A group numbered 0 is no group, and must be told as a failure instead of opening a room.
  player.server.says(pb.S2C_BAMBOO_CREATE_GROUP_RESPONSE, { groupid: 0 });
  await player.hears('The team could not be created');
});

test('an invitation has its cue, and marks the messages in the top bar', async () => {
  const player = await onPanel('battleTeamRaid/TeamRaidMainPanel');
  await player.explore('Messages');
  // Compared as a whole, because the marked item also begins with this word and a search for part
  // of the speech would accept it.
  assert.equal(lastSpoken(player), 'Messages');
  player.server.says(pb.S2C_BATTLE_INVITE_RESPONSE, { groupid: 8, manager: 'Bob' });
  await player.hears(cues.news);
  await player.explore('Messages,something new');
});

test('the search for a raid counts aloud, and is left only when the server agrees', async () => {
  const player = await onPanel('battleTeamRaid/TeamRaidMatchingPanel');
  await player.wait(10);
  // Whatever is no count yields an empty list, which flatMap drops, so only the numbers remain: of
  // ten seconds just 1, 5 and 10 are spoken.
  const counted = player.heard.flatMap(({ speech }) => speech?.match(/^Searching for (\d+)/)?.[1] ?? []);
  assert.deepEqual(counted, ['1', '5', '10']);
  await player.key('Escape');
  await player.hears('Waiting for the server');
  // The first Escape has only asked. That a second one asks again, giving two requests, shows that
  // he is still in the search; the result 0 then takes him out.
  await player.key('Escape');
  assert.equal(player.server.asked(pb.C2S_BATTLE_CANCEL_MATCH_REQUEST).length, 2);
  player.server.says(pb.S2C_BATTLE_MATCH_RESPONSE, { result: 0 });
  await player.hears('Fight through waves');
});

/** A raid's room in which Bob has joined the player. */
const raidRoom = () =>
  onPanel('battleTeamRaid/TeamRaidMatchingTeamPanel', {
    before(server) {
      // The room has to exist before anyone can join it, so this order matters.
      server.says(pb.S2C_BATTLE_CREATE_GROUP_RESPONSE, { groupid: 7 });
      server.says(pb.S2C_BATTLE_JOIN_GROUP_RESPONSE, { userid: 9, name: 'Bob' });
    },
  });

test("who leaves a raid's room is named to the end, though the seconds are counted aloud", async () => {
  const player = await raidRoom();
  await player.hears('Seconds to the start: 175', 8);
  // About 171 seconds are left now, so a count at 170 would fall into the sentence about Bob.
  await player.wait(4);
  player.server.says(pb.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE, { userid: 9 });
  const { at, speech } = await player.hears('Bob has left the team');
  const { at: next } = await player.hears('Seconds to the start', 12);
  // Times are in milliseconds. The next count may begin only after the time it takes to speak the
  // whole sentence.
  assert.ok(next - at > speakingTime(speech ?? ''));
});

test("whoever looks around a raid's room hears the seconds to the start, and not twice when he comes to them", async () => {
  const player = await raidRoom();
  // He moves on every 2.2 seconds, back and forth, for some 15 seconds in all. The count has to
  // find its way between the items without swallowing them.
  for (const way of ['right', 'right', 'left', 'left', 'right', 'right', 'right'] as const) {
    await player.slide(way);
    await player.wait(2.2);
  }
  await player.hears('Seconds to the start');
  await player.hears('Free place');
  // Reading the item can give any number; one that ends in 0 or 5 is a count spoken by itself, and
  // fixes the moment from which the next lines reckon.
  await player.hears(/^Seconds to the start: \d*[05]$/, 20);
  // The next ones are due while he hears them on their item.
  await player.wait(4);
  await player.slide('right');
  const { at } = await player.hears('Seconds to the start');
  const { at: next } = await player.hears('Seconds to the start', 12);
  // Say the count was 150: four seconds later the item reads 146, and the count at 145 is due a
  // second after it. It must be left out, so the next one is more than 4000 milliseconds away.
  assert.ok(next - at > 4000);
});

// Three ends with the same result 0: unasked, cancelled in time, and cancelled so late that no
// request goes out. Even the last counts as his own wish, so he is not told that no battle was
// found.
test('the search for hegemony tells of an end that the player has not asked for', async () => {
  const cases = [
    { cancelsAfter: undefined, cancels: 0, isTold: true },
    { cancelsAfter: 118.2, cancels: 1, isTold: false },
    { cancelsAfter: 119.2, cancels: 0, isTold: false },
  ];
  for (const { cancelsAfter, cancels, isTold } of cases) {
    const player = await onPanel('battleHegemony/HegemonyMatchingPanel');
    // Without a cancel, one second is enough to be in the search.
    await player.wait(cancelsAfter ?? 1);
    if (cancelsAfter) await player.key('Escape');
    assert.equal(player.server.asked(pb.C2S_SOLDIER_KING_MATCH_CANCEL_REQUEST).length, cancels);
    player.server.says(pb.S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE, { result: 0 });
    await player.hears('Everyone against everyone', 10);
    // The whole transcript is searched, and only after the lobby has been heard, so that a message
    // on the way out would be in it.
    assert.equal(hasHeard(player, /^No battle was found/), isTold);
  }
});

test('a failed return is tried again after a second; Enter asks only until the battle runs', async () => {
  const player = await onPanel('battleSingleSurvive/SingleSurviveReJoinPanel');
  await player.hears('Back to the battle');
  // Each call counts only what was sent since the call before, which is why the numbers below go
  // 2, 1, 0 and do not add up.
  const asked = () => player.server.asked(C2S_PVEP_REJOIN_REQUEST).length;
  // Three answers at once: the two failures must give two requests, and the 1 between them neither
  // adds one nor calls one off.
  for (const result of [0, 1, 0]) player.server.says(pb.S2C_BATTLE_MATCH_RESPONSE, { result });
  // Looking at 0.9 and at 1.1 seconds encloses the delay of one second from both sides.
  await player.wait(0.9);
  assert.equal(asked(), 0);
  await player.wait(0.2);
  assert.equal(asked(), 2);
  await player.key('Enter');
  assert.equal(asked(), 1);
  player.server.says(S2C_PVEP_BATTLE_INFO_RESPONSE);
  await player.wait(0.1);
  await player.key('Enter');
  assert.equal(asked(), 0);
});

test('whoever accepts comes to his team, also if the server names none, or first answers for one that he has left', async () => {
  const invited = () =>
    onPanel('message/MessageSystemListPanel', {
      before(server) {
        server.says(pb.S2C_BAMBOO_INVITE_RESPONSE, { groupid: 5, manager: 'Mia' });
        server.says(pb.S2C_BAMBOO_INVITE_RESPONSE, { groupid: 6, manager: 'Eve' });
      },
    });
  // No groupid here; the answers that do name a group add it themselves.
  const team = (name: string) => ({ memberlist: [{ userid: 9, name, identity: 1 }] });

  const ann = await invited();
  await ann.choose('Mia invites you', 'Accept');
  ann.server.says(pb.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE, team('Mia'));
  await ann.focus('Leader, Mia');
  // He may have accepted twice.
  ann.server.says(pb.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE, team('Mia'));
  ann.server.says(pb.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE, { userid: 7 });
  await ann.wait(1);
  // Two answers for the same team must still be one stay in it, so that leaving closes the channel
  // once and not twice.
  assert.equal(hostCalls(ann, /^leaveChannel$/).length, 1, 'his microphone is closed');

  // The rest copies own properties only, so bob's methods must not come from a prototype.
  const { server, ...bob } = await invited();
  await bob.choose('Mia invites you', 'Accept');
  await bob.slide('up');
  await bob.choose('Eve invites you', 'Accept');
  // He has accepted 5 and then 6, but the answers come one after the other with a leave between
  // them. The late one for 5 must not keep him from Eve's team.
  server.says(pb.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE, { groupid: 5, ...team('Mia') });
  server.says(pb.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE, { userid: 7 });
  server.says(pb.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE, { groupid: 6, ...team('Eve') });
  await bob.focus('Leader, Eve');
});

test('whoever has only just come into a room hears that the team is dissolved', async () => {
  const team = { groupid: 5, memberlist: [{ userid: 5, name: 'Mia', identity: 1 }] };
  // Both kinds of party offer the same names for their messages, so one course serves the raid and
  // the boss.
  for (const { invited, joined, dismissed } of [raidParty, bossParty]) {
    const { server, ...player } = await onPanel('message/MessageSystemListPanel', {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE, { fbenternum: 1 });
        server.says(invited, { groupid: 5, manager: 'Mia' });
      },
    });
    await player.choose('Mia invites you', 'Accept');
    server.says(joined, team);
    // He has been in the room for a second when it is dissolved. The news must reach him there,
    // and he must come out to where there is a loadout.
    await player.wait(1);
    server.says(dismissed);
    await player.hears('This team no longer exists');
    await player.focus('Loadout');
  }
});
