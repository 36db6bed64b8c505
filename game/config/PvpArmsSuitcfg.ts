/** Which four weapons make a suit in hegemony. The digits of an id are family, 0, grade, variant, 0. */
import { basicArms } from './armscfg';
import { byId, range } from './rows';

interface PvpSuitRow {
  id: number;
  /** Long, medium and short gun, and armour. */
  demand_id: number[];
}

const armour = [14003, 14002, 14003, 14002, 14001];

/** A family's guns for a grade, and the gun that its second and its third variant have in place of one of them. */
const families = (grade: number) => [
  { guns: [11002, grade < 2 ? 12003 : 12001, 13002], swaps: [11004, 13005] },
  { guns: [11003, 12002, grade < 2 ? 13002 : 13001], swaps: [11005, grade === 0 ? 12005 : 13005] },
  { guns: [grade < 2 ? 11003 : 11001, 12003, 13003], swaps: [12004, 13004] },
];

const slotOf = (id: number) => Math.floor(id / 1000);

export const PvpArmsSuitcfg: Record<number, PvpSuitRow> = byId([
  ...range(0, 4).flatMap((grade) =>
    families(grade).flatMap(({ guns, swaps }, family) =>
      [guns[0], ...swaps].map((swap, variant) => ({
        id: 10010 + 10000 * family + 100 * grade + 10 * variant,
        demand_id: [...guns.map((gun) => (slotOf(gun) === slotOf(swap) ? swap : gun)), armour[grade]],
      })),
    ),
  ),
  { id: 40010, demand_id: basicArms },
]);
