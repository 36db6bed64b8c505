/** The monsters of survival, world boss and tower, in four groups of rising difficulty. */
import {
  bossIcon,
  cannon,
  cannonBoss,
  fights,
  type MonsterRow,
  monsterId,
  ninja,
  ordinaryMonsters,
  pace,
  soldier,
  tank,
  tankBoss,
} from './field/monsters';
import { byId, range } from './rows';

export type { MonsterRow };

/**
 * The union type that `summoners` returns lets a row leave `skillid` out. The table at the end
 * fills the gap, so a reader of it finds an array in every row.
 */
interface SkilledMonsterRow extends MonsterRow {
  /** A single 0 when it has none. */
  skillid: number[];
}

/** The first group has no boss, and the last no siege gun. */
function strongOnes(group: number): MonsterRow[] {
  // Names count up with the group: the juggernaut of group 2 is 8601101 + 2 = 8601103.
  const is = (kind: number, name: number) => ({ id: monsterId(group, kind), name: name + group });
  // Spread last into the juggernaut and the siege gun, so its type and speed win over those of
  // their figures. The speeds run 16, 20, 24, 28 for groups 0 to 3.
  const strong = { type: 3, speed: 16 + 4 * group };
  const boss = { ...tankBoss, ...is(101, 8600801), ...fights(190, [1000, 1500], [100, 350]) };
  const juggernaut = { ...tankBoss, ...is(106, 8601101), ...fights(55, [750, 1250], [10, 260]) };
  const siegeGun = { ...cannonBoss, ...is(107, 8601201), ...fights(210, [750, 1250]) };
  return [
    ...(group > 0 ? [{ ...boss, icon: tank.icon, speed: pace[group], foot_music: 300023 }] : []),
    { ...juggernaut, ...strong, amplify: 160, foot_music: 300037 },
    ...(group < 3 ? [{ ...siegeGun, ...strong }] : []),
  ];
}

/** The two world bosses, each followed by what it summons. */
function summoners(group: number): (MonsterRow | SkilledMonsterRow)[] {
  // Unlike in `strongOnes`, the name does not move with the group: a boss is called the same in
  // all three.
  const is = (kind: number, name: number) => ({ id: monsterId(group, kind), name, icon: bossIcon });
  // Speeds exist for groups 0 to 2 only; a further group needs a fourth number here, or its speed
  // is undefined.
  const giant = { amplify: 180, field: 275, speed: [18, 22, 24][group] };
  // The number tells the two helpers apart: 1 for the one listed after the first boss, 2 for the
  // one after the second.
  const summon = (summoned_type: number) => ({ type: 4, bt_distance: 0, summoned_type });
  return [
    {
      ...ninja,
      ...is(108, 8500055),
      ...giant,
      ...fights(200, [1000, 2000], [100, 350]),
      shooting_sound: 380001,
      Affected_sound: 380003,
      die_music: 380005,
      foot_music: 380006,
      non_combat_music: 380007,
      pant_music: 380007,
      type: 2,
      bt_distance: 500,
      skillid: [20001 + 10 * group],
    },
    {
      ...ninja,
      ...is(109, 8500058),
      ...giant,
      ...summon(1),
      ...fights(200, [1000, 2000]),
      shooting_sound: 380008,
      Affected_sound: 380009,
      die_music: 380011,
      foot_music: 380006,
      non_combat_music: 0,
      pant_music: 0,
      field: group === 0 ? 325 : 275,
    },
    {
      ...soldier,
      ...is(110, 8500056),
      ...giant,
      ...fights(135, [1000, 2000], [100, 350]),
      shooting_sound: 380012,
      Affected_sound: 380014,
      die_music: 380016,
      foot_music: 380017,
      non_combat_music: 380018,
      pant_music: 380018,
      type: 2,
      skillid: [20002 + 10 * group],
    },
    {
      ...cannon,
      ...is(111, 8500057),
      ...summon(2),
      ...fights(135, [999999, 999999]),
      shooting_sound: 300036,
      Affected_sound: 380020,
      die_music: 380022,
      foot_music: 0,
      non_combat_music: 380019,
      pant_music: 380019,
      amplify: 100,
      field: 0,
      speed: 0,
    },
  ];
}

/**
 * The default stands before `...row`, so a boss keeps its own skill: in group 1 the first has
 * 20001 + 10 = 20011, a key of `PvepSkillcfg`. Turned round, the 0 would wipe out every skill.
 */
export const PvepMonstercfg: Record<number, SkilledMonsterRow> = byId(
  [
    ...range(0, 3).flatMap(ordinaryMonsters),
    ...range(0, 3).flatMap(strongOnes),
    ...range(0, 2).flatMap(summoners),
  ].map((row) => ({ skillid: [0], ...row })),
);
