/*
 * Runs the map inside a played battle and holds it against the plans in `fieldMaps`: barriers,
 * emitters, areas, music and doors. Phases reach it as `Mapchanges` records, and their effect is
 * read from the nodes, from how far the player can walk and from what is heard. The last test
 * leaves the scene and makes sure that nothing sounds on.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { FakeServer } from '../../../../play/driver/fakeServer';
import { stillSounding } from '../../../../play/driver/transcript';
import { modes } from '../../../../play/modes';
import { at, monster, player } from '../../../../play/onBattle';
import { type Field, onSpot } from '../../../../play/onSpot';
import { areaAt, fieldMaps } from '../../../config/fieldMaps';
import { SceneManager } from '../../../Manager/core/SceneManager';

/**
 * Empty too while no map has been built, which the test of the late start relies on.
 */
const barriers = ({ node }: Field) => node('wall')?.children.map(({ name }) => name) ?? [];
const doors = (field: Field) => barriers(field).filter((name) => name.includes('Door'));

test('each map is built as its plan has it, in place of the one before', async () => {
  const field = await onSpot([100, 100], { mode: 'tower' });
  const map = field.own.mapScript;
  for (const plan of Object.values(fieldMaps)) {
    // Loaded twice on purpose: the second call with the same id must change nothing.
    map.load(plan.id);
    map.load(plan.id);
    await field.wait(0);
    // The counts must match exactly, so walls or emitters left over from the map before would
    // show.
    assert.deepEqual(
      [barriers(field).length, field.node('build')?.children.length],
      [plan.walls.length, plan.emitters.length],
    );
    // Besides the emitters, this tries the edges. A height of `plan.height` falls into row 0,
    // while y = 0 and x = `plan.width` lie just past the last row and column, where both sides
    // have to agree that there is no area.
    for (const place of [
      ...plan.emitters,
      { x: 0, y: plan.height },
      { x: 0, y: 0 },
      { x: plan.width, y: 9 },
    ]) {
      const area = areaAt(plan, place.x, place.y);
      assert.deepEqual(
        [map.getRegionByPos(place), map.getTiledTileByPos(place)],
        [area?.region, area?.ground],
      );
    }
  }
});

test('a scene that knows no map yet gets it, with its music, when the server tells the start', async () => {
  for (const mode of ['survival', 'hegemony'] as const) {
    const [, Mapid, { start }] = modes[mode];
    // No map has the id 0, so the first start builds nothing and plays no music.
    const before = (server: FakeServer) => server.says(start, { Mapid: 0 });
    const field = await onSpot([1025, 1600], { mode, before });
    const music = () => stillSounding(field).filter((name) => name.includes('BGM'));
    assert.deepEqual([barriers(field), music()], [[], []], mode);
    field.server.says(start, { Mapid });
    await field.wait(0.1);
    assert.deepEqual(
      [barriers(field).length, music()],
      [fieldMaps[Mapid].walls.length, ['KQ_BGM_MAP2']],
      mode,
    );
  }
});

test('the generator is heard at the power house, and the fire at the burning trench', async () => {
  for (const [x, y, sound] of [
    [333, 375, 'KQ_Map3_FDJ'],
    [875, 600, 'KQ_Map3_Fire'],
  ] as const) {
    const field = await onSpot([x, y], { mode: 'hegemony' });
    await field.wait(0.5);
    // The gain of the latest sounding by that name, or 0 if it was never heard.
    const loudness = (name: string) => field.heard.findLast((one) => one.sound === name)?.lasting?.gain ?? 0;
    // The expected sound has to be the loudest of the map's lasting sounds, not merely audible.
    assert.equal(
      loudness(sound),
      Math.max(
        ...stillSounding(field)
          .filter((name) => /Map3/.test(name))
          .map(loudness),
      ),
    );
  }
});

test('a phase shuts and opens doors, silences the prisoner, and is told three times', async () => {
  const field = await onSpot([1250, 625, 90], { mode: 'survival', ChangeId: 10001 });
  assert.equal((await field.hears('KQ_YY_BOSS')).sound, 'KQ_YY_BOSS');
  await field.walk(90, 2);
  // Walking at 90 lowers x: from 1250 he gets only to 1218, where the shut door stops him.
  assert.deepEqual([doors(field), field.stance()[0]], [['wallDoor20001_1'], 1218]);
  field.said();
  await field.tell({ Mapchanges: [{ Tid: 10002 }] });
  // Long enough for all three tellings, so a fourth would be counted too.
  await field.wait(7);
  assert.equal(field.said().length, 3);
  assert.equal(field.node('build/qiufan_20001'), null);
  await field.walk(90, 2);
  // With the door gone the same two seconds take him 100 further, from 1218 to 1118.
  assert.deepEqual([doors(field), field.stance()[0]], [[], 1118]);

  // The second phase opens the door while the first is still loading it. The load must find it no
  // longer wanted, or the door would stand there for good.
  await field.tell({ Mapchanges: [{ Tid: 10001 }, { Tid: 10002 }] });
  await field.wait(0.1);
  assert.deepEqual(doors(field), [], 'opened while it was still on its way');
});

test('a field that is left leaves no sound and no word behind', async () => {
  const Monsters = [monster(5, 1025, 2100, { Tid: 13003 })];
  const field = await onSpot([1025, 2000], {
    mode: 'survival',
    Monsters,
    Players: [player(2, at(900, 2000))],
  });
  // Sets off as much as it can before the field is left: loot that calls, a phase with words to
  // repeat and a change of health, beside the monster, the other player and the walking.
  await field.tell({
    Resources: [{ ResId: 1, ResX: 1_000_000, ResY: 2_000_000, Resources: [{ Type: 1, Id: 3, Sum: 5 }] }],
    Mapchanges: [{ Tid: 10002 }],
    MpUnders: [{ PlayerId: 1, Hp: 100 }],
  });
  field.own.playerJoyMove(90);
  await field.relay(2.5);
  // Without this the silence below would prove nothing.
  assert.ok(stillSounding(field).length > 3);
  SceneManager.getInstance().goLoadScene('GameLoginScene');
  await field.wait(0.1);
  const heard = field.heard.length;
  // Drops what was said up to the change of scene, so only later words count.
  field.said();
  // Outlasts the repeated words of the phase, which would come through in this time if their
  // timers lived on.
  await field.wait(10);
  assert.deepEqual(
    [stillSounding(field), field.heard.slice(heard).filter(({ sound }) => sound), field.said()],
    [[], [], []],
  );
});
