/** A map as the server needs it: where one can stand, see and walk while certain doors are shut. */
import { areaAt, type Box, type FieldMap, fieldMaps, tileSize } from '../../../game/config/fieldMaps';
import { map_partcfg } from '../../../game/config/map_partcfg';
import { map_picAndWallcfg } from '../../../game/config/map_picAndWallcfg';
import type { Random } from '../../random';
import { distance, type Point } from './geometry';

/** How far somebody who walks keeps from the walls, and somebody who is put on the field. */
const [elbowRoom, standingRoom] = [20, 45];

export class Land {
  /** Where players can let themselves be led, in the order of their table. */
  readonly places: Point[];
  private readonly map: FieldMap;
  private readonly shut = new Set<string>();
  private walls: Box[];
  /** Which tiles can be walked on, as far as anybody has asked. */
  private readonly openTiles = new Map<number, boolean>();

  constructor(mapId: number) {
    const { maptest } = map_picAndWallcfg[mapId];
    this.map = fieldMaps[maptest];
    this.walls = this.map.walls;
    this.places = Object.values(map_partcfg)
      .filter(({ mao_id }) => mao_id === maptest)
      .map(({ xposition, yposition }) => ({ x: xposition, y: this.map.height - yposition }));
  }

  moveDoors(shutting: string[], opening: string[]): void {
    for (const door of shutting) this.shut.add(door);
    for (const door of opening) this.shut.delete(door);
    this.openTiles.clear();
    this.walls = [...this.map.walls, ...[...this.shut].map((door) => this.map.doors[door])];
  }

  /** None outside the map. */
  regionAt({ x, y }: Point): string | undefined {
    return areaAt(this.map, x, y)?.region;
  }

  emitter(name: string): Point | undefined {
    return this.map.emitters.find((emitter) => emitter.name === name);
  }

  /** Whether a straight line keeps so far from every wall. */
  isClear(from: Point, to: Point, room = 0): boolean {
    return !this.walls.some((wall) => crosses(from, to, wall, room));
  }

  /** Open ground that can be seen from the middle, so it lies in the same room. The middle itself if there is none. */
  spotAround(middle: Point, least: number, most: number, chance: Random, taken: Point[] = []): Point {
    for (let tries = 0; tries < 50; tries += 1) {
      const [angle, reach] = [chance.next() * 2 * Math.PI, chance.between(least, most)];
      const spot = { x: middle.x + Math.cos(angle) * reach, y: middle.y + Math.sin(angle) * reach };
      const isFree = taken.every((other) => distance(other, spot) >= standingRoom);
      if (isFree && this.isClear(middle, spot) && this.isClear(spot, spot, standingRoom)) return spot;
    }
    return { x: middle.x, y: middle.y };
  }

  /** The corners of a short way, its end last; none when walls and doors leave no way. */
  way(from: Point, to: Point): Point[] | undefined {
    const end = { x: to.x, y: to.y };
    if (this.isClear(from, end, elbowRoom)) return [end];
    const tiles = this.tilesBetween(from, end);
    if (!tiles) return undefined;
    const corners: Point[] = [];
    [...tiles, end].forEach((next, place) => {
      if (place > 0 && !this.isClear(corners.at(-1) ?? from, next, elbowRoom)) corners.push(tiles[place - 1]);
    });
    return [...corners, end];
  }

  /** The middles of the tiles of a way, found by flooding the map from its end. Walls fill whole tiles. */
  private tilesBetween(from: Point, to: Point): Point[] | undefined {
    const { columns } = this.map;
    const tileOf = ({ x, y }: Point) => Math.floor(y / tileSize) * columns + Math.floor(x / tileSize);
    const middleOf = (tile: number) => ({
      x: ((tile % columns) + 0.5) * tileSize,
      y: (Math.floor(tile / columns) + 0.5) * tileSize,
    });
    const isOpen = (spot: Point) => this.regionAt(spot) !== undefined && this.isClear(spot, spot);
    if (!isOpen(from) || !isOpen(to)) return undefined;

    const [first, last] = [tileOf(from), tileOf(to)];
    const onward = new Map([[last, last]]);
    for (const tile of onward.keys()) {
      if (tile === first) break;
      for (const next of [tile - 1, tile + 1, tile - columns, tile + columns]) {
        if (!this.openTiles.has(next)) this.openTiles.set(next, isOpen(middleOf(next)));
        if (!onward.has(next) && this.openTiles.get(next)) onward.set(next, tile);
      }
    }
    if (!onward.has(first)) return undefined;
    const tiles = [first];
    while (tiles[0] !== last) tiles.unshift(onward.get(tiles[0]) ?? last);
    return tiles.reverse().map(middleOf);
  }
}

/** Cuts the line down to the part that lies within the box's columns and rows; something is left if it crosses. */
function crosses(from: Point, to: Point, box: Box, room: number): boolean {
  let [enters, leaves] = [0, 1];
  const keepWithin = (start: number, end: number, low: number, length: number) => {
    const [one, other] = [
      (low - room - start) / (end - start),
      (low + length + room - start) / (end - start),
    ];
    enters = Math.max(enters, Math.min(one, other));
    leaves = Math.min(leaves, Math.max(one, other));
  };
  keepWithin(from.x, to.x, box.x, box.width);
  keepWithin(from.y, to.y, box.y, box.height);
  return enters < leaves;
}
