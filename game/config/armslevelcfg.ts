/** What each arm does at each of its levels, what the next level costs, and how the arm sounds. */
import { armscfg } from './armscfg';
import { bandOf, Range } from './ranges';
import { byId, levelKey, levelRows, triples } from './rows';

export interface ArmsLevelRow {
  id: number;
  level: number;
  name: number;
  hurt: number;
  /** Milliseconds between two shots. */
  rate: number;
  clip_capacity: number;
  /** Shots in a row until the gun is too hot, and the milliseconds until it has cooled down. */
  overheat: number;
  cooling: number;
  hp: number;
  /** The distances between which a shot hits well. */
  hurt_min: number;
  hurt_max: number;
  distance: number;
  hurt_type: number;
  firepower: number;
  characteristicnameid: number;
  characteristicid: number;
  characteristicid_sound: number;
  /** Milliseconds between two uses of a throwable or medical kit. */
  use_time: number;
  throw_distance: number;
  /** The price of the next level; the last one has amounts of 0. */
  types: number[];
  ids: number[];
  counts: number[];
  remote_sound: number;
  remote_other_sound: number;
  clip_null_sound: number;
  overheat_null_sound: number;
  change_clip_sound: number;
  change_clip_sound1: number;
  replace_firearms_sound: number;
  replace_firearms_sound1: number;
  Standby_sound: number;
  role_sound: number;
  not_null_sound: number;
}

const top = 10;
const materials = [50, 80, 140, 230, 400, 740, 1480, 3160, 7280, 0];
const gold = [5000, 10000, 20000, 50000, 100000, 250000, 400000, 550000, 700000, 0];

const price = (material: number, level: number) =>
  triples(`2:${material}x${materials[level - 1]} 1:3x${gold[level - 1]}`, 'types', 'ids', 'counts');

const nothing = {
  hurt: 0,
  rate: 0,
  clip_capacity: 0,
  overheat: 0,
  cooling: 0,
  hp: 0,
  hurt_min: 0,
  hurt_max: 0,
  distance: 0,
  hurt_type: 1,
  firepower: 0,
  characteristicnameid: 2110016,
  characteristicid: 0,
  characteristicid_sound: 0,
  use_time: 0,
  throw_distance: 0,
  remote_sound: 0,
  remote_other_sound: 0,
  clip_null_sound: 0,
  overheat_null_sound: 0,
  change_clip_sound: 0,
  change_clip_sound1: 0,
  replace_firearms_sound: 0,
  replace_firearms_sound1: 0,
  Standby_sound: 0,
  role_sound: 0,
  not_null_sound: 0,
};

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
/** What a gun can do beyond shooting: its skill, the skill's sound and name. */
const features: Record<number, [skill: number, sound: number, name: number]> = {
  11002: [1001, 100012, 2110013],
  11003: [1101, 100013, 2110014],
  12002: [1101, 100013, 2110014],
  12003: [1201, 100014, 2110015],
  13002: [1001, 100012, 2110013],
  13003: [1201, 100014, 2110015],
};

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
        ...feature(arm, level),
        ...price(201001 + kind * 1000 + place, level),
        ...gunSounds(kind, place, level),
      }));
    }),
  );
}

function feature(arm: number, level: number): Partial<ArmsLevelRow> {
  if (!features[arm]) return {};
  const [skill, characteristicid_sound, characteristicnameid] = features[arm];
  return { characteristicid: levelKey(skill, level), characteristicid_sound, characteristicnameid };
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
    replace_firearms_sound: 180000,
    replace_firearms_sound1: 100003,
    Standby_sound: 182001,
    clip_null_sound: 180032,
    overheat_null_sound: 100011,
    not_null_sound: 100002,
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
    ...triples('1:3x0', 'types', 'ids', 'counts'),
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
