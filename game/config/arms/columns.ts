/** What the players' own arms and those that lie about in hegemony have in common. */
import { skillId } from '../ArmsSkillcfg';

/** An arm that does nothing and is silent; a row says what differs. */
export const blankArm = {
  hurt: 0,
  /** Nothing reads it. */
  hurt_type: 0,
  /** The distances between which a shot hits well, and how far it reaches. */
  hurt_min: 0,
  hurt_max: 0,
  distance: 0,
  /** Milliseconds between two shots. */
  rate: 0,
  clip_capacity: 0,
  /** Shots in a row until the gun is too hot, and the milliseconds until it has cooled down. */
  overheat: 0,
  cooling: 0,
  hp: 0,

  /** What it can do beyond shooting: a key of `ArmsSkillcfg`, that skill's sound, and its name. */
  characteristicid: 0,
  characteristicid_sound: 0,
  characteristicnameid: 2110016,

  /** Its use, its reload, and taking it in hand: each as its owner hears it, then as the others do. */
  remote_sound: 0,
  remote_other_sound: 0,
  change_clip_sound: 0,
  change_clip_sound1: 0,
  replace_firearms_sound: 0,
  replace_firearms_sound1: 0,
  /** It rattles in the hands of another player who stands still. */
  Standby_sound: 0,
  /** It refuses: nothing is left in it, or it is too hot. */
  clip_null_sound: 0,
  overheat_null_sound: 0,
  /** A shot at the wrong distance. */
  not_null_sound: 0,
  /** The blast of a throwable. */
  role_sound: 0,
};

export type ArmColumns = typeof blankArm;

/** In these all guns sound alike. */
export const handlingSounds = {
  replace_firearms_sound: 180000,
  replace_firearms_sound1: 100003,
  Standby_sound: 182001,
  clip_null_sound: 180032,
  overheat_null_sound: 100011,
  not_null_sound: 100002,
};

/** The columns of a gun's skill: 1 deadly, 2 piercing, 3 scattering, 0 none. */
export function gunSkill(type: number, level: number): Partial<ArmColumns> {
  if (type === 0) return {};
  return {
    characteristicid: skillId(1, type, level),
    characteristicid_sound: 100011 + type,
    characteristicnameid: 2110012 + type,
  };
}
