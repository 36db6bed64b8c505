/** Hegemony is fought with guns and armour of its own; only throwables and medical kits come from home. */
import { type FindWeapon, ownArm } from '../battle/wire/weapons';
import { PvpArmscfg } from '../config/PvpArmscfg';

/** The server numbers the kinds of what a player has brought from here on. */
const firstOwnType = 20;

export const hegemonyArm: FindWeapon = (weapon) => {
  const type = weapon.Type ?? 0;
  const found = PvpArmscfg[weapon.Tid];
  const rows = type < firstOwnType ? found && { info: found, message: found } : ownArm(weapon);
  return rows && { ...rows, type };
};
