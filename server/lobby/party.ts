/** Up to three friends who wait for a battle together. Computer players among them answer by themselves. */
import type { Account } from '../accounts/account';
import type { Person } from '../accounts/people';
import { type Player, reach } from '../player';
import type { World } from '../world';
import { charge } from './entries';
import type { Waiting } from './lobbies';
import type { PartyKind } from './partyKinds';

type Member = Account | Person;

const places = 3;
const identity = { leader: 1, member: 2 };
/** Time to hear who has come. */
const fullToStartMs = 3000;

/** Times are milliseconds of the real clock. */
export class Party implements Waiting {
  /** The leader first. */
  private members: Member[];
  /** Ids. Nobody else comes in. */
  private readonly guests = new Set<number>();
  private readonly answers = new Map<Person, number>();
  /** Members whose connection was lost. */
  private readonly missed = new Set<Account>();
  private waitsUntil = Number.POSITIVE_INFINITY;
  private lastCame = 0;

  constructor(
    private readonly world: World,
    readonly kind: PartyKind,
    readonly leader: Member,
  ) {
    this.members = [leader];
    world.lobbies.parties.add(this);
  }

  /** A client knows that it leads by finding its player's id here. */
  get id(): number {
    return this.leader.id;
  }

  get accounts(): Account[] {
    return this.members.filter(isAccount);
  }

  get isFull(): boolean {
    return this.members.length >= places;
  }

  expects({ id }: Account): boolean {
    return this.guests.has(id);
  }

  /** From the first time on a raid party waits no longer than its room counts. */
  beginWait(): void {
    this.waitsUntil = Math.min(this.waitsUntil, this.now + this.world.settings.roomWait * 1000);
  }

  invite(guest: Member, by: Member): void {
    if (this.members.includes(guest)) return;
    this.guests.add(guest.id);
    if (!isAccount(guest)) this.answers.set(guest, this.now + this.world.settings.friendAnswers * 1000);
    else if (!guest.circle.blocked.includes(by.id)) {
      reach(this.world, guest).send(this.kind.invited, { groupid: this.id, manager: by.name });
    }
  }

  admit(guest: Member): void {
    if (!this.members.includes(guest)) {
      for (const player of this.players) player.send(this.kind.came, { userid: guest.id, name: guest.name });
      this.members.push(guest);
      this.lastCame = this.now;
      this.beginWait();
    }
    if (!isAccount(guest)) return;
    const memberlist = this.members.map(({ id, name }) => ({
      userid: id,
      name,
      identity: id === this.id ? identity.leader : identity.member,
    }));
    reach(this.world, guest).send(this.kind.joined, { groupid: this.id, memberlist });
  }

  /**
   * For one who has entered the game again: his invitation may be lost. People go on expecting him; a computer player
   * asks again only for a member whom the lost connection has put out, and once.
   */
  callBack(account: Account): void {
    const isWanted = isAccount(this.leader) ? this.expects(account) : this.missed.delete(account);
    if (isWanted) this.invite(account, this.leader);
  }

  /** Whoever leaves hears of it too: his dialog waits for that. */
  release(account: Account): void {
    if (!this.world.online.has(account.login)) this.missed.add(account);
    const isOver = account === this.leader;
    for (const player of this.players) {
      if (isOver) player.send(this.kind.dismissed);
      else player.send(this.kind.left, { userid: account.id });
    }
    this.members = this.members.filter((member) => member !== account && !isOver);
    if (isOver) this.world.lobbies.parties.delete(this);
    // A computer player who leads has all the time in the world until a guest comes again.
    else if (this.accounts.length === 0) this.waitsUntil = Number.POSITIVE_INFINITY;
  }

  advance(): void {
    for (const [friend, due] of this.answers) {
      if (due > this.now) continue;
      this.answers.delete(friend);
      if (!this.isFull) this.admit(friend);
    }
    const isReady = this.isFull && this.now >= this.lastCame + fullToStartMs;
    if (this.kind.isLed && (isReady || this.now >= this.waitsUntil)) this.start();
  }

  /** The party ends as its battle begins. Whoever has gone into another battle meanwhile stays there. */
  start(): void {
    const { world, kind } = this;
    for (const account of this.accounts) if (world.battles.of(account)) this.release(account);
    if (!world.lobbies.parties.delete(this) || this.accounts.length === 0) return;
    for (const player of this.players) charge(player, kind.admission);
    kind.start(world, this.accounts, this.members.filter(isPerson));
    const battle = world.battles.of(this.accounts[0]);
    if (battle) world.lobbies.partyBehind.set(battle, this);
  }

  private get players(): Player[] {
    return this.accounts.map((account) => reach(this.world, account));
  }

  private get now(): number {
    return this.world.real.now();
  }
}

function isAccount(member: Member): member is Account {
  return 'login' in member;
}

function isPerson(member: Member): member is Person {
  return !isAccount(member);
}
