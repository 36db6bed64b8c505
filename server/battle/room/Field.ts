/** All that is on the field of one battle, and how it comes, moves and goes. Whatever happens is also put into the news. */
import type { PhaseRow } from '../../../game/config/PvepMapChangecfg';
import type { MonsterRow } from '../../../game/config/PvepMonstercfg';
import { isGun, Slot } from '../../accounts/loadout';
import type { Goods } from '../../goods/goods';
import type { Random } from '../../random';
import {
  type Entrant,
  type Fighter,
  fighterRecord,
  type Loot,
  lootRecord,
  type Monster,
  monsterRecord,
  type Target,
} from './actors';
import { balance } from './balance';
import { distance, facing, type Point } from './geometry';
import { Land } from './Land';
import type { Weapon } from './weapons';
import { type Entry, type List, type News, pose, type Snapshot } from './wire';

/** What a mode lays down, and what it adds to the things that happen in every mode. */
interface FieldRules {
  mapId: number;
  revivals: number;
  /** What a fallen monster leaves behind. */
  lootOf?(monster: Monster): Goods[];
  /** Comes before he is brought back; whatever it answers is told with that. */
  fighterFell?(fighter: Fighter, killer?: Fighter): Entry<'Revives'> | undefined;
  /** Takes loot that isn't simply carried home, and answers what is told with the pick. */
  picks?(fighter: Fighter, loot: Loot): Entry<'Picks'> | undefined;
}

export interface Strength {
  health: number;
  attack: number;
}

export class Field {
  readonly land: Land;
  /** Also those who are out. */
  readonly fighters: Fighter[] = [];
  readonly monsters = new Map<number, Monster>();
  readonly loot = new Map<number, Loot>();
  phase?: PhaseRow;
  /** How long the battle has lasted; it stands still while nobody is there. */
  time = 0;
  /** The time of day that clients are told, which runs on meanwhile. */
  clock = 0;
  private news: News = {};
  private readonly moved = new Set<Fighter>();
  private readonly monsterMoves = new Map<Monster, Entry<'MMoves'>>();
  private planned: { at: number; happen(): void }[] = [];
  private readonly last = { monster: 0, loot: 0 };

  constructor(
    readonly chance: Random,
    /** See `weaponRecord`. */
    readonly factor: number,
    readonly rules: FieldRules,
  ) {
    this.land = new Land(rules.mapId);
  }

  /** Those who are still in. */
  get standing(): Fighter[] {
    return this.fighters.filter(({ out }) => !out);
  }

  /** By the battle's own time. */
  after(ms: number, happen: () => void): void {
    this.planned.push({ at: this.time + ms, happen });
  }

  /** Lets happen what was planned for now. */
  keepPlans(): void {
    const due = this.planned.filter(({ at }) => at <= this.time);
    this.planned = this.planned.filter(({ at }) => at > this.time);
    for (const { happen } of due) happen();
  }

  tell<Name extends List>(list: Name, entry: Entry<Name>): void {
    const entries: Entry<Name>[] = this.news[list] ?? [];
    entries.push(entry);
    this.news[list] = entries as News[Name];
  }

  /** Clients heed only one move of an actor in a batch, so it is the newest. */
  takeNews(): News {
    for (const fighter of this.moved) this.tell('Moves', { ...pose(fighter), PlayerId: fighter.id });
    for (const move of this.monsterMoves.values()) this.tell('MMoves', move);
    const { news } = this;
    this.news = {};
    this.moved.clear();
    this.monsterMoves.clear();
    return news;
  }

  /** He himself comes first, also when he is out: all other actors of a client measure their distance from him. */
  seenBy(viewer: Fighter): Omit<Snapshot, 'Time' | 'Frame'> {
    const others = this.standing.filter((fighter) => fighter !== viewer);
    return {
      ChangeId: this.phase?.id ?? 0,
      Players: [viewer, ...others].map((fighter) => fighterRecord(fighter, this.factor)),
      Monsters: [...this.monsters.values()].map(monsterRecord),
      Resources: [...this.loot.values()].map(lootRecord),
    };
  }

  beginPhase(phase: PhaseRow): void {
    this.phase = phase;
    this.land.moveDoors(phase.appear_door, phase.remove_door);
    this.tell('Mapchanges', { Tid: phase.id });
  }

  enter(who: Entrant, weapons: Weapon[], { x, y }: Point, particulars: Partial<Fighter> = {}): Fighter {
    const armour = weapons.find(({ slot }) => slot === Slot.armour);
    const hp = (armour?.isBorrowed ? 0 : balance.health) + (armour?.values.hp ?? 0);
    const fighter: Fighter = {
      kind: 'fighter',
      id: this.fighters.length + 1,
      who,
      team: 0,
      isPresent: false,
      seenAt: this.time,
      actedAt: this.time,
      x,
      y,
      born: { x, y },
      angle: 0,
      hp,
      hpMax: hp,
      revivals: this.rules.revivals,
      weapons,
      wielded: weapons.filter(isGun)[0],
      suit: 0,
      strength: 1,
      safeUntil: 0,
      heldUntil: 0,
      attacks: [],
      nextShotAt: 0,
      tally: { score: 0, monsters: 0, bosses: 0, kills: 0, deaths: 0, streak: 0, damage: 0 },
      run: 0,
      killsWith: {},
      log: [],
      carried: [],
      ...particulars,
    };
    this.fighters.push(fighter);
    this.tell('Inits', fighterRecord(fighter, this.factor));
    return fighter;
  }

  leave(fighter: Fighter): void {
    fighter.out = { how: 'left', at: this.time };
    this.tell('Quits', { PlayerId: fighter.id });
  }

  move(fighter: Fighter, { x, y }: Point, angle = fighter.angle): void {
    Object.assign(fighter, { x, y, angle });
    this.moved.add(fighter);
  }

  /** He has fallen: where he went last is not told any more. */
  forgetMove(fighter: Fighter): void {
    this.moved.delete(fighter);
  }

  turn(fighter: Fighter, towards: Point): void {
    this.move(fighter, fighter, facing(fighter, towards));
  }

  spawn(row: MonsterRow, { x, y }: Point, { health, attack }: Strength, parent?: Monster): Monster {
    const hp = Math.round(health);
    this.last.monster += 1;
    const monster: Monster = {
      kind: 'monster',
      id: this.last.monster,
      row,
      parent,
      x,
      y,
      angle: this.chance.between(1, 359),
      hp,
      hpMax: hp,
      attack: Math.round(attack),
      drivenAt: 0,
      blows: 0,
    };
    this.monsters.set(monster.id, monster);
    this.tell('MInits', monsterRecord(monster));
    return monster;
  }

  /** Tells where a monster is, who drives it and what it does. */
  show(monster: Monster, state: number): void {
    const { id, hp, driver } = monster;
    this.monsterMoves.set(monster, {
      ...pose(monster),
      MonsterId: id,
      MHp: hp,
      Role: state,
      Controller: driver?.id,
    });
  }

  vanish(monster: Monster): void {
    this.remove(monster);
    this.tell('MDisappears', { MonsterId: monster.id });
  }

  /** Weapons that nobody has dropped are announced. */
  drop(goods: Goods[], { x, y }: Point, dropper?: Fighter): void {
    this.last.loot += 1;
    const loot = { id: this.last.loot, x, y, goods };
    this.loot.set(loot.id, loot);
    const { X, Y, Resources } = lootRecord(loot);
    this.tell('Resources', { ResId: loot.id, ResX: X, ResY: Y, Resources, PlayerIdAttack: dropper?.id });
  }

  /** Not before it has been told: a client would take the pick first, and then keep loot that nobody can get. */
  pick(fighter: Fighter, loot: Loot): void {
    if (this.news.Resources?.some(({ ResId }) => ResId === loot.id)) return;
    this.loot.delete(loot.id);
    const outcome = this.rules.picks?.(fighter, loot);
    if (!outcome) fighter.carried.push(...loot.goods);
    this.tell('Picks', { ...outcome, PlayerId: fighter.id, ResId: loot.id });
  }

  /** Whether the fighter may hurt the target now. */
  isFairGame(fighter: Fighter, target: Target): boolean {
    if (target.kind === 'monster') return this.monsters.has(target.id);
    const areMates = target === fighter || (fighter.team !== 0 && fighter.team === target.team);
    return Boolean(this.phase?.pvp) && !areMates && this.isVulnerable(target);
  }

  isVulnerable({ out, safeUntil }: Fighter): boolean {
    return !out && this.time >= safeUntil;
  }

  /** The fighters within earshot of a place whose clients are there to hear. */
  listenersWithin(reach: number, of: Point): Fighter[] {
    return this.standing.filter((fighter) => fighter.isPresent && distance(fighter, of) <= reach);
  }

  /** He and his mates, himself first. */
  sideOf(fighter: Fighter): Fighter[] {
    return [
      fighter,
      ...this.fighters.filter((one) => one !== fighter && one.team !== 0 && one.team === fighter.team),
    ];
  }

  /** Without a word: whoever calls it tells why. */
  remove(monster: Monster): void {
    this.monsters.delete(monster.id);
    this.monsterMoves.delete(monster);
  }
}
