/** How a map is written down: in tiles from its upper left corner, as one would draw it on squared paper. */
import { listed, wordsOf } from '../rows';

/** The side of a tile in map pixels. */
export const tileSize = 50;

/** In map pixels: `x` and `y` are the lower left corner, and y counts upwards, as everywhere on the field. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A stretch of land: `region` is a key of `map_regioncfg`, `ground` one of `map_areacfg`. */
export interface Area {
  region: string;
  ground: string;
  box: Box;
}

export interface FieldMap extends Pick<Box, 'width' | 'height'> {
  id: number;
  columns: number;
  rows: number;
  /** With the four around the edge, which alone would stop a player without a sound. */
  walls: Box[];
  /** By the names that the phase tables call them. */
  doors: Record<string, Box>;
  /** A later one lies over the earlier ones; together they cover the map. */
  areas: Area[];
  /** What sounds by itself; the names are keys of `map_sourcecfg`. */
  emitters: { name: string; x: number; y: number }[];
}

/** A box is written "column,row,width,height", a spot "column,row". */
export interface Plan {
  size: [columns: number, rows: number];
  walls: string;
  doors?: Record<string, string>;
  /** A line an area: region, ground, box. */
  areas: string;
  emitters: Record<string, string>;
}

export function drawn(id: number, plan: Plan): FieldMap {
  const [columns, rows] = plan.size;
  const box = (tiles: string): Box => {
    const [left, top, width, height] = tiles.split(',').map((count) => Number(count) * tileSize);
    return { x: left, y: rows * tileSize - top - height, width, height };
  };
  const middleOf = (spot: string) => {
    const { x, y } = box(`${spot},1,1`);
    return { x: x + tileSize / 2, y: y + tileSize / 2 };
  };
  const edge = [
    `0,0,${columns},1`,
    `0,${rows - 1},${columns},1`,
    `0,1,1,${rows - 2}`,
    `${columns - 1},1,1,${rows - 2}`,
  ];
  return {
    id,
    columns,
    rows,
    width: columns * tileSize,
    height: rows * tileSize,
    walls: [...edge, ...wordsOf(plan.walls)].map(box),
    doors: Object.fromEntries(Object.entries(plan.doors ?? {}).map(([name, tiles]) => [name, box(tiles)])),
    areas: listed(plan.areas).map(([region, ground, tiles]) => ({ region, ground, box: box(tiles) })),
    emitters: Object.entries(plan.emitters).map(([name, spot]) => ({ name, ...middleOf(spot) })),
  };
}

/** Emitters whose names end in their map's number, each written "name@column,row". */
export function standing(map: number, emitters: string): Plan['emitters'] {
  const spots = wordsOf(emitters).map((emitter) => emitter.split('@'));
  return Object.fromEntries(spots.map(([name, spot]) => [`${name}_${map}`, spot]));
}
