/**
 * Leads the own player: to a place of the map, which costs an item and so begins when the server agrees,
 * or after a team mate, which is free. He turns and walks as if he did it himself.
 */
import { Component, type Node, type Point, type Timer } from '../../../../platform/platform';
import { registEvent, sendEvent } from '../../../Manager/core/event';
import { gameFBDataModel } from '../../gameFBDataModel';
import { componentOf } from '../actorNodes';
import { ahead, bearing, distanceBetween, turnBetween, wrapped } from '../geometry';
import { actions } from '../player/Legs';
import { playerFBPrefab } from '../player/playerFBPrefab';
import { checkPlayerIsbehindWall } from '../walls';
import { findPath, stride } from './pathSearch';

declare module '../../../Manager/core/event' {
  interface EventData {
    startAutoMove: Point;
    /** The node of a team mate. */
    autoMoveToPlayer: Node;
    stopAutoMove: unknown;
    /** He has pushed the stick only for the microphone. */
    keepAutoMove: unknown;
    /** A way has been found, and the item that pays for it can be used. */
    sendStartMoveMessage: unknown;
  }
}

const words = { noWay: 8510010, started: 8510011, arrived: 8510012, alreadyThere: 8510013, stopped: 8510014 };
const degreesASecond = 65;
const followingSeconds = 2;
/** The microphone's stroke pushes the stick, too, and takes no longer. */
const strokeSeconds = 0.8;
/** Whoever still walks when he asks to be led has so long to let go. */
const lettingGoSeconds = 3;

export class playerAutoMove extends Component {
  /** The corners that lie ahead, the next one first. */
  private movelist: Point[] = [];
  private movePos: Point = { x: 0, y: 0 };
  /** How the item sounds when it is put away. */
  private overAudio = 0;
  private isRunning = false;
  private following: Timer | null = null;
  /** Set when he has used his own feet, unless that was only the microphone's stroke. */
  private ending: Timer | null = null;
  /** Whether he has let go since he asked to be led: only then does he use his feet anew. */
  private hasStood = false;

  override onLoad(): void {
    registEvent('startAutoMove', this, this.autoMoveToPos);
    registEvent('autoMoveToPlayer', this, this.autoMoveToPlayer);
    registEvent('runAutoStart', this, this.runAutoStart);
    registEvent('stopAutoMove', this, this.runAutoClean);
    registEvent('keepAutoMove', this, this.goOn);
  }

  override onDestroy(): void {
    if (this.isRunning) gameFBDataModel.userIsAutoMove = false;
  }

  override update(seconds: number): void {
    if (!this.isRunning && !this.following) return;
    const { playerAction, userIsDie } = this.player;
    if (!this.isRunning && userIsDie) this.giveUp();
    if (playerAction === actions.walking) {
      this.ending ??= this.after(this.hasStood ? strokeSeconds : lettingGoSeconds, () => this.runAutoClean());
    } else if (!this.hasStood) {
      this.hasStood = true;
      this.goOn();
    }
    if (!this.isRunning || this.ending || playerAction === actions.busy) return;
    // A door may have shut since the way was found.
    if (checkPlayerIsbehindWall(this.node, this.movelist[0]) && !this.plan(this.movePos)) return;
    const [corner] = this.movelist;
    const turn = turnBetween(this.node.angle, bearing(this.node, corner));
    if (Math.abs(turn) > 0.5) this.turn(turn, seconds);
    else this.walk(corner, seconds);
  }

  autoMoveToPos(goal: Point): void {
    // He may have fallen while he chose: the item would be spent, and lead nobody.
    if (this.player.userIsDie) return;
    this.runAutoClean();
    if (distanceBetween(this.node, goal) < stride) this.player.tellOutcome(words.alreadyThere);
    else if (this.plan(goal)) sendEvent('sendStartMoveMessage');
  }

  runAutoStart(endSound: number): void {
    this.overAudio = endSound;
    this.setRunning(this.movelist.length > 0);
    this.player.tellOutcome(words.started);
  }

  autoMoveToPlayer(mate: Node): void {
    this.runAutoClean();
    const scheduleAutoMove = () => {
      if (!mate.isValid) return;
      if (distanceBetween(this.node, mate) < stride) this.setRunning(false);
      else this.setRunning(this.plan({ x: mate.x, y: mate.y }));
    };
    this.following = this.every(followingSeconds, scheduleAutoMove);
    scheduleAutoMove();
  }

  goOn(): void {
    this.ending?.cancel();
    this.ending = null;
  }

  runAutoClean(): void {
    this.giveUp();
    if (!this.overAudio) return;
    this.player.tellOutcome(words.stopped);
    this.player.audioScript.playPlayerBoomAudio(this.overAudio);
    this.overAudio = 0;
  }

  private get player(): playerFBPrefab {
    return componentOf(this.node, playerFBPrefab);
  }

  /** Whether there is a way. */
  private plan(goal: Point): boolean {
    this.movePos = goal;
    this.movelist = findPath(this.node, goal, this.player.mapScript._curMapSize);
    if (this.movelist.length > 0) return true;
    this.giveUp();
    this.player.tellOutcome(words.noWay);
    return false;
  }

  private giveUp(): void {
    this.goOn();
    this.hasStood = false;
    this.following?.cancel();
    this.following = null;
    this.movelist = [];
    this.setRunning(false);
  }

  private setRunning(isWanted: boolean): void {
    const player = this.player;
    this.isRunning = gameFBDataModel.userIsAutoMove = isWanted && !player.userIsDie;
    if (!this.isRunning && player.playerAction === actions.led) player.playerJoyStop();
  }

  private turn(turn: number, seconds: number): void {
    const side = Math.sign(turn);
    this.player.legs.beLed({ x: -side, y: 0 });
    this.node.angle = wrapped(this.node.angle + side * Math.min(Math.abs(turn), degreesASecond * seconds));
  }

  private walk(corner: Point, seconds: number): void {
    const { legs } = this.player;
    const step = legs.speed * seconds;
    const isThere = distanceBetween(this.node, corner) <= step;
    legs.beLed({ x: 0, y: 0 });
    legs.standAt(isThere ? corner : ahead(this.node, bearing(this.node, corner), step));
    if (isThere) this.movelist.shift();
    if (this.movelist.length > 0) return;
    this.setRunning(false);
    this.player.tellOutcome(words.arrived);
  }
}
