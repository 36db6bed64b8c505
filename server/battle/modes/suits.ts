/** The weapons of hegemony: found, swapped and lost on the field, and stronger in certain fours. */
import { basicArms } from '../../../game/config/armscfg';
import { PvpArmscfg } from '../../../game/config/PvpArmscfg';
import { PvpArmsSuitcfg } from '../../../game/config/PvpArmsSuitcfg';
import { PvpArmsSuitparametercfg } from '../../../game/config/PvpArmsSuitparametercfg';
import { isGun, Slot } from '../../accounts/loadout';
import type { Goods } from '../../goods/goods';
import { type Fighter, fighterRecord, type Loot } from '../room/actors';
import type { Field } from '../room/Field';
import { borrowed, type Weapon } from '../room/weapons';
import type { Entry } from '../room/wire';

/** The kind of loot that is a weapon. */
const weaponKind = 101;
/** So many times the damage with any suit but that of the basic weapons. */
const suitBonus = 1.2;

export const findable = Object.values(PvpArmscfg)
  .map(({ id }) => id)
  .filter((id) => !basicArms.includes(id));

export const asLoot = (id: number): Goods[] => [{ type: weaponKind, id, count: 1 }];

/** The suit's first level; 0 for none. Where two suits have the same weapons, the first counts. */
export function suitOf(weapons: Weapon[]): number {
  const suit = Object.values(PvpArmsSuitcfg).find(({ demand_id }) =>
    demand_id.every((id) => weapons.some((weapon) => weapon.id === id)),
  );
  return (suit && PvpArmsSuitparametercfg[suit.id * 100 + 1]?.id) ?? 0;
}

export const basicSuit = suitOf(basicArms.map(borrowed));

/** As a computer player judges it, who shoots at one pace with every gun. */
export function isBetter({ weapons }: Fighter, { goods: [{ id }] }: Loot): boolean {
  const found = borrowed(id);
  const worth = ({ values }: Weapon) => values.hurt + values.hp;
  return weapons.some((held) => held.slot === found.slot && worth(held) < worth(found));
}

export function takeWeapon(field: Field, fighter: Fighter, loot: Loot): Entry<'Picks'> {
  const old = swap(field, fighter, loot.goods[0].id);
  const { Weapons, WeaponId, Hp, HpMax, SuitId } = fighterRecord(fighter, field.factor);
  return { WeaponIdLast: old.id, Weapons, WieldWeaponId: WeaponId, Hp, HpMax, SuitId };
}

/** A death costs a gun that he has found. Never the armour: a client wouldn't learn of its lesser health. */
export function loseWeapon(field: Field, fighter: Fighter): Entry<'Revives'> {
  const found = fighter.weapons.find((weapon) => isGun(weapon) && !basicArms.includes(weapon.id));
  return found ? { DropWeaponId: swap(field, fighter, basicArms[found.slot - 1]).id } : {};
}

/** Answers the weapon that he has given up, which then lies at his feet unless everybody has it. */
function swap(field: Field, fighter: Fighter, id: number): Weapon {
  const taken = borrowed(id);
  const place = fighter.weapons.findIndex(({ slot }) => slot === taken.slot);
  const [old] = fighter.weapons.splice(place, 1, taken);
  if (fighter.wielded === old) fighter.wielded = taken;
  if (taken.slot === Slot.armour) {
    // In proportion, or swapping two vests back and forth would heal.
    fighter.hp = Math.max(1, Math.round((fighter.hp * taken.values.hp) / fighter.hpMax));
    fighter.hpMax = taken.values.hp;
  }
  const bonus = (suit: number) => (suit === 0 || suit === basicSuit ? 1 : suitBonus);
  const suit = suitOf(fighter.weapons);
  fighter.strength *= bonus(suit) / bonus(fighter.suit);
  fighter.suit = suit;
  if (!basicArms.includes(old.id)) field.drop(asLoot(old.id), fighter, fighter);
  return old;
}
