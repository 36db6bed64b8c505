/** Who is still in a battle for hegemony, and how often the player has killed with each weapon. */
import type { Death, Kill } from '../battle/records';
import { PvpArmscfg } from '../config/PvpArmscfg';
import { getStringByTag } from '../texts/stringGet';

export const kills = {
  /** Players left; the start message tells how many there are. */
  BWBattlePlayerNum: 0,
  /** By weapon, as the server counts. */
  playerKillNumber: {} as Record<number, number>,

  /** One player has defeated another. If that one is out for good, this says how many are left. */
  countOut({ ReviveNum }: Death): string {
    if (ReviveNum > 0) return '';
    kills.BWBattlePlayerNum -= 1;
    return `,${getStringByTag(2600039, { num1: kills.BWBattlePlayerNum })}`;
  },

  countKill(kill: Kill): number {
    kills.playerKillNumber[kill.weaponId] = kill.weaponKillNum;
    return kills.checkPlayWeaponkillSound(kill);
  },

  /** Some weapons mark every so many kills with a sound of their own; 0 is none. */
  checkPlayWeaponkillSound({ weaponId }: Pick<Kill, 'weaponId'>): number {
    const weapon = PvpArmscfg[weaponId];
    return weapon && kills.playerKillNumber[weaponId] % weapon.kill_number === 0 ? weapon.kill_sound : 0;
  },
};
