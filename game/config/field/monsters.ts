/** What the three tables of monsters have in common. Distances are map pixels, times milliseconds. */

export interface MonsterRow {
  id: number;
  name: number;
  /** 1 ordinary, 2 a boss, who is announced, 3 a strong one, 4 a summon. */
  type: number;
  /** Which of the five figures shows it, and how large in per cent. */
  monster_Type: number;
  amplify: number;
  /** A player nearer than this wakes it, and his client moves it. */
  bt_distance: number;
  /** How far it sees. */
  field: number;
  att_distance: number;
  /** Bounds of the pause after an attack. */
  firing_ratemin: number;
  firing_ratemax: number;
  speed: number;
  turn_speed: number;
  /** Bounds of the length of an idle walk; a single 0 when it only turns. */
  patrol: number[];
  /** Bounds of the pause between two idle moves. */
  stall_time: number[];
  /** 0 no summon; 1 trades places with its summoner; 2 appears beside the player. */
  summoned_type: number;
  shooting_sound: number;
  /** It is hit. */
  Affected_sound: number;
  die_music: number;
  foot_music: number;
  /** While it waits: its call, and its breath. */
  non_combat_music: number;
  pant_music: number;
  // Nothing reads these.
  icon: string;
  monologue_A: number;
  monologue_B: number;
}

type MonsterSounds = Pick<
  MonsterRow,
  'shooting_sound' | 'Affected_sound' | 'die_music' | 'foot_music' | 'pant_music' | 'non_combat_music'
>;
type Kind = Omit<MonsterRow, 'id' | 'name' | 'speed'>;

const usual = {
  type: 1,
  bt_distance: 300,
  field: 200,
  turn_speed: 80,
  stall_time: [2000, 4000],
  summoned_type: 0,
  monologue_A: 0,
  monologue_B: 0,
};

/** The five figures, each with the sounds by which it is known. */
export const soldier = figure(1, 100, {
  shooting_sound: 300013,
  Affected_sound: 300041,
  die_music: 340001,
  foot_music: 300001,
  pant_music: 320001,
  non_combat_music: 320002,
});
export const rider = figure(2, 105, {
  shooting_sound: 300016,
  Affected_sound: 300041,
  die_music: 340002,
  foot_music: 300003,
  pant_music: 320003,
  non_combat_music: 320004,
});
export const cannon = figure(3, 105, {
  shooting_sound: 300035,
  Affected_sound: 300042,
  die_music: 340003,
  foot_music: 0,
  pant_music: 320005,
  non_combat_music: 320006,
});
export const ninja = figure(4, 105, {
  shooting_sound: 300019,
  Affected_sound: 300041,
  die_music: 340004,
  foot_music: 300006,
  pant_music: 320007,
  non_combat_music: 320008,
});
export const tank = figure(5, 120, {
  shooting_sound: 300025,
  Affected_sound: 300042,
  die_music: 340005,
  foot_music: 300009,
  pant_music: 320009,
  non_combat_music: 320010,
});

function figure(monster_Type: number, amplify: number, sounds: MonsterSounds) {
  return { ...usual, monster_Type, icon: `monster_${monster_Type}`, amplify, ...sounds };
}

/** How a kind fights: from how far, with what pauses, and how far it roams meanwhile. */
export function fights(att_distance: number, [firing_ratemin, firing_ratemax]: number[], patrol = [0]) {
  return { att_distance, firing_ratemin, firing_ratemax, patrol };
}

export const bossIcon = 'monster_6';
const bossOf = (amplify: number) => ({ type: 2, icon: bossIcon, amplify, stall_time: [1000, 2000] });
export const tankBoss = { ...tank, ...bossOf(150), shooting_sound: 300040, die_music: 340014 };
export const cannonBoss = { ...cannon, ...bossOf(140), shooting_sound: 300036, die_music: 340013 };
export const soldierBoss = { ...soldier, ...bossOf(135), shooting_sound: 300029, die_music: 340011 };

const ordinaryKinds: Kind[] = [
  { ...soldier, ...fights(200, [750, 1250], [50, 300]) },
  { ...rider, ...fights(155, [700, 1200], [100, 350]) },
  { ...ninja, ...fights(50, [800, 1300], [10, 260]) },
  { ...tank, ...fights(160, [1000, 1500], [50, 300]) },
  { ...soldier, ...fights(200, [800, 1300], [100, 350]), shooting_sound: 300028 },
  { ...rider, ...fights(50, [750, 1250], [10, 260]), shooting_sound: 300032 },
  { ...cannon, ...fights(210, [750, 1250]) },
  { ...tank, ...fights(155, [1000, 1500], [50, 300]), shooting_sound: 300039 },
];

/** Kinds come in groups of rising difficulty, counted from 0. */
export const monsterId = (group: number, kind: number) => 10000 + 1000 * group + kind;

/** The speed of those who walk, by group. */
export const pace = [0, 15, 19, 23, 25];

/** Kinds 1 to 8. Those of the first group stand still, so all of them shoot as far as they see. */
export function ordinaryMonsters(group: number): MonsterRow[] {
  return ordinaryKinds.map((kind, place) => ({
    ...kind,
    id: monsterId(group, place + 1),
    name: 8600001 + 100 * place + group,
    speed: kind.foot_music === 0 ? 0 : pace[group],
    ...(group === 0 && { patrol: [0], att_distance: 200 }),
  }));
}
