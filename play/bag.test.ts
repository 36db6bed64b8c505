/*
 * Walks the bag by ear: the player slides and taps, and each step waits for the speech or sound it
 * should bring. The two tests take the two ways of opening, several packages at once and one thing
 * out of a choice.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onPanelOf } from './onPanel';

test('packages are opened several at a time, and what was in them is told once', async () => {
  const player = await onPanelOf('test001', 'bag/GameBagItemListPanel');
  await player.hears('Parts crate\nYou have 2');
  await player.doubleTap();
  await player.hears(/Parts crate, \nParts that improve.*\n 2 in all/s);
  await player.focus('Ten more');
  await player.doubleTap();
  // Ten more than one would be eleven, but the player has only 2, and the number stops there.
  await player.hears('2 chosen');
  await player.focus('Open 2 of them');
  await player.doubleTap();
  await player.hears('KQ_UI_Acquire_Success');
  await player.hears(/^Received .*Gold:1000,/);
  await player.focus('Confirm');
  await player.doubleTap();
  await player.hears('Weapon crate\nYou have 2');
  // Counted over all that was heard, since `hears` alone would not notice a repetition.
  assert.equal(player.heard.filter(({ speech }) => speech?.startsWith('Received')).length, 1);
});

test('from a choice package the player takes one thing', async () => {
  const player = await onPanelOf('test001', 'bag/GameBagItemListPanel');
  await player.focus('Choice crate');
  await player.doubleTap();
  await player.hears('Choice crate, \nChoose one of the things inside., \nYou have 1');
  await player.slide('right');
  await player.hears('Muzzle kit for long range');
  await player.slide('right');
  await player.doubleTap();
  // This entry has no item data; the player hears so and can still choose another.
  await player.hears('没有该道具数据,id:300001  type:3');
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Muzzle kit for long range');
  await player.focus('Open 1 of them');
  await player.doubleTap();
  await player.hears('Received Muzzle kit for long range:5,');
});
