/** What a hit does: it wounds, and whom it kills it takes off the field or brings back. */
import { type Fighter, fighterRecord, isBoss, type Monster, type Target } from './actors';
import { balance } from './balance';
import type { Field } from './Field';
import type { Weapon } from './weapons';
import type { Entry } from './wire';

/** One hit by a fighter. */
interface Hit {
  weapon: Weapon;
  damage: number;
  skill: number;
  /** Counts the targets of one shot from 1; 0 in a blast. */
  index: number;
}

export function hit(
  field: Field,
  fighter: Fighter,
  target: Target,
  { weapon, damage, skill, index }: Hit,
): void {
  const Hurt = wound(target, damage);
  fighter.tally.damage += Hurt;
  const told = {
    PlayerIdAttack: fighter.id,
    WeaponId: weapon.id,
    Skillid: skill,
    AttackIndex: index,
    Hurt,
  };
  if (target.kind === 'fighter') field.tell('Unders', { ...told, PlayerId: target.id, Hp: target.hp });
  else field.tell('PmUnders', { ...told, MonsterId: target.id, MHp: target.hp, Hp: fighter.hp });
  if (target.hp > 0) return;

  fighter.killsWith[weapon.id] = (fighter.killsWith[weapon.id] ?? 0) + 1;
  const kill = {
    PlayerIdAttack: fighter.id,
    WeaponId: weapon.id,
    WeaponKillNum: fighter.killsWith[weapon.id],
  };
  if (target.kind === 'fighter') fall(field, target, kill, fighter);
  else slay(field, target, kill, fighter);
}

/** A monster's hit, on a player or on another monster. */
export function strike(field: Field, monster: Monster, target: Target): void {
  const told = { MonsterIdAttack: monster.id, Hurt: wound(target, monster.attack) };
  if (target.kind === 'fighter') field.tell('MpUnders', { ...told, PlayerId: target.id, Hp: target.hp });
  else field.tell('MmUnders', { ...told, MonsterId: target.id, MHp: target.hp });
  if (target.hp > 0) return;
  if (target.kind === 'fighter') fall(field, target, { MonsterIdAttack: monster.id });
  else slay(field, target, {});
}

function slay(field: Field, monster: Monster, kill: Entry<'MDies'>, killer?: Fighter): void {
  field.remove(monster);
  field.tell('MDies', { ...kill, MonsterId: monster.id });
  for (const summon of field.monsters.values()) if (summon.parent === monster) field.vanish(summon);
  if (monster.parent) return;

  const loot = field.rules.lootOf?.(monster) ?? [];
  if (loot.length > 0) field.drop(loot, monster, killer);
  if (!killer) return;
  if (isBoss(monster)) {
    for (const { tally } of field.sideOf(killer)) {
      tally.bosses += 1;
      tally.score += balance.points.boss;
    }
  } else {
    killer.tally.monsters += 1;
    killer.tally.score += balance.points.monster;
  }
}

/** The revival stands in the same batch as the death: a client needs it before the sound of the death is over. */
function fall(field: Field, fighter: Fighter, cause: Entry<'Dies'>, killer?: Fighter): void {
  fighter.tally.deaths += 1;
  fighter.run = 0;
  if (killer) {
    killer.run += 1;
    killer.tally.kills += 1;
    killer.tally.streak = Math.max(killer.tally.streak, killer.run);
  }
  fighter.attacks = [];
  field.forgetMove(fighter);
  field.tell('Dies', { ...cause, PlayerId: fighter.id, ReviveNum: fighter.revivals });
  const losses = field.rules.fighterFell?.(fighter, killer);
  if (fighter.revivals === 0) {
    fighter.out = { how: 'fallen', at: field.time };
    return;
  }
  Object.assign(fighter, fighter.born, {
    hp: fighter.hpMax,
    revivals: fighter.revivals - 1,
    heldUntil: field.time + balance.revival.heldFor,
    safeUntil: field.time + balance.revival.safeFor,
  });
  field.tell('Revives', { ...fighterRecord(fighter, field.factor), ...losses });
}

/** Answers how much health that has cost. */
function wound(target: Target, damage: number): number {
  const lost = Math.min(target.hp, Math.max(1, Math.round(damage)));
  target.hp -= lost;
  return lost;
}
