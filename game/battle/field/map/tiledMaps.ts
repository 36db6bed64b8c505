/** The maps' plans as the platform loads them. */
import type { TiledMapData } from '../../../../platform/platform';
import { type FieldMap, fieldMaps, tileSize } from '../../../config/fieldMaps';

export const tiledMaps = Object.fromEntries(
  Object.values(fieldMaps).map((map) => [`map/${map.id}`, () => tiled(map)]),
);

/**
 * Plans count y from the bottom, the loaded maps from the top, so each y is turned over here.
 */
function tiled({ id, columns, rows, height, areas, emitters }: FieldMap): TiledMapData {
  // A box is turned by its upper edge: in a map 1000 high, y = 200 with a height of 100 starts at
  // 700, then divided into tiles.
  const layer = (tileset: 'ground' | 'region') =>
    areas.map(({ box, [tileset]: name }) => ({
      tileset: name,
      x: box.x / tileSize,
      y: (height - box.y - box.height) / tileSize,
      width: box.width / tileSize,
      height: box.height / tileSize,
    }));
  return {
    columns,
    rows,
    tile: tileSize,
    layers: { [`map${id}_area_music`]: layer('ground'), [`map${id}_region`]: layer('region') },
    objects: { build: emitters.map(({ name, x, y }) => ({ name, x, y: height - y })) },
  };
}
