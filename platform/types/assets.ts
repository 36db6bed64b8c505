/** What is loaded by its path. */
import type { Point, Size } from './geometry';
import type { Node } from './nodes';

/** Loads never answer inside the call, not even from the cache; null means missing and logged. */
export interface Assets {
  prefab(path: string): Promise<Prefab | null>;
  prefabsIn(folder: string): Promise<Prefab[] | null>;
  atlas(path: string): Promise<Atlas | null>;
  frame(path: string): Promise<Frame | null>;
  tiledMap(path: string): Promise<TiledMap | null>;
}

/** A pattern from which the same nodes are made again and again. */
export interface Prefab {
  readonly name: string;
  create(): Node;
}

/** Pictures that come together. */
export interface Atlas {
  readonly name: string;
  frame(name: string): Frame | null;
}

export interface Frame extends Size {
  readonly name: string;
}

/** The ground of a battle: layers of tiles, and named places, which count from the lower left corner. */
export interface TiledMap {
  size: Size;
  tileSize: Size;
  tilesets: readonly string[];
  layer(name: string): TileLayer | null;
  objects(group: string): (Point & { name: string })[];
}

/** Read, never drawn. Rows count from the top. */
export interface TileLayer {
  /** The tileset's place in the map's list, counted from 1; 0 for an empty cell and outside the map. */
  idAt(column: number, row: number): number;
}
