/** The levels of each kind of training: the value that completes one, and what it brings. */
import { byId, range } from './rows';

const nothing = {
  /** Milliseconds off a change of weapons, and off a reload. */
  changing_speed: 0,
  reload_speed: 0,
  /** Added to the speed in the field, and milliseconds off a change of lanes. */
  speed: 0,
  tunnel_speed: 0,
  /** The others are hundredths of a per cent. */
  hurt: 0,
  clip_capacity: 0,
  /** Damage at the wrong distance. */
  incorrectshot: 0,
  cooling: 0,
  overheat: 0,
};

export type TrainingBonus = keyof typeof nothing;

export interface TrainingLevelRow extends Record<TrainingBonus, number> {
  /** The type, and the level with two digits. */
  id: number;
  level: number;
  /** Counted over all levels. */
  exp: number;
}

type Level = Omit<TrainingLevelRow, 'id'>;
type Bonuses = (level: number) => Partial<Level>;

/** Four levels, each longer than the one before. */
const short = (first: number, bonuses: Bonuses): Level[] =>
  range(1, 4).map((level) => ({
    ...nothing,
    ...bonuses(level),
    level,
    exp: (first * level * (level + 1)) / 2,
  }));

/** Fifty equal levels. */
const long = (bonus: TrainingBonus, step: number): Level[] =>
  range(1, 50).map((level) => ({ ...nothing, [bonus]: step * level, level, exp: 100 * level }));

const kinds = [
  short(100, (level) => ({ changing_speed: 200 * level })),
  short(100, (level) => ({ reload_speed: 200 * level })),
  short(150, (level) => ({ speed: [8, 13, 20, 30][level - 1], tunnel_speed: 200 * level })),
  long('hurt', 80),
  long('clip_capacity', 120),
  long('incorrectshot', 40),
  long('cooling', 96),
  long('overheat', 104),
];

export const Traininglvcfg: Record<number, TrainingLevelRow> = byId(
  kinds.flatMap((levels, kind) => levels.map((row) => ({ id: 100 * (kind + 1) + row.level, ...row }))),
);

/** All levels of a type, the first first. */
export function trainingLevels(type: number): TrainingLevelRow[] {
  return (kinds[type - 1] ?? []).map(({ level }) => Traininglvcfg[100 * type + level]);
}
