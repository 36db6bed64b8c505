import { Gd_rolecfg } from '../../../game/config/Gd_rolecfg';
import { clamp, sum } from '../../../game/config/numbers';
import { Range, reachOf } from '../../../game/config/ranges';
import type { PVE_ARMS_INFO, PVE_PLAYER_ATTACK } from '../../../game/proto/MessagePve_pb';
import type { Account } from '../../accounts/account';
import { isGun, isUsedUp, Slot, trainingBonuses } from '../../accounts/loadout';
import { type Goods, Kind } from '../../goods/goods';
import type { Random } from '../../random';
import { type BattleArm, outfitOf, Skill, showsKnack, skillOfGun } from '../outfit';
import { BattleType } from '../running';
import { cures, playerHealth, skillChance, weakShot } from './balance';
import type { Group } from './group';
import type { News } from './news';

/** An arm that is carried into the battle. */
interface Carried extends BattleArm {
  /** The rounds in a gun's clip, or what is left of the throwables or kits. */
  left: number;
  usedAt: number;
}

/** Where each class of guns hits hard: beyond the first distance, up to the second. */
const reaches: Record<number, [number, number]> = {
  [Slot.long]: [reachOf[Range.medium], reachOf[Range.long]],
  [Slot.medium]: [reachOf[Range.short], reachOf[Range.medium]],
  [Slot.short]: [0, reachOf[Range.short]],
};
/** How many times the damage a shot with each skill does, and to how many groups of the lane. */
const skills: Record<number, { times: number; reached: number }> = {
  [Skill.none]: { times: 1, reached: 1 },
  [Skill.deadly]: { times: 2, reached: 1 },
  [Skill.piercing]: { times: 1, reached: 2 },
  [Skill.spreading]: { times: 1, reached: Number.POSITIVE_INFINITY },
};
const quickestReload = 200;
/** The client times its supplies by the last pack that it has got, which is never older than this. */
const lag = 1000;

/** The player in his lane. His client changes nothing by itself, and waits to be told what he has done. */
export class Hero {
  readonly fullHealth: number;
  health: number;
  kills = 0;
  /** 0 until the client has drawn one. */
  private gun = 0;
  private readonly arms: Carried[];
  private readonly reloadMs: number;
  private reloading: { gun: Carried; left: number } | null = null;

  constructor(
    account: Account,
    public lane: number,
    private readonly news: News,
    private readonly random: Random,
  ) {
    this.arms = outfitOf(account, BattleType.loneHero).map((arm) => ({
      ...arm,
      left: isGun(arm) ? arm.figures.clip_capacity : arm.count,
      usedAt: 0,
    }));
    this.fullHealth = playerHealth + sum(this.arms.map(({ figures }) => figures.hp));
    this.health = this.fullHealth;
    this.reloadMs = Math.max(
      quickestReload,
      Gd_rolecfg[10001].reload_speed - trainingBonuses(account).reload,
    );
  }

  describe() {
    const health = { Playerhp: this.health, Playermaxhp: this.fullHealth };
    return { ...health, Playerx: this.lane, Weaponid: this.gun, Armslist: this.arms.map(describeArm) };
  }

  /** The throwables and kits that he has used up. */
  get spent(): Goods[] {
    const used = this.arms.filter((arm) => isUsedUp(arm) && arm.left < arm.count);
    return used.map(({ id, count, left }) => ({ type: Kind.arm, id, count: count - left }));
  }

  moveTo(lane: number): void {
    this.news.add('Playermove', { XLast: this.lane, X: lane });
    this.lane = lane;
  }

  /** Without an id he is told of the gun that he holds. */
  draw(id = this.gun): void {
    const gun = this.gunOf(id);
    if (!gun) return;
    this.gun = id;
    this.news.add('Playerchangearms', { Weaponid: id, Clipleft: gun.left });
  }

  reload(id: number): void {
    const gun = this.gunOf(id);
    if (gun) this.reloading = { gun, left: this.reloadMs };
  }

  pass(ms: number): void {
    if (!this.reloading) return;
    this.reloading.left -= ms;
    if (this.reloading.left > 0) return;
    const { gun } = this.reloading;
    this.reloading = null;
    gun.left = gun.figures.clip_capacity;
    this.news.add('Playerreload', { Weaponid: gun.id, Clipleft: gun.left });
  }

  /** A shot, a throw or a cure; the groups are those of his lane, the nearest first. */
  use({ Weaponid, Stime }: PVE_PLAYER_ATTACK, groups: readonly Group[], now: number): void {
    const arm = this.arms.find(({ id, slot }) => id === Weaponid && slot !== Slot.armour);
    const at = clamp(Stime, now - lag, now);
    if (!arm || arm.left <= 0 || (!isGun(arm) && at - arm.usedAt < arm.figures.use_time)) return;
    arm.left -= 1;
    if (!isGun(arm)) arm.usedAt = at;
    if (arm.slot === Slot.kit) {
      this.health = Math.min(this.fullHealth, this.health + Math.round(cures[arm.id] * this.fullHealth));
    }
    const by = { Weaponid, Skillid: this.skillOfShot(arm) };
    this.news.add('Playerattack', { ...by, Playerhp: this.health, Clipleft: arm.left });
    const { times, reached } = skills[by.Skillid];
    const hit = arm.slot === Slot.throwable ? groups : groups.slice(0, isGun(arm) ? reached : 0);
    for (const group of hit) this.kills += group.suffer(times * harmOf(arm, group.distance), by);
  }

  /** Answers the health that he has left. */
  suffer(harm: number): number {
    this.health = Math.max(0, this.health - harm);
    return this.health;
  }

  private skillOfShot({ knack, figures }: Carried): number {
    if (showsKnack(knack, this.random)) return knack.skill;
    const own = skillOfGun(figures.characteristicid);
    return own && this.random.next() < skillChance ? own : Skill.none;
  }

  private gunOf(id: number): Carried | undefined {
    return this.arms.find((arm) => arm.id === id && isGun(arm));
  }
}

function harmOf({ slot, figures, knack }: Carried, distance: number): number {
  const [beyond, upTo] = reaches[slot] ?? [0, Number.POSITIVE_INFINITY];
  return distance > beyond && distance <= upTo
    ? figures.hurt
    : Math.ceil(figures.hurt * weakShot * knack.offRange);
}

function describeArm(arm: Carried): PVE_ARMS_INFO {
  const { id, level, figures, left, usedAt } = arm;
  return {
    Tid: id,
    Lv: level,
    Hurt: figures.hurt,
    Distance: figures.distance,
    HurtMin: figures.hurt_min,
    HurtMax: figures.hurt_max,
    Rate: figures.rate,
    ClipCapacity: figures.clip_capacity,
    ClipLeft: isGun(arm) ? left : 0,
    Cooling: figures.cooling,
    Overheat: figures.overheat,
    FireTime: usedAt,
    Num: isGun(arm) ? 0 : left,
  };
}
