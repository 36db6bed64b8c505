/*
 * Feeds values to the task model and compares the requests that reach a fake server, or the rows
 * that the model would show. One player serves all the tests, and the achievement list is emptied
 * before each. Daily tasks, claim times and the clock are not reset, so a test that needs them
 * sets them itself. Times are written straight into the heartbeat handler.
 */
import assert from 'node:assert/strict';
import { before, beforeEach, test } from 'node:test';
import type { FakeServer } from '../../play/driver/fakeServer';
import type { GamePlayer } from '../../play/driver/gamePlayer';
import { onPanel } from '../../play/onPanel';
import { Ladder, Visit } from '../config/TaskAchievecfg';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { C2S_ACHIEVE_FINISH_REQUEST, C2S_TASK_DAILY_REWARD_REQUEST } from '../proto/MessageTask_pb';
import { taskDataModel as tasks } from './taskDataModel';
import { taskHandler } from './taskHandler';

let player: GamePlayer<FakeServer>;
before(async () => {
  player = await onPanel('trainingBase/TrainingListPanel');
});
// An empty list also clears the thresholds already fed, and differs from null, with which no
// ladder can be fed.
beforeEach(() => {
  tasks.initAchievementList({ list: [] });
});

/**
 * Gives only what was asked since the last call: in the table below, the second feed of 1 expects
 * an empty string although `1:1` went out before.
 */
const reports = () =>
  player.server
    .asked(C2S_ACHIEVE_FINISH_REQUEST)
    .map(({ tid, count }) => `${tid}:${count}`)
    .join(' ');

test('each completed step is reported once, in the order of the ladder', () => {
  // The rows build on each other and can't be reordered. Level 11 completes steps 36 and 37, so
  // level 25 reports only 38 and 39, although it is fed to 36 again. For 81 the feeds add up: 3
  // and 3 give one report of 6.
  const feeds: [id: number, value: number, reported: string, mode?: 2][] = [
    [1, 0, '1:1'],
    [1, 1, ''],
    [36, 5, ''],
    [36, 11, '36:6 37:11'],
    [36, 25, '38:16 39:21'],
    [54, 9000, '54:96 55:100'],
    [12, 1000201, '12:1000106'],
    [81, 3, ''],
    [81, 3, '81:6'],
    [81, 3, ''],
    [161, 1000101, '161:1021', 2],
    [161, 2031, '162:2031'],
    [0, 7, ''],
    [999, 7, ''],
  ];
  for (const [id, value, reported, mode] of feeds) {
    tasks.checkAndTriggerAchievement(id, value, mode);
    assert.equal(reports(), reported, `${id} with ${value}`);
  }
  // Ids that the table lacks, here 0 and 999, are turned away before a record is made for them.
  assert.ok(tasks.achievementList?.every(({ tid }) => tid > 0 && tid < 999));
});

test('without a list from the server a first look counts, and from then on the ladders do', () => {
  tasks.achievementList = null;
  assert.equal(tasks.isHasReward(), false);
  // With no list the ladder gives step 0, which isn't in the table, so level 6 is dropped. The
  // visit then creates the list, and the same level counts.
  tasks.feedLadder(Ladder.level, 6);
  assert.equal(reports(), '');
  tasks.noteVisit(Visit.bag);
  tasks.feedLadder(Ladder.level, 6);
  assert.deepEqual([reports(), tasks.isHasReward()], ['4:4 36:6', true]);
});

test('a ladder shows its first unclaimed step, and a claimed one takes nothing', () => {
  const claimed = (tid: number) => ({ tid, count: 0, reward: 1 });
  tasks.initAchievementList({ list: [1, 36, 161, 162, 163].map(claimed) });
  // Step 36 is claimed, so its ladder moves on to 37. The guides are claimed to the end, and such
  // a ladder stays on its last step, 163.
  assert.deepEqual([Ladder.level, Ladder.guides].map(tasks.getAchieveTriggerId), [37, 163]);
  tasks.checkAndTriggerAchievement(36, 50);
  assert.deepEqual([reports(), tasks.isHasReward()], ['', false]);
  tasks.feedLadder(Ladder.level, 11);
  const shown = tasks.getFormattedAchievements().map(({ id }) => id);
  assert.deepEqual([reports(), shown.slice(0, 2), shown.slice(-2)], ['37:11', [37, 2], [1, 163]]);
});

test('a threshold is fed once, and again for the next player or after a lost report', () => {
  const reach = (value: number) => {
    tasks.checkMilestoneAchievements({ 5000: 126, 10000: 127 }, value, 'firepower');
    return reports();
  };
  // 12000 is past both thresholds, but 5000 was fed at 7200, so only 127 is reported.
  assert.deepEqual([4999, 7200, 12000].map(reach), ['', '126:7200', '127:12000']);
  tasks.initAchievementList({ list: [] });
  assert.equal(reach(5000), '126:5000');
});

test('daily tasks stand in the order of claiming, and the time online must be more than asked', () => {
  const list = [201, 301, 401].map((tid) => ({ tid, count: 10, reward: tid === 301 ? 1 : 0 }));
  tasks.initDailyTaskList({ list });
  const order = (seconds: number) => {
    heartbeatHandler._onLineTime = seconds;
    return tasks
      .getDailyTaskDisplay()
      .map(({ id }) => id)
      .join(' ');
  };
  // 1859 seconds are 30 full minutes and 1860 are 31. Task 601 asks for more than 30, so it
  // becomes claimable only with the second value.
  assert.equal(order(1859), '201 401 101 402 403 404 405 501 601 301');
  assert.equal(order(1860), '201 401 601 101 402 403 404 405 501 301');
});

test('a claim that comes too soon after another of its kind is not sent, and its caller learns that', async () => {
  const sent = [];
  for (const tid of [101, 201, 301]) {
    sent.push(taskHandler.C2S_TASK_DAILY_REWARD_REQUEST(tid));
    await player.wait(0.5);
  }
  // The claims come half a second apart. The second falls within the pause of 700 ms; the third is
  // a full second after the first, as a refused claim doesn't restart the pause. Achievements have
  // a pause of their own.
  assert.deepEqual([...sent, taskHandler.C2S_ACHIEVE_REWARD_REQUEST(1)], [true, false, true, true]);
  assert.deepEqual(player.server.asked(C2S_TASK_DAILY_REWARD_REQUEST), [{ tid: 101 }, { tid: 301 }]);
});

test('a day of invitations is open only inside its bounds, and a tier that the server leaves out stays shut', () => {
  const dayAt = (time: number) => {
    heartbeatHandler._stime = time;
    return tasks.chooseInviteActivity();
  };
  // The first two times are the ends of one day, 86400 seconds apart, and neither counts. The last
  // call must be the one that gives 101, because the tiers below are chosen by the time it leaves
  // behind.
  assert.deepEqual([1756742400, 1756656000, 1756656001].map(dayAt), [-1, -1, 101]);
  const list = [
    { tid: 501, isget: 1 },
    { tid: 503, isget: 0 },
    { tid: 504, isget: 0 },
  ];
  // Three invitations are enough for 503 but not for 504. 502 and 505 aren't in the list, so they
  // can't be claimed whatever the number.
  assert.deepEqual(
    tasks.initInviteTask({ invitationnum: 3, taskid: 0, list }).map(({ id, state }) => `${id} ${state}`),
    ['503 claimable', '502 inProgress', '504 inProgress', '505 inProgress', '501 claimed'],
  );
});
