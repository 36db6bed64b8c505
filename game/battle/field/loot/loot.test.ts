/*
 * Plays whole battles through `onSpot`: records told to the field lay loot down or take it away,
 * the player is moved or time passes, and what was said, sounded, sent or left as nodes is
 * compared. `loot` builds the record and `reachesFor` tries to pick up what is offered.
 * `field.said()` gives only what is new since the last call, so a bare call of it clears the slate
 * before the part that counts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Sprite } from '../../../../platform/platform';
import { arm, at, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';
import { PvpArmscfg } from '../../../config/PvpArmscfg';
import { PvpArmsSuitparametercfg } from '../../../config/PvpArmsSuitparametercfg';
import { getStringByTag } from '../../../texts/stringGet';

const gold = { Type: 1, Id: 3, Sum: 50 };
/**
 * Positions travel in thousandths, so a place at 1225 is sent as 1225000.
 */
const loot = (ResId: number, x: number, y: number, ...Resources: object[]) => ({
  ResId,
  ResX: x * 1000,
  ResY: y * 1000,
  Resources,
});

/**
 * An empty answer means that the double tap found nothing on offer. Picks of earlier calls don't
 * come back, so each call stands for one tap.
 */
async function reachesFor(field: Field): Promise<number[]> {
  await field.leftZone.doubleTap();
  return (await field.sent('Picks')).map(({ ResId }) => ResId);
}

test('loot calls from afar, says what it holds when he comes near, and is picked up once', async () => {
  const field = await onSpot([1025, 1000]);
  // The second entry has no name that can be spoken, so it is logged and left out; that is why
  // only the gold is told on the pick.
  await field.tell({ Resources: [loot(7, 1225, 1000, gold, { Type: 2, Id: 5, Sum: 1 })] });
  assert.equal((await field.hears('Item_Exist')).side, 'right');
  assert.deepEqual(await reachesFor(field), []);
  const told: number[] = [];
  // Straddles both limits: 126 is too far, 124 tells, 134 hasn't left yet, so the next 124 is
  // silent; 136 is beyond 135 and makes the last 124 tell again.
  for (const distance of [126, 124, 134, 124, 136, 124]) {
    field.own.legs.standAt({ x: 1225 - distance, y: 1000 });
    // Longer than the tenth of a second between two feelings of the player, so each distance is
    // noticed.
    await field.wait(0.2);
    told.push(field.said().length);
  }
  assert.deepEqual(told, [0, 1, 0, 0, 0, 1]);
  assert.deepEqual(await reachesFor(field), [7]);
  // The same pick comes twice in one batch, and must be told only once.
  await field.tell({
    Picks: [
      { PlayerId: 1, ResId: 7 },
      { PlayerId: 1, ResId: 7 },
    ],
  });
  assert.deepEqual(field.said(), ['Received Gold 50\n']);
  assert.deepEqual(await reachesFor(field), []);
  assert.deepEqual(field.node('resource')?.children, []);
});

test('loot that is laid down under the id of loot just picked stays, and can be picked in its turn', async () => {
  // Hegemony applies a batch's picks before its loot, survival after it.
  for (const mode of ['hegemony', 'survival'] as const) {
    const field = await onSpot([1025, 2000], { mode });
    const Picks = [{ PlayerId: 1, ResId: 7 }];
    await field.tell({ Resources: [loot(7, 1025, 2050, gold)] });
    // The pick and the new loot share id 7 in one batch, so the pick must hit the old node and
    // leave the new one alone.
    await field.tell({ Picks, Resources: [loot(7, 1025, 2050, { ...gold, Sum: 9 })] });
    // Outlasts the 0.15 seconds after which the picked node goes, so a mix-up of the two would
    // show.
    await field.wait(0.5);
    assert.deepEqual(await reachesFor(field), [7], mode);
    await field.tell({ Picks });
    assert.deepEqual(field.said(), ['Received Gold 50\n', 'Gold 9\n', 'Received Gold 9\n'], mode);
  }
});

test('what a mate takes goes without a word; silent and vanishing loot is never offered', async () => {
  const field = await onSpot([1025, 1000], { Players: [player(2, at(1025, 900))] });
  await field.tell({ Resources: [loot(7, 1025, 1050, gold)] });
  await field.wait(0.2);
  field.said();
  // Loot 8 falls silent at its second entry and keeps its node, but never starts feeling for the
  // player. Loot 9 destroys its node at the first entry, though gold follows.
  await field.tell({
    Picks: [{ PlayerId: 2, ResId: 7 }],
    Resources: [loot(8, 1025, 1050, gold, { Type: 9 }), loot(9, 1025, 1050, { Type: 102 }, gold)],
  });
  await field.wait(0.5);
  assert.deepEqual([field.said(), await reachesFor(field)], [[], []]);
  assert.deepEqual(
    field.node('resource')?.children.map(({ name }) => name),
    ['resource8'],
  );
});

test('loot goes before the exit that lies beside it, while it is in reach', async () => {
  const field = await onSpot([1025, 2000], { mode: 'survival' });
  // Loot 7 is 50 away and the exit 60, so both are within 125 and compete for the one place on
  // offer.
  await field.tell({
    Resources: [loot(7, 1025, 1950, gold), loot(8, 1025, 2060, { Type: 2, Id: 206006, Sum: 1 })],
  });
  await field.wait(0.5);
  assert.deepEqual(await reachesFor(field), [7]);
  // Now loot 7 is 150 away and gives up its place, while the exit is 40 away and takes it. The
  // exit isn't sent as a pick, hence the empty list.
  field.own.legs.standAt({ x: 1025, y: 2100 });
  await field.wait(0.3);
  assert.deepEqual(await reachesFor(field), []);
  await field.hears('Take the exit');
  assert.match(field.node('resource/resource8/icon/picture')?.component(Sprite)?.frame?.name ?? '', /exit/);
});

test('a weapon from the sky is told to all, and who takes it hears what he has won or lost by it', async () => {
  const [first, second] = Object.values(PvpArmscfg).filter(({ id, type }) => type === 1 && id !== 11001);
  const [suit] = Object.values(PvpArmsSuitparametercfg);
  const [firstName, secondName, suitName] = [first, second, suit].map(({ name }) => getStringByTag(name));
  const field = await onSpot([1500, 1000], { mode: 'hegemony' });
  // Only the first weapon comes without an attacker, and only that one is announced as an airdrop.
  const weapon = (ResId: number, PlayerIdAttack = 0) => ({
    ...loot(ResId, 300, 300, { Type: 101, Id: first.id }),
    PlayerIdAttack,
  });
  await field.tell({ Resources: [weapon(1), weapon(2, 2), weapon(3, 2), weapon(4, 2)] });
  assert.deepEqual(field.said(), [`Airdrop: ${firstName}, Depot`]);

  // Plays the server's answer to a pick: the new weapon lies in the first slot and is wielded, and
  // `WeaponIdLast` is the one given up for it.
  async function take(ResId: number, WeaponIdLast: number, Tid: number, SuitId = 0): Promise<string[]> {
    const Weapons = [arm(11001, { Tid }), arm(12001)];
    await field.tell({
      Picks: [{ PlayerId: 1, ResId, WeaponIdLast, Weapons, WieldWeaponId: Tid, Hp: 5, HpMax: 10, SuitId }],
    });
    // Leaves time for a sentence that is said three times.
    await field.wait(7);
    return field.said();
  }
  assert.deepEqual(await take(1, 11001, first.id), [`Took ${firstName}.`]);
  assert.deepEqual(await take(2, first.id, second.id), [`Took ${secondName}. Left ${firstName}.`]);
  assert.deepEqual(await take(3, second.id, first.id, suit.id), Array(3).fill(`${suitName} Switched on`));
  // Without a suit id the suit is lost again: no word is said, and only the second of the sounds
  // below tells it.
  assert.deepEqual(await take(4, first.id, second.id), []);
  assert.deepEqual(field.sounds(/UI_Skill/), ['KQ_UI_Skill_Get', 'KQ_UI_Skill_Lost']);
});
