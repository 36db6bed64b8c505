/*
 * Puts a panel of two items in the place of the main menu and checks that the guide over it is
 * reported once and then gives the panel back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import { GlobalTTSManager } from '../game/Manager/core/root';
import { userDataModel } from '../game/net/userDataModel';
import { C2S_SET_GUIDE_REQUEST } from '../game/proto/MessageAccount_pb';
import { onPanel } from './onPanel';

/** Named like the main menu, where the guides begin. */
class GameMainPanel extends touch {
  argsPanelData() {
    this.show({ main1: 'Lone Hero', main2: 'Team raid' });
  }
  actions = { main1: () => GlobalTTSManager.TTSSpeak('Not yet') };
}

test('a guide that is cut short counts once, and the panel speaks again', async () => {
  const player = await onPanel('main/GameMainPanel', {
    content: {
      components: { GameMainPanel },
      prefabs: { 'ui/main/GameMainPanel': () => menu([{ name: 'main1' }, { name: 'main2' }]) },
    },
    before() {
      // The list has to be filled before the panel opens, because the guide begins as soon as it
      // is there.
      userDataModel.guideList = [{ id: 1001 }];
    },
  });
  await player.hears('Welcome! This is the main menu');
  await player.wait(1);
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), []);
  await player.doubleTap();
  await player.hears('Not yet');
  await player.wait(30);
  // The earlier look found nothing while the guide was speaking. Thirty seconds leave room for a
  // second report, which would make this list longer.
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1003 }]);
  await player.slide('right');
  await player.hears('Team raid');
});
