/** What each arm does at each of its levels, what the next level costs, and how the arm sounds. */
import { type ArmColumns, blankArm, gunSkill, handlingSounds } from './arms/columns';
import { armscfg } from './armscfg';
import { bandOf, Range } from './ranges';
import { byId, levelRows, triples } from './rows';

export interface ArmsLevelRow extends ArmColumns {
  id: number;
  level: number;
  name: number;
  firepower: number;
  /** Milliseconds between two uses of a throwable or medical kit. */
  use_time: number;
  throw_distance: number;
  /** The price of the next level; the last one has amounts of 0. */
  types: number[];
  ids: number[];
  counts: number[];
}

const top = 10;
const materials = [50, 80, 140, 230, 400, 740, 1480, 3160, 7280, 0];
const gold = [5000, 10000, 20000, 50000, 100000, 250000, 400000, 550000, 700000, 0];

const price = (material: number, level: number) =>
  triples(`2:${material}x${materials[level - 1]} 1:3x${gold[level - 1]}`);

const nothing = { ...blankArm, hurt_type: 1, firepower: 0, use_time: 0, throw_distance: 0 };

/** Long, medium and short guns: how far they reach, and how much more they hurt the nearer they must be. */
const classes = [
  { strength: 1, ...bandOf(Range.long) },
  { strength: 1.2, ...bandOf(Range.medium) },
  { strength: 1.4, ...bandOf(Range.short) },
];
/** The first, second and third arm of each class. */
const places = [
  { points: 70, firepower: 400, clip_capacity: 48 },
  { points: 100, firepower: 1200, clip_capacity: 48 },
  { points: 120, firepower: 1200, clip_capacity: 25 },
];
/** The type of skill of the guns that have one. */
const skills: Record<number, number> = { 11002: 1, 11003: 2, 12002: 2, 12003: 3, 13002: 1, 13003: 3 };

function guns(): ArmsLevelRow[] {
  return classes.flatMap(({ strength, ...reach }, kind) =>
    places.flatMap(({ points, firepower, clip_capacity }, place) => {
      const arm = 11001 + kind * 1000 + place;
      return levelRows(arm, top, (level) => ({
        ...nothing,
        ...reach,
        name: armscfg[arm].name,
        hurt: Math.round(points * strength) * level,
        rate: 150,
        clip_capacity,
        overheat: 10,
        cooling: 16000,
        firepower: firepower * level,
        ...gunSkill(skills[arm] ?? 0, level),
        ...price(201001 + kind * 1000 + place, level),
        ...gunSounds(kind, place, level),
      }));
    }),
  );
}

/** The first gun of a class always sounds the same; the others change their shot at every other level. */
function gunSounds(kind: number, place: number, level: number): Partial<ArmsLevelRow> {
  const shot = 12 * kind + 6 * (place - 1) + Math.floor(level / 2);
  const ownReload = [180005, 180007, 180009][kind] + place - 1;
  return {
    remote_sound: place === 0 ? 121007 + kind : 110001 + shot,
    remote_other_sound: place === 0 ? 191001 + kind : 190001 + shot,
    change_clip_sound: place === 0 ? 180004 : ownReload,
    change_clip_sound1: place === 0 ? 100007 : 170000 + kind * 1000 + place,
    ...handlingSounds,
  };
}

function armour(): ArmsLevelRow[] {
  return places.flatMap(({ points, firepower }, place) =>
    levelRows(14001 + place, top, (level) => ({
      ...nothing,
      name: armscfg[14001 + place].name,
      hp: points * level,
      firepower: firepower * level,
      ...price(204001 + place, level),
    })),
  );
}

/** Throwables and medical kits are used up; they have one level. */
function supply(arm: number, values: Partial<ArmsLevelRow>): ArmsLevelRow[] {
  return levelRows(arm, 1, () => ({
    ...nothing,
    name: armscfg[arm].name,
    clip_null_sound: 130000,
    ...triples('1:3x0'),
    ...values,
  }));
}

export const armslevelcfg: Record<number, ArmsLevelRow> = byId([
  ...guns(),
  ...armour(),
  ...supply(15001, {
    hurt: 1000,
    distance: 200,
    throw_distance: 150,
    use_time: 60000,
    remote_sound: 181001,
    remote_other_sound: 130001,
    role_sound: 130002,
  }),
  ...supply(15002, {
    hurt: 2000,
    distance: 200,
    throw_distance: 200,
    use_time: 150000,
    remote_sound: 181002,
    remote_other_sound: 130003,
    role_sound: 130004,
  }),
  // Its blast is the landing, heard when the walk that it leads ends early.
  ...supply(15003, { use_time: 10000, remote_sound: 130010, remote_other_sound: 130010, role_sound: 130011 }),
  ...supply(16001, { use_time: 90000, remote_sound: 181003, remote_other_sound: 130005 }),
  ...supply(16002, { use_time: 200000, remote_sound: 181004, remote_other_sound: 130007 }),
]);
