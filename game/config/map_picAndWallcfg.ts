/** Which picture, walls, land and music the battles on a map have. */
import { byId, range } from './rows';

export interface MapRow {
  id: number;
  mapPic: string;
  mapWall: string;
  /** The key of `fieldMaps`. */
  maptest: number;
  map_bgm?: number;
}

const map_bgm = 700005;

const on = (id: number, maptest: number, walls = maptest): MapRow => ({
  id,
  mapPic: `bg${maptest}`,
  mapWall: `wall${walls}`,
  maptest,
});

export const map_picAndWallcfg: Record<number, MapRow> = byId([
  ...range(10001, 10005).map((id) => on(id, 10001)),
  ...range(20001, 20005).map((id) => ({ ...on(id, 20001), map_bgm })),
  { ...on(30001, 30001), map_bgm },
  { ...on(40001, 40001), map_bgm },
  ...range(50001, 51000).map((id, below) => ({
    ...on(id, 50001 + (below % 10), 50001 + (below % 2)),
    map_bgm,
  })),
]);
