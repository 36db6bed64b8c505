/*
 * Plays the main panel as a player would, by ear or by sight, and checks what is heard, what is
 * sent to the server and where the guide's frame stands. `onMenu` opens the panel anew for each
 * test, after `before` has filled the models. These models are shared by all tests here, so the
 * guide tests empty `guideList` when they are done.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { platform } from '../../../platform/platform';
import { edgesOf } from '../../../play/driver/onScreen';
import { onPanel } from '../../../play/onPanel';
import { itemDataModel } from '../../bag/itemDataModel';
import { regionalcfg } from '../../config/regionalcfg';
import { taskDataModel } from '../../dailyTask/taskDataModel';
import { equipDataModel } from '../../equip/equipDataModel';
import { globalData } from '../../Manager/core/globalData';
import { RedPointManager } from '../../Manager/core/RedPointManager';
import { UIManager } from '../../Manager/core/UIManager';
import { userDataModel } from '../../net/userDataModel';
import { C2S_SET_GUIDE_REQUEST } from '../../proto/MessageAccount_pb';
import { C2S_RECHARGE_IOS_REQUEST } from '../../proto/MessageRecharge_pb';

const onMenu = (before?: () => void, screenReader = true) =>
  onPanel('main/GameMainPanel', { before, screenReader });

test('the top bar tells who plays and what he has, and what waits behind an item', async (t) => {
  const player = await onMenu(() => {
    globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann', reginalData: regionalcfg[1] };
    Object.assign(itemDataModel, { userGold: 250, userEnergy: 3, userEnergyMax: 50 });
  });
  await player.explore('Player Ann,Number 7,');
  await player.explore('Gold, 250');
  // The new amount alone changes nothing on the bar; the event makes it write its texts again.
  // Going left and back right then brings the focus to the gold once more, so that it is read
  // anew.
  itemDataModel.userGold = 300;
  player.machine.platform.systemEvents.emit('currency-updated');
  await player.slide('left');
  await player.slide('right');
  await player.hears('Gold, 300');

  // The mocks read this object at each call, so setting a field to false later is enough to change
  // their answer.
  const waits = { reward: true, upgrade: true };
  t.mock.method(taskDataModel, 'isHasDailyReward', () => waits.reward);
  t.mock.method(equipDataModel, 'checkShowEquipLevelUpRedPoint', () => waits.upgrade);
  const points = RedPointManager.getInstance();
  points.updateRedPointByEvent('DAILYTASK_REWARD');
  assert.equal(points.getRedPointIsShowByTag('WEAPON_EQUIP_LEVEL_UP'), true);
  // Both reasons hold now, and the upgrade is the one that is told. The reward is heard only after
  // the upgrade has gone.
  await player.explore('Base,upgrade ready');
  waits.upgrade = false;
  points.updateAllRedPoint();
  // He has to leave the item first, so that coming back reads it again with its new words.
  await player.explore('Main menu');
  await player.explore('Base,reward ready');
  waits.reward = false;
  points.updateAllRedPoint();
  await player.explore('Main menu');
  await player.explore('Base');
  // Compares the whole speech, so that no word about a point may be left behind the name.
  assert.equal(player.heard.at(-1)?.speech, 'Base');
});

test('a purchase in progress locks the top bar', async () => {
  const player = await onMenu();
  await player.explore('Achievements');
  globalData.GlobalData_PanelLock = true;
  await player.doubleTap();
  await player.wait(0.5);
  globalData.GlobalData_PanelLock = false;
  assert.equal(UIManager.getInstance().getPanel('achievementPanel'), false);
  // The same tap on the same item now opens the panel, which shows that it was the lock that held
  // the first one back.
  await player.doubleTap();
  await player.hears('Open your settings');
});

test('a paid receipt is handed in once there is a connection, and kept until it is confirmed', async () => {
  const receipt = { order_id: 'A1', args1: 'paid', _stime: 1700000000 };
  const player = await onMenu(() => {
    globalData.GlobalData_S2C_USER_INFO_RESPONSE = { id: 7, name: 'Ann' };
    // The key begins with the player's id, 7, the same as in the user data above.
    platform.storage.set('7ios', JSON.stringify(receipt));
  });
  await player.wait(0.1);
  assert.deepEqual(player.server.asked(C2S_RECHARGE_IOS_REQUEST), [
    { orderId: 'A1', receipt: 'paid', timestamp: 1700000000 },
  ]);
  // The server has been asked but hasn't confirmed, so the receipt has to be in the storage still.
  assert.equal(platform.storage.get('7ios'), JSON.stringify(receipt));
});

test('a guide leads on from step to step', async () => {
  const player = await onMenu(() => {
    // With 1003 finished last, 1004 is next, and it waits for the achievements.
    userDataModel.guideList = [{ id: 1003 }];
  });
  assert.equal(edgesOf(platform, 'awaited'), undefined, 'by ear only the focus has a frame');
  await player.goTo('Achievements');
  await player.wait(0.1);
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1004 }]);
  userDataModel.guideList = [];
});

test('by sight a guide waits until its text has been read', async () => {
  const before = () => {
    userDataModel.guideList = [{ id: 1001 }];
  };
  const player = await onMenu(before, false);
  // Even after 30 seconds no step is reported: by sight only the player's tap finishes a text.
  await player.wait(30);
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), []);
  await player.tap();
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1003 }]);
  // Without the fallback, two missing nodes would both give undefined and count as equal.
  assert.deepEqual(
    edgesOf(platform, 'awaited'),
    edgesOf(platform, 'achievement') ?? [],
    'a frame shows what the guide waits for',
  );
  await player.press('Achievements');
  // Only 1004 is expected, though 1003 was sent before: what `asked` has returned once doesn't
  // come again.
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1004 }]);
  userDataModel.guideList = [];
});
