/*
 * Drives small test panels through the player driver with slides, taps, keys and an exploring
 * finger, and judges them by what is spoken or sounded. Each `hears` listens on from the last
 * match, so the order of the steps counts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { globalData } from '../../game/Manager/core/globalData';
import { onPanel } from '../onPanel';
import { kitchen } from '../testPanels';

test('a panel is walked and used by ear alone', async () => {
  const player = await onPanel('test/KitchenPanel', { data: 'Ann', content: kitchen });
  await player.hears('Bread for Ann');
  await player.slide('right');
  await player.hears('KQ_UI_Select_Right');
  await player.hears('Soup');
  await player.doubleTap();
  await player.hears('The soup is hot');
  await player.focus('Bread');
  // Bread is the first item, so there is nothing further left. The same denial tells `focus` that
  // a list has ended.
  await player.key('ArrowLeft');
  await player.hears('KQ_UI_Deny');
  await player.explore('Tea');
  await player.key('Enter');
  await player.hears('Bread for nobody');
  await assert.rejects(player.focus('Cake'), /No item speaks "Cake"/);
});

test('whoever looks for something where no panel has opened is told so', async () => {
  const player = await onPanel('test/KitchenPannel');
  // No denial sounds without a panel, so the search gives up after 300 slides each way.
  await assert.rejects(player.focus('Bread'), /No item speaks "Bread"/);
});

test('a panel can stand on the local game server', async () => {
  const player = await onPanel('test/KitchenPanel', { account: 'test001', data: 'Ann', content: kitchen });
  await player.hears('Bread for Ann');
  assert.equal(globalData.GlobalData_S2C_USER_INFO_RESPONSE.name, 'test001');
});
