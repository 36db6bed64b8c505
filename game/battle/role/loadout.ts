/** What the own player carries, in plain numbers: the value factor is taken out here and nowhere else. */
import { gunSlots } from '../../equip/arms';
import { WEAPONTYEP } from '../../equip/equipDataModel';
import type { BattlePlayer, Weapon } from '../records';

export interface Gun extends Weapon {
  /** Its rounds as the server has last told them, factor and all; a change tells them back. */
  clipSum: number;
}

export class Loadout {
  /** By rising id. */
  playerWeaponList: Gun[] = [];
  playerWeaponIndex = 0;
  /** Rounds in the wielded gun. */
  clipNumber = 0;
  /** A grenade, or the item that leads the way. */
  playerExpendable: Weapon | undefined;
  playerHealing: Weapon | undefined;
  /** Also what he has given up: a shot from it may still be on its way back from the server. */
  private readonly everHeld = new Map<number, Weapon>();

  get gun(): Gun | undefined {
    return this.playerWeaponList[this.playerWeaponIndex];
  }

  find(tid: number): Weapon | undefined {
    return this.everHeld.get(tid);
  }

  /** -1 for a gun that he doesn't carry. */
  placeOf(tid: number): number {
    return this.playerWeaponList.findIndex((gun) => gun.tid === tid);
  }

  /** The guns are replaced; an item that the new list doesn't name stays. */
  take({ weaponList, weaponId, changeNum }: BattlePlayer): void {
    this.playerWeaponList = [];
    for (const told of weaponList) {
      const weapon = plain(told, changeNum);
      this.everHeld.set(weapon.tid, weapon);
      if (gunSlots.includes(weapon.type)) this.playerWeaponList.push(weapon);
      else if (weapon.message.type === WEAPONTYEP.THROW) this.playerExpendable = weapon;
      else if (weapon.message.type === WEAPONTYEP.MEDICAL) this.playerHealing = weapon;
    }
    const wielded = this.placeOf(weaponId);
    if (wielded >= 0) this.playerWeaponIndex = wielded;
    else if (!this.gun) this.playerWeaponIndex = 0;
    this.clipNumber = this.gun?.clipLeft ?? 0;
  }
}

function plain(weapon: Weapon, factor: number): Gun {
  const scaled = ['clipLeft', 'hurtMin', 'hurtMax', 'rate', 'overheat', 'cooling', 'num'] as const;
  const copy = { ...weapon, clipSum: weapon.clipLeft };
  for (const value of scaled) copy[value] /= factor;
  return copy;
}
