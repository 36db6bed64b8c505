/*
 * Checks the tier lookup and the kill ratio at their edges. The expected tiers come from the real
 * table, so changing its rows changes these numbers too. Merit is set on the shared itemDataModel,
 * where getRankLevelByZx reads it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { itemDataModel } from '../bag/itemDataModel';
import { tierById } from '../config/ranklevelcfg';
import { killsPerDeath } from './seasons';
import { getRankLevelByZx } from './tiers';

// Tier 1 asks for 100 merit. Below that the player already counts as tier 1 and has tier 1 as the
// goal as well; at exactly 100 the goal moves on to tier 2.
test('merit reaches a tier, and aims at the next', () => {
  const cases: [merit: number, tier: number, emblem: number, star: number, mail: number, next?: number][] = [
    [-30, 1, 1, 1, 1401, 1],
    [99, 1, 1, 1, 1401, 1],
    [100, 1, 1, 1, 1401, 2],
    [2599, 25, 1, 25, 1401, 26],
    [2600, 26, 2, 1, 1402, 27],
    [15000, 150, 6, 25, 1406, 151],
    [17000, 170, 7, 20, 1408, 171],
    [99999, 229, 7, 79, 1410, undefined],
  ];
  for (const [merit, ...expected] of cases) {
    itemDataModel.userzx = merit;
    const { id, type, star, mail, nextLevelData } = getRankLevelByZx();
    assert.deepEqual([id, type, star, mail, nextLevelData?.id], expected, `${merit} merit`);
  }
});

test('a tier that the table lacks is told as the nearest', () => {
  assert.deepEqual(
    [0, 229, 230].map((id) => tierById(id).id),
    [1, 229, 229],
  );
});

// 201/200 shows why killsPerDeath multiplies before it divides: 20100 / 200 is exactly 100.5 and
// rounds up to 101, while 1.005 * 100 falls just short of it.
test('kills per death are rounded to the hundredth, a half upwards', () => {
  const ratios = ['0/0', '5/0', '7/4', '1/3', '1/8', '201/200'].map((pair) => {
    const [kill, dead] = pair.split('/').map(Number);
    return killsPerDeath({ kill, dead });
  });
  assert.deepEqual(ratios, [0, 5, 1.75, 0.33, 0.13, 1.01]);
});
