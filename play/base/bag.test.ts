/*
 * Opens packages from the bag and checks what is spoken about their contents, the choice inside
 * them and the way back when none are left. A request to open goes to the server, and the number
 * change that comes back is what gets told as received. Two tests run on an account; the others
 * write the server's messages themselves, so there the order of those messages and the taps is
 * part of what is tested.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  C2S_ITEM_USE_REQUEST,
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_SELECTED_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import { hasHeard, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

test('packages are opened several at a time, and what was in them is told once', async () => {
  const player = await onPanel('bag/GameBagItemListPanel', { account: 'test001' });
  await player.hears('Parts crate\nYou have 2');
  await player.doubleTap();
  await player.hears(/Parts crate, \nParts that improve.*\n 2 in all/s);
  await player.choose('Ten more');
  // Ten more stops at what the player owns: with 2 crates the number chosen is 2, not 11 or 12.
  await player.hears('2 chosen');
  await player.choose('Open 2 units');
  await player.hears(/^Received .*Gold:1000,/);
  await player.hears('KQ_UI_Acquire_Success');
  await player.choose('Confirm');
  await player.hears('Weapon crate\nYou have 2');
  // Counted at the very end, after the dialog is closed and the list is read again, so that a late
  // repetition would be noticed too.
  assert.equal(timesHeard(player, /^Received/), 1);
});

test('from a choice package the player takes one thing', async () => {
  const player = await onPanel('bag/GameBagItemListPanel', { account: 'test001' });
  await player.choose('Choice crate');
  await player.hears('Choice crate, \nChoose one of the things inside., \nYou have 1');
  await player.slide('right');
  await player.hears('Muzzle kit for long range');
  await player.slide('right');
  await player.doubleTap();
  // An item the game can't name is still spoken, with its number and kind, and the choice can move
  // on past it to the next one.
  await player.hears("This item isn't available (number 300001, kind 3).");
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Muzzle kit for long range');
  await player.choose('Open 1 unit');
  await player.hears('Received Muzzle kit for long range:5,');
});

test('whoever has opened his last package is back at the base', async () => {
  const player = await onPanel('bag/GameBagItemListPanel', {
    before({ says }) {
      says(S2C_ITEM_PACKAGE_LIST_RESPONSE, { list: [{ tid: 300001, count: 1, time: 0 }] });
      // The empty answers say that the player owns nothing else. With no earlier gold, the total
      // of 500 further down is also the gain that is told.
      says(S2C_ITEM_PACKAGE_SELECTED_RESPONSE);
      says(S2C_ITEM_COMMON_LIST_RESPONSE);
      says(S2C_CURRENCY_INFO_RESPONSE);
    },
  });
  await player.hears('Parts crate');
  await player.doubleTap();
  await player.choose('Open 1');
  assert.deepEqual(player.server.asked(C2S_ITEM_USE_REQUEST), [{ tid: 300001, count: 1 }]);
  // A count is what is left afterwards: 0 takes the last crate out of the bag. That is why closing
  // the dialog leads to the loadout and not back to a list.
  const list = [
    { type: 4, tid: 300001, count: 0 },
    { type: 1, tid: 3, count: 500 },
  ];
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { list, type: 2 });
  await player.hears('Received Gold:500,');
  await player.choose('Confirm');
  await player.hears('Loadout');
});

test('the kinds of things say it when there is nothing of them', async () => {
  const player = await onPanel('bag/GameBagMainPanel', {
    before: ({ says }) => says(S2C_ITEM_PACKAGE_LIST_RESPONSE),
  });
  for (const [kind, answer] of [
    ['Crates', 'You have nothing here'],
    ['Throwables', 'Not open yet'],
  ]) {
    await player.choose(kind);
    await player.hears(answer);
  }
  // The panel stays open while the list changes, so the same row must answer from the new list and
  // not from the one it was opened with.
  player.server.says(S2C_ITEM_PACKAGE_LIST_RESPONSE, { list: [{ tid: 300001, count: 1, time: 0 }] });
  await player.choose('Crates');
  await player.hears('Parts crate');
});

test('a package that brings only what no dialog tells of is heard all the same', async () => {
  const data = { held: { id: 300001, type: 4, count: 1, info: null } };
  const player = await onPanel('bag/GameBagSelectSellAndOpenPanel', { data });
  // The same change is sent twice. Before the opening it must stay without the sound; after the
  // double tap it must bring the sound, although its total of 5 is no higher than before.
  const change = { type: 2, list: [{ type: 1, tid: 11, count: 5 }] };
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, change);
  await player.focus('Open');
  assert.ok(!hasHeard(player, 'KQ_UI_Acquire_Success'), 'he has opened nothing yet');
  await player.doubleTap();
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, change);
  await player.hears('KQ_UI_Acquire_Success');
  // The sound is then the only sign of success, since nothing in this change is put into words.
  assert.ok(!hasHeard(player, /^Received/));
});
