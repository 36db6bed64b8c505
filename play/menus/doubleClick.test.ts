/** Who sees, and double clicks out of habit. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { itemDataModel } from '../../game/bag/itemDataModel';
import { timesSent } from '../driver/backstage';
import { placeOf } from '../driver/onScreen';
import { onPanel } from '../onPanel';

const account = 'test001';
const sweepTicket = 206005;

test('a double click opens what costs something, and pays nothing that he hasn’t seen', async () => {
  const build = { system: 'windows' } as const;
  // Holds gold, diamonds and energy after each run, joined into one text. Nine rows with five
  // tries each add 45 of them, and the set stays at one entry only if no run has ended with a
  // different fortune.
  const fortunes = new Set<string>();
  for (const [panel, way, choice, opened] of [
    ['shop/ShopCommonPanel', [], 'Sweep ticket', 'ShopConfirmPanel'],
    ['main/GameMainPanel', [], 'Battle tower', 'BattleTowerMainPanel'],
    ['main/GameMainPanel', ['Lone Hero', 'Chapters', 'Chapter 1'], 'Stage 3', 'LoneHeroLevelDetailPanel'],
    ['energy/energyMainPanel', [], 'Weekly card', 'monthCardPanel'],
    ['shop/MallActivityPanel', [], 'Lucky wheel', 'LuckyWheelPanel'],
    ['friend/FriendListPanel', ['Jade 6'], 'Block', 'ConfirmPanel'],
    ['people/PeopleMainPanel', [], 'Region', 'PeopleRegionalPanel of 197'],
    ['people/PeopleMainPanel', [], 'Gender', 'PeopleGenderPanel'],
    ['people/PeopleChangeTouchPanel', [], 'Playing by sight', 'ChangeTouchConfirmPanel'],
  ] as const) {
    for (let tries = 0; tries < 5; tries += 1) {
      const player = await onPanel(panel, { account, build, screenReader: false });
      await player.wait(1);
      // An empty way presses nothing: the choice is then on the opened panel itself.
      await player.press(...way);
      await player.wait(1);
      await player.doubleClick(choice);
      await player.wait(1);
      // placeOf can tell more than the panel's name, as in 'PeopleRegionalPanel of 197', so the
      // row holds the whole text. The choice is passed as the message, to name the row that
      // failed.
      assert.equal(placeOf(player.machine.platform), opened, choice);
      const { userGold, userDiamond, userEnergy } = itemDataModel;
      fortunes.add([userGold, userDiamond, userEnergy].join());
    }
  }
  assert.equal(fortunes.size, 1);
});

test('whoever has looked first buys with his double click, once, and is asked nothing more', async () => {
  const player = await onPanel('shop/ShopCommonPanel', { account, screenReader: false });
  await player.wait(1);
  await player.doubleClick('Sweep ticket');
  // Lets the confirmation stand for a moment, so that the next double click is a decision about
  // something he has seen and not the tail of the first one.
  await player.wait(0.5);
  await player.doubleClick('Confirm');
  await player.wait(1);
  // An exact count, so that a second purchase by the same double click would show.
  assert.equal(itemDataModel.getItemNumberByIdAndType(sweepTicket, 2), 11);
  assert.match(placeOf(player.machine.platform), /^ShopCommonPanel/);
});

test('a double click that takes away what he has been given buys nothing beneath it', async () => {
  for (let tries = 0; tries < 5; tries += 1) {
    const player = await onPanel('diamond/diamondMainPanel', {
      account,
      build: { system: 'windows' },
      screenReader: false,
    });
    await player.wait(1);
    await player.press('0.99');
    await player.wait(1);
    await player.doubleClick('Confirm');
    await player.wait(1);
    // The one order comes from pressing the price. Once the first click on Confirm has closed the
    // window, the second can land on what lies beneath, and there it may not order again.
    assert.equal(timesSent(player, /C2S_CREATE_ORDER/), 1);
  }
});
