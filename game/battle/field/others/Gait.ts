/** How another player gets from one place that the server tells to the next, and what is heard of it. */
import type { Node } from '../../../../platform/platform';
import type { RoleRow } from '../../../config/field/role';
import { gameFBDataModel } from '../../gameFBDataModel';
import { partOf } from '../actorNodes';
import { put, type Stance } from '../geometry';
import type { GamePVPBattleMap } from '../map/GamePVPBattleMap';
import { stepOn } from '../sound/GamePVPBattleSound';
import { OneAtATime } from '../sound/OneAtATime';
import type { SoundSource } from '../sound/SoundSource';

/** A little longer than the time between two batches, so that he never stands between two moves. */
const glideSeconds = 0.09;
/** After so many steps without news he has surely arrived. */
const mostSteps = 3;
const noTurn = 0.15;

export class Gait {
  private readonly node: Node;
  /** Its angle is his facing. */
  private readonly icon: Node;
  private readonly source: SoundSource;
  private readonly role: RoleRow;
  private readonly map: GamePVPBattleMap;
  private readonly steps = new OneAtATime();
  /** Where the server has seen him last. */
  private cashPos!: Stance;
  private cashPosCheck = 0;
  private ground?: string;

  constructor(node: Node, source: SoundSource, role: RoleRow, map: GamePVPBattleMap) {
    this.node = node;
    this.icon = partOf(node, 'icon');
    this.source = source;
    this.role = role;
    this.map = map;
  }

  /** The dead are moved unheard: their cry stays where they fell. */
  carryTo(stance: Stance): void {
    this.cashPos = stance;
    this.arrive();
  }

  jumpTo(stance: Stance): void {
    this.carryTo(stance);
    this.source.placeAt(stance);
  }

  glideTo(stance: Stance): void {
    this.jumpTo(this.cashPos);
    this.cashPos = stance;
    this.node.run({ seconds: glideSeconds, to: stance });
    this.playOtherMoveAudio();
    this.icon.angle = stance.angle;
  }

  private arrive(): void {
    this.cashPosCheck = 0;
    this.node.stopActions();
    put(this.node, this.cashPos);
    this.icon.angle = this.cashPos.angle;
  }

  /** Steps follow each other for as long as he lags behind what the server has told. */
  private playOtherMoveAudio(): void {
    if (this.steps.isPlaying) return;
    const { x, y } = this.node;
    const goal = this.cashPos;
    const isThere = Math.floor(x) === Math.floor(goal.x) && Math.floor(y) === Math.floor(goal.y);
    const isTurned = Math.abs(this.icon.angle - goal.angle) <= noTurn;
    this.cashPosCheck += 1;
    if (this.cashPosCheck > mostSteps) this.arrive();
    if (isThere && isTurned) return;
    const notices = this.steps.begin(() => this.playOtherMoveAudio());
    if (x === goal.x && y === goal.y) this.source.play(this.role.change_others, { notices });
    else {
      this.feelGround();
      this.source.play(this.role.foot_music, { suffix: 1, notices });
    }
  }

  private feelGround(): void {
    const ground = gameFBDataModel.getMoveAudioByName(this.map.getTiledTileByPos(this.node));
    if (!ground || ground.id === this.ground) return;
    this.ground = ground.id;
    stepOn(ground, this.source);
  }
}
