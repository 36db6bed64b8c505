/*
 * Plays the main menu and the base menu by ear and checks what is spoken, what is asked of the
 * server and whether the game is left. Each test opens a panel or a whole game as a player object,
 * drives it with gestures, keys and server commands, and waits for phrases, so its steps depend on
 * their order. Some tests also write straight to the game's shared data models and handlers, to
 * bring them into a known state before the step under test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { arsenalsDataModel } from '../../game/arsenals/arsenalsDataModel';
import { itemDataModel } from '../../game/bag/itemDataModel';
import { ITEMTYEP, type ItemAmount, NUMBERTYPE } from '../../game/bag/itemKinds';
import { taskDataModel } from '../../game/dailyTask/taskDataModel';
import { equipDataModel } from '../../game/equip/equipDataModel';
import { type EventName, sendEvent } from '../../game/Manager/core/event';
import type { AnnouncedChange } from '../../game/main/GameStartScene';
import { heartbeatHandler } from '../../game/net/heartbeatHandler';
import {
  C2S_INVITATION_TASK_LIST_REQUEST,
  S2C_INVITATION_TASK_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { S2CMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { trainersHandler } from '../../game/trainingBase/trainersHandler';
import { onPanel } from '../onPanel';
import { play } from '../play';

test('a locked battle says why, and opens when its stage has been cleared', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test051' });
  await player.choose('Team raid');
  await player.hears('Locked. First clear chapter 2, Stage 4, The lighthouse');
  player.server.run('stage test051 1000204');
  await player.wait(0.1);
  // The double tap names no item. It relies on the focus still being on Team raid after the
  // refusal, and the panel isn't opened anew, so the cleared stage has to be noticed while it
  // stands open.
  await player.doubleTap();
  await player.focus('Find a battle');
});

test('invitations open with the answer of the server, on the days on which they are rewarded', async () => {
  const player = await onPanel('main/GameMainPanel');
  await player.focus('Invite friends');
  // Two moments one second apart: at 1756656000 the tap sends nothing and is refused, at
  // 1756656001 it sends one request. The bound itself still counts as closed.
  for (const [time, asked] of [
    [1756656000, 0],
    [1756656001, 1],
  ]) {
    heartbeatHandler._stime = time;
    await player.doubleTap();
    assert.equal(player.server.asked(C2S_INVITATION_TASK_LIST_REQUEST).length, asked);
    if (!asked) await player.hears('Not open yet');
  }
  player.server.says(S2C_INVITATION_TASK_LIST_RESPONSE);
  await player.focus('link');
});

test('only the way up leads out of the game, and it asks first', async () => {
  const player = await play({ account: 'test001' });
  await player.hears('Lone Hero');
  await player.key('Escape');
  await player.key('ArrowUp');
  await player.hears('Leave the game?');
  await player.focus('Cancel');
  await player.key('Enter');
  await player.hears('Lone Hero');
  assert.ok(!player.ends.left);
});

test('the top bar follows what happens: a new level with its energy, a mail that comes', async () => {
  for (const account of ['test001', 'test051']) {
    const player = await onPanel('main/GameMainPanel', {
      account,
      // An empty mailbox at the start makes sure that the mail sent below is the one that is
      // announced.
      before: (server) => void server.account(account)?.mails.splice(0),
    });
    await player.explore('Energy, 54 of 54');
    player.server.run(`give ${account} 1 8 5000`);
    await player.choose('Confirm');
    // The new level raises only the upper limit, from 54 to 60; the energy itself stays at 54.
    await player.explore('Energy, 54 of 60');
    player.server.run(`mail ${account}`);
    await player.explore('Messages,something new');
  }
});

test('the base tells what is going on there', async (t) => {
  const quiet = await onPanel('bag/GameBattleMenuPanel', {
    before() {
      equipDataModel.userEquipInfo = {};
      taskDataModel.dailyTaskList = [];
      itemDataModel.packageItemModel =
        itemDataModel.packageSelectItemModel =
        itemDataModel.commonItemModel =
          [];
      arsenalsDataModel.produceInfo = { produceId: 0, count: 0, endTime: 0 };
      trainersHandler.progressTrainData = {};
    },
  });
  // Anchored at both ends, since a mere "Loadout" would also be found in "Loadout,upgrade ready".
  // The three patterns below are anchored for the same reason.
  await quiet.hears(/^Loadout$/);
  await quiet.choose('Bag');
  await quiet.hears('You have nothing here');
  for (const item of [/^Daily tasks$/, /^Arsenal$/, /^Training base$/]) {
    await quiet.slide('right');
    await quiet.hears(item);
  }

  const busy = await onPanel('bag/GameBattleMenuPanel', {
    before() {
      // The mock belongs to the test context and is undone when the test ends; the values written
      // to the models are not.
      t.mock.method(equipDataModel, 'checkShowEquipLevelUpRedPoint', () => true);
      arsenalsDataModel.produceInfo = { produceId: 4, count: 1, endTime: 0 };
      trainersHandler.progressTrainData = { isTraining: 1, type: 2, endTime: 0 };
    },
  });
  await busy.hears('Loadout,upgrade ready');
  await busy.focus('Arsenal, now Medical kit');
  await busy.focus('Training base, now Agility');
});

const { DIAMOUD } = ITEMTYEP;
/**
 * The total of 500 is the same in every case while addCount varies, so a message that told the
 * total instead of the gain would fail.
 */
const gold = (addCount: number): ItemAmount => ({ id: NUMBERTYPE.GOLD, type: DIAMOUD, count: 500, addCount });

test('what has come is told, unless nobody needs to hear it', async () => {
  const reward = /^Received /;
  const changed = S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE;
  const announced = 'popupRewardItemPanel';
  // Event and type decide together: type 2 is silent as a plain change but told when a screen
  // passes it on. Equal items are added up, 1 and 2 to 3, unless notMerge is set.
  const cases: [why: string, event: EventName, change: AnnouncedChange, told: string | null][] = [
    ['a gift', changed, { type: 1, itemList: [gold(100)] }, 'Received Gold:100,'],
    ['a gift that costs more than it brings', changed, { type: 5, itemList: [gold(-3)] }, null],
    ['the answer to a request', changed, { type: 2, itemList: [gold(100)] }, null],
    ['the same, passed on by its screen', announced, { type: 2, itemList: [gold(7)] }, 'Received Gold:7,'],
    ['what a battle costs', announced, { type: 7, itemList: [gold(7)] }, null],
    ['one thing twice', announced, { itemList: [gold(1), gold(2)] }, 'Received Gold:3,'],
    ['two draws', announced, { notMerge: true, itemList: [gold(1), gold(2)] }, 'Received Gold:1,Gold:2,'],
    [
      'something that is only counted',
      changed,
      { type: 1, itemList: [{ id: 9, type: DIAMOUD, count: 3 }] },
      null,
    ],
  ];
  const player = await onPanel('main/GameMainPanel');
  for (const [why, event, change, told] of cases) {
    const before = player.heard.length;
    sendEvent(event, change);
    await player.wait(1);
    const heard = player.heard.slice(before).filter(({ speech }) => reward.test(speech ?? ''));
    assert.deepEqual(
      heard.map(({ speech }) => speech?.replaceAll('\n', '')),
      told === null ? [] : [told],
      why,
    );
    if (told === null) continue;
    // This comes after the comparison and before the next mark is taken, so whatever is said here
    // is counted for no case.
    await player.slide('up');
    await player.wait(1);
  }
});
