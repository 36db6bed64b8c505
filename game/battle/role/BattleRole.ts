/**
 * Keeps the field in step with the server, in every mode. The server decides; the role builds the actors from its
 * snapshot, hands them its batches, and sends back what the own player and his monsters have done.
 */
import { Component, type Node, type Prefab } from '../../../platform/platform';
import { registEvent } from '../../Manager/core/event';
import { componentOf, partOf } from '../field/actorNodes';
import type { FieldBattleRole } from '../field/FieldBattleRole';
import { GamePVPBattleShowController } from '../field/GamePVPBattleShowController';
import { GamePVPBattleMap } from '../field/map/GamePVPBattleMap';
import { GamePVPBattleSound } from '../field/sound/GamePVPBattleSound';
import { gameFBDataModel } from '../gameFBDataModel';
import type { BattleMode } from '../mode';
import type { BattlePlayer, IncomingLists, PickUp, Snapshot } from '../records';
import { tellFallen } from './deaths';
import { Fighter } from './fighter';
import { applyBatch, applySnapshot } from './incoming';
import { Outbox, sendInterval } from './outbox';
import { Roster } from './roster';
import { StageMove } from './stageMove';

export abstract class BattleRole extends Component implements FieldBattleRole {
  abstract mode: BattleMode;

  // Set by the scene's layout.
  playerPrefab!: Prefab;
  otherPlayerPrefab!: Prefab;
  monsterPrefab!: Prefab;
  resourcePrefab!: Prefab;

  readonly roster: Roster = new Roster(this);
  readonly outbox: Outbox = new Outbox(this);
  readonly stageMove: StageMove = new StageMove(this);
  /** Null until the server has told of the own player. */
  fighter: Fighter | null = null;

  _resource: Node | null = null;
  readonly _playerList = this.roster.ownNode;
  readonly _enemyAttackData = this.outbox._enemyAttackData;
  readonly _enemyAttackConfirmData = this.outbox._enemyAttackConfirmData;

  override onLoad(): void {
    gameFBDataModel.tables = this.rules.tables;
    registEvent(this.mode.link.events.snapshot, this, this.rebuild);
    registEvent('sendStartMoveMessage', this, () => this.fighter?.items.sendStartMoveMessage());
  }

  override start(): void {
    this.mode.link.rejoin();
  }

  initUserPlayer(record: BattlePlayer): void {
    this.fighter?.trigger.release();
    this.fighter = new Fighter(this, record, this.roster.addOwnPlayer(record));
    if (record.hp <= 0) tellFallen(this);
  }

  /** A snapshot takes the place of all that was; batches that come before the first have nothing to act on. */
  private rebuild(snapshot: Snapshot): void {
    this.clear();
    applySnapshot(this, snapshot);
    // The player who was there before may have lain dead, with his hands tied.
    this.mapScript.registerInputEvent();
    registEvent(this.mode.link.events.batch, this, this.apply);
    this.every(sendInterval, this.sendPlayerMessage);
  }

  private clear(): void {
    this.fighter?.trigger.release();
    this.fighter = null;
    this._resource = null;
    this.stageMove.cancel();
    this.roster.clear();
    this.outbox.drain();
  }

  private apply(lists: IncomingLists): void {
    applyBatch(this, lists);
  }

  private sendPlayerMessage(): void {
    this.outbox.send();
  }

  // What the actors ask

  get rules() {
    return this.mode.field;
  }

  get userPlayerInfo() {
    return this.roster.own?.record ?? null;
  }

  get playerScript() {
    return this.roster.own?.actor ?? null;
  }

  get mapScript(): GamePVPBattleMap {
    return componentOf(this.node, GamePVPBattleMap);
  }

  get audioScript(): GamePVPBattleSound {
    return componentOf(this.node, GamePVPBattleSound);
  }

  get display(): GamePVPBattleShowController {
    return componentOf(this.node, GamePVPBattleShowController);
  }

  get monsterNode(): Node {
    return partOf(this.node, 'map/monster');
  }

  get playerNode(): Node {
    return partOf(this.node, 'map/player');
  }

  get resourceNode(): Node {
    return partOf(this.node, 'map/resource');
  }

  monsterById(monsterId: number): Node | null {
    return this.roster.monsters.get(monsterId)?.node ?? null;
  }

  otherPlayerById(playerId: number): Node | null {
    return this.roster.others.get(playerId)?.node ?? null;
  }

  updateHpProgress(percent: number): void {
    this.fighter?.updateHpProgress(percent);
  }

  updateWeaponData(): void {
    this.fighter?.updateWeaponData();
  }

  pickUpWeaponChangeData(pick: PickUp): void {
    this.roster.others.get(pick.playerId)?.pickUpWeaponChangeData(pick);
  }
}
