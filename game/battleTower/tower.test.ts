/*
 * Checks the tower's two config tables and its data model against fixed values. The first two
 * tests only read the tables, while the last one fills the shared towerDataModel and asks it back.
 * It leaves its data there, so a test added after it doesn't start with an empty model.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { amountsOf } from '../config/rows';
import { Towercfg } from '../config/Towercfg';
import { TowerFirstRewardcfg } from '../config/TowerFirstRewardcfg';
import { towerDataModel } from './towerDataModel';

test('floors look and pay by their rules', () => {
  // Each row holds the last two digits of describe and then the reward ids: floor 3 gives [3,
  // 300066].
  const rows = [3, 4, 108, 109, 112, 117, 200, 204].map((id) => [
    Towercfg[id].describe % 100,
    ...Towercfg[id].reward_id,
  ]);
  assert.deepEqual(rows, [
    [3, 300066],
    [1, 300067, 300001],
    [3, 300067, 300001],
    [4, 300066],
    [4, 300067, 300001],
    [10, 300066],
    [7, 300067, 300001],
    [10, 300067, 300002],
  ]);
});

test('milestones pay more with every step', () => {
  const paid = (floor: number) =>
    amountsOf(TowerFirstRewardcfg[floor])
      .map(({ id, count }) => `${id}x${count}`)
      .join(' ');
  assert.deepEqual([1, 405, 410, 802, 1000].map(paid), [
    '3x1000 206007x5',
    '3x21500 206012x35',
    '3x22000 1x10 206007x40',
    '3x68000 1x10 206009x115',
    '3x142500 1x10 206008x240',
  ]);
});

test('first clearers are found by their floor in whatever order they came, and claimed milestones stand last', () => {
  const List = [3, 1, 2].map((Round) => ({ Round, Name: `first on ${Round}` }));
  towerDataModel.updateTowerFirstdData({ List });
  const firstOn = (Round: number) => {
    towerDataModel.initTowerData({ Round });
    return towerDataModel.getTowerFirstPlayerInfo()?.name;
  };
  assert.deepEqual([0, 2, 4].map(firstOn), [undefined, 'first on 2', undefined]);
  // The claims arrive as 10, 1 but are expected as 1, 10 at the end, after 1000, which leaves 20
  // as the first floor in the list.
  towerDataModel.updateTowerRewardData({ List: [{ Round: 10 }, { Round: 1 }] });
  const floors = towerDataModel.getFirstRewardInfo().map(({ id }) => id);
  assert.deepEqual([floors[0], ...floors.slice(-3)], [20, 1000, 1, 10]);
});
