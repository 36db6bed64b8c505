/** What a monster does while this client drives it: it patrols, notices the player, turns, pursues and attacks. */
import { type Node, platform, type Timer } from '../../../../platform/platform';
import type { MonsterRow } from '../../../config/field/monsters';
import { myRandom } from '../../../Manager/core/commonUtils';
import { ahead, bearing, distanceBetween } from '../geometry';
import { checkPlayerIsbehindWall, furthestTowards } from '../walls';
import type { Body } from './Body';
import type { enemyFBPrefab } from './enemyFBPrefab';
import { type State, states } from './states';

/** How often it thinks. */
export const thoughtSeconds = 0.1;
/**
 * The time it takes to turn towards the player, in which he can still get out of sight.
 */
const searchSeconds = 2;
/** A monster comes this much nearer than its attack needs, so that a step back doesn't save the player. */
const closingIn = 35;

/**
 * `think` moves it from state to state, and `strikes` is asked apart from that, in each frame.
 * Turns, walks and pauses run on as actions or timers and come back through their callbacks, so a
 * state can outlast many thoughts.
 */
export class Mind {
  monsterAction: State = states.unclaimed;
  private readonly monster: enemyFBPrefab;
  private readonly kind: MonsterRow;
  private readonly body: Body;
  private attackCD = false;
  private stall: Timer | null = null;

  constructor(monster: enemyFBPrefab, kind: MonsterRow, body: Body) {
    this.monster = monster;
    this.kind = kind;
    this.body = body;
    // Starts cooling at once, so a new monster can't strike in its first moment.
    this.coolDown();
  }

  think(player: Node): void {
    if (this.monsterAction === states.unclaimed) this.monsterAction = states.ready;
    // Compares states by number, so their order in `states` matters. Searching and waiting are not
    // named here: they end by the turn's callback and the stall timer.
    if (this.monsterAction <= states.patrolling && this.sees(player)) this.search(player);
    else if (this.monsterAction === states.ready) this.patrol();
    else if (this.monsterAction === states.pursuing) this.pursue(player);
  }

  /** Whether it attacks in this frame; if so, it has to cool down again. */
  strikes(): boolean {
    if (this.monsterAction !== states.pursuing || this.attackCD) return false;
    if (this.distance > this.kind.att_distance) return false;
    this.coolDown();
    return true;
  }

  wait(): void {
    // With a single value both bounds are the same, so [3000] always pauses for 3 seconds.
    const [shortest, longest = shortest] = this.kind.stall_time;
    this.monsterAction = states.waiting;
    this.body.stand();
    this.stall?.cancel();
    this.stall = this.monster.after(myRandom(shortest, longest) / 1000, () => {
      // By then it may have noticed the player, and that state must not be overwritten.
      if (this.monsterAction === states.waiting) this.monsterAction = states.ready;
    });
  }

  /** Breaks off whatever it has begun. */
  become(state: State): void {
    this.body.halt();
    this.monsterAction = state;
  }

  private get distance(): number {
    // Until the distance has been measured it counts as endless, so the monster neither sees nor
    // strikes.
    return this.monster.node.pAndmDistance ?? Number.POSITIVE_INFINITY;
  }

  private sees(player: Node): boolean {
    return this.distance <= this.kind.field && !checkPlayerIsbehindWall(player, this.monster.node);
  }

  private patrol(): void {
    const { patrol, stall_time } = this.kind;
    // One value each for patrol and pause marks a monster that keeps still: it stays ready and
    // only watches.
    if (patrol.length === 1 && stall_time.length === 1) return;
    this.become(states.patrolling);
    // A speed of 0 has to turn on the spot, for `stroll` divides by the speed.
    if (patrol.length === 1 || this.kind.speed === 0) this.lookAround();
    else this.stroll(myRandom(patrol[0], patrol[1]));
  }

  private lookAround(): void {
    const { icon } = this.body;
    const turnTo = myRandom(0, 360);
    // From 30 to 120 at a turning speed of 45 this takes 2 seconds.
    const seconds = (Math.abs(turnTo - icon.angle) % 360) / this.kind.turn_speed;
    icon.run({ seconds, turnTo, done: () => this.wait() });
  }

  private stroll(distance: number): void {
    const { node } = this.monster;
    const turnTo = platform.random() * 360;
    const setOut = () => {
      // Worked out only after the turn, and cut short by walls. The time comes from the shortened
      // way, so the pace stays the same.
      const to = furthestTowards(node, ahead(node, turnTo, distance));
      node.run({ seconds: distanceBetween(node, to) / this.kind.speed, to, done: () => this.wait() });
    };
    this.body.icon.run({ seconds: 0.5, turnTo, done: setOut });
    this.body.walk();
  }

  private search(player: Node): void {
    this.become(states.searching);
    const decide = () => {
      // Looks again after the turn: a player who has slipped away or behind a wall in the meantime
      // isn't pursued.
      if (this.sees(player)) this.monsterAction = states.pursuing;
      else this.wait();
    };
    this.body.icon.run({
      seconds: searchSeconds,
      turnTo: bearing(this.monster.node, player),
      done: decide,
    });
  }

  private pursue(player: Node): void {
    const { node } = this.monster;
    // Once it pursues, only a wall makes it give up here; the range of its sight is no longer
    // asked.
    if (checkPlayerIsbehindWall(player, node)) {
      this.wait();
      return;
    }
    const turnTo = bearing(node, player);
    // Ends the step of the last thought, so that turns and walks don't pile up.
    this.body.halt();
    this.body.icon.run({ seconds: thoughtSeconds, turnTo });
    // With a reach of 200 it walks on until 165, then stands but keeps turning after the player.
    if (this.distance <= this.kind.att_distance - closingIn) return;
    // One step lasts just until the next thought: at a speed of 60 it covers 6.
    node.run({ seconds: thoughtSeconds, to: ahead(node, turnTo, this.kind.speed * thoughtSeconds) });
    this.body.walk();
  }

  private coolDown(): void {
    this.attackCD = true;
    this.monster.after(myRandom(this.kind.firing_ratemin, this.kind.firing_ratemax) / 1000, () => {
      this.attackCD = false;
    });
  }
}
