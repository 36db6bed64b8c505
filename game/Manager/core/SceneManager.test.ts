/*
 * Changes scenes while speech and a panel opening are still under way, then checks that the old
 * scene's callback, top menu and music don't reach the new one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { timesHeard } from '../../../play/driver/transcript';
import { onPanel } from '../../../play/onPanel';
import { kitchen } from '../../../play/testPanels';
import { GlobalData_SCENE_ENUM } from './globalData';
import { JumpManager } from './JumpManager';
import { GlobalTTSManager } from './root';
import { SceneManager } from './SceneManager';
import { UIManager } from './UIManager';

test('nothing of a scene goes on in the next one, and only the menus have music', async () => {
  const player = await onPanel('test/KitchenPanel', { data: 'Ann', content: kitchen });
  await player.hears('KQ_BGM');
  const scenes = SceneManager.getInstance();
  let ended = 0;
  GlobalTTSManager.TTSSpeak('Wait for me', () => ended++);
  UIManager.getInstance().openPanel('test/KitchenPanel', 'Bob');
  // The later one wins, as a ban does that comes while another scene loads.
  scenes.goLoadScene(GlobalData_SCENE_ENUM.GameStartScene, 'test/KitchenPanel', 'Cid');
  // Replaces the load above before its callback has run, so Cid's panel is not opened and the
  // start scene's music is not begun a second time.
  scenes.goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, 'test/KitchenPanel', 'Dan');
  await player.hears('Bread for Dan');
  await player.wait(5);
  // Speech cut off by a change of scene drops its callback; it is not called late either.
  assert.equal(ended, 0);
  assert.equal(JumpManager.getInstance().getTopMenu(), null);
  assert.equal(timesHeard(player, /BGM/), 1);

  scenes.goLoadScene(GlobalData_SCENE_ENUM.GameStartScene, 'test/KitchenPanel', 'Eve');
  await player.hears('KQ_BGM');
  await player.hears('Bread for Eve');
});
