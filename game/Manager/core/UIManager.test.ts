/*
 * Sends a player to a panel that has no prefab by three different routes, and expects each to give
 * the same note and leave the current panel usable.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onPanel } from '../../../play/onPanel';
import { menu } from '../../framework/layout/families';
import { touch } from '../../framework/touch';
import { JumpManager } from './JumpManager';
import { UIManager } from './UIManager';

class Shore extends touch {
  argsPanelData() {
    this.show({ boat: 'Boat', bridge: 'Bridge', shelter: 'Shelter' });
  }
  actions = {
    boat: () => this.go('island/IslandPanel'),
    // The manager knows a panel by the last part of its path, so "Shore" is enough for
    // "test/Shore".
    bridge: () => UIManager.getInstance().closeRemoveOpenPanel('Shore', 'island/IslandPanel'),
    shelter: () => JumpManager.getInstance().JumpPanelByName('island/IslandPanel'),
  };
}

test('whoever wants to go where nothing is yet hears it, and stays where he is', async () => {
  const player = await onPanel('test/Shore', {
    content: {
      components: { Shore },
      prefabs: { 'ui/test/Shore': () => menu([{ name: 'boat' }, { name: 'bridge' }, { name: 'shelter' }]) },
    },
  });
  for (const way of ['Boat', 'Bridge', 'Shelter']) {
    await player.choose(way);
    await player.hears('Not open yet');
    // An answer to the slide shows that Shore is still open and in front.
    await player.slide('left');
    await player.hears(/Boat|Bridge/);
  }
  assert.ok(player.ends.logged.some((line) => line.includes('island/IslandPanel')));
});
