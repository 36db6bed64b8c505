/** The same skills with other numbers, for servers. Relations begin to work at their fourth level here. */
import { ArmsSkillcfg, type ArmsSkillRow, type ByLevel, numbersAt, type SkillNumbers } from './ArmsSkillcfg';
import { byId } from './rows';

/**
 * Derives one row from each row of ArmsSkillcfg, under the same id, so either table can be asked
 * with one id. mapped keeps the identity of a skill and takes the numbers from the table below.
 */
interface ArmsSkillMapRow extends SkillNumbers {
  id: number;
  type: number;
  skill_level: number;
  describe: number;
}

/**
 * Stands in the order of the types, so type 1 is at index 0; the ten places of a list are levels 1
 * to 10.
 */
const ofRelations: ByLevel[] = [
  {
    probability: [0, 0, 0, 220, 240, 270, 290, 300, 320, 350],
    parameter1: [0, 0, 0, 2000, 2500, 3000, 3800, 4100, 4600, 5000],
  },
  {
    probability: [0, 0, 0, 450, 480, 520, 560, 620, 650, 700],
    parameter1: [0, 0, 0, 1, 1, 1, 2, 2, 2, 3],
    parameter2: [0, 0, 0, 7200, 7200, 7500, 7800, 8000, 8200, 8500],
  },
  {
    probability: [0, 0, 0, 450, 480, 500, 520, 550, 650, 700],
    parameter2: [0, 0, 0, 90, 90, 90, 105, 105, 117, 135],
    parameter3: [0, 0, 0, 5200, 5500, 5700, 5800, 5900, 6200, 6500],
  },
  {
    parameter1: [100, 200, 500, 700, 1000, 1400, 1900, 2500, 3200, 4000],
    parameter2: [0, 0, 0, 0, 2, 4, 5, 6, 8, 10],
    parameter3: [0, 0, 0, 0, 400, 300, 280, 270, 240, 200],
    parameter4: [0, 0, 0, 0, 0, 0, 0, 2000, 2000, 2000],
    parameter5: [0, 0, 0, 0, 0, 0, 0, 2000, 3000, 4000],
    parameter6: [0, 0, 0, 0, 0, 0, 0, 1, 1, 1],
  },
];
const shared = 4;

/**
 * Runs while the module loads, so ofRelations and shared must be declared above it.
 */
export const ArmsSkillMapcfg: Record<number, ArmsSkillMapRow> = byId(Object.values(ArmsSkillcfg).map(mapped));

function mapped({ id, type, skill_level, skill_name, describe }: ArmsSkillRow): ArmsSkillMapRow {
  // Rows of single guns have no description: their name takes its place, and the empty columns
  // make all their numbers 0.
  if (!describe) return { id, type, skill_level, describe: skill_name, ...numbersAt(1, {}) };
  // Type 2 at level 3 keeps its id but gets type 0 and level 0; at level 4 it has probability 450
  // and parameter2 7200. The shared type works from level 1.
  const works = type === shared || skill_level > 3;
  return {
    id,
    type: works ? type : 0,
    skill_level: works ? skill_level : 0,
    describe,
    ...numbersAt(skill_level, ofRelations[type - 1]),
  };
}
