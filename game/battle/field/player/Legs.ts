/** How the own player gets about: he walks and turns by the stick, turns back, rolls, or is led. */
import { Collider, type Node, type Point, type Timer } from '../../../../platform/platform';
import { gameParam } from '../../../config/GameParamscfg';
import { clamp } from '../../../config/numbers';
import { componentOf, partOf } from '../actorNodes';
import { keepWalking, stopClip } from '../clips';
import { ahead, facingOf, put, wrapped } from '../geometry';
import { checkPlayerIsbehindWall, furthestTowards } from '../walls';
import type { playerFBPrefab } from './playerFBPrefab';
import { WallContact } from './WallContact';

/** Who is busy with a roll or a turn back doesn't heed the stick. */
export const actions = { idle: 0, walking: 1, busy: 2, led: 9 } as const;
/** What the server hears of them. */
export const rollCodes = { right: 1, left: 2, turnBack: 3 } as const;

/** He keeps this far from the edges of the map. */
export const margin = 50;
/** No two steps in a row may take him further. */
const longestSteps = 10;
/** The stick counts as straight within this many degrees. */
const snap = 15;
const straight: Point[] = [
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
  { x: 0, y: -1 },
];

export class Legs {
  playerAction: (typeof actions)[keyof typeof actions] = actions.idle;
  /** The stick: x turns him to the right, y walks him ahead. */
  moveData: Point = { x: 0, y: 0 };
  readonly walls = new WallContact();
  /** He turns only this share as fast while he walks. */
  private readonly trunSpeedNum = gameParam('turningSpeed') / 100;
  private rollCD = false;
  /** Where he faced when the thumb came down, if the stick has turned him since. */
  private faced: number | null = null;
  private readonly player: playerFBPrefab;
  private readonly node: Node;
  private readonly icon: Node;
  /** Where he stood before his last step. */
  private last: Point = { x: 0, y: 0 };
  private rolling: Timer | null = null;
  private turning: { to: number; run: Timer } | null = null;

  constructor(player: playerFBPrefab) {
    this.player = player;
    this.node = player.node;
    this.icon = partOf(player.node, 'icon');
    componentOf(player.node, Collider).listener = this.walls;
  }

  /** Pixels a second. */
  get speed(): number {
    const { speed, changeNum } = this.player.showData;
    return speed / changeNum;
  }

  standAt({ x, y }: Point): void {
    this.last = { x, y };
    put(this.node, this.last);
  }

  /** The stick's angle: 0 is right, 90 is up. */
  steer(degrees: number): void {
    if (this.playerAction === actions.busy) return;
    const quarter = Math.round(degrees / 90);
    const isStraight = Math.abs(degrees - quarter * 90) <= snap;
    this.go(actions.walking, isStraight ? straight[quarter % 4] : facingOf(degrees - 90));
  }

  /** Somebody else moves him; the stick only says how that sounds. */
  beLed(stick: Point): void {
    this.go(actions.led, stick);
  }

  /** Ends whatever he is doing, a roll too. */
  stop(): void {
    this.rolling?.cancel();
    this.turning?.run.cancel();
    this.rolling = this.turning = null;
    this.playerAction = actions.idle;
    this.moveData = { x: 0, y: 0 };
    this.node.angle = wrapped(this.node.angle);
    this.standAt(this.node);
    stopClip(this.icon);
  }

  walk(seconds: number): void {
    if (this.playerAction !== actions.walking) return;
    const { retreat_speed, turn_speed } = this.player.roleMoveData;
    const stick = this.moveData;
    const way = facingOf(this.node.angle + (stick.y > 0 ? 0 : 180));
    const isStepping = stick.y !== 0 && !this.walls.blocks(way);
    const length = this.speed * seconds * (stick.y < 0 ? retreat_speed / 100 : 1);
    if (isStepping) this.step(way.x * length, way.y * length);
    const turn = turn_speed * seconds * stick.x * (isStepping ? this.trunSpeedNum : 1);
    if (turn === 0) return;
    this.faced ??= this.node.angle;
    this.node.angle = wrapped(this.node.angle - turn);
  }

  /** The thumb comes down, and may be about to draw the stroke for a roll or a turn back. */
  beginStroke(): void {
    this.faced = null;
  }

  turnBack(): void {
    const node = this.node;
    this.endStroke();
    // A second one begins where the first would have ended, so that he never loses his bearings.
    if (this.turning) node.angle = this.turning.to;
    this.turning?.run.cancel();
    const done = () => {
      this.turning = null;
      this.rest();
    };
    const seconds = this.player.roleMoveData.turn_move_speed / 1000;
    this.turning = { to: node.angle + 180, run: node.run({ seconds, turnBy: 180, done }) };
    this.playerAction = actions.busy;
  }

  /** To the left by 90, to the right by -90; says whether he could. */
  roll(side: 90 | -90): boolean {
    this.endStroke();
    if (this.rollCD) return false;
    const node = this.node;
    const { roll_distance, roll_speed, roll_cd } = this.player.roleMoveData;
    const to = furthestTowards(node, this.onMap(ahead(node, node.angle + side, roll_distance)));
    const done = () => {
      this.rolling = null;
      this.rest();
    };
    this.rolling = node.run({ seconds: roll_speed / 1000, to, easeOut: 1.5, done });
    this.playerAction = actions.busy;
    this.rollCD = true;
    this.player.after((roll_speed + roll_cd) / 1000, () => {
      this.rollCD = false;
    });
    return true;
  }

  /** The stroke has pushed the stick, too: what that has turned him is taken back. */
  private endStroke(): void {
    this.node.angle = this.faced ?? this.node.angle;
    this.faced = null;
  }

  private rest(): void {
    if (!this.rolling && !this.turning) this.player.playerJoyStop(true);
  }

  private go(action: Legs['playerAction'], stick: Point): void {
    this.playerAction = action;
    this.moveData = stick;
    keepWalking(this.icon, 'AnimationPlayerMove');
  }

  /** Each axis for itself, so that he slides along the edge of the map. */
  private step(dx: number, dy: number): void {
    const { x, y } = this.node;
    const to = { x: x + dx, y: y + dy };
    const leap = Math.max(Math.abs(to.x - this.last.x), Math.abs(to.y - this.last.y));
    this.last = { x, y };
    if (!(leap <= longestSteps) || checkPlayerIsbehindWall(this.node, to)) return;
    const allowed = this.onMap(to);
    if (allowed.x === to.x) this.node.x = to.x;
    if (allowed.y === to.y) this.node.y = to.y;
  }

  private onMap({ x, y }: Point): Point {
    const size = this.player.mapScript._curMapSize;
    // Nobody moves before the map is there.
    if (size.x === 0) return { x: this.node.x, y: this.node.y };
    const within = (value: number, length: number) => clamp(value, margin, length - margin);
    return { x: within(x, size.x), y: within(y, size.y) };
  }
}
