/** The own player on the field: all that the role and the other actors ask of him. His parts do the work. */
import { Component, type Node, type Point } from '../../../../platform/platform';
import type { RoleRow } from '../../../config/field/role';
import { inWords, type Text } from '../../../framework/filledPanel';
import { justSaid, type Said } from '../../../Manager/core/speech/speech';
import type { Values } from '../../../texts/placeholders';
import { gameFBDataModel } from '../../gameFBDataModel';
import type { OwnMove } from '../../outgoing';
import type { BattlePlayer, Death, Entrance, Move, PickUp, PlayerHit, Revive } from '../../records';
import { partOf } from '../actorNodes';
import { playClip, showFlash } from '../clips';
import type { FieldBattleRole } from '../FieldBattleRole';
import { ahead, bearing, distanceBetween, facingOf, fromWire, put, type Stance, toWire } from '../geometry';
import { soundsOfHit } from '../hitSounds';
import type { GamePVPBattleMap } from '../map/GamePVPBattleMap';
import type { GamePVPBattleSound } from '../sound/GamePVPBattleSound';
import { Owed, say } from '../speech';
import { furthestTowards } from '../walls';
import { actions, Legs, margin, rollCodes } from './Legs';
import { Life } from './Life';
import { Sight } from './Sight';
import { Steps } from './Steps';
import { tellOfWeapon } from './weaponNews';

export class playerFBPrefab extends Component {
  mapScript!: GamePVPBattleMap;
  audioScript!: GamePVPBattleSound;
  roleScript!: FieldBattleRole;
  /** The very record that the role keeps of him. */
  showData!: BattlePlayer;
  /** His own copy of the role's row, with what training has made of it. */
  roleMoveData!: RoleRow;
  legs!: Legs;
  /** Where he has come to rest; the role sends it once and empties it. */
  cashMoveData: OwnMove | null = null;
  /** His rolls and turns back since the last batch. */
  userRollData: number[] = [];
  /** The loot within his reach. */
  readonly loot = new Owed(this);
  /** What has come of his own doing: where he is and which way he faces wait for its end. */
  outcome?: Said;
  private mainCamera!: Node;
  private sight!: Sight;
  private steps!: Steps;
  private life!: Life;
  private birthplace: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.legs = new Legs(this);
    this.sight = new Sight(this);
    this.steps = new Steps(this);
    this.life = new Life(this);
  }

  setMapScript(map: GamePVPBattleMap): void {
    this.mapScript = map;
    this.mainCamera = partOf(map.node, 'MainCamera');
  }

  setAudioScript(facade: GamePVPBattleSound): void {
    this.audioScript = facade;
  }

  setRoleScript(role: FieldBattleRole): void {
    this.roleScript = role;
  }

  initData(record: BattlePlayer): void {
    this.showData = gameFBDataModel.getRoleMoveSpeed(record);
    this.roleMoveData = gameFBDataModel.getRoleSpeedByRoleData(
      gameFBDataModel.getFBRoleMoveInfoByID(record.roleId),
    );
    this.node.playerId = record.playerId;
    this.legs.stop();
    this.enter(record);
    this.life.begin();
    // Who comes back to a battle hears his heart as it is now.
    this.audioScript.playChangePlayerHealthRTPCAudio((record.hp / record.hpMax) * 100);
    this.audioScript.playStatusAudio();
    this.audioScript.playPlayerAdmissionAudio(this.roleMoveData.admission);
    // He may come back to a battle in which he has fallen.
    if (record.hp <= 0) this.life.die({ ReviveNum: 0 });
  }

  /** After everything has moved, and the walls have been felt. */
  override lateUpdate(seconds: number): void {
    if (!this.showData || this.userIsDie) return;
    this.legs.walk(seconds);
    this.sight.updatePlayerFOV();
    this.steps.tell();
    if (this.playerAction === actions.idle) return;
    this.updatePlayerPos();
    this.steps.sound();
  }

  // Moving

  get playerAction(): Legs['playerAction'] {
    return this.legs.playerAction;
  }

  playerJoyMove(degrees: number): void {
    if (!this.userIsDie) this.legs.steer(degrees);
  }

  playerJoyStop(force = false): void {
    if (this.playerAction === actions.busy && !force) return;
    this.legs.stop();
    this.updatePlayerPos();
    this.report(this.node);
  }

  playerTurnBack(): void {
    this.legs.turnBack();
    this.userRollData.push(rollCodes.turnBack);
    this.audioScript.playPlayerTurnBackAudio(this.roleMoveData.backward_music);
  }

  /** Named for the stroke, which begins to the left: he rolls to his right. */
  playerJumpLeft(): void {
    if (!this.legs.roll(-90)) return;
    this.userRollData.push(rollCodes.right);
    this.audioScript.playPlayerRollLeftAudio(this.roleMoveData.distance_lift);
  }

  playerJumpRight(): void {
    if (!this.legs.roll(90)) return;
    this.userRollData.push(rollCodes.left);
    this.audioScript.playPlayerRollRightAudio(this.roleMoveData.distance_right);
  }

  cashMoveInfo(): OwnMove | null {
    return this.cashMoveData;
  }

  /** Puts him where the server has him enter the field, for the first time or after a death. */
  enter({ posX, posY, bornX, bornY, angle }: Entrance): void {
    this.birthplace = fromWire(bornX, bornY);
    this.place(posX < 0 && posY < 0 ? fromWire(bornX, bornY, angle) : fromWire(posX, posY, angle));
  }

  /** Whoever has got off the map is put back where he was born. */
  userMoveingCheck(): void {
    const { x, y } = this.node;
    const size = this.mapScript._curMapSize;
    const isOnMap = x > 0 && x < size.x - margin && y > 0 && y < size.y - margin;
    if (isOnMap || size.x === 0) return;
    this.place({ ...this.birthplace, angle: this.node.angle });
    this.report(this.node);
  }

  /** The server moves him. His moves that are still on their way mustn't have the last word, so he insists. */
  userChangePos({ x, y, angle }: Pick<Move, 'x' | 'y' | 'angle'>): void {
    const stance = fromWire(x, y, angle);
    const obey = () => {
      this.legs.stop();
      this.place(stance);
      this.report(stance);
    };
    obey();
    for (const seconds of [0.1, 0.2, 0.3]) this.after(seconds, obey);
  }

  // Seeing and shooting

  get _lookEnemyNode(): Node | null {
    return this.sight.lock.target;
  }

  set _lookEnemyNode(target: Node | null) {
    this.sight.lock.target = target;
  }

  updatePlayerLook(cycle = false): void {
    if (!this.userIsDie) this.sight.choose(cycle);
  }

  closePlayerFOV(): void {
    this.sight.close();
  }

  openPlayerFOV(): void {
    this.sight.open();
  }

  /** A shot finds its target wherever that stands in the cone, and so does its streak, as far as the gun reaches. */
  playFireAnimation(weaponType: number, reach: number): void {
    const { node, _lookEnemyNode: target } = this;
    const fireAnim = partOf(node, 'icon/fireAnim');
    const streak = partOf(fireAnim, 'streak');
    const end = target ?? furthestTowards(node, ahead(node, node.angle, this.roleMoveData.field));
    fireAnim.angle = target ? bearing(node, target) - node.angle : 0;
    streak.height = Math.min(distanceBetween(node, end), reach);
    streak.y = streak.height / 2;
    playClip(partOf(node, 'icon'), 'AnimationPlayerFire');
    showFlash(fireAnim, weaponType);
  }

  tellOutcome(text: Text, values?: Values): void {
    say(inWords(text, values));
    this.outcome = justSaid();
  }

  playerPickUpAudio(): void {
    this.audioScript.playPlayerPickUpAudio(this.roleMoveData.pick_music);
  }

  playerPickUpWeapon(pick: PickUp): void {
    tellOfWeapon(this, pick);
  }

  // Life and death

  /** Dead, or held still. */
  get userIsDie(): boolean {
    return this.life.isStill;
  }

  UnderAttack(hit: PlayerHit): void {
    const { audioScript, roleMoveData } = this;
    const { variant, cue } = soundsOfHit(hit);
    audioScript.playPlayerSKillAudio(cue);
    audioScript.playPlayerUnderAttackAudio(roleMoveData.Affected_music, variant);
    audioScript.playChangeStatusSwitchAudio(
      roleMoveData.first_person_injury,
      (hit.playerHp / this.showData.hpMax) * 100,
    );
  }

  userisDie(death: Pick<Death, 'ReviveNum'>): void {
    this.life.die(death);
  }

  userRevives(revive: Revive): void {
    this.report(fromWire(revive.bornX, revive.bornY, revive.angle));
    this.life.revive(revive);
  }

  /** Holds him still while the server moves everybody. */
  freeze(isFrozen: boolean): void {
    this.life.freeze(isFrozen);
  }

  private place(stance: Stance): void {
    this.legs.standAt(stance);
    this.node.angle = stance.angle;
    this.steps.hasMoved = false;
    this.updatePlayerPos();
  }

  /** His ears and the camera follow him. */
  private updatePlayerPos(): void {
    const { x, y, angle } = this.node;
    const facing = facingOf(angle);
    const pose = { x, y, rotation: 360 - angle, faceX: facing.x, faceY: facing.y };
    gameFBDataModel.setPlayerPos(pose);
    this.audioScript.setPlayerBackGroundPos(pose);
    this.updateCamera();
  }

  private updateCamera(): void {
    put(this.mainCamera, this.node);
  }

  private report(stance: Stance): void {
    const { x, y, angle } = toWire(stance, stance.angle);
    this.cashMoveData = {
      playerID: this.showData.playerId,
      x,
      y,
      XLast: x,
      YLast: y,
      angle,
      angleLast: angle,
    };
  }
}
