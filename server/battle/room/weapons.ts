/** What fighters carry: their own arms, or those of hegemony. */
import { armscfg } from '../../../game/config/armscfg';
import { type ArmsLevelRow, armslevelcfg } from '../../../game/config/armslevelcfg';
import { PvpArmscfg } from '../../../game/config/PvpArmscfg';
import { levelKey } from '../../../game/config/rows';
import { PBF_PVP_WEAPON } from '../../../game/proto/MessagePvp_pb';
import type { Account } from '../../accounts/account';
import { isGun, Slot } from '../../accounts/loadout';
import { type Knack, noKnack, outfitOf, Skill, skillOfGun } from '../outfit';
import type { BattleType } from '../running';
import { balance } from './balance';

type Values = Pick<
  ArmsLevelRow,
  'hurt' | 'hurt_min' | 'hurt_max' | 'distance' | 'rate' | 'clip_capacity' | 'overheat' | 'cooling' | 'hp'
> &
  Partial<Pick<ArmsLevelRow, 'use_time' | 'throw_distance'>> & { characteristicid: number };

export interface Weapon {
  id: number;
  level: number;
  slot: number;
  /** Found on the field of hegemony. */
  isBorrowed: boolean;
  values: Values;
  knack: Knack;
  /** Rounds in the clip, or units of what is used up. */
  left: number;
  /** When a unit was last used, by the battle's clock. */
  usedAt: number;
}

export const skillOf = ({ values }: Weapon) => skillOfGun(values.characteristicid);

/** An arm as it is at a level, with its clip full. */
export function arm(id: number, level: number, values: Values = armslevelcfg[levelKey(id, level)]): Weapon {
  return {
    id,
    level,
    slot: armscfg[id].type,
    isBorrowed: false,
    values,
    knack: noKnack,
    left: values.clip_capacity,
    usedAt: 0,
  };
}

export function borrowed(id: number): Weapon {
  const values = PvpArmscfg[id];
  return { ...arm(id, 1, values), slot: Math.min(values.type, Slot.armour), isBorrowed: true };
}

export function wornBy(account: Account, battle: BattleType): Weapon[] {
  return outfitOf(account, battle).map(({ id, level, slot, count, figures, knack }) => ({
    ...arm(id, level, figures),
    knack,
    ...(slot > Slot.armour && { left: count }),
  }));
}

/** The client divides ranges, times and counts by the factor that comes with their bearer. */
export function weaponRecord(weapon: Weapon, factor: number): PBF_PVP_WEAPON {
  const { id, level, slot, isBorrowed, values, left, usedAt } = weapon;
  return PBF_PVP_WEAPON.create({
    Tid: id,
    Lv: level,
    // From 20 on the client looks it up among the player's own arms.
    Type: isBorrowed ? PvpArmscfg[id].type : 20 + slot,
    Hurt: values.hurt,
    Distance: values.distance,
    HurtMin: values.hurt_min * factor,
    HurtMax: values.hurt_max * factor,
    Rate: values.rate * factor,
    ClipCapacity: values.clip_capacity,
    Cooling: values.cooling * factor,
    Overheat: values.overheat * factor,
    ...(isGun(weapon) ? { ClipLeft: left * factor } : { Num: left * factor, FireTime: usedAt }),
    Skillid: isGun(weapon) ? skillOf(weapon) : Skill.none,
    Skillparam1: balance.skills.pierced,
    Skillparam2: balance.skills.spread,
  });
}
