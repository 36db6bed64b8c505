import assert from 'node:assert/strict';
import { test } from 'node:test';
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import { GlobalTTSManager } from '../game/Manager/core/root';
import { onPanel } from './onPanel';

class KitchenPanel extends touch {
  argsPanelData(guest: string) {
    this.show({ bread: `Bread for ${guest}`, soup: 'Soup', tea: 'Tea' });
  }
  actions = {
    soup: () => GlobalTTSManager.TTSSpeak('The soup is hot'),
    tea: () => this.go('test/KitchenPanel', 'nobody'),
  };
}

test('a panel is walked and used by ear alone', async () => {
  const items = ['bread', 'soup', 'tea'].map((name) => ({ name }));
  const player = await onPanel('test/KitchenPanel', {
    data: 'Ann',
    content: {
      components: { KitchenPanel },
      prefabs: { 'ui/test/KitchenPanel': () => menu(items) },
    },
  });
  await player.hears('Bread for Ann');
  await player.slide('right');
  await player.hears('KQ_UI_Select_Right');
  await player.hears('Soup');
  await player.doubleTap();
  await player.hears('The soup is hot');
  await player.focus('Bread');
  await player.key('ArrowLeft');
  await player.hears('KQ_UI_Deny');
  await player.explore('Tea');
  await player.key('Enter');
  await player.hears('Bread for nobody');
  await assert.rejects(player.focus('Cake'), /No item speaks "Cake"/);
});
