/** Turns a map's data into what the game reads: numbered tiles, and places that count from the lower left corner. */
import type { TiledMap, TileLayer } from '../types';
import type { TiledMapData } from './content';

export function createTiledMap({ columns, rows, tile, layers, objects }: TiledMapData): TiledMap {
  const size = { width: columns * tile, height: rows * tile };
  // The set keeps the order of first appearance over all layers. A tile's id is its place here
  // plus one, which leaves 0 for no tile.
  const tilesets = [
    ...new Set(Object.values(layers).flatMap((areas) => areas.map(({ tileset }) => tileset))),
  ];

  function layerOf(areas: TiledMapData['layers'][string]): TileLayer {
    const ids = Array.from({ length: rows }, () => new Uint16Array(columns));
    for (const { tileset, x, y, width, height } of areas) {
      // `slice` copies the list but not the rows in it, so `fill` writes into `ids` itself. What
      // reaches beyond the right or lower edge is cut off.
      for (const row of ids.slice(y, y + height)) row.fill(tilesets.indexOf(tileset) + 1, x, x + width);
    }
    // A place outside the map gives 0, like an empty one.
    return { idAt: (column, row) => ids[row]?.[column] ?? 0 };
  }

  const made = new Map(Object.entries(layers).map(([name, areas]) => [name, layerOf(areas)]));
  return {
    size,
    tileSize: { width: tile, height: tile },
    tilesets,
    layer: (name) => made.get(name) ?? null,
    objects: (group) => objects[group]?.map(({ name, x, y }) => ({ name, x, y: size.height - y })) ?? [],
  };
}
