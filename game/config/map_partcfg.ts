/** The places to which a player can let himself be led. */
import { byId, range } from './rows';

export interface PlaceRow {
  id: number;
  /** The map. */
  mao_id: number;
  name: number;
  xposition: number;
  /** Counted from the upper edge of the map, unlike everything on the field. */
  yposition: number;
}

/** Ids and names count up from the first. */
function places(mao_id: number, firstName: number, points: string, firstId = mao_id * 100 + 1): PlaceRow[] {
  return points.split(' ').map((point, place) => {
    const [xposition, yposition] = point.split(',').map(Number);
    return { id: firstId + place, mao_id, name: firstName + place, xposition, yposition };
  });
}

const village = '1025,725 1800,350 300,350 300,1300 1800,1300 1325,525 725,525 725,1125 1325,1125';
const hospital = '1025,425 325,1150 1725,1150 1025,2125 1025,875 1725,325 325,325 1025,1525';
const base =
  '358,350 333,1725 2521,433 2522,1723 333,1070 2623,1075 875,605 875,1500 1525,360 1519,1065 1527,1727 2225,1075';
const harbour = '925,825 3375,825 925,2825 3375,2825 2175,1825';
const towerFloors = ['200,225 200,525', '475,225 175,225', '200,525 200,225', '175,225 475,225'];

export const map_partcfg: Record<number, PlaceRow> = byId([
  ...range(10001, 10005).flatMap((map) => places(map, 8520001, village)),
  ...range(20001, 20005).flatMap((map) => places(map, 8520010, hospital)),
  ...places(30001, 8520018, base),
  ...places(40001, 8520030, harbour, 4000001),
  ...range(1, 10).flatMap((floor) =>
    places(50000 + floor, 8520035, towerFloors[(floor - 1) % 4], 5000001 + floor * 1000),
  ),
]);
