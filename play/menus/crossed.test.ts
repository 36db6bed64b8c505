/** A panel acts on the answers to what it has asked, and one answer that is missing spoils nothing after it. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { friendHandler } from '../../game/friend/friendHandler';
import { S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import * as im from '../../game/proto/MessageIm_pb';
import { S2C_INVITATION_TASK_LIST_RESPONSE } from '../../game/proto/MessageTask_pb';
import { S2C_TOWER_FIRST_INFO_RESPONSE } from '../../game/proto/MessageTower_pb';
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { panelOf, timesSent } from '../driver/backstage';
import type { FakeServer } from '../driver/fakeServer';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard, spoken } from '../driver/transcript';
import { noon } from '../lobbies/noon';
import { onPanel } from '../onPanel';
import { play } from '../play';

const account = 'test001';
/**
 * Data for the two rows whose panels are about one friend. The id 8 is also the one in the friend
 * info message, so that answer fits the player shown and still has to do nothing.
 */
const bob = { id: 8, name: 'Bob' };

/** On which panel a message comes that nobody has asked for there. */
const unasked: [panel: string, message: (server: FakeServer) => void, data?: unknown][] = [
  ['main/GameMainPanel', ({ says }) => says(S2C_INVITATION_TASK_LIST_RESPONSE)],
  ['battleTower/BattleTowerMainPanel', ({ says }) => says(S2C_TOWER_FIRST_INFO_RESPONSE)],
  ['people/PeopleNamePanel', ({ says }) => says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann', sex: 1 })],
  ['energy/energyMainPanel', ({ says }) => says(im.S2C_SEND_ENERGY_LIST_RESPONSE, { Type: 1 })],
  ['friend/FriendSendEnergyPanel', ({ says }) => says(im.S2C_SEND_ENERGY_LIST_RESPONSE, { Type: 1 })],
  ['friend/FriendReceiveEnergyPanel', ({ says }) => says(im.S2C_SEND_ENERGY_LIST_RESPONSE, { Type: 2 })],
  ['friend/FriendSendEnergyLogPanel', ({ says }) => says(im.S2C_SEND_ENERGY_LIST_RESPONSE, { Type: 2 })],
  ['friend/FriendSendApplyListPanel', ({ says }) => says(im.S2C_FRIEND_APPLY_LIST_RESPONSE, { Type: 1 })],
  ['friend/FriendPlayerListPanel', ({ says }) => says(im.S2C_FRIEND_LIST_RESPONSE, { Type: 1 })],
  ['friend/FriendAddTestPanel', ({ says }) => says(im.S2C_ADD_FRIEND_RESPONSE)],
  ['friend/FriendOperationPanel', ({ says }) => says(im.S2C_SEND_ENERGY_RESPONSE), bob],
  ['friend/FriendPlayerOperationPanel', ({ says }) => says(im.S2C_FRIEND_INFO_RESPONSE, { Id: 8 }), bob],
];

// One test for each row, named after its panel, so that a failure shows where the message was
// taken up.
for (const [panel, message, data] of unasked) {
  test(`what was not asked for is not told, and leads nowhere: ${panel}`, async () => {
    const player = await onPanel(panel, { data });
    // Gives the panel a second for its own requests and opening words. What is heard until then
    // lies before the mark and does not count.
    await player.wait(1);
    const before = player.heard.length;
    message(player.server);
    await player.wait(1);
    // Nothing spoken since the mark, and still the same panel. panelOf gives the name without its
    // folder, so 'friend/FriendAddTestPanel' is compared by its second half, 'FriendAddTestPanel'.
    assert.deepEqual([spoken(player, before), panelOf(player)], [[], panel.split('/')[1]]);
  });
}

/** The way to an item, the item, and what the player hears when it has worked. */
const lost: [top: string, way: string[], item: string, worked: string][] = [
  ['Messages', ['Mail', 'Welcome'], 'Claim', 'Received Gold:5000'],
  ['Energy', ['Energy pack'], 'Confirm', 'Received Energy:30'],
  ['Base', ['Daily tasks'], 'Start a training. reward ready', 'Received Gold:2000'],
  ['Main menu', ['Battle tower', 'Milestone'], 'Floor 1,', 'Received Gold:1000'],
  ['Main menu', ['World boss', 'Challenge'], 'Challenge', 'The battle begins'],
];

/**
 * Brings the player to an item and loses the request that he makes there. The line stalls only
 * after the focus, so the way there is answered as usual, and before the double tap, so that the
 * request is caught. After loseAndGoOn the line works again, and whatever he asks next can be
 * answered.
 */
async function losing(top: string, way: string[], item: string): Promise<GamePlayer> {
  const player = await play({ account, serving: noon });
  // play leaves him on the main menu, so the way can be chosen from there at once; the other
  // places have to be gone to first.
  await (top === 'Main menu' ? player.choose(...way) : player.goTo(top, ...way));
  await player.focus(item);
  player.line.stall();
  await player.doubleTap();
  player.line.loseAndGoOn();
  return player;
}

for (const [top, way, item, worked] of lost) {
  test(`a request that was lost can be made again: ${way.join(', ')}`, async () => {
    const player = await losing(top, way, item);
    await player.hears('No answer from the server', 27);
    // No new focus comes before this tap: the notice has to leave him on the item, and the item
    // has to accept a second request.
    await player.doubleTap();
    await player.hears(worked);
  });
}

test('the list of mails is no answer to a claim that was lost', async () => {
  const player = await play({ account });
  await player.goTo('Messages', 'Mail', 'Welcome');
  // Only this kind of request goes unanswered. A stalled line would hold back the list of mails as
  // well, and the test needs other answers to arrive while the claim is open.
  player.server.run(`silent ${C2SMsgDefine.C2S_EMAIL_GET_REQUEST}`);
  await player.choose('Claim');
  await player.hears('No answer from the server', 27);
});

test('while a start or a claim is held back, the other items work', async () => {
  const room = await losing('Main menu', ['World boss', 'Challenge'], 'Challenge');
  // Chosen without waiting for the notice that no answer came, so the lost start still counts as
  // under way.
  await room.choose('Invite friends');
  await room.hears(',online');

  const tower = await losing('Main menu', ['Battle tower', 'Milestone'], 'Floor 1,');
  // Floor 1 is still waiting for its answer here. If the hold covered the whole panel and not just
  // that floor, this claim would never be paid.
  await tower.choose('Floor 10,');
  await tower.hears('Received');
});

test('the gifts stay his when he leaves their list before it has come', async () => {
  const player = await onPanel('friend/FriendSendEnergyPanel', { account });
  player.line.stall();
  await player.choose('Gifts you have given');
  // He leaves while the request for the list is held, so its answer comes when its panel is
  // already closed.
  await player.slide('up');
  player.line.goOn();
  await player.wait(2);
  // Two things that the late list could set off: gifts sent in his name, and words about friends
  // to give to. Neither may happen once he has gone.
  assert.deepEqual(
    [timesSent(player, /C2S_SEND_ENERGY_REQUEST/), hasHeard(player, /friends to give/)],
    [0, false],
  );
});

test('an invitation reward is claimed, also when he leaves before its answer', async () => {
  const player = await onPanel('main/GameMainPanel', { account });
  // Gives the account one invited friend, which makes the first tier ready to claim.
  player.server.run(`invited ${account} 1`);
  await player.choose('Invite friends', 'Invitation rewards');
  player.line.stall();
  await player.choose('Invite 1 friend. reward ready');
  // He leaves between the claim and its answer. The list that he opens afterwards has to show the
  // tier as claimed, although the panel that asked was gone when the answer came.
  await player.slide('up');
  player.line.goOn();
  await player.choose('Invitation rewards');
  await player.focus('Invite 1 friend. Claimed');
});

test("the boss's room offers the friends only when he has asked for them", async () => {
  const player = await play({ account, serving: noon });
  await player.choose('World boss', 'Challenge');
  await player.wait(1);
  // Asked for by a direct call and not through the room's own item, so the list reaches a room
  // that is not waiting for it and has to stay where it is.
  friendHandler.C2S_FRIEND_LIST_REQUEST(1);
  await player.wait(1);
  assert.equal(panelOf(player), 'WorldBossMatchingTeamPanel');
});

test('a gift is given, though he has asked for something else before its list came', async () => {
  const player = await onPanel('friend/FriendListPanel', { account });
  await player.choose('Mira');
  player.line.stall();
  // Both choices are made while the line is stalled, so the profile is asked for before the gift's
  // list has come. The later request may not push out what is still to be done with the earlier
  // answer.
  await player.choose('Give energy', 'Profile');
  player.line.goOn();
  await player.wait(1);
  assert.equal(timesSent(player, /C2S_SEND_ENERGY_REQUEST/), 1);
});

test('rewards are claimed side by side, each of them once', async () => {
  const player = await onPanel('main/GameMainPanel', { account });
  player.server.run(`invited ${account} 2`);
  await player.choose('Invite friends', 'Invitation rewards');
  player.line.stall();
  for (const tier of ['1 friend', '2 friends']) {
    await player.choose(`Invite ${tier}. reward ready`);
    // The choice has already made the claim, and this tap tries it again before the answer. Two
    // tiers with two tries each make four attempts, of which only two may be sent.
    await player.doubleTap();
  }
  player.line.goOn();
  await player.wait(1);
  assert.equal(timesSent(player, /C2S_INVITATION_TASK_GET/), 2);
});

test('the late payment of one claim does not mark another, which was lost', async () => {
  const player = await onPanel('achievement/achievementPanel', { account });
  await player.wait(1);
  // Holds back just what the server says: the first claim reaches it and is paid, but the player
  // doesn't learn of it yet.
  player.line.stall('answers');
  await player.choose('Reach level 6. reward ready');
  await player.wait(1);
  // Comes a second after the first claim, which has been dealt with by then, so the silence falls
  // on the second one alone.
  player.server.run('silent 10083');
  await player.choose('first battle. reward ready');
  // The first payment arrives while the second claim is the one still open. It has to be credited
  // to level 6, and the first battle has to go on offering its reward.
  player.line.goOn();
  await player.choose('Confirm');
  await player.focus('first battle. reward ready');
});
