/** The milestones of the tower: floors that pay every player once, as soon as anybody has cleared them. */
import { byId, range, triples } from './rows';

export interface MilestoneRow {
  /** The floor. */
  id: number;
  types: number[];
  ids: number[];
  counts: number[];
}

function every(step: number, first: number, last: number): number[] {
  return range(0, (last - first) / step).map((steps) => first + steps * step);
}

/** The higher the floors, the closer together. */
const floors = [
  1,
  ...every(10, 10, 400),
  ...every(5, 405, 700),
  ...every(3, 703, 802),
  ...every(2, 804, 900),
  ...range(901, 1000),
];

export const TowerFirstRewardcfg: Record<number, MilestoneRow> = byId(
  floors.map((id, place) => {
    const gold = `1:3x${1000 + 500 * place}`;
    const material = `2:${206007 + (place % 6)}x${5 * (1 + Math.floor(place / 6))}`;
    const rewards = id < 410 ? `${gold} ${material}` : `${gold} 1:1x10 ${material}`;
    return { id, ...triples(rewards, 'types', 'ids', 'counts') };
  }),
);
