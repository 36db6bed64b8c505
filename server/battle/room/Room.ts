/** A running battle on the field, of whichever mode: it keeps the clients in step and sees each of them to his end. */
import type { Account } from '../../accounts/account';
import { noteMates } from '../../accounts/circle';
import type { Timer } from '../../clock';
import { packAnswer } from '../../connections/messages';
import { Kind } from '../../goods/goods';
import { Reason, trade } from '../../goods/trade';
import { type Player, reach } from '../../player';
import type { World } from '../../world';
import type { RunningBattle } from '../running';
import type { Fighter } from './actors';
import { tellEnd, UnheardEnd } from './ending';
import type { Course } from './mode';
import { release, tendMonsters } from './monsters';
import { takeReport } from './reports';
import { type FieldType, protocols, type Report, type Start } from './wire';

/** In milliseconds: a step, the wait for players who are all away, and the time to hear the last blow. */
const [stepLength, patience, lastWords] = [83, 600_000, 3000];

interface Seat {
  account: Account;
  fighter: Fighter;
  /** The connection that has had a snapshot; batches mean nothing to any other. */
  watcher?: Player;
  reports: Report[];
  verdict?: { isWon: boolean; toldAt: number };
}

export class Room implements RunningBattle {
  readonly type: FieldType;
  /** For tests: computer players neither walk nor shoot. */
  areBotsPassive = false;
  private readonly seats = new Map<string, Seat>();
  private readonly timer: Timer;
  /** The battle's clock starts at the world's and then keeps to the real one. */
  private readonly clockAhead: number;
  private lastWatched: number;
  private frame = 1;

  constructor(
    private readonly world: World,
    readonly course: Course,
    accounts: Account[],
  ) {
    this.type = course.type;
    this.lastWatched = world.real.now();
    this.clockAhead = Math.floor(world.clock.now()) - world.real.now();
    this.timer = world.real.every(stepLength, () => this.step());
    for (const account of accounts) this.seat(account);
  }

  /** False when the battle takes nobody else. */
  admit(account: Account): boolean {
    const isAdmitted = this.course.admits?.(account) ?? false;
    if (isAdmitted) this.seat(account);
    return isAdmitted;
  }

  announce(player: Player): void {
    player.send(protocols[this.type].start, this.start());
  }

  /** Answers a client that has loaded the field, for the first time or again. */
  watch(player: Player): void {
    const seat = this.seats.get(player.account.login);
    if (!seat) return;
    const { field } = this.course;
    const { fighter } = seat;
    // He builds his field anew, with all monsters asleep; and what the snapshot holds must not follow it as news.
    for (const monster of field.monsters.values()) if (monster.driver === fighter) release(field, monster);
    Object.assign(seat, { watcher: undefined, reports: [] });
    // Whatever he did on a bad line may never have come.
    fighter.actedAt = field.time;
    this.broadcast();
    seat.watcher = player;
    player.send(protocols[this.type].snapshot, {
      ...field.seenBy(fighter),
      Time: this.now(),
      Frame: this.frame,
    });
  }

  report(player: Player, report: Report): void {
    const seat = this.seats.get(player.account.login);
    if (seat?.watcher === player) seat.reports.push(report);
  }

  decide(player: Player, isWon: boolean): void {
    const seat = this.seats.get(player.account.login);
    if (!seat) return;
    this.finish(seat, isWon);
    if (this.world.online.get(player.account.login) === player) tellEnd(player);
  }

  stop(): void {
    this.timer.cancel();
  }

  private seat(account: Account): void {
    const { fighters } = this.course.field;
    const fighter = fighters.filter(({ who }) => who.id === account.id).at(-1);
    if (!fighter) throw new Error(`The mode has put ${account.login} nowhere.`);
    this.seats.set(account.login, { account, fighter, reports: [] });
    this.world.battles.join(account, this);
    noteMates(
      account,
      fighters.map(({ who }) => who.id),
    );
    this.announce(reach(this.world, account));
  }

  private start(): Start {
    return { ...this.course.start?.(), Stime: this.now(), Mapid: this.course.field.rules.mapId };
  }

  private now(): number {
    return this.world.real.now() + this.clockAhead;
  }

  private step(): void {
    const { world, course } = this;
    const { field, bots } = course;
    for (const seat of this.seats.values()) {
      if (seat.watcher !== world.online.get(seat.account.login)) seat.watcher = undefined;
      seat.fighter.isPresent = seat.watcher !== undefined;
      if (seat.watcher) seat.fighter.seenAt = field.time;
    }
    if (this.watchers().length === 0) {
      this.wait();
      return;
    }
    this.lastWatched = world.real.now();
    field.time += stepLength;
    field.clock = this.now();
    for (const seat of this.seats.values()) this.takeReports(seat);
    if (!this.areBotsPassive) for (const bot of bots) bot.act(stepLength, bots);
    field.keepPlans();
    course.step?.();
    tendMonsters(field);
    this.broadcast();
    for (const seat of this.seats.values()) this.judge(seat);
  }

  /** The battle stands still while nobody is there, but not for ever; and what has been decided stays so. */
  private wait(): void {
    const isGivenUp = this.world.real.now() - this.lastWatched > patience;
    for (const seat of this.seats.values()) {
      if (seat.verdict || isGivenUp) this.finish(seat, seat.verdict?.isWon ?? false);
    }
  }

  private takeReports({ account, fighter, reports }: Seat): void {
    const used = reports.splice(0).flatMap((report) => takeReport(this.course.field, fighter, report));
    const pay = used.map(({ id }) => ({ type: Kind.arm, id, count: 1 }));
    if (pay.length > 0) trade(reach(this.world, account), { pay, reason: Reason.quiet });
  }

  private watchers(): Player[] {
    return [...this.seats.values()].flatMap(({ watcher }) => watcher ?? []);
  }

  /** Also when nothing has happened: a client's battle clock moves only with the batches. */
  private broadcast(): void {
    this.frame += 1;
    const news = this.course.field.takeNews();
    const header = { Stime: this.now(), Frame: this.frame };
    // A summon without a frame is taken for one that has been there all along.
    const MInits = news.MInits?.map((monster) => ({ ...monster, ...header }));
    const batch = packAnswer(protocols[this.type].batch, { ...news, MInits, ...header });
    for (const { link } of this.watchers()) link.send(batch);
  }

  private judge(seat: Seat): void {
    const { field, limit, hasWon } = this.course;
    const { fighter } = seat;
    if (!seat.verdict) {
      const isWon = hasWon(fighter) ?? (field.time >= limit * 1000 ? false : undefined);
      if (isWon === undefined) return;
      seat.verdict = { isWon, toldAt: field.time + (fighter.out?.how === 'left' ? 0 : lastWords) };
      fighter.safeUntil = Number.POSITIVE_INFINITY;
    }
    if (field.time < seat.verdict.toldAt) return;
    this.finish(seat, seat.verdict.isWon);
    if (seat.watcher) tellEnd(seat.watcher);
  }

  private finish({ account, fighter }: Seat, isWon: boolean): void {
    const { type, field, settle } = this.course;
    const { gain, ...particulars } = settle(fighter, isWon);
    const team = field.sideOf(fighter).map(({ who }) => who);
    const usual = { type, isWon, seconds: Math.round(field.time / 1000), place: 1, floor: 0, merit: 0, team };
    const result = { ...usual, ...fighter.tally, log: fighter.log, ...particulars };
    account.lastBattle = { mapId: field.rules.mapId, result, gain, state: 'owed' };
    this.world.battles.join(account, new UnheardEnd(account.lastBattle));

    if (!fighter.out) field.leave(fighter);
    this.seats.delete(account.login);
    if (this.seats.size === 0) this.stop();
  }
}
