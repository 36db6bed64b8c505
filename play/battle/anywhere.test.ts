/** Thumbs that don't know the place come down everywhere on their side of three screens. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createChance } from '../../platform/headless/chance';
import { onLanes } from '../loneHero/onLanes';
import { at, fields, onBattle, player } from '../onBattle';

const tries = 100;

test('in the lanes every tap on the right shoots, and every slide on the left changes the lane', async () => {
  const battle = await onLanes();
  const done = { shots: 0, steps: 0 };
  for (let thumb = 0; thumb < tries; thumb++) {
    // Fills the magazine before each try. Otherwise the shots would run out on the way, and a
    // missing one would say nothing about the tap.
    await battle.tell({ Playerreload: [{ Weaponid: 11001, Clipleft: 48 }] });
    await battle.rightZone.tap();
    await battle.leftZone.slide('left');
    await battle.wait(1);
    // Hands over what was sent since the last call, so the sums count each shot and each step
    // once.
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
    // The result is thrown away on purpose: it clears older moves, so that the comparison below
    // sees the walk alone.
    await battle.sent('Moves');
    // The direction alternates, so the steps cancel out and he doesn't drift to the edge, where a
    // push might lead nowhere.
    await battle.walk(thumb % 2 ? 90 : 270, 0.3);
    const way = (await battle.sent('Moves')).map(({ Y }) => Y);
    done.shots += (await battle.sent('PmAtts')).length;
    // The first and the last position are compared, as moves may also be sent while he stands
    // still.
    if (way[0] !== way.at(-1)) done.walks++;
  }
  assert.deepEqual(done, { shots: tries, walks: tries });
});

test('on open ground two slow taps pick up, and whoever has just tapped still rolls, turns back, talks and walks', async () => {
  const battle = await onBattle('raid', { Players: [player(1, at(1025, 900))] });
  const Resources = [{ Type: 1, Id: 3, Sum: 50 }];
  // Places of loot are given in thousandths, so this lies right where the player stands and can be
  // picked up from there.
  await battle.tell({ Resources: [{ ResId: 7, ResX: 1_025_000, ResY: 900_000, Resources }] });
  const chance = createChance(7);
  // Stretches a chance between 0 and 1 over the range: for -25 and 25, a chance of 0.5 gives 0 and
  // one of 0.9 gives 20.
  const between = (least: number, most: number) => least + chance() * (most - least);

  /** Crooked, and with a rest at each corner. */
  async function draw(...ways: [x: number, y: number][]): Promise<void> {
    const place = { x: between(-800, -300), y: between(-200, 200) };
    // A copy is passed, because place itself is changed by the steps that follow. Without any ways
    // the finger only goes down and up, which makes a tap.
    battle.machine.touch('start', 1, { ...place });
    for (const [x, y] of ways) {
      await battle.wait(between(0.05, 0.3));
      place.x += x + between(-25, 25);
      place.y += y + between(-25, 25);
      battle.machine.touch('move', 1, { ...place });
    }
    await battle.wait(0.1);
    battle.machine.touch('end', 1, { ...place });
  }

  for (let thumb = 0; thumb < 20; thumb++) {
    // One tap, a short gap, then the act. The rest of 0.7 seconds afterwards keeps the next tap
    // from being joined to this act.
    const afterTap = async (act: () => Promise<void>) => {
      await draw();
      await battle.wait(between(0.05, 0.28));
      await act();
      await battle.wait(0.7);
    };
    await afterTap(draw);
    // Two taps make one pick and not two.
    assert.deepEqual(fields(await battle.sent('Picks'), 'ResId'), [[7]]);
    await afterTap(() => draw([-150, 0], [150, 0]));
    await afterTap(() => draw([150, 0], [-150, 0]));
    await afterTap(() => draw([0, 150], [0, -150]));
    // The three strokes arrive in this order, and none of them may be swallowed or doubled by the
    // tap just before it.
    assert.deepEqual(fields(await battle.sent('Rolls'), 'RollTo'), [[1], [2], [3]]);
    await afterTap(() => draw([0, -150], [0, 150]));
    await battle.hears(/microphone/i);
    // Drops the moves made so far, so that way holds only those of the walk.
    await battle.sent('Moves');
    await afterTap(() => battle.walk(thumb % 2 ? 90 : 270, 0.3));
    const way = (await battle.sent('Moves')).map(({ Y }) => Y);
    assert.notEqual(way[0], way.at(-1));
  }
});
