/** What an arm is, and what follows from its level and its parts. */
import type { ArmsRow } from '../config/armscfg';
import type { ArmsLevelRow } from '../config/armslevelcfg';
import type { ComponentLevelRow } from '../config/componentlevelcfg';

/** The slots, each with its number in the arms table. */
export const WEAPONTYEP = { LONG: 1, MEDIUM: 2, SHORT: 3, ARMOR: 4, THROW: 5, MEDICAL: 6 } as const;

export const gunSlots: readonly number[] = [WEAPONTYEP.LONG, WEAPONTYEP.MEDIUM, WEAPONTYEP.SHORT];

/** The slots whose arms have fire power and levels; the others hold supplies. */
export const fightingSlots = [...gunSlots, WEAPONTYEP.ARMOR];

/** A part that improves an arm. */
export interface ArmComponent {
  id: number;
  level: number;
  componentlevelInfo: ComponentLevelRow | null;
}

/** One of the player's arms. Every message about it replaces the record: whoever keeps one should keep its id. */
export interface Equip {
  id: number;
  /** 1 when it is worn; collector's pieces are worn in a list of their own. */
  isEquip: number;
  level: number;
  /** How many there are: the stock of throwables and medical kits. */
  count: number;
  armsInfo: ArmsRow;
  /** What it does at its level, and what the next one costs. */
  armsLevelInfo: ArmsLevelRow | null;
  componentList: ArmComponent[];
}

/** A level of an arm or of a part. */
export type LevelRow = ArmsLevelRow | ComponentLevelRow;

export interface Stats {
  hp: number;
  hurt: number;
  /** Milliseconds between two shots. */
  rate: number;
  clip: number;
  /** Milliseconds. */
  cooling: number;
  overheat: number;
}

/** Throwables and medical kits. */
export function isUsedUp({ type }: ArmsRow): boolean {
  return type === WEAPONTYEP.THROW || type === WEAPONTYEP.MEDICAL;
}

export function statsOf(row: LevelRow | null): Stats {
  const { hp = 0, hurt = 0, rate = 0, clip_capacity: clip = 0, cooling = 0, overheat = 0 } = row ?? {};
  return { hp, hurt, rate, clip, cooling, overheat };
}

/** An arm together with its parts, which make it fire faster and cool down sooner. */
export function getWeaponData({ armsLevelInfo, componentList }: Equip): Stats {
  return componentList
    .map(({ componentlevelInfo }) => statsOf(componentlevelInfo))
    .reduce(
      (sum, part) => ({
        hp: sum.hp + part.hp,
        hurt: sum.hurt + part.hurt,
        rate: sum.rate - part.rate,
        clip: sum.clip + part.clip,
        cooling: sum.cooling - part.cooling,
        overheat: sum.overheat + part.overheat,
      }),
      statsOf(armsLevelInfo),
    );
}
