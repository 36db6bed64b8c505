/** The skills of single guns (the first series) and of relations (the second). Only the server reads their numbers. */
import { byId, range } from './rows';

/** What each parameter means depends on the skill's type. */
export interface SkillNumbers {
  /** In thousandths. */
  probability: number;
  parameter1: number;
  parameter2: number;
  parameter3: number;
  parameter4: number;
  parameter5: number;
  parameter6: number;
}

export interface ArmsSkillRow extends SkillNumbers {
  id: number;
  /** 1 deadly, 2 piercing, 3 scattering, 4 the one that all relations share. */
  type: number;
  /** 0 in the first series, which also has no descriptions. */
  skill_level: number;
  skill_name: number;
  describe?: number;
  /** Shorter, and the same for several levels. */
  describe1?: number;
}

/** Each number is the same at all ten levels, or is listed for each of them. */
export type ByLevel = Partial<Record<keyof SkillNumbers, number | number[]>>;

export function skillId(series: 1 | 2, type: number, level: number): number {
  return series * 1000000 + (type - 1) * 100000 + 1000 + level;
}

export function numbersAt(level: number, columns: ByLevel): SkillNumbers {
  const at = (column: number | number[] = 0) => (typeof column === 'number' ? column : column[level - 1]);
  return {
    probability: at(columns.probability),
    parameter1: at(columns.parameter1),
    parameter2: at(columns.parameter2),
    parameter3: at(columns.parameter3),
    parameter4: at(columns.parameter4),
    parameter5: at(columns.parameter5),
    parameter6: at(columns.parameter6),
  };
}

const levels = range(1, 10);
const often = [300, 350, 420, 450, 480, 500, 520, 550, 650, 700];

const ofGuns: ByLevel[] = [
  { probability: levels.map((level) => 100 + 5 * level), parameter1: 1000 },
  { probability: often, parameter1: 1, parameter2: 7000 },
  { probability: often, parameter1: 1, parameter3: 5000 },
  {},
];

const ofRelations: ByLevel[] = [
  {
    probability: [150, 180, 210, 220, 240, 270, 290, 300, 320, 350],
    parameter1: [0, 0, 0, 1000, 1500, 2000, 2800, 3100, 3600, 4000],
  },
  {
    probability: often,
    parameter1: [0, 0, 0, 0, 0, 0, 1, 1, 1, 2],
    parameter2: [200, 200, 200, 200, 200, 500, 800, 1000, 1200, 1500],
  },
  {
    probability: often,
    parameter1: [1, 1, 1, 1, 1, 1, 2, 2, 2, 2],
    parameter3: [200, 200, 200, 200, 500, 700, 800, 900, 1200, 2000],
  },
  { parameter1: [100, 200, 500, 700, 1000, 1400, 1900, 2500, 3200, 4000] },
];

/** The levels at which each type's short description changes. */
const bands = [
  [1, 4],
  [1, 4],
  [1, 4, 7],
  [1, 5, 8],
];

export const ArmsSkillcfg: Record<number, ArmsSkillRow> = byId(
  range(1, 4).flatMap((type) => levels.flatMap((level) => [ofGun(type, level), ofRelation(type, level)])),
);

function ofGun(type: number, level: number): ArmsSkillRow {
  return {
    id: skillId(1, type, level),
    type,
    skill_level: 0,
    skill_name: 2310100 + (type > 2 ? Math.min(level, 8) : level),
    ...numbersAt(level, ofGuns[type - 1]),
  };
}

function ofRelation(type: number, level: number): ArmsSkillRow {
  return {
    id: skillId(2, type, level),
    type,
    skill_level: level,
    skill_name: 2310000 + 100 * type + level,
    describe: 2320000 + 100 * type + level,
    describe1: 2420000 + 100 * type + bands[type - 1].filter((first) => first <= level).length,
    ...numbersAt(level, ofRelations[type - 1]),
  };
}
