/*
 * Checks the rules by which the friend model merges blocks and judges gifts, and the words for a
 * friend's last visit. Lists go in as server messages and are compared by id, in order. The tests
 * share one model, so it is emptied before each; the server's clock is set by hand where the day
 * matters.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { startCore } from '../../play/core';
import { globalData } from '../Manager/core/globalData';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { ENERGY_INFO, FRIEND_INFO } from '../proto/MessageIm_pb';
import { friendDataModel as model } from './friendDataModel';
import { lastSeen } from './lists/lastSeen';
import { entryOf } from './players';

const players = (...ids: number[]) => ids.map((Id) => FRIEND_INFO.create({ Id }));
const idsOf = (list: readonly { id: number }[]) => list.map(({ id }) => id);

beforeEach(async () => {
  await startCore();
  model.forget();
});

test('a block counts from the press on, until the server sends a list with somebody on it', () => {
  model.initFriendList(players(1, 2, 3), 1);
  model.initFriendList(players(3), 2);
  const [two, three] = players(2, 3).map(entryOf);
  // The second press on 2 is refused because of the local block, and 3 because the server has him
  // blocked already.
  assert.deepEqual(
    [model.addToBlackList(two), model.addToBlackList(two), model.addToBlackList(three)],
    [true, false, false],
  );
  // Blocking 2 here took him off the friend list; 3 stays on it and is only filtered out.
  assert.deepEqual([idsOf(model.getFriendList()), idsOf(model.getUnblockedFriends())], [[1, 3], [1]]);
  // The empty answer changes nothing: 3 is the server's block, 2 the local one behind it. The next
  // answer, with 4 on it, replaces both.
  assert.deepEqual(idsOf(model.initFriendList([], 2) ?? []), [3, 2]);
  assert.deepEqual(idsOf(model.initFriendList(players(4), 2) ?? []), [4]);
});

test("gifts are judged by the server's day, and a friend by his first gift in the list", () => {
  const midnight = new Date(2030, 4, 7).getTime();
  heartbeatHandler._stime = midnight / 1000 + 3600;
  model.initFriendList(players(1, 2, 3, 4), 1);
  const List = [
    { Id: 1, Sendtime: midnight - 1 },
    { Id: 2, Sendtime: midnight },
    { Id: 2, Sendtime: midnight - 1 },
    { Id: 3, Sendtime: midnight, State: 1 },
  ].map((gift) => ENERGY_INFO.create(gift));
  model.initEnergyList({ Type: 1, List });
  // 2 and 3 had gifts today, 1 a millisecond too early, and 4 none. The older second gift to 2
  // doesn't count.
  assert.deepEqual([idsOf(model.getFriendToGivePowerList()), model.getCanReceiveRecordList()], [[1, 4], []]);
  model.initEnergyList({ Type: 2, List });
  // 1's gift is of yesterday and 3's is collected, which leaves the first gift of 2.
  assert.deepEqual(idsOf(model.getCanReceiveRecordList()), [2]);
});

test('how long a friend has been away is counted in days of the calendar', () => {
  globalData.GlobalData_Translate = 'english';
  // At one minute past midnight, 23:59 is two minutes ago and yet a day away. A date ahead or an
  // unreadable one counts as long ago.
  const now = new Date(2030, 4, 8, 0, 1).getTime();
  const cases = {
    '2030-05-08 00:00:00': 'seen today',
    '2030-05-07 23:59:00': 'seen 1 day ago',
    '2030-05-02 00:00:00': 'seen 6 days ago',
    '2030-05-01 23:59:00': 'not seen for a week or more',
    '2030-05-09 00:00:00': 'not seen for a week or more',
    never: 'not seen for a week or more',
  };
  for (const [left, words] of Object.entries(cases)) assert.equal(lastSeen(left, now), words, left);
});
