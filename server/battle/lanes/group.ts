import type { PVE_ENEMY_INFO } from '../../../game/proto/MessagePve_pb';
import type { Random } from '../../random';
import { entryDistance, pauses, type Troop } from './balance';
import type { News } from './news';

const laneJump = 2;
const jumpMs = 250;

/** Enemies who come down a lane together. They share their health, and fall one by one as it runs out. */
export class Group {
  /** From the player's line, in hundredths. */
  private y = entryDistance * 100;
  private health: number;
  private readonly jumps: number[];
  private landing: { lane: number; in: number } | null = null;
  private nextShot = pauses.volley;

  constructor(
    readonly id: number,
    private readonly troop: Troop,
    public lane: number,
    private readonly news: News,
  ) {
    this.health = troop.members * troop.health;
    this.jumps = [...troop.jumps];
  }

  get distance(): number {
    return this.y / 100;
  }

  get standing(): number {
    return Math.ceil(this.health / this.troop.health);
  }

  /** What those who still stand do to the player when they reach him. */
  get blow(): number {
    return this.standing * this.troop.blow;
  }

  describe(): PVE_ENEMY_INFO {
    const { tid, members, health } = this.troop;
    const place = { Id: this.id, Tid: tid, X: this.lane, Y: this.y };
    return { ...place, Hp: this.health, Hpmax: members * health, Sum: this.standing, SumMax: members };
  }

  /** Goes on for so many milliseconds, down its lane or into the next one. */
  advance(ms: number, lanes: number, random: Random): void {
    const from = { XLast: this.lane, YLast: this.y };
    if (this.landing) {
      this.landing.in -= ms;
      if (this.landing.in > 0) return;
      this.lane = this.landing.lane;
      this.landing = null;
    } else if (this.distance <= this.jumps[0]) {
      this.jumps.shift();
      const X = random.pick([this.lane - 1, this.lane + 1].filter((lane) => lane >= 1 && lane <= lanes));
      this.landing = { lane: X, in: jumpMs };
      this.news.add('Enemyskill', { Enemyid: this.id, Skillid: laneJump, ...from, X, Y: this.y });
      return;
    }
    this.y = Math.max(0, this.y - Math.round((this.troop.pace * ms) / 10));
    this.news.add('Enemymove', { Id: this.id, ...from, X: this.lane, Y: this.y });
  }

  /** The harm that it does from afar within so many milliseconds; mostly none. */
  shoot(ms: number): number {
    this.nextShot -= ms;
    if (this.troop.shot === 0 || this.nextShot > 0) return 0;
    this.nextShot = pauses.volley;
    this.news.add('Enemyattack', { Enemyid: this.id });
    return this.troop.shot;
  }

  /** Answers how many have fallen. */
  suffer(harm: number, by: { Weaponid: number; Skillid: number }): number {
    const { id: Enemyid, standing: before } = this;
    this.health = Math.max(0, this.health - harm);
    this.news.add('Enemyunderattack', { Enemyid, Enemyhp: this.health, Sum: this.standing, ...by });
    for (let Sum = before - 1; Sum >= this.standing; Sum -= 1) this.news.add('Enemydie', { Enemyid, Sum });
    return before - this.standing;
  }
}
