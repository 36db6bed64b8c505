/** The milestones of the tower: floors that pay every player once, as soon as anybody has cleared them. */
import { byId, range, type Triples, triples } from './rows';

export interface MilestoneRow extends Triples {
  /** The floor. */
  id: number;
}

/** The higher the floors, the closer together. */
const floors = [
  1,
  ...range(10, 400, 10),
  ...range(405, 700, 5),
  ...range(703, 802, 3),
  ...range(804, 900, 2),
  ...range(901, 1000),
];

export const TowerFirstRewardcfg: Record<number, MilestoneRow> = byId(
  floors.map((id, place) => {
    const gold = `1:3x${1000 + 500 * place}`;
    const material = `2:${206007 + (place % 6)}x${5 * (1 + Math.floor(place / 6))}`;
    const rewards = id < 410 ? `${gold} ${material}` : `${gold} 1:1x10 ${material}`;
    return { id, ...triples(rewards) };
  }),
);
