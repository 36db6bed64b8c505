/*
 * Walks the guide with `stepAfter` from a given step to its end and compares the ids. Which panels
 * exist is decided by a replaced `has`, which stays on the shared `UIManager` until the next walk
 * sets its own.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { UIManager } from '../../Manager/core/UIManager';
import { stepAfter } from './guideSteps';

/** The steps of a guide, while the panels in these folders are still to come. */
function stepsFrom(start: number, ...missing: string[]): number[] {
  // Folders are compared as beginnings of a path, so one name takes away all panels below it.
  UIManager.getInstance().has = (path) => !missing.some((folder) => path.startsWith(folder));
  const steps: number[] = [];
  for (let step = stepAfter(start); step; step = stepAfter(step.id)) steps.push(step.id);
  return steps;
}

test('the guide speaks of nothing that is still to come', () => {
  const toTheGuideBook = [1003, 1004, 1005, 1006, 1007, 1008, 1010, 1011];
  const toTheBattle = [1012, 1013, 1014, 1015, 1016, 1017, 1018, 1019, 1020, 1021];
  assert.deepEqual(stepsFrom(1001), [...toTheGuideBook, ...toTheBattle]);
  assert.deepEqual(stepsFrom(1001, 'battleLoneHero'), toTheGuideBook);
  // Without the achievements, 1004 and 1005 drop out as well, and the walk goes on at 1006.
  assert.deepEqual(stepsFrom(1001, 'battleLoneHero', 'achievement'), [1003, 1006, 1007, 1008, 1010, 1011]);
  assert.deepEqual(stepsFrom(3001), [3005]);
});
