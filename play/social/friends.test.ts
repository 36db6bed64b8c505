/*
 * Plays the life of a friendship: finding, asking, accepting, giving energy, blocking and
 * deleting, with the lists and menus that belong to it. Tests that name an account mostly let the
 * local server answer and look into its record, where a friend's circle holds friends, blocked
 * players and applications. The others open a panel for Bob, who is made up here, and speak for
 * the server themselves. The friend model is shared by the tests of this module, so several of
 * them set or clear it before their panel opens.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { friendDataModel } from '../../game/friend/friendDataModel';
import { entryOf } from '../../game/friend/players';
import * as im from '../../game/proto/MessageIm_pb';
import { EditBox } from '../../platform/platform';
import { recordOf, timesSent } from '../driver/backstage';
import { onScreen } from '../driver/onScreen';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { cues } from './cues';

const account = 'test001';
/**
 * Builds a new entry at each call, so that no test is handed one that an earlier test has used.
 */
const bob = () => entryOf(im.FRIEND_INFO.create({ Id: 10005, Name: 'Bob' }));

test('two players find each other by number, become friends, give energy, and block and unblock', async () => {
  const ann = await play({ account: 'test002' });
  const bea = await play({ account: 'test003', beside: ann });
  await ann.goTo('Friends', 'Add by player number');
  await ann.hears('Number 10001');
  // Spreading the string gives one press per digit: 1, 0, 0, 0, 2.
  await ann.choose('Type a player number', ...'10002', 'Confirm');
  await ann.hears('Number 10002');
  await ann.choose('Send the request');
  await ann.hears('Request sent');

  await bea.hears(cues.news);
  await bea.goTo(
    'new friend requests',
    'Requests and recent players,new friend',
    'Requests received',
    'test002,10001',
  );
  await bea.choose('Profile');
  await bea.hears('test002, \nid:10001');
  await bea.focus('Chapter 2');
  await bea.focus('Arms, ');
  await bea.slide('up');
  await bea.choose('Accept');
  await bea.hears('You are now friends');
  // With the request answered, its row is gone and the focus falls on the next applicant.
  await bea.hears('Freya,20012');

  await ann.choose('My friends', 'Friend list', 'test003', 'Give energy');
  await ann.hears('Energy sent. 4 gifts left today.');
  // The same item is pressed again. The day's gift to this friend is spent, so the answer must
  // differ and no further gift may be used up.
  await ann.doubleTap();
  await ann.hears('You have already given this friend energy today');
  await bea.goTo('Friends', 'My friends', 'Collect energy', 'Collect energy from friends');
  await bea.hears('You got 15 energy');
  await bea.choose('Gifts you have received');
  // The pattern allows any day from the 20th to the 29th, and its end mark makes sure that nothing
  // follows the date.
  await bea.hears(/^test002, \nDecember 2\d$/);

  await ann.choose('Block', 'Confirm');
  await ann.hears('Put on the block list');
  // The blocked friend has left the list, so looking for her row has to fail.
  await assert.rejects(ann.focus('test003'), /No item/);
  await ann.goTo('Friends', 'Blocked players', 'test003,10002', 'Unblock');
  await ann.hears('Sam,20020');
  // That test003 is found here again shows that unblocking has brought her back as a friend,
  // before she is deleted for good.
  await ann.goTo('Friends', 'My friends', 'Friend list', 'test003', 'Delete', 'Confirm');
  await ann.hears('Friend deleted');
  // The record is Bea's: a deletion by Ann must end the friendship on the other side too.
  assert.ok(!recordOf(ann, 'test003').circle.friends.includes(10001));
});

test('the friend list goes over its pages, and tells who was seen when', async () => {
  const player = await onPanel('friend/FriendListPanel', { account });
  await player.hears(/^Mira, \nFemale, \n.+, \nseen today$/);
  // Focusing walks on until it meets the row, over the page's edge where needed. One step to the
  // right of the last row lies the way back.
  for (const row of ['seen 3 days ago', 'not seen for a week']) await player.focus(row);
  await player.slide('right');
  await player.hears('Back');
});

test('a device whose clock is a day behind still tells who was seen today', async () => {
  const player = await onPanel('friend/FriendPanel', { account });
  // Moves the server's clock a day ahead, which leaves the device a day behind. Times must then be
  // reckoned from the server's clock, or the day would be told wrongly.
  player.server.run('clock +86400');
  await player.wait(6);
  await player.choose('Friend list');
  await player.hears(/^Mira, .+seen today$/s);
});

test('a list that comes twice leaves him on the friend whom he has heard', async () => {
  const player = await onPanel('friend/FriendListPanel');
  const friends = [
    { Id: 10005, Name: 'Bob' },
    { Id: 10006, Name: 'Cleo' },
  ];
  const answer = () => player.server.says(im.S2C_FRIEND_LIST_RESPONSE, { Type: 1, List: friends });
  answer();
  await player.focus('Cleo');
  // The second answer builds the same rows again. Had the focus gone back to the first row, the
  // double tap would open Bob, and the request would carry 10005.
  answer();
  await player.wait(0.1);
  await player.doubleTap();
  await player.choose('Profile');
  assert.deepEqual(player.server.asked(im.C2S_FRIEND_INFO_REQUEST), [{ Id: 10006 }]);
});

test('an empty list says so and leads back, by ear when that has been heard', async () => {
  // Each row holds a panel, its notice and the item heard after the return. Where the item may
  // carry a note behind its name, a pattern fixes just the beginning.
  const lists = [
    ['FriendListPanel', 'No friends yet', 'Friend list'],
    ['FriendBlockingListPanel', 'You have blocked nobody', 'My friends'],
    ['FriendPlayerListPanel', 'No recent players', /^Recent players/],
    ['FriendApplyListPanel', 'This list is empty', /^Recent players/],
    ['FriendSendApplyListPanel', 'This list is empty', /^Recent players/],
    ['FriendSendEnergyLogPanel', 'This list is empty', 'Give energy to friends'],
    ['FriendReceiveEnergyLogsPanel', 'No energy to collect', 'Collect energy from friends'],
  ] as const;
  for (const [list, notice, back] of lists) {
    const player = await onPanel(`friend/${list}`, { account: 'test051' });
    const { at } = await player.hears(notice);
    // More than 500 must lie between the two times, so the way back waits for the notice and
    // doesn't talk over it.
    assert.ok((await player.hears(back, 10)).at - at > 500, list);
  }
});

test('a player who was met in battle is asked, and an invented one soon says yes', async () => {
  const player = await onPanel('friend/FriendInteractionPanel', { account });
  await player.choose('Recent players', 'Elena', 'Add as a friend');
  await player.hears('Request sent');
  // The invented player accepts within these four seconds, so asking again must find her a friend
  // already.
  await player.wait(4);
  await player.choose('Profile');
  await player.hears('Elena, \nid:20010');
  await player.slide('up');
  await player.choose('Add as a friend');
  await player.hears('Already your friend');
});

test('a blocked player is asked anew only after a question', async () => {
  const player = await onPanel('friend/FriendBlockingListPanel', { account });
  await player.choose('Sam', 'Add as a friend');
  await player.hears('Being friends lifts the block');
  await player.choose('Confirm');
  // Confirming lifts the block at once, which empties the list. The friendship itself comes later,
  // and hence the wait before the server's record is read.
  await player.hears('You have blocked nobody');
  await player.wait(4);
  assert.ok(recordOf(player, account).circle.friends.includes(20020));
});

test('the request that follows the question is told too', async () => {
  // The 2 puts Bob on the block list, and that makes the game ask before it sends the request.
  const before = () => void friendDataModel.initFriendList([im.FRIEND_INFO.create({ Id: 10005 })], 2);
  const player = await onPanel('friend/FriendRecentOperationPanel', { data: bob(), before });
  // The server's answer is given after either press, and both times the player must be told.
  for (const item of ['Add as a friend', 'Confirm']) {
    await player.choose(item);
    player.server.says(im.S2C_ADD_FRIEND_RESPONSE);
    await player.hears('Request sent');
    await player.slide('left');
  }
});

test('an application is answered once, and whoever is refused is no friend, whatever the server confirms', async () => {
  for (const [answer, Agree, isFriend] of [
    ['Refuse', 2, false],
    ['Accept', 1, true],
  ] as const) {
    const player = await onPanel('friend/FriendApplyOperationPanel', {
      data: bob(),
      before: friendDataModel.forget,
    });
    // Late, for the applicant before.
    player.server.says(im.S2C_AGREE_FRIEND_RESPONSE);
    await player.choose(answer);
    // A second press on the same answer. The list compared below has room for a single request.
    await player.doubleTap();
    player.server.says(im.S2C_AGREE_FRIEND_RESPONSE);
    await player.wait(0.1);
    assert.deepEqual(player.server.asked(im.C2S_AGREE_FRIEND_REQUEST), [{ Id: 10005, Agree }]);
    // The server's confirmation is the same in both rounds, so what makes Bob a friend is the
    // answer that was chosen, Agree 1 and not 2.
    assert.equal(friendDataModel.isFriendExist(10005), isFriend);
  }
});

test('an applicant is blocked on the server too', async () => {
  const player = await onPanel('friend/FriendApplyOperationPanel', { data: bob() });
  await player.choose('Block');
  await player.hears('Put on the block list');
  assert.deepEqual(player.server.asked(im.C2S_BLACK_FRIEND_REQUEST), [{ Id: 10005 }]);
});

test('accepting a blocked player lifts the block, here as on the server', async () => {
  const before = () => void friendDataModel.initFriendList([im.FRIEND_INFO.create({ Id: 10005 })], 2);
  const player = await onPanel('friend/FriendApplyOperationPanel', { data: bob(), before });
  await player.choose('Accept');
  // The block is lifted in two places: by a request to the server and, without waiting for its
  // reply, in the game's own list.
  assert.deepEqual(player.server.asked(im.C2S_UNBLACK_FRIEND_REQUEST), [{ Id: 10005 }]);
  assert.deepEqual(friendDataModel.getBlackList(), []);
});

test("a gift list that the friend's menu hasn't asked for gives nothing away", async () => {
  const before = () => void friendDataModel.addFriend(bob());
  const player = await onPanel('friend/FriendOperationPanel', { data: bob(), before });
  // Delivers a gift list of the given type and returns how many gifts were requested since the
  // last count.
  const giftsAfter = async (Type: number) => {
    player.server.says(im.S2C_SEND_ENERGY_LIST_RESPONSE, { Type });
    await player.wait(0.1);
    return player.server.asked(im.C2S_SEND_ENERGY_REQUEST).length;
  };
  assert.equal(await giftsAfter(1), 0);
  await player.choose('Give energy');
  // After the press a list of type 2 is passed over, the first of type 1 sends the gift, and
  // another one sends nothing. One press is thus worth one gift. The awaits run from left to
  // right, and this order is part of the check.
  assert.deepEqual([await giftsAfter(2), await giftsAfter(1), await giftsAfter(1)], [0, 1, 0]);
});

test('one press gives to as many friends as the day allows, and to none who is blocked', async () => {
  const player = await onPanel('friend/FriendListPanel', { account });
  await player.choose('Tomas', 'Block', 'Confirm');
  await player.hears('Mira');
  await player.slide('up');
  await player.choose('Give energy', 'Give energy to friends');
  // Five names use up the five gifts of a day. Tomas, blocked just before, must not take one of
  // them.
  await player.hears('Energy sent to Mira, Aylin, Joao, Lin, Sofia ');
  await player.doubleTap();
  await player.hears('No gifts left today');
  await player.choose('Gifts you have given');
  // The latest gift stands first, so the list opens on Sofia, the last of the five.
  await player.hears(/^To Sofia, on December/);
});

test('who has blocked all his friends is not told that they have had their energy', async () => {
  const player = await onPanel('friend/FriendMainPanel', { account });
  const { circle } = recordOf(player, account);
  // The server's record is changed directly, with no press on Block. The players remain in friends
  // as well, so the list isn't empty and yet has nobody who may be given energy.
  circle.blocked.push(...circle.friends);
  await player.choose('My friends');
  await player.slide('up');
  await player.choose('My friends', 'Give energy', 'Give energy to friends');
  await player.hears('No friends to give energy to');
});

test('by ear a number is also typed on the keyboard', async () => {
  const player = await onPanel('friend/FriendAddTestPanel', { account });
  await player.hears('Number 10001');
  // Pairs each key with the beginning of what is said after it. The number grows to 22, shrinks to
  // 2 by Backspace, and goes on over 200 to 20011, with digits from both the row and the number
  // pad.
  const keys = [
    ['ArrowRight', 'Type a player number'],
    ['Enter', '1'],
    ['Digit2', '2'],
    ['Digit2', '2'],
    ['Backspace', 'Delete'],
    ['Numpad0', '0'],
    ['Numpad0', '0'],
    ['Digit1', '1'],
    ['Digit1', '1'],
    ['Enter', 'Number 20011'],
    ['ArrowRight', 'Copy'],
    ['ArrowRight', 'Send the request'],
    ['Enter', 'Request sent'],
  ] as const;
  for (const [key, said] of keys) {
    await player.key(key);
    await player.hears(new RegExp(`^${said}`));
  }
  // Typing must not move the focus to the pad's Confirm, which would then be spoken between the
  // digits.
  assert.ok(!hasHeard(player, 'Confirm'), 'a digit says only itself');
});

test('by sight a number is typed, and only one that can be a player is sent', async () => {
  const player = await onPanel('friend/FriendAddTestPanel', { account, screenReader: false });
  const asked = () => timesSent(player, /C2S_ADD_FRIEND_REQUEST/);
  let shown = 'Type a player number';
  // The second column is the running total of requests. Letters and a number that is too large
  // send nothing, while '20011 please' sends its number without the word behind it.
  for (const [typed, requests] of [
    ['x', 0],
    ['99999999999', 0],
    ['20011 please', 1],
  ] as const) {
    await player.press(shown);
    onScreen(player.machine.platform, EditBox)[0].type(`${typed}\n`);
    await player.press('Send the request');
    assert.equal(asked(), requests, typed);
    // The field's caption changes to what was typed, and the next round needs it to find the
    // field.
    shown = `Number ${typed}`;
  }
  assert.equal(recordOf(player, account).circle.applications.sent[0].id, 20011);
});

test('the energy hub collects, gives, sells a pack and leads to the cards', async () => {
  const player = await play({ account });
  await player.goTo('Energy', 'Collect energy from friends');
  await player.hears('You got 10 energy');
  // The first press has emptied the store of received energy, so the second has to say so and not
  // repeat the gain.
  await player.doubleTap();
  await player.hears('No energy to collect');
  await player.choose('Give energy to friends');
  await player.hears('Energy sent to Mira');
  await player.choose('Energy pack', 'Confirm');
  await player.hears('Received Energy:30');
  await player.choose('Confirm', 'Weekly card');
  await player.wait(1);
  // Leaving the cards must lead back to the energy hub, whose first item is then heard.
  await player.slide('up');
  await player.hears('Collect energy from friends');
});
