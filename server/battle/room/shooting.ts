/** What a fighter does with his weapons, whether a client or the server plays him. */
import { isGun, Slot } from '../../accounts/loadout';
import { Skill, showsKnack } from '../outfit';
import type { Attack, Fighter, Target } from './actors';
import { role } from './actors';
import { balance } from './balance';
import type { Field } from './Field';
import { distance } from './geometry';
import { hit } from './hits';
import { skillOf, type Weapon } from './weapons';
import { aimedAt } from './wire';

/** Reports come late and in bunches, and actors have moved meanwhile: milliseconds and pixels that are let pass. */
const slack = { time: 500, distance: 40 };
/** An attack whose hits haven't been reported by then has missed. */
const reportedWithin = 3000;

export function wield(field: Field, fighter: Fighter, gun: Weapon): void {
  field.tell('Changes', {
    PlayerId: fighter.id,
    WeaponId: gun.id,
    WeaponIdLast: fighter.wielded.id,
    ClipSum: gun.left,
  });
  fighter.wielded = gun;
}

/** The clip is full at once: a late answer would give its rounds to whichever gun the player holds by then. */
export function reload(field: Field, fighter: Fighter, gun: Weapon): void {
  gun.left = gun.values.clip_capacity;
  field.tell('Reloads', { PlayerId: fighter.id, WeaponId: gun.id, ClipSum: gun.left });
}

/** Shoots, throws or uses, and tells everybody; nothing happens when the weapon isn't ready. */
export function attack(
  field: Field,
  fighter: Fighter,
  weapon: Weapon,
  target: Attack['target'],
): Attack | undefined {
  if (weapon.left <= 0 || !fits(weapon, target)) return undefined;
  if (!(isGun(weapon) ? pullTrigger(field, fighter, weapon) : takeOut(field, weapon))) return undefined;
  weapon.left -= 1;

  const skill = typeof target === 'number' ? Skill.none : skillOfShot(field, weapon);
  const told = { PlayerId: fighter.id, WeaponId: weapon.id, Skillid: skill };
  if (typeof target === 'number') field.tell('PmAtts', { ...told, MonsterIdLocked: target });
  else if (target.kind === 'monster') field.tell('PmAtts', { ...told, MonsterIdLocked: target.id });
  else field.tell('Atts', { ...told, PlayerIdLock: target.id });

  const made = { weapon, target, skill, at: field.time, hits: [] };
  fighter.attacks = [...fighter.attacks.filter(({ at }) => field.time - at < reportedWithin), made];
  return made;
}

function skillOfShot({ chance }: Field, weapon: Weapon): number {
  if (showsKnack(weapon.knack, chance)) return weapon.knack.skill;
  return chance.next() < balance.skills.chance ? skillOf(weapon) : Skill.none;
}

function fits(weapon: Weapon, target: Attack['target']): boolean {
  if (target === aimedAt.healing) return weapon.slot === Slot.kit;
  if (target === aimedAt.navigation) return weapon.slot === Slot.throwable;
  return isGun(weapon) || weapon.slot === Slot.throwable;
}

/** Shots may come early for a moment, but not on average. */
function pullTrigger({ clock }: Field, fighter: Fighter, gun: Weapon): boolean {
  if (gun !== fighter.wielded || fighter.nextShotAt > clock + slack.time) return false;
  fighter.nextShotAt = Math.max(fighter.nextShotAt, clock) + gun.values.rate;
  return true;
}

function takeOut({ clock }: Field, item: Weapon): boolean {
  if (clock - item.usedAt < (item.values.use_time ?? 0) - slack.time) return false;
  item.usedAt = clock;
  return true;
}

/** Whether an attack can still have hit this one, as the so-manieth of its targets. */
export function reaches(
  fighter: Fighter,
  { weapon, target: aim, skill, hits }: Attack,
  target: Target,
  index: number,
) {
  if (typeof aim === 'number' || hits.includes(target)) return false;
  const isWithin = (reach: number, from: Target = fighter) =>
    distance(from, target) <= reach + slack.distance;
  if (!isGun(weapon)) return isWithin(weapon.values.throw_distance ?? 0, aim);
  if (index <= 1) return target === aim && isWithin(weapon.values.hurt_max);
  if (skill === Skill.piercing) return hits.length <= balance.skills.pierced && isWithin(role.field);
  return skill === Skill.spreading && isWithin(weapon.values.distance);
}

/** The damage is the server's, whatever a client reports. */
export function land(field: Field, fighter: Fighter, made: Attack, target: Target, index: number): void {
  const { weapon, skill } = made;
  made.hits.push(target);
  if (!field.isFairGame(fighter, target)) return;
  const share =
    shareOf(weapon, distance(fighter, target), index) * (skill === Skill.deadly ? balance.skills.deadly : 1);
  hit(field, fighter, target, {
    weapon,
    damage: weapon.values.hurt * share * fighter.strength,
    skill,
    index,
  });
}

/** A gun hurts less too close, and any but its first target. */
function shareOf(weapon: Weapon, away: number, index: number): number {
  if (!isGun(weapon)) return 1;
  if (index > 1) return balance.glancing;
  return away < weapon.values.hurt_min ? balance.glancing * weapon.knack.offRange : 1;
}

/** A medical kit works when its user's client has confirmed it. */
export function heal(field: Field, fighter: Fighter): void {
  const use = fighter.attacks.find(({ target }) => target === aimedAt.healing);
  if (!use) return;
  fighter.attacks = fighter.attacks.filter((other) => other !== use);
  const { id } = use.weapon;
  fighter.hp = Math.min(fighter.hpMax, fighter.hp + Math.round(fighter.hpMax * balance.healing[id]));
  field.tell('PmUnders', {
    MonsterId: aimedAt.healing,
    PlayerIdAttack: fighter.id,
    WeaponId: id,
    Hp: fighter.hp,
  });
}
