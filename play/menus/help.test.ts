/*
 * Goes through the older help in both ways of playing. By ear, it follows the menu, an
 * instruction, two empty lists and a page of texts; by sight, it presses the page buttons and
 * reads their opacity from the nodes, since the screen reader is off there. Each test opens its
 * panels directly with onPanel.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { illustratecfg } from '../../game/config/illustratecfg';
import { globalData } from '../../game/Manager/core/globalData';
import { nodeAt } from '../driver/backstage';
import { onPanel } from '../onPanel';

test('the older help: its menu, an instruction, and lists without anything in them', async () => {
  const player = await onPanel('help/NewbiehelpMainPanel');
  await player.hears('操作说明');
  await player.doubleTap();
  await player.hears('Left side of the screen');
  await player.doubleTap();
  await player.hears('Some things are always there');
  await player.slide('up');
  await player.slide('up');
  // With no entries, Back is what he lands on, and sliding up has to return him to the menu's
  // first item.
  for (const emptyList of ['音效演示', '常见问题']) {
    await player.choose(emptyList);
    await player.hears('Back');
    await player.slide('up');
    await player.hears('操作说明');
  }
});

test('the older help reads its texts one after the other, although they share a place', async () => {
  const player = await onPanel('help/NewbiehelpFaqDetailPanel');
  await player.hears(/^111111111$/);
  // Each step has to bring the next text, with Back at the end. If texts in the same place were
  // taken for one, a step would skip some of them.
  for (const text of [/^222222222$/, /^333333333$/, /^Back$/]) {
    await player.slide('right');
    await player.hears(text);
  }
  await player.slide('left');
  await player.hears(/^333333333$/);

  const data = illustratecfg[10002];
  const page = await onPanel('help/HelpMainPanel', { data });
  await page.hears('With a keyboard');
});

test('by sight, the page buttons are dim where there is no further page', async () => {
  const player = await onPanel('help/NewbiehelpInstructionsPanel', {
    data: { type: 1 },
    screenReader: false,
  });
  assert.equal(globalData.GlobalData_TouchExplor, false);
  const panel = 'Canvas/NodeList/NewbiehelpInstructionsPanel';
  // Looks the nodes up anew on each call, the previous page's button first: 255 is fully opaque,
  // 100 is dim. A node that is not found gives undefined and fails the comparison.
  const opacities = () => ['prePage', 'nextPage'].map((name) => nodeAt(player, `${panel}/${name}`)?.opacity);
  const press = (name: string) => player.pressAt(`${panel}/${name}`);
  assert.deepEqual(opacities(), [100, 255]);
  await press('nextPage');
  assert.deepEqual(opacities(), [255, 255]);
  // Six more presses are enough to reach the last page. Any that fall beyond it may not be
  // counted, because a single step back then has to light both buttons.
  for (let page = 0; page < 6; page += 1) await press('nextPage');
  assert.deepEqual(opacities(), [255, 100]);
  await press('prePage');
  assert.deepEqual(opacities(), [255, 255]);
});
