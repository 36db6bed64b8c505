/** The enemies of the Lone Hero. An id is 1, then a group and the kind with three digits each. */
import { byId, listedNumbers, range } from './rows';

export interface UnitRow {
  id: number;
  name: number;
  /** Its kind, which is also the figure that shows it. */
  monster_Type: number;
  /** Nothing reads it. */
  icon: string;
  /** The size of its picture, in per cent. */
  amplify: number;
  foot_sound: number;
  /** One of its members falls. */
  dead_sound: number;
  /** It is hit. */
  Affected_sound: number;
  /** Its attack, where it stands. */
  attack_sound1: number;
  /** Its attack, as the player gets it. */
  attack_hit_sound: number;
  birth_sound: number;
  skill_sound: number;
  /** Milliseconds that its jump into another lane takes. */
  skill_time: number;
  /** Its blow at the player's line sounds by how much of the group is left, in hundredths of a per cent. */
  remaining_percentage: number[];
  percentage_sound: number[];
}

/** A line a kind, in the order of the columns above from `amplify` on. */
const kinds = listedNumbers(`
100 300001 300002 300041 0 0 0 0 0
120 300003 300004 300041 0 0 0 300033 250
120 0 300005 300042 330002 331002 0 0 0
110 300006 300007 300041 0 0 0 300008 250
150 300009 300010 300042 330013 331013 0 0 0
135 300011 300012 300041 300013 200017 400002 0 0
`);

const boss = 6;
/** The bosses of groups 3 to 8 have steps and falls of their own, two groups alike. */
const bossSounds: Record<number, Partial<UnitRow>> = {
  2: { foot_sound: 300014, dead_sound: 300015 },
  3: { foot_sound: 0, dead_sound: 300021 },
  4: { foot_sound: 300017, dead_sound: 300018 },
};

export const PveUnitcfg: Record<number, UnitRow> = byId(
  range(1, 13).flatMap((group) => range(1, group < 13 ? boss : 3).map((kind) => unit(group, kind))),
);

/** The ids go on beyond the table by its rule: an enemy without a row would attack unheard. */
export function unitOf(id: number): UnitRow | undefined {
  const [group, kind] = [Math.floor((id - 1000000) / 1000), id % 1000];
  return PveUnitcfg[id] ?? (group > 0 && kinds[kind - 1] ? unit(group, kind) : undefined);
}

function unit(group: number, kind: number): UnitRow {
  const [amplify, foot_sound, dead_sound, Affected_sound, attack_sound1, attack_hit_sound, ...rest] =
    kinds[kind - 1];
  const [birth_sound, skill_sound, skill_time] = rest;
  return {
    id: 1000000 + group * 1000 + kind,
    name: 8001000 + kind,
    monster_Type: kind,
    icon: `monster_${kind}`,
    amplify,
    foot_sound,
    dead_sound,
    Affected_sound,
    attack_sound1,
    attack_hit_sound,
    birth_sound,
    skill_sound,
    skill_time,
    remaining_percentage: [0, 3000, 6000],
    percentage_sound: [200029, 200028, 200027],
    ...(kind === boss && bossSounds[Math.ceil(group / 2)]),
  };
}
