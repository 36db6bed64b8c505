/*
 * Checks which suit four weapons make, and what swapping them does to suit, health and loot on a
 * field. The second test is one chain on a single fighter, so each expectation rests on the swaps
 * before it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { basicArms } from '../../../game/config/armscfg';
import { Random } from '../../random';
import { Field } from '../room/Field';
import { borrowed } from '../room/weapons';
import { asLoot, basicSuit, loseWeapon, suitOf, takeWeapon } from './suits';

test('four weapons make the first suit that has them, if it has levels', () => {
  // The number is the suit's id times 100 plus 1: suit 40010 gives 4001001.
  const cases: [weapons: number[], suit: number][] = [
    [basicArms, 4001001],
    [[11002, 12003, 13002, 14003], 1001001],
    [[11003, 12005, 13002, 14003], 2003001],
    [[11003, 12002, 13005, 14002], 2013001],
    [[11001, 12003, 13004, 14001], 0],
    [[11002, 12001, 13001, 14001], 0],
  ];
  for (const [weapons, suit] of cases) assert.equal(suitOf(weapons.map(borrowed)), suit, `${weapons}`);
});

test('a found weapon takes the place of its kind; what is given up lies there unless it is basic', () => {
  const field = new Field(new Random(1), 1, { mapId: 30001, revivals: 2 });
  const fighter = field.enter({ id: 1, name: 'Ann' }, basicArms.map(borrowed), field.land.places[0], {
    suit: basicSuit,
  });
  const take = (id: number) => takeWeapon(field, fighter, { id: 0, x: 0, y: 0, goods: asLoot(id) });
  const lying = () => [...field.loot.values()].map(({ goods }) => goods[0].id);

  const { WeaponIdLast, WieldWeaponId, SuitId } = take(11003);
  assert.deepEqual([WeaponIdLast, WieldWeaponId, SuitId, lying()], [11001, 11003, 0, []]);
  take(11002);
  assert.equal(take(13002).SuitId, 1041001);
  assert.deepEqual(lying(), [11003]);

  // Half of 3750 stays half when the vest changes: 1875 * 5250 / 3750 = 2625.
  fighter.hp = 1875;
  const { Hp, HpMax } = take(14003);
  assert.deepEqual([Hp, HpMax], [2625, 5250]);
  // The first found gun in his list goes, so 13002 and the vest 14003 stay with him.
  assert.deepEqual(loseWeapon(field, fighter), { DropWeaponId: 11002 });
  assert.deepEqual([fighter.wielded.id, fighter.strength, lying()], [11001, 1, [11003, 11002]]);
});
