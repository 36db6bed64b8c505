/** How a pilot gets about on the field. He knows how long he has turned, and so which way he faces; walls he finds by touch. */
import type { Perception } from './ears';
import type { Hands } from './Pilot';

/** Degrees a second, and where the stick is pushed. */
const turnSpeed = 65;
const stick = { right: 0, ahead: 90, left: 180 };
/** From here on it is quicker to turn right around first. */
const behind = 125;
/** Seconds along a wall before he tries again, at first and at most. */
const [shortestDetour, longestDetour] = [4, 16];

/** From -180 to 180. */
const signed = (degrees: number) => ((((degrees + 180) % 360) + 360) % 360) - 180;

/** Directions are degrees with the clock, from where he faced at first. */
export class Legs {
  /** Newest last; he faced that way from then on, or was turning to it until then. */
  private readonly turns = [{ began: 0, ended: 0, heading: 0 }];
  private detour?: { direction: number; until: number };
  private lastBump = { at: Number.NEGATIVE_INFINITY, side: 1, seconds: shortestDetour };
  private wanted = 0;

  constructor(
    private readonly hands: Hands,
    private readonly now: () => number,
  ) {}

  get heading(): number {
    return this.turns[this.turns.length - 1].heading;
  }

  /** Where a sound came from, although he has turned since. */
  directionOf({ at, bearing = 0 }: Perception): number {
    const place = this.turns.filter(({ began }) => began <= at).length - 1;
    const { began, ended, heading } = this.turns[place];
    const before = this.turns[place - 1]?.heading ?? 0;
    const share = at >= ended ? 1 : (at - began) / (ended - began);
    return before + (heading - before) * share + bearing;
  }

  /** He follows the wall to the side that is nearer his goal; if he meets it again soon, further the same way. */
  bump(wall: Perception): void {
    const across = this.directionOf(wall);
    if (Math.abs(signed(across - this.heading)) > 80) return;
    const { at, side, seconds } = this.lastBump;
    const isAgain = wall.at - at < (seconds + 6) * 1000;
    this.lastBump = isAgain
      ? { at: wall.at, side, seconds: Math.min(longestDetour, seconds * 1.5) }
      : { at: wall.at, side: signed(this.wanted - across) < 0 ? -1 : 1, seconds: shortestDetour };
    const { side: way, seconds: lasting } = this.lastBump;
    this.detour = { direction: across + way * 105, until: this.now() + (lasting + 1.5) * 1000 };
  }

  /** A few steps of the way. */
  async goTowards(direction: number): Promise<void> {
    this.wanted = direction;
    const isDetour = this.detour && this.now() < this.detour.until;
    if (!(await this.turnTo(isDetour ? (this.detour?.direction ?? direction) : direction))) {
      await this.hands.walk(stick.ahead, 0.5);
    }
  }

  /** A part of the turn, so that he can listen in between. False when he faces that way already. */
  async turnTo(direction: number): Promise<boolean> {
    const degrees = signed(direction - this.heading);
    if (Math.abs(degrees) <= 12) return false;
    if (Math.abs(degrees) > behind) {
      await this.hands.leftZone.stroke('up', 'down');
      await this.turn(180, 0.25, () => this.hands.wait(0.25));
    } else {
      const seconds = Math.ceil(Math.min(0.7, Math.abs(degrees) / turnSpeed) * 60) / 60;
      const walk = () => this.hands.walk(degrees > 0 ? stick.right : stick.left, seconds);
      await this.turn(Math.sign(degrees) * seconds * turnSpeed, seconds, walk);
    }
    return true;
  }

  private turn(degrees: number, seconds: number, move: () => Promise<void>): Promise<void> {
    const began = this.now();
    this.turns.push({ began, ended: began + seconds * 1000, heading: this.heading + degrees });
    return move();
  }
}
