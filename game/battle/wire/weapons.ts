/** What a player carries: the server's numbers, joined with what the tables know. */
import { armscfg } from '../../config/armscfg';
import { armslevelcfg } from '../../config/armslevelcfg';
import { levelKey } from '../../config/rows';
import { gameLog } from '../../Manager/core/log';
import type { PBF_PVE_GROUP_WEAPON } from '../../proto/MessagePveGroup_pb';
import type { PBF_PVP_WEAPON } from '../../proto/MessagePvp_pb';
import type { Weapon, WeaponRows } from '../records';

/**
 * Suit and Type are optional, because not every schema's weapon has them.
 */
export type WireWeapon = PBF_PVE_GROUP_WEAPON & Partial<Pick<PBF_PVP_WEAPON, 'Suit' | 'Type'>>;

/**
 * To return undefined is to have the weapon left out of the list.
 */
export type FindWeapon = (weapon: WireWeapon) => WeaponRows | undefined;

/** For the arms that a player brings from home. */
export const ownArm: FindWeapon = ({ Tid, Lv }) => {
  // Both rows are needed: a known weapon of an unknown level is not found either. The type comes
  // from the table, not from the message.
  const message = armscfg[Tid];
  const info = armslevelcfg[levelKey(Tid, Lv)];
  return message && info && { type: message.type, info, message };
};

/** A weapon that no table knows has neither sound nor picture, and is left out. */
export function readWeapons(weapons: readonly WireWeapon[], find: FindWeapon): Weapon[] {
  // An empty array adds nothing, so an unknown weapon costs only itself and a line in the log.
  const known = weapons.flatMap((one) => {
    const rows = find(one);
    if (!rows) gameLog(`There is no weapon ${one.Tid} of level ${one.Lv}`);
    return rows ? [{ ...rows, ...values(one) }] : [];
  });
  // The message's own order is lost here: 15001 before 11005 comes out as 11005, 15001. The array
  // is a new one, so the message isn't touched.
  return known.sort((one, other) => one.tid - other.tid);
}

function values(one: WireWeapon): Omit<Weapon, keyof WeaponRows> {
  // The suit's share is added once, here: 30 with a suit's 20 gives 50, and without a suit 30
  // stays.
  const withSuit = (name: `Skillparam${1 | 2 | 3 | 4 | 5 | 6}`) => one[name] + (one.Suit?.[name] ?? 0);
  return {
    tid: one.Tid,
    level: one.Lv,
    hurt: one.Hurt,
    distance: one.Distance,
    hurtMin: one.HurtMin,
    hurtMax: one.HurtMax,
    rate: one.Rate,
    clipCapacity: one.ClipCapacity,
    clipLeft: one.ClipLeft,
    cooling: one.Cooling,
    overheat: one.Overheat,
    fireTime: one.FireTime,
    num: one.Num,
    skillId: one.Skillid,
    skillparam1: withSuit('Skillparam1'),
    skillparam2: withSuit('Skillparam2'),
    skillparam3: withSuit('Skillparam3'),
    skillparam4: withSuit('Skillparam4'),
    skillparam5: withSuit('Skillparam5'),
    skillparam6: withSuit('Skillparam6'),
  };
}
