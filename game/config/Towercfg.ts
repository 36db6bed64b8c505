/** The thousand floors of the battle tower. */
import { byId, range } from './rows';

export interface FloorRow {
  /** The floor. */
  id: number;
  battle_id: number;
  /** A text tag. */
  describe: number;
  /** What clearing it brings, one of each. */
  reward_id: number[];
  reward_type: number[];
}

export const topFloor = 1000;

const packages = 4;
/** From here on the floors come in blocks of four, which end as they begin. */
const upperFloors = 109;
const upperCycle = [4, 5, 6, 4, 7, 8, 9, 7, 10, 11, 12, 10];

export const Towercfg: Record<number, FloorRow> = byId(
  range(1, topFloor).map((id) => {
    const look = id < upperFloors ? 1 + ((id - 1) % 3) : upperCycle[(id - upperFloors) % upperCycle.length];
    const reward_id = id % 4 ? [300066] : [300067, id <= 200 ? 300001 : 300002];
    const reward_type = reward_id.map(() => packages);
    return { id, battle_id: 50000 + id, describe: 2810000 + look, reward_id, reward_type };
  }),
);
