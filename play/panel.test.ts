/*
 * Walks one player through the kitchen panel by gestures and keys, in an order that matters, and
 * checks only what is heard.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { kitchen } from './kitchen';
import { onPanel } from './onPanel';

test('a panel is walked and used by ear alone', async () => {
  const player = await onPanel('test/KitchenPanel', { data: 'Ann', content: kitchen });
  await player.hears('Bread for Ann');
  await player.slide('right');
  await player.hears('KQ_UI_Select_Right');
  await player.hears('Soup');
  await player.doubleTap();
  await player.hears('The soup is hot');
  await player.focus('Bread');
  // Nothing lies before Bread, where the panel began, so this step is refused.
  await player.key('ArrowLeft');
  await player.hears('KQ_UI_Deny');
  await player.explore('Tea');
  await player.key('Enter');
  await player.hears('Bread for nobody');
  // Without the await the test could end before this check settles.
  await assert.rejects(player.focus('Cake'), /No item speaks "Cake"/);
});
