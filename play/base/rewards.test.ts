/*
 * Follows rewards from the row that offers them to the spoken receipt, for daily tasks,
 * achievements, tower milestones, energy and invitations. A claim is a double tap on a ready row;
 * the server answers with new totals and, separately, with a record that marks the row. The tests
 * vary the order and timing of these two, and check that each gain is told once and that the row
 * changes its state. Totals carry over within a test, so an amount told later depends on the
 * messages before it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { range } from '../../game/config/rows';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { C2S_INVITATION_CODE_REQUEST, S2C_HEARTBEAT_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_ARMS_LIST_RESPONSE } from '../../game/proto/MessageArms_pb';
import {
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import {
  S2C_ACHIEVE_INFO_LIST_RESPONSE,
  S2C_ACHIEVE_INFO_RESPONSE,
  S2C_TASK_DAILY_LIST_RESPONSE,
  S2C_TASK_DAILY_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { S2C_TOWER_FIRST_INFO_RESPONSE, S2C_TOWER_REWARD_RESPONSE } from '../../game/proto/MessageTower_pb';
import type { FakeServer } from '../driver/fakeServer';
import { hasHeard, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

const account = 'test001';

test('a daily task is claimed once, and takes its red dot along', async () => {
  const player = await onPanel('bag/GameBattleMenuPanel', { account });
  await player.choose('Daily tasks,reward ready');
  await player.hears('Start a training. reward ready. Reward: Gold 2000, Bandage 1');
  await player.doubleTap();
  await player.hears('Received Gold:2000,Bandage:1,');
  await player.choose('Confirm');
  await player.hears('Spend 60 energy. In progress, 0 so far');
  await player.doubleTap();
  await player.hears('Not finished yet');
  await player.choose('Start a training. Claimed');
  // The anchors matter: a plain text could also be found in the longer line of the row, which ends
  // in the same word.
  await player.hears(/^Claimed$/);
  await player.slide('up');
  await player.focus('Bag');
  await player.slide('right');
  // Anchored as well, because the earlier name with its ready reward starts with the same words
  // and would pass for the one without the dot.
  await player.hears(/^Daily tasks$/);
});

test('a claim that is lost with the connection is not called claimed, and can be made again', async () => {
  const player = await play({ account });
  const claim = async () => {
    await player.goTo('Achievements,reward ready');
    await player.wait(1);
    await player.choose('Reach level 6. reward ready');
  };
  // Holds back the answer to the claim, so that the connection can be dropped while the claim is
  // still open.
  player.server.run('silent 10083');
  await claim();
  await player.hears('Waiting for the server', 8);
  await player.doubleTap();
  player.server.run('silent 10083');
  player.server.run(`drop ${account}`);
  await player.hears('Lone Hero', 20);
  // Checked before the second claim, since that one succeeds and may rightly lead to the word.
  assert.ok(!hasHeard(player, /Claimed/));
  await claim();
  await player.hears('Received Diamonds:10,Gold:10000,');
  await player.choose('Confirm');
  await player.focus('Reach level 11. reward ready');
});

test('claims that a slow line brings together are all told and marked', async () => {
  const player = await onPanel('achievement/achievementPanel', { account });
  await player.wait(1);
  // From here both claims go out while nothing comes back. The short waits keep them apart as two
  // actions, and their answers arrive together once the line goes on.
  player.line.stall();
  for (const deed of ['Clear chapter 2, stage 1 of Lone Hero', 'Reach level 6']) {
    await player.choose(`${deed}. reward ready`);
    await player.wait(1);
  }
  player.line.goOn();
  // The amounts of both claims are added up. Level 6 alone gives 10 diamonds and 10000 gold, as
  // the test above hears, so the other 200 diamonds belong to the stage.
  await player.hears('Received Diamonds:210,Gold:10000,');
  await player.choose('Confirm');
  await player.focus('Reach level 11. reward ready');
  await player.focus('Clear chapter 2, stage 2 of Lone Hero. reward ready');
});

test('a reward alone answers its claim, and its record, whenever it comes, answers no other', async () => {
  // Each entry holds a panel, the messages that make at least two of its rows ready, and the late
  // record for the first of them. The record differs in form from panel to panel, but the steps
  // below are the same for all three.
  const lists: [
    panel: string,
    prepare: (server: FakeServer) => void,
    record: (server: FakeServer) => void,
  ][] = [
    [
      'dailyTask/dailyTaskPanel',
      (server) =>
        server.says(S2C_TASK_DAILY_LIST_RESPONSE, { list: [401, 402].map((tid) => ({ tid, count: 2 })) }),
      (server) => server.says(S2C_TASK_DAILY_RESPONSE, { tid: 401, count: 2, reward: 1 }),
    ],
    [
      'achievement/achievementPanel',
      (server) =>
        server.says(S2C_ACHIEVE_INFO_LIST_RESPONSE, { list: [1, 2].map((tid) => ({ tid, count: 2 })) }),
      (server) => server.says(S2C_ACHIEVE_INFO_RESPONSE, { tid: 1, count: 2, reward: 1 }),
    ],
    [
      'battleTower/BattleTowerProgressRewardPanel',
      (server) =>
        server.says(S2C_TOWER_FIRST_INFO_RESPONSE, {
          List: range(1, 10).map((Round) => ({ Round, Name: 'Eve' })),
        }),
      (server) => server.says(S2C_TOWER_REWARD_RESPONSE, { List: [{ Round: 1 }] }),
    ],
  ];
  for (const [panel, prepare, record] of lists) {
    const player = await onPanel(panel, {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE);
        prepare(server);
      },
    });
    // Takes the new total of gold. The empty currency message sent beforehand makes the first
    // total of 5 a gain of 5.
    const pay = (count: number) =>
      player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { list: [{ type: 1, tid: 3, count }] });
    // Keeps the exact words of the first ready row, so that the last check can count how often
    // they were spoken.
    const { speech: first = '' } = await player.hears('reward ready');
    await player.doubleTap();
    pay(5);
    await player.hears('Received Gold:5,');
    await player.choose('Confirm');
    await player.hears('reward ready');
    await player.doubleTap();
    // This record belongs to the first claim but arrives while the second is open. If it were
    // taken as the answer to the second, the waiting line would not come.
    record(player.server);
    await player.hears('Waiting for the server', 15);
    // The total rises from 5 to 12, so 7 is told.
    pay(12);
    await player.hears('Received Gold:7,');
    await player.choose('Confirm');
    // Long enough for a complaint about a missing answer to show up, should one of the two claims
    // still count as open.
    await player.wait(40);
    assert.ok(!hasHeard(player, /No answer/), panel);
    // Once claimed, the first row must not be offered as ready again; a second hearing would mean
    // that its mark was lost or came too late.
    assert.equal(timesHeard(player, first), 1, `${panel}: ${first}`);
  }
});

test('a reward that comes while another is being told is told with it, and not once more with the next', async () => {
  const player = await onPanel('dailyTask/dailyTaskPanel', {
    build: { system: 'ios' },
    before: (server) => server.says(S2C_CURRENCY_INFO_RESPONSE),
  });
  const gain = (tid: number, count: number) =>
    player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { list: [{ type: 1, tid, count }] });
  // The two gains are 0.3 seconds apart and of different kinds, and must end up in one line.
  gain(3, 5);
  await player.wait(0.3);
  gain(1, 2);
  await player.hears('Received Gold:5,Diamonds:2,');
  await player.wait(5);
  // The first dialog has not been confirmed yet. Only the difference of 9 and 5 may be told, and
  // the anchored pattern rules out that the old 5 or the diamonds come along again.
  gain(3, 9);
  await player.hears(/^Received Gold:4,$/);
  await player.choose('Confirm');
  gain(3, 10);
  await player.hears(/^Received Gold:1,$/);
});

test('what he receives is told first, and then the row on which he stands', async () => {
  // Each entry gives the starting point, the way to the reward, the reward, and the row that must
  // be heard after the dialog is closed.
  for (const [top, way, reward, row] of [
    ['Main menu', ['Battle tower', 'Milestone', 'Floor 1,'], 'Received Gold:1000', 'Floor 10,'],
    ['Energy', ['Energy pack', 'Confirm'], 'Received Energy:30', 'Collect energy from friends'],
  ] as const) {
    const player = await play({ account });
    await player.goTo(top, ...way);
    await player.hears(reward, 1);
    await player.choose('Confirm');
    await player.hears(row);
  }
});

test('what was reached elsewhere counts when the achievements are opened', async () => {
  const player = await onPanel('achievement/achievementPanel', { account });
  await player.wait(1);
  for (const done of [
    'Clear chapter 2, stage 1 of Lone Hero',
    'Clear chapter 1 of Lone Hero',
    'first battle',
  ]) {
    // These deeds were done on the account and not in this test, so their rows must be ready as
    // soon as the list is there.
    await player.focus(`${done}. reward ready`);
  }
  await player.focus('Defeat 10 enemies. In progress');
});

test('the next level and the next fire power are told with those that the player has', async () => {
  // Both records are marked as claimed before the panel opens, so that the rows looked for below
  // are the ones still in progress.
  const claimed = [36, 37].map((tid) => ({ tid, count: 1, reward: 1 }));
  const player = await onPanel('equip/EquipMainPanel', {
    before(server) {
      server.says(S2C_ACHIEVE_INFO_LIST_RESPONSE, { list: claimed });
      server.says(S2C_LEVEL_INFO_RESPONSE, { level: 12 });
      server.says(S2C_ARMS_LIST_RESPONSE, { list: [{ tid: 11001, lv: 1, isequip: 1 }] });
    },
  });
  // Takes the number from the spoken line, so the test needs no fixed figure. The pattern refuses
  // a zero, and a line that doesn't fit ends the test here instead of comparing with nothing.
  const [, firePower] = /^Fire power ([1-9]\d*)/.exec(await player.read('Fire power')) ?? assert.fail();
  JumpManager.getInstance().JumpPanelByName('achievement/achievementPanel');
  await player.focus('Reach level 16. In progress, 12 so far');
  await player.focus(`Open the loadout with a fire power of 5000. In progress, ${firePower} so far`);
});

test('a link is copied, and each friend who follows it brings a reward', async () => {
  const player = await onPanel('main/GameMainPanel', { account });
  await player.choose('Invite friends');
  await player.choose('Copy your invitation link');
  await player.hears('Copied');
  // The copied text itself is handed to the server, which proves that the link works and not just
  // that something was copied. Two visits make two friends.
  for (const _friend of [1, 2]) player.server.visit(player.ends.copied[0]);
  await player.slide('up');
  await player.choose('Invite friends');
  await player.focus('Friends invited so far: 2');
  await player.focus('This event ends 2025.12.2');
  await player.choose('Invitation rewards');
  await player.choose('Invite 1 friend. reward ready. Reward: Energy 15, Boots kit 2, Diamonds 5');
  await player.hears('Received Energy:15,Boots kit:2,Diamonds:5,');
  await player.choose('Confirm');
  await player.hears('Invite 2 friends. reward ready');
  // Sets the server's number back to 1 while the panel still offers the reward for 2. The refused
  // claim must correct that row, and the first one stays claimed.
  player.server.run(`invited ${account} 1`);
  await player.doubleTap();
  await player.hears('That did not work');
  await player.focus('Invite 1 friend. Claimed');
  await player.focus('Invite 2 friends. In progress, 1 so far');
});

test('when the day of invitations is over, its rewards say so, and the link is still there', async () => {
  const player = await onPanel('share/shareMainPanel', {
    before: (server) => {
      server.says(S2C_HEARTBEAT_RESPONSE, { stime: 1764086400_000 });
    },
  });
  await player.choose('Invitation rewards');
  await player.hears('Not open yet');
  await player.focus('This event ends');
  await player.choose('Copy your invitation link');
  // The closed rewards don't stop the request for the link.
  assert.equal(player.server.asked(C2S_INVITATION_CODE_REQUEST)[0].fct, '1');
});
