/*
 * Checks which relations follow from the arms that a player holds, and in what order they are
 * listed. Each case describes the arms in a short text, own puts them into equipDataModel, and the
 * relations computed from it are joined into one line. The order is compared along with the ids
 * and states.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { equipDataModel } from '../equip/equipDataModel';
import { checkEquipRelationByUserData } from './relations';

/** "11002:5*" is that arm at level 5, and worn. */
function own(arms: string): void {
  // Otherwise the arms of the case before would still count.
  equipDataModel.forget();
  for (const [, id, level, worn] of arms.matchAll(/(\d+):(\d+)(\*?)/g)) {
    // The star group is "*" or empty, so its length gives 1 for worn and 0 for not worn.
    equipDataModel.initEquipInfo({ tid: +id, lv: +level, isequip: worn.length, count: 1, componentlist: [] });
  }
}

test('a relation stands at the level of its lowest arm, the worn one before all others', () => {
  // In the second case the levels 5, 7, 3 and 9 give level 3, and the unworn 14001 keeps the set
  // from being worn.
  const cases = [
    ['', '10401 none, 20401 none, 30401 none, 40001 none'],
    ['11002:5* 12001:7* 13002:3* 14001:9', '10403 owned, 20401 none, 30401 none, 40001 none'],
    // Of two qualities at one level the lower counts, and a higher level beats both.
    ['11002:4 12001:4 13002:4 14001:4 14002:4', '10404 owned, 20401 none, 30401 none, 40001 none'],
    ['11002:6 12001:6 13002:6 14001:4 14002:5', '10305 owned, 20401 none, 30401 none, 40001 none'],
    [
      '11003:9* 12002:9* 13001:9* 14003:1* 14001:9 11001:2 12001:2',
      '20201 worn, 40002 owned, 10401 none, 30401 none',
    ],
    ['11004:1* 12001:1* 13001:1* 14001:1*', '10401 none, 20401 none, 30401 none, 40001 none'],
  ];
  for (const [arms, expected] of cases) {
    own(arms);
    const states = checkEquipRelationByUserData().map(
      ({ row, isEquip, isHave }) => `${row.id} ${isEquip ? 'worn' : isHave ? 'owned' : 'none'}`,
    );
    assert.equal(states.join(', '), expected, arms);
  }
});
