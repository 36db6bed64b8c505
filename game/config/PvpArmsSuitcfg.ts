/**
 * Which four weapons make a suit in hegemony: those of a relation, or the same with a collector's piece among them.
 * The digits of an id are the relation's type, 0, its grade, the variant, 0.
 */
import { ArmsSuitcfg, relationId } from './ArmsSuitcfg';
import { basicArms } from './armscfg';
import { byId, range } from './rows';

interface PvpSuitRow {
  id: number;
  /** Long, medium and short gun, and armour. */
  demand_id: number[];
}

/** By type, the gun that the second and the third variant have in place of one of the relation's. */
const swapsOf = (grade: number) => [
  [11004, 13005],
  [11005, grade === 0 ? 12005 : 13005],
  [12004, 13004],
];

const slotOf = (id: number) => Math.floor(id / 1000);

function variants(type: number, grade: number): PvpSuitRow[] {
  const arms = ArmsSuitcfg[relationId(type, grade, 1)].demand_id;
  const swapped = swapsOf(grade)[type - 1].map((swap) =>
    arms.map((arm) => (slotOf(arm) === slotOf(swap) ? swap : arm)),
  );
  return [arms, ...swapped].map((demand_id, place) => ({
    id: 10000 * type + 100 * grade + 10 * (place + 1),
    demand_id,
  }));
}

export const PvpArmsSuitcfg: Record<number, PvpSuitRow> = byId([
  ...range(1, 3).flatMap((type) => range(0, 4).flatMap((grade) => variants(type, grade))),
  { id: 40010, demand_id: basicArms },
]);
