/** Parties: inviting, the room and its voice, and whatever crosses a player's leaving. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { Counter, Kind } from '../../server/goods/goods';
import { hostCalls, recordOf, sceneOf, timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { play } from '../play';
import { noon } from './noon';

/** What the phone has been told to do with the team's voice. */
function voiceOf(player: GamePlayer): string[] {
  // Reduces the calls to short words in the order in which they were made, such as "join
  // BAMBOO10001local" and "leave". Comparing the whole list also reveals a channel that was joined
  // twice; its last entry tells whether he is in one now.
  return hostCalls(player, /^(join|leave)Channel$/).map(([method, , channel]) =>
    method === 'joinChannel' ? `join ${channel}` : 'leave',
  );
}

/**
 * Both players live on one server: Bob is started beside Ann, so her server commands and records
 * reach him as well. Their ids are 10001 and 10002, and each is put at the head of the other's
 * list of friends.
 */
async function twoFriends(): Promise<[GamePlayer, GamePlayer]> {
  const ann = await play({ account: 'test001', serving: noon });
  const bob = await play({ account: 'test002', beside: ann });
  recordOf(ann, 'test001').circle.friends.unshift(10002);
  recordOf(ann, 'test002').circle.friends.unshift(10001);
  return [ann, bob];
}

/**
 * Expects a lobby or room that offers "Invite friends". Without names it sends with nobody chosen,
 * which one test uses on purpose to hear the refusal.
 */
async function invite(player: GamePlayer, ...friends: string[]): Promise<void> {
  await player.choose('Invite friends');
  for (const friend of friends) {
    await player.choose(`${friend},online`);
    await player.hears(`${friend} chosen`);
  }
  // Nothing sounds past the last row of this list.
  for (let rows = 0; !player.heard.at(-1)?.speech?.startsWith('Send the'); rows += 1) {
    // The loop ends only when the button is spoken. The limit of 20 rows turns a missing button
    // into a clear failure instead of an endless search.
    assert.ok(rows < 20, 'No item sends the invitations.');
    await player.slide('right');
  }
  await player.doubleTap();
}

/**
 * Takes an invitation that is already there and goes through the messages to it, so it can be used
 * again after a cut without anyone inviting anew.
 */
async function accept(player: GamePlayer): Promise<void> {
  await player.goTo('Messages', 'Team invitations', 'invites you', 'Accept');
}

/** The guest is in the leader's team, and doesn't know it yet. */
async function takeInUnheard(leader: GamePlayer, guest: GamePlayer): Promise<void> {
  // Afterwards the guest's line is still held. The caller has to let it go on, and decides by that
  // moment what the guest learns first.
  await leader.choose('World boss');
  await leader.choose('Challenge');
  await invite(leader, 'test002');
  await guest.goTo('Messages', 'Team invitations', 'invites you');
  // Only the answers are held: his "Accept" still reaches the server, and the leader sees the new
  // member while the guest still waits.
  guest.line.stall('answers');
  await guest.choose('Accept');
  await leader.focus('Member, test002:10002');
}

test('two friends and a computer friend raid together, and talk from the room to the result', async () => {
  const [ann, bob] = await twoFriends();
  await ann.choose('Team raid');
  await invite(ann, 'test002', 'Mira');
  await ann.hears('Seconds to the start: 175', 8);
  // The computer friend accepts by herself, so only Bob needs a step of his own.
  await ann.focus('Member, Mira:20001');
  await accept(bob);
  await bob.focus('Leader, test001:10001');
  for (const player of [ann, bob]) await player.hears('The battle begins', 10);
  await ann.wait(2);
  // The channel bears the leader's id, 10001. Exactly one join for each shows that the voice
  // passed from the room into the battle without a break.
  for (const player of [ann, bob]) assert.deepEqual(voiceOf(player), ['join pregroup10001local']);
  ann.server.run('end test002 win');
  await bob.hears('The battle is over');
  assert.equal(voiceOf(bob).at(-1), 'leave');
});

test("a raid party outlasts a member's short cut, and after the leader's they find each other again", async () => {
  const [ann, cutOff] = await twoFriends();
  recordOf(ann, 'test002').circle.friends = [10001];
  await ann.choose('Team raid');
  await invite(ann, 'test002');
  await accept(cutOff);
  // Three cuts in a row, with a shorter or longer time to come back. They may bring him only one
  // new invitation between them, which makes 2 with the first.
  for (const seconds of [0.1, 2, 3]) {
    ann.server.run('drop test002');
    await cutOff.wait(seconds);
  }
  await accept(cutOff);
  await ann.focus('Member, test002:10002');
  assert.equal(timesSent(ann, /BATTLE_INVITE_RESPONSE/), 2, 'he is invited anew once');
  // Now he starts the game anew.
  const bob = await play({ account: 'test002', beside: ann });
  await accept(bob);

  // Now the leader is cut, and that ends the team for Bob. The roles change: he invites, and Ann
  // has to appear as his member.
  ann.server.run('drop test001');
  await bob.hears('You are not in a team');
  await bob.wait(3);
  await invite(bob, 'test001');
  await accept(ann);
  await bob.focus('Member, test001:10001');
});

test('an invitation survives a dead line, and a new start of the game', async () => {
  const [ann, cutOff] = await twoFriends();
  await ann.choose('Team raid');
  // This first phone is never let go on. The invitation can reach Bob only through his second play
  // on the same account.
  cutOff.line.stall();
  await invite(ann, 'test002');
  await ann.wait(2);
  const bob = await play({ account: 'test002', beside: ann });
  await bob.wait(5);
  await accept(bob);
  await ann.focus('Member, test002:10002');
});

test('a computer player whose guest loses the connection invites him anew', async () => {
  const player = await play({ account: 'test001', serving: noon });
  player.server.run('invite test001 raid');
  await accept(player);
  // The guest had already accepted. After the cut no further command invites him, so the second
  // "Accept" works only if the computer leader has called him again.
  player.server.run('drop test001');
  await player.wait(3);
  await accept(player);
  await player.focus('Leader, Mira:20001');
  await player.hears('The battle begins', 10);
});

test("leader's and member's names are one short line in the room, however they are called", async () => {
  const [ann, bob] = await twoFriends();
  await ann.choose('Team raid');
  await invite(ann, 'test002');
  // A name of 2000 characters with 500 line breaks, set after the invitation and before the room.
  // It must come out without breaks and cut to 32 characters: ten times "Ann" and then "An".
  recordOf(ann, 'test001').name = 'Ann\n'.repeat(500);
  recordOf(ann, 'test002').name = 'Bob\n'.repeat(500);
  await accept(bob);
  await bob.focus(`Leader, ${'Ann'.repeat(10)}An:10001`);
  await ann.focus(`Member, ${'Bob'.repeat(10)}Bo:10002`);
});

test('a member starts the boss, also for a leader who is being asked whether to leave', async () => {
  const [ann, bob] = await twoFriends();
  await ann.choose('World boss');
  await ann.choose('Challenge');
  await invite(ann, 'test002');
  await accept(bob);
  await ann.focus('Member, test002:10002');
  // Opens the question whether to leave, and Ann does not answer it. Bob's start has to take her
  // out of it into the battle.
  await ann.slide('up');
  await ann.hears('The team will be dissolved');
  await bob.choose('Challenge');
  for (const player of [ann, bob]) {
    await player.hears('The battle begins');
    assert.deepEqual(voiceOf(player), ['join BAMBOO10001local']);
  }
});

test('whoever comes just before the start, on a slow line, talks in the battle all the same', async () => {
  // Each row gives the battle, the channel expected in the end and the friends to invite. The raid
  // needs Mira as its third player and then starts by itself, whereas the boss waits for a second
  // "Challenge".
  for (const [battle, channel, ...friends] of [
    ['World boss', 'BAMBOO10001local', 'test002'],
    ['Team raid', 'pregroup10001local', 'test002', 'Mira'],
  ]) {
    const [ann, bob] = await twoFriends();
    await ann.choose(battle);
    if (battle === 'World boss') await ann.choose('Challenge');
    await invite(ann, ...friends);
    await accept(bob);
    // From here on nothing that Bob asks for reaches the server, though he still hears it. So the
    // battle begins for him while he is in no channel, and once the line goes on he must still get
    // into the right one.
    bob.line.stall('requests');
    if (battle === 'World boss') await ann.choose('Challenge');
    await bob.hears('The battle begins', 10);
    assert.deepEqual(voiceOf(bob), []);
    bob.line.goOn();
    await bob.wait(1);
    assert.equal(bob.ends.voice.channel?.name, channel);
  }
});

test('whoever hears of his second team only when its battle has begun talks in it, too', async () => {
  const [ann, bob] = await twoFriends();
  bob.server.run('invite test002 boss');
  await accept(bob);
  // He is gone before the first team's token is there.
  bob.line.stall('requests');
  await bob.choose('Leave the team');
  await bob.choose('Confirm');
  bob.line.goOn();
  await bob.hears('Bring down the bosses');
  await bob.slide('up');
  // Bob is taken into Ann's team while his answers are held, so for him the last news is still
  // that he left the first team.
  await takeInUnheard(ann, bob);
  await ann.choose('Challenge');
  await ann.hears('The battle begins');
  // The answer to his "Accept" and the start of the battle now arrive together. The channel must
  // be that of Ann's team, and nothing left over from the first team may replace it.
  bob.line.goOn();
  await bob.hears('The battle begins');
  await bob.wait(1);
  assert.equal(bob.ends.voice.channel?.name, 'BAMBOO10001local');
});

test('who goes is named; when the leader goes, everybody is in the lobby and out of the channel', async () => {
  const [ann, bob] = await twoFriends();
  await ann.choose('World boss');
  await ann.choose('Challenge');
  await invite(ann, 'test002');
  await accept(bob);
  await bob.choose('Leave the team');
  await bob.choose('Confirm');
  await bob.hears('Bring down the bosses');
  await ann.hears('test002 has left the team');
  // A row that is missing shows itself by focus failing with "No item", so the rejection proves
  // that the member is gone from the room.
  await assert.rejects(ann.focus('Member'), /No item/);

  await invite(ann, 'test002');
  await accept(bob);
  // Bob is in the list of friends, one menu further than the room, when the team ends. He must be
  // led out of there as well and find the lobby working.
  await bob.choose('Invite friends');
  await bob.hears('test001,online');
  ann.server.run('drop test001');
  await bob.hears('The team was dissolved');
  await bob.hears('Bring down the bosses');
  await bob.focus('Loadout');
  assert.equal(voiceOf(bob).at(-1), 'leave');
});

test('whoever has left and goes back before the answer joins no channel', async () => {
  const player = await play({ account: 'test001', serving: noon });
  player.server.run('invite test001 boss');
  await accept(player);
  // Given before he leaves, so that his request to leave stays without an answer and he is back in
  // the lobby while it is still open.
  player.server.run(`silent ${C2SMsgDefine.C2S_BAMBOO_LEAVE_GROUP_REQUEST}`);
  await player.choose('Leave the team');
  await player.choose('Confirm');
  await player.slide('up');
  await player.hears('Bring down the bosses');
  await player.wait(1);
  // One join and one leave are all that may happen. Another join at the end would mean that going
  // back has opened the microphone of a team he has left.
  assert.deepEqual(voiceOf(player), ['join BAMBOO20001local', 'leave']);
});

test('whoever leaves an invitation before "Accept" is answered has left the team, though he accepts again', async () => {
  const [ann, bob] = await twoFriends();
  await ann.choose('Team raid');
  await invite(ann, 'test002');
  await bob.wait(1);
  ann.server.run('drop test002');
  await bob.wait(10);
  await bob.goTo('Messages', 'Team invitations');
  await bob.choose('invites you');
  // "Accept", the step back and the second "Accept" all happen on the held line. The server gets
  // them in one go afterwards, and in the end Ann's room must show no member.
  bob.line.stall();
  await bob.choose('Accept');
  await bob.slide('up');
  await bob.choose('invites you', 'Accept');
  bob.line.goOn();
  await bob.wait(2);
  await assert.rejects(ann.focus('Member'), /No item/);
});

test('whoever accepts while the team is being dissolved hears so, and waits in no room', async () => {
  const [ann, bob] = await twoFriends();
  // Bob belongs to the team on the server but has not heard so. Its end therefore reaches him
  // together with the answer that took him in, and he must land in the lobby and not in an empty
  // room.
  await takeInUnheard(ann, bob);
  await ann.choose('Leave the team');
  await ann.choose('Confirm');
  await ann.hears('The team was dissolved');
  bob.line.goOn();
  await bob.hears('This team no longer exists');
  await bob.focus('Loadout');
});

test('whoever jumps to the main menu leaves his party or his search, and his microphone closes', async () => {
  // Rooms and searches alike, and in the third row also the open question whether to leave. From
  // each the way to the main menu has to give up the place on the server.
  const ways = [
    ['World boss', 'Challenge'],
    ['World boss', 'Challenge', 'Leave the team'],
    ['Team raid', 'Invite friends'],
    ['Team raid', 'Find a battle'],
    ['Hegemony', 'Find a battle'],
  ];
  for (const way of ways) {
    const player = await play({ account: 'test001', serving: noon });
    await player.choose(...way);
    await player.wait(0.2);
    await player.backKey();
    await player.choose('Cancel');
    await player.hears('Lone Hero');
    // Exactly one request: none would leave him in the party or the search, and a second would
    // leave twice.
    assert.equal(timesSent(player, /^C2S.*(LEAVE_GROUP|CANCEL)/), 1, way.join());
    assert.equal(player.ends.voice.channel, null);
  }
});

test('who has muted himself in one room is still muted in the next', async () => {
  const player = await play({ account: 'test001', serving: noon });
  // The same voice object serves both rooms, but its channel is read anew each time, since every
  // room opens its own.
  const { voice } = player.ends;
  await player.choose('World boss');
  await player.choose('Challenge');
  await player.wait(1);
  assert.equal(voice.channel?.talks, true);
  await player.stroke('down', 'up');
  await player.hears('Microphone off');
  await player.choose('Leave the team');
  await player.choose('Confirm');
  await player.choose('Challenge');
  await player.focus('Microphone off');
  // Muting concerns only his own microphone: in the new room he doesn't talk, but still hears the
  // others.
  assert.deepEqual([voice.channel?.talks, voice.channel?.listens], [false, true]);
});

test('an invitation that is declined is gone; one to a raid is accepted only with an entry', async () => {
  const player = await play({ account: 'test001', serving: noon });
  const { held } = recordOf(player, 'test001');
  held[Kind.counter][Counter.raids] = 0;
  held[Kind.item][206004] = 0;
  // The entries were taken away in the server's record alone. The cut makes him begin a new
  // session, in which the client meets the changed numbers.
  player.server.run('drop test001');
  await player.wait(3);
  // One invitation to a raid and two to the boss. Once the raid is refused, a single slide leads
  // from the boss to "Back", so the two alike must stand as one row.
  for (const battle of ['raid', 'boss', 'boss']) player.server.run(`invite test001 ${battle}`);
  await accept(player);
  await player.hears('Not enough tries');
  await player.choose('Refuse');
  await player.hears('Mira invites you to fight the world boss');
  await player.slide('right');
  await player.hears(/^Back/);
});

test('a raid needs a friend, an invitation needs a choice, and going back dissolves the party', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Team raid');
  // Nobody is named, so the button is pressed without a choice. The party exists all the same,
  // which is why going back then dissolves one.
  await invite(player);
  await player.hears('Choose a friend first');
  await player.slide('up');
  await player.hears('The team was dissolved');

  // A list with one friend who is offline and an empty list need different words, though neither
  // offers anybody to choose.
  const cases: [friends: number[], said: string][] = [
    [[20006], 'None of your friends is online'],
    [[], 'You have no friends'],
  ];
  for (const [friends, said] of cases) {
    // Changes the friends on the server while the player is in a menu, so "Invite friends" has to
    // work with the new list.
    Object.assign(recordOf(player, 'test001').circle, { friends });
    await player.slide('up');
    await player.choose('Team raid');
    await player.choose('Invite friends');
    await player.hears(said);
  }
});

test('a raid team with friends online waits for no list of them, and yet invites who has come since', async () => {
  const player = await play({ account: 'test001', serving: noon });
  recordOf(player, 'test001').circle.friends.unshift(10002);
  await player.choose('Team raid');
  await player.hears('Fight through waves');
  // He comes online only after the lobby was opened. An answer kept from that time would not show
  // him yet, so the list has to be fetched again.
  await play({ account: 'test002', beside: player });
  await player.choose('Invite friends');
  await player.hears('test002,online');
  await player.slide('up');
  await player.hears('Fight through waves');
  // From now on the request for friends stays unanswered. The room must open quickly with the
  // friends already known.
  player.server.run(`silent ${C2SMsgDefine.C2S_FRIEND_LIST_REQUEST}`);
  await player.choose('Invite friends');
  await player.hears('test002,online', 1);
});

test('by sight friends are ticked, and a button sends the invitations', async () => {
  const player = await play({ account: 'test001', serving: noon, screenReader: false });
  // The second press on Aylin takes her tick away again. Mira and Tomas remain, hence two
  // invitations.
  await player.press('Team raid', 'Invite friends', 'Mira', 'Aylin', 'Tomas', 'Aylin', 'Send the');
  await player.wait(0.2);
  assert.equal(timesSent(player, /C2S_BATTLE_INVITE_REQUEST/), 2);
  await player.wait(8);
  assert.equal(sceneOf(player), 'GameFBPveScene');
});

test('a raid that is found by search has its voice, though the answer to an earlier new team comes late', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Team raid');
  await player.wait(1);
  player.line.stall();
  // He opens a new team and leaves it for the search while the line is held, so the answer about
  // that team comes when he no longer wants it.
  await player.choose('Invite friends', 'Find a battle');
  player.line.goOn();
  await player.hears('The battle begins', 60);
  await player.wait(2);
  // Only the last act counts: it must be a join. If the late answer closed the channel of the raid
  // that was found, "leave" would stand here.
  assert.match(voiceOf(player).at(-1) ?? '', /^join pregroup/);
});
