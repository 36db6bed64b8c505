/** A player whom the server plays: he walks where his mode sends him and shoots, not too well, at what he meets. */
import { isGun } from '../../accounts/loadout';
import { people } from '../../accounts/people';
import type { Random } from '../../random';
import { type Entrant, type Fighter, type Loot, role, type Target } from './actors';
import { balance } from './balance';
import type { Field } from './Field';
import { distance, facing, nearest, type Point } from './geometry';
import { attack, land, reload, wield } from './shooting';

/** Where he wants to be while he has nothing to shoot at; nowhere lets him stand. */
export type Errand = (bot: Bot) => Point | undefined;

/** Within the reach of a long gun. */
const range = 190;
/** He looks around and thinks anew this often, in milliseconds. */
const thinksEvery = 1500;
/** So near he has arrived. */
const closeEnough = 60;

export class Bot {
  /** Whom he shoots at. */
  target?: Target;
  private way: Point[] = [];
  private strollsTo?: Point;
  private thinksAt = 0;
  private busyUntil = 0;

  constructor(
    private readonly field: Field,
    readonly fighter: Fighter,
    private readonly errand: Errand,
  ) {}

  /** One step of the battle, which has taken so many milliseconds. */
  act(passed: number, bots: readonly Bot[]): void {
    const { field, fighter, target } = this;
    const isHeld = field.time < fighter.heldUntil;
    if (fighter.out || isHeld || (target && !this.canShoot(target))) this.target = undefined;
    if (isHeld) this.way = [];
    if (fighter.out || isHeld) return;
    if (field.time >= this.thinksAt) this.think(bots);
    if (this.target) this.fight(this.target);
    else this.walk((role.speed * passed) / 1000);
  }

  nearestWithin<Thing extends Point>(reach: number, things: Iterable<Thing>): Thing | undefined {
    const heard = [...things].filter((thing) => distance(thing, this.fighter) < reach);
    return nearest(heard, this.fighter);
  }

  /** Takes the nearest of these if it lies at his feet. */
  pickUp(wanted: Loot[]): void {
    const loot = this.nearestWithin(closeEnough + 10, wanted);
    if (loot) this.field.pick(this.fighter, loot);
  }

  /** An errand for those who have none: from one place that he can reach to the next. */
  stroll(): Point | undefined {
    const { land, chance } = this.field;
    const isOver = (goal?: Point) =>
      !goal || distance(this.fighter, goal) < closeEnough || !land.way(this.fighter, goal);
    if (isOver(this.strollsTo)) this.strollsTo = chance.pick(land.places);
    return this.strollsTo;
  }

  private think(bots: readonly Bot[]): void {
    const { field, fighter } = this;
    this.thinksAt = field.time + thinksEvery;
    // Who fights by ear can't tell two attackers apart, so he gets one at a time; and none while he is away.
    const isSpared = (other: Fighter) =>
      !bots.some((bot) => bot.fighter === other) &&
      (!other.isPresent || bots.some((bot) => bot !== this && bot.target === other));
    const rivals = field.standing.filter((other) => !isSpared(other) && this.canShoot(other));
    const monsters = [...field.monsters.values()].filter((monster) => this.canShoot(monster));
    const target = nearest(rivals, fighter) ?? nearest(monsters, fighter);
    if (target && target !== this.target) this.busyUntil = field.time + balance.bots.handling;
    this.target = target;

    const goal = target ? undefined : this.errand(this);
    this.way = (goal && distance(fighter, goal) >= closeEnough && field.land.way(fighter, goal)) || [];
  }

  private canShoot(target: Target): boolean {
    const { field, fighter } = this;
    return (
      distance(fighter, target) <= range &&
      field.isFairGame(fighter, target) &&
      field.land.isClear(fighter, target)
    );
  }

  private fight(target: Target): void {
    const { field, fighter } = this;
    if (field.time < this.busyUntil) return;
    if (Math.abs(facing(fighter, target) - fighter.angle) > 10) field.turn(fighter, target);
    const away = distance(fighter, target);
    const gun =
      fighter.weapons.filter((one) => isGun(one) && away <= one.values.hurt_max).at(-1) ?? fighter.wielded;
    const isReady = gun === fighter.wielded && gun.left > 0;
    this.busyUntil = field.time + (isReady ? balance.bots.shotEvery : balance.bots.handling);
    if (gun !== fighter.wielded) wield(field, fighter, gun);
    else if (!isReady) reload(field, fighter, gun);
    else {
      const shot = attack(field, fighter, gun, target);
      if (shot && field.chance.next() < balance.bots.hitChance) land(field, fighter, shot, target, 1);
    }
  }

  private walk(stride: number): void {
    const { field, fighter } = this;
    const [corner] = this.way;
    if (!corner) return;
    const share = Math.min(1, stride / distance(fighter, corner));
    const step = {
      x: fighter.x + (corner.x - fighter.x) * share,
      y: fighter.y + (corner.y - fighter.y) * share,
    };
    field.move(fighter, step, facing(fighter, corner));
    if (share === 1) this.way.shift();
  }
}

/** So many invented players, those who were asked for first, and nobody twice. */
export function recruit(count: number, chance: Random, invited: readonly Entrant[] = []): Entrant[] {
  const others = people.filter(({ id }) => !invited.some((guest) => guest.id === id));
  return [...invited, ...chance.shuffled(others)]
    .slice(0, Math.max(0, count))
    .map(({ id, name }) => ({ id, name }));
}

/** The errand of a mate: he goes ahead to the monsters, so that his steps and shots show the way, but never out of earshot. */
export function leadTheWay(field: Field): Errand {
  const leash = 300;
  return ({ fighter }) => {
    const mate = nearest(field.listenersWithin(Number.POSITIVE_INFINITY, fighter), fighter);
    if (!mate || distance(fighter, mate) > leash) return mate;
    return nearest([...field.monsters.values()], mate) ?? mate;
  };
}
