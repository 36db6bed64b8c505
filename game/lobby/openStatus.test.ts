/*
 * Loads one set of hegemony hours into the shared model, then moves only the server's clock from
 * case to case and compares the status worked out for each.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { hour } from '../config/numbers';
import { mainDataModel } from '../main/mainDataModel';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { Activity, getHegemonyGameOpenStatus } from './openStatus';

test('a battle is open strictly within its hours, and counts down to the next change', () => {
  // Out of order and with a repeat, so the answer can't lean on either.
  const told = [
    [18, 20],
    [10, 12],
    [18, 20],
  ];
  const list = told.map(([from, to]) => ({
    type: Activity.hegemony,
    starttime: from * hour,
    endtime: to * hour,
  }));
  mainDataModel.initOpenTimeList({ list });
  // At 21 both starts are past, so each moves a day on, 10 to 34 and 18 to 42, and the nearer one
  // counts.
  const cases: [now: number, isOpen: boolean, until?: number][] = [
    [9, false, 10],
    [10, false],
    [11, true, 12],
    [12, false],
    [15, false, 18],
    [21, false, 24 + 10],
    // Days later, and nothing new has been told.
    [48 + 15, false, 48 + 18],
    [48 + 21, false, 72 + 10],
  ];
  for (const [now, isOpen, until] of cases) {
    heartbeatHandler._stime = now * hour;
    const status = getHegemonyGameOpenStatus(Activity.hegemony);
    // Without `until` the expected countdown stays undefined, as in the very second of a change.
    assert.deepEqual([status.isOpen, status.countDownTime], [isOpen, until && until * hour], `at ${now}`);
  }
  assert.deepEqual(getHegemonyGameOpenStatus(Activity.worldBoss), { isOpen: false });
});
