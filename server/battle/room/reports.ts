/** What a client reports is taken as done by its own player, whichever id it names, and only as far as it can be true. */
import { isGun } from '../../accounts/loadout';
import type { Fighter, Target } from './actors';
import type { Field } from './Field';
import { distance } from './geometry';
import { drive } from './monsters';
import { attack, heal, land, reaches, reload, wield } from './shooting';
import type { Weapon } from './weapons';
import { aimedAt, pose, type Report } from './wire';

/** A little more than the client's own limit. */
const armsReach = 160;

/** Answers the throwables and kits that he has used up. */
export function takeReport(field: Field, fighter: Fighter, report: Report): Weapon[] {
  if (fighter.out) return [];
  const { Moves, Rolls, Changes, Reloads, Picks, PmAtts, Atts = [] } = report;
  const deeds = [Moves, Rolls, Changes, Reloads, Picks, PmAtts, Atts];
  if (deeds.some(({ length }) => length > 0)) fighter.actedAt = field.time;
  walk(field, fighter, report);
  confirmHits(field, fighter, report);
  const used = useWeapons(field, fighter, report);
  for (const { ResId } of report.Picks) {
    const loot = field.loot.get(ResId);
    if (loot && !fighter.out && distance(fighter, loot) <= armsReach) field.pick(fighter, loot);
  }
  drive(field, fighter, report);
  if (report.Quits?.length && !fighter.out) field.leave(fighter);
  return used;
}

function walk(field: Field, fighter: Fighter, { Moves, Rolls }: Report): void {
  if (field.time < fighter.heldUntil) return;
  for (const { X, Y, Angle } of Moves) {
    const place = { x: X / 1000, y: Y / 1000 };
    if (field.land.regionAt(place)) field.move(fighter, place, Angle / 1000);
  }
  for (const { RollTo } of Rolls) field.tell('Rolls', { ...pose(fighter), PlayerId: fighter.id, RollTo });
}

/** Shots come first: within one report they were fired before the hands got busy with changing or reloading. */
function useWeapons(
  field: Field,
  fighter: Fighter,
  { PmAtts, Atts = [], Changes, Reloads }: Report,
): Weapon[] {
  const held = (id: number) => fighter.weapons.filter((weapon) => weapon.id === id);
  const aims = [
    ...PmAtts.map(({ WeaponId, MonsterIdLocked: id }) => ({
      WeaponId,
      target: id < 0 ? id : field.monsters.get(id),
    })),
    ...Atts.map(({ WeaponId, PlayerIdLock }) => ({
      WeaponId,
      target: field.standing.find(is(PlayerIdLock)),
    })),
  ];
  // A target that has just fallen leaves a shot at nothing, which costs its round like any other.
  const used = aims.flatMap(({ WeaponId, target = aimedAt.nothing }) =>
    held(WeaponId)
      .filter((weapon) => isGun(weapon) || target !== aimedAt.nothing)
      .filter((weapon) => attack(field, fighter, weapon, target)),
  );
  for (const { WeaponId } of Reloads)
    for (const gun of held(WeaponId).filter(isGun)) reload(field, fighter, gun);
  for (const { WeaponId } of Changes)
    for (const gun of held(WeaponId).filter(isGun)) wield(field, fighter, gun);
  return used.filter((weapon) => !isGun(weapon));
}

type ReportedHit = Record<'WeaponId' | 'Skillid' | 'AttackIndex', number>;

function confirmHits(field: Field, fighter: Fighter, { PmUnders, Unders = [] }: Report): void {
  const confirm = (target: Target | undefined, { WeaponId, Skillid, AttackIndex }: ReportedHit) => {
    if (!target) return;
    const made = fighter.attacks.find(
      (one) =>
        one.weapon.id === WeaponId && one.skill === Skillid && reaches(fighter, one, target, AttackIndex),
    );
    if (made) land(field, fighter, made, target, AttackIndex);
  };
  for (const hit of PmUnders) {
    if (hit.MonsterId === aimedAt.healing) heal(field, fighter);
    else confirm(field.monsters.get(hit.MonsterId), hit);
  }
  for (const hit of Unders) confirm(field.standing.find(is(hit.PlayerId)), hit);
}

const is = (wanted: number) => (fighter: Fighter) => fighter.id === wanted;
