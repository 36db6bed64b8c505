/** Thumbs that don't know the place come down everywhere on their side of three screens. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onLanes } from '../loneHero/onLanes';
import { at, onBattle, player } from '../onBattle';

const tries = 100;

test('in the lanes every tap on the right shoots, and every slide on the left changes the lane', async () => {
  const battle = await onLanes();
  const done = { shots: 0, steps: 0 };
  for (let thumb = 0; thumb < tries; thumb++) {
    await battle.tell({ Playerreload: [{ Weaponid: 11001, Clipleft: 48 }] });
    await battle.rightZone.tap();
    await battle.leftZone.slide('left');
    await battle.wait(1);
    const { attacks, moves } = await battle.sent();
    done.shots += attacks.length;
    done.steps += moves.length;
  }
  assert.deepEqual(done, { shots: tries, steps: tries });
});

test('on open ground every tap on the right shoots, and every push on the left walks', async () => {
  const battle = await onBattle('raid', { Players: [player(1, at(1025, 900))] });
  const done = { shots: 0, walks: 0 };
  for (let thumb = 0; thumb < tries; thumb++) {
    await battle.tell({ Reloads: [{ PlayerId: 1, WeaponId: 12001, ClipSum: 48 }] });
    await battle.rightZone.tap();
    await battle.sent('Moves');
    await battle.walk(thumb % 2 ? 90 : 270, 0.3);
    const way = (await battle.sent('Moves')).map(({ Y }) => Y);
    done.shots += (await battle.sent('PmAtts')).length;
    if (way[0] !== way.at(-1)) done.walks++;
  }
  assert.deepEqual(done, { shots: tries, walks: tries });
});
