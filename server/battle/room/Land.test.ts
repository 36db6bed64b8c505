/** The maps, as anybody who walks on them finds them. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { areaAt, fieldMaps, tileSize } from '../../../game/config/fieldMaps';
import { map_areacfg } from '../../../game/config/map_areacfg';
import { map_regioncfg } from '../../../game/config/map_regioncfg';
import { map_sourcecfg } from '../../../game/config/map_sourcecfg';
import { range } from '../../../game/config/rows';
import { distance } from './geometry';
import { Land } from './Land';

/**
 * The first three tests run over this whole table, so a map added to it is checked at once; the
 * doors below are named one by one.
 */
const maps = Object.values(fieldMaps);

test('all over a map there is a ground and a region, and a way to get there while the doors are open', () => {
  for (const map of maps) {
    const land = new Land(map.id);
    // On maps wider than 40 columns only tiles 0, 11, 22 and so on are tried, since a way that
    // isn't straight floods the map anew for each.
    const tiles = range(0, map.columns * map.rows - 1)
      .filter((tile) => tile % (map.columns > 40 ? 11 : 1) === 0)
      .map((tile) => ({
        x: ((tile % map.columns) + 0.5) * tileSize,
        y: (Math.floor(tile / map.columns) + 0.5) * tileSize,
      }));
    for (const tile of tiles) {
      const where = `${map.id} at ${tile.x}, ${tile.y}`;
      const area = areaAt(map, tile.x, tile.y);
      assert.ok(area && map_areacfg[area.ground] && map_regioncfg[area.region], where);
      // A line from a point to itself crosses a wall only when the point lies inside it, so tiles
      // within walls are passed over.
      if (land.isClear(tile, tile)) assert.ok(land.way(tile, land.places[0]), where);
    }
  }
});

test('a way keeps off the walls', () => {
  for (const { id } of maps) {
    const land = new Land(id);
    for (const from of land.places) {
      for (const to of land.places) {
        const corners = [from, ...(land.way(from, to) ?? assert.fail(`no way on ${id}`))];
        assert.deepEqual(corners.at(-1), to);
        // The slice drops the start, so `before` is the index of the corner that each leg comes
        // from. `way` looks for 20 of room but doesn't test the step from a new corner to the next
        // tile, so 20 isn't assured on every leg.
        assert.ok(
          corners.slice(1).every((corner, before) => land.isClear(corners[before], corner, 15)),
          `${id}`,
        );
      }
    }
  }
});

test('everything that sounds stands in the open, and every place has something beside it', () => {
  const names = maps.flatMap(({ emitters }) => emitters.map(({ name }) => name));
  // Object keys are unique, so a name used by two emitters, even on different maps, fails here
  // too.
  assert.deepEqual(names.sort(), Object.keys(map_sourcecfg).sort());
  for (const { id, emitters } of maps) {
    const land = new Land(id);
    for (const emitter of emitters) assert.ok(land.isClear(emitter, emitter), emitter.name);
    for (const place of land.places) {
      const where = `${id} at ${place.x}, ${place.y}`;
      assert.ok(land.isClear(place, place, 70), where);
      assert.ok(
        emitters.some((emitter) => distance(emitter, place) <= 160),
        where,
      );
    }
  }
});

test('each door shuts off its own zone and nothing else', () => {
  // Places count from 1: from place 10, `places[9]`, the first door must cut off `places[0]`,
  // `places[1]` and `places[4]`.
  const cases: [map: number, door: string, from: number, shutOff: number[]][] = [
    [30001, 'wallDoor30001_1', 10, [1, 2, 5]],
    [30001, 'wallDoor30001_2', 10, [8, 11]],
    [30001, 'wallDoor30001_3', 10, [3, 4, 6]],
    [20001, 'wallDoor20001_1', 1, []],
  ];
  for (const [map, door, from, shutOff] of cases) {
    const land = new Land(map);
    // Shut doors add up within one `Land`, so each case needs its own.
    land.moveDoors([door], []);
    const lost = range(1, land.places.length).filter(
      (place) => !land.way(land.places[from - 1], land.places[place - 1]),
    );
    assert.deepEqual(lost, shutOff, door);
    const prisoner = land.emitter('qiufan_20001');
    if (prisoner) assert.equal(land.way(land.places[0], prisoner), undefined);
  }
});
