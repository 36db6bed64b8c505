/*
 * Plays the dialogs as a player meets them: opens one, chooses items by their spoken names, lets a
 * scripted server answer, and checks what is heard and what was requested. Shared models such as
 * `itemDataModel` and `teamHandler` are filled by hand where a dialog depends on them. The steps
 * of a test build on each other, because `server.asked` gives only the requests since it was last
 * called for that message. Short waits stand before checks that something has not happened, where
 * there are no words to wait for.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Label } from '../../../platform/platform';
import { onScreen } from '../../../play/driver/onScreen';
import { hasHeard } from '../../../play/driver/transcript';
import { onPanel } from '../../../play/onPanel';
import { itemDataModel } from '../../bag/itemDataModel';
import { ITEMTYEP } from '../../bag/itemKinds';
import { teamHandler } from '../../battleTeamRaid/teamHandler';
import { ShopCommoncfg } from '../../config/ShopCommoncfg';
import { entryOf } from '../../friend/players';
import { registEvent, sendEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { UIManager } from '../../Manager/core/UIManager';
import { S2C_ERROR_RESPONSE } from '../../proto/MessageAccount_pb';
import {
  C2S_BATTLE_LEAVE_GROUP_REQUEST,
  S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
} from '../../proto/MessageBattle_pb';
import { C2S_BLACK_FRIEND_REQUEST, FRIEND_INFO } from '../../proto/MessageIm_pb';
import { C2S_SHOP_COMMON_BUY_REQUEST, S2C_SHOP_COMMON_BUY_RESPONSE } from '../../proto/MessageShop_pb';
import { C2S_TRAINING_ACCELERATE_REQUEST } from '../../proto/MessageTraining_pb';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';

const asked = (dialog: string, data?: unknown) => onPanel(`common/${dialog}`, { data });
/**
 * `count` is what the player has now and `addCount` what has just come; the reward dialog tells
 * the second.
 */
const gold = { id: 3, type: ITEMTYEP.DIAMOUD, count: 1100, addCount: 100 };

test('a purchase is sent once, and what has come is told on the panel that offered it', async () => {
  const player = await asked('ConfirmPanel1', { type: 4, message: 'Buy gold?', obj: ShopCommoncfg[11001] });
  await player.hears('Buy gold?');
  await player.choose('Confirm');
  await player.doubleTap();
  // Two confirmations, but one request: the second tap falls into the wait for the answer.
  assert.deepEqual(player.server.asked(C2S_SHOP_COMMON_BUY_REQUEST), [{ tid: 11001, count: 1 }]);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 10 });
  await player.wait(0.1);
  await player.doubleTap();
  // The error ended the wait, so this tap sent a request of its own, the one counted here.
  assert.equal(player.server.asked(C2S_SHOP_COMMON_BUY_REQUEST).length, 1);

  // Another pack than the one in question, so the dialog must stay silent.
  player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, { list: [{ tid: 1001, count: 1 }] });
  await player.wait(0.5);
  assert.ok(!hasHeard(player, /Received/));
  player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, { list: [{ tid: 11001, count: 1 }] });
  await player.hears('Received Gold:20000');
  await player.slide('up');
  await player.hears('KQ_UI_Menu_Close');
  await player.hears('Gold pack');
});

test('the screen is darkened and shown again', async () => {
  // The first round starts with nothing stored and darkens, which stores 200. The second starts
  // from 200 and goes back to 0.
  for (const [stored, words] of [
    ['200', 'Screen dark'],
    ['0', 'Screen visible'],
  ]) {
    const player = await asked('ConfirmPanel1', { type: 3, message: 'Change the screen?' });
    // Early enough after opening, since the dialog reads the stored value only on confirming.
    if (stored === '0') player.ends.storage.set('openclose', '200');
    await player.focus('Confirm');
    await player.key('Enter');
    await player.hears(words);
    assert.equal(player.ends.storage.get('openclose'), stored);
    await player.hears('Speech speed');
  }
});

test('a training is only finished for diamonds that are there', async () => {
  itemDataModel.userDiamond = 5;
  const player = await asked('ConfirmPanel2', { trainType: 2, costDiamond: 6, selectP: 0, selectI: 3 });
  await player.hears('Finish the training now for 6 Diamonds?');
  await player.choose('Confirm');
  await player.hears('Not enough Diamonds');
  itemDataModel.userDiamond = 6;
  await player.doubleTap();
  // One request for two taps: with 5 diamonds for a cost of 6 nothing was sent, with 6 it was.
  assert.deepEqual(player.server.asked(C2S_TRAINING_ACCELERATE_REQUEST), [{ type: 3 }]);
  await player.slide('up');
  await player.hears('150 more complete this level');
  await player.slide('up');
  await player.hears(/^Focus/);
});

test('a party is left when the server says so, and only by him whom it names', async () => {
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann' };
  Object.assign(teamHandler, { memgrouid: 12, teamMemObj: { 7: {}, 8: {} } });
  const player = await asked('ConfirmPanel3', { identity: 2, grouid: 12, des: 'Leave the team?' });
  await player.choose('Confirm');
  assert.deepEqual(player.server.asked(C2S_BATTLE_LEAVE_GROUP_REQUEST), [{ groupid: 12 }]);
  // The party is forgotten as soon as he confirms, before the server has answered.
  assert.deepEqual([teamHandler.memgrouid, teamHandler.teamMemObj], [0, {}]);
  // Player 8 is the other member, so the dialog of player 7 has to stay open.
  player.server.says(S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE, { userid: 8 });
  await player.wait(0.2);
  assert.equal(UIManager.getInstance().getPanel('ConfirmPanel3'), true);
  player.server.says(S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE, { userid: 7 });
  await player.hears('Fight through waves of monsters');
});

test('a friend is blocked once; declining leads back with him', async () => {
  const friendData = entryOf(FRIEND_INFO.create({ Id: 5, Name: 'Bob' }));
  const question = { type: 2, message: 'Block Bob?', backname: 'FriendOperationPanel', friendData };
  const player = await asked('ConfirmPanel', question);
  await player.choose('Cancel');
  // An item of the panel behind. That Bob is named next shows that his data was handed back with
  // the player.
  await player.choose('Delete');
  await player.hears('Bob');
  // The first request is left without an answer, so the same question asked again still waits and
  // sends nothing more.
  for (const requests of [[{ Id: 5 }], []]) {
    UIManager.getInstance().openPanel('common/ConfirmPanel', question);
    await player.choose('Confirm');
    await player.hears('Waiting for the server');
    assert.deepEqual(player.server.asked(C2S_BLACK_FRIEND_REQUEST), requests);
  }
});

test('received things are told together, or draw by draw', async () => {
  // Only a panel for the rewards to open over.
  const player = await asked('ConfirmPanel1', {
    type: 2,
    message: 'Well',
  });
  await player.hears('Well');
  const itemList = [gold, { ...gold, count: 1150, addCount: 50 }, { id: 4, type: 1, count: 3, addCount: 0 }];
  const change = { type: 2, itemList };
  // None of these three may open the dialog: a change of type 7, a list whose only entry brought
  // nothing, and the plain message about changed numbers.
  sendEvent('popupRewardItemPanel', { ...change, type: 7 });
  sendEvent('popupRewardItemPanel', { ...change, itemList: itemList.slice(2) });
  sendEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, change);
  await player.wait(0.5);
  assert.equal(UIManager.getInstance().getPanel('ConfirmShowItemPanel'), false);
  sendEvent('popupRewardItemPanel', change);
  // 100 and 50 of the same thing make 150, and the entry with an `addCount` of 0 is left out.
  await player.hears('Received Gold:150,');
  sendEvent('popupRewardItemPanel', { ...change, notMerge: 1 });
  await player.hears('Received Gold:100,Gold:50,');
  sendEvent('popupRewardItemPanel', { itemList: [{ ...gold }] });
  // Not added to the gold before it, because what has been heard is cleared from the set.
  await player.hears('Received Gold:100,');
  // Merging has to build new entries; adding up in place would have changed the sender's own.
  assert.deepEqual(itemList[0], gold);
  await player.choose('Confirm');
  await player.hears('Well');
});

test('a number is typed by ear', async () => {
  const player = await asked('EnterNumber');
  const typed: string[] = [];
  registEvent('inputID', typed, (text: string) => typed.push(text));
  // Four digits give 0071, and Delete takes the last. The number stays text throughout, or the
  // leading zeros would be lost.
  for (const key of ['0', '0', '7', '1', 'Delete', 'Read the number']) {
    await player.choose(key);
  }
  await player.hears('007');
  const shown = onScreen(player.machine.platform, Label).find(({ node }) => node.name === 'current');
  assert.equal(shown?.text, '007');
  await player.choose('Confirm');
  assert.deepEqual(typed, ['007']);
  // Opening the panel again empties the number, so confirming at once sends an empty text and not
  // 007.
  UIManager.getInstance().openPanel('common/EnterNumber');
  await player.choose('Confirm');
  assert.deepEqual(typed, ['007', '']);
});
