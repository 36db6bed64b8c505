/**
 * A monster. The server owns its life; what it does is worked out by one client at a time, the first whose
 * player comes near. All other clients show the moves that the server passes on.
 */
import { type Atlas, Component, type Node, type Point, type Prefab } from '../../../../platform/platform';
import type { MonsterRow } from '../../../config/field/monsters';
import { registEvent } from '../../../Manager/core/event';
import { gameLog } from '../../../Manager/core/log';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import type { DrivenMove } from '../../outgoing';
import type {
  BattleMonster,
  MonsterAttack,
  MonsterDeath,
  MonsterHit,
  MonsterMove,
  MonsterSkill,
  Weapon,
} from '../../records';
import { targetTypes } from '../actorNodes';
import type { FieldBattleRole } from '../FieldBattleRole';
import { distanceBetween, fromWire, put, toWire } from '../geometry';
import { leaveDeathEffect } from '../MonsterDead';
import type { GamePVPBattleMap } from '../map/GamePVPBattleMap';
import { Presence } from '../Presence';
import { followedBy, say, thrice } from '../speech';
import { Body } from './Body';
import { Mind, thoughtSeconds } from './Mind';
import { states } from './states';
import { summon, summonedReach } from './summoning';
import { Voice } from './Voice';

export const bossType = 2;
/** It takes the player to be a little further off than he is. */
const misjudged = 2.5;

/**
 * The setters must have run before initData, which reaches through the role script and, for a
 * boss, through the map script. Until a kind is found monsterDie stays true, and the moves, hits
 * and deaths that the server tells return at once instead of reaching for fields that are still
 * unset.
 */
export class enemyFBPrefab extends Component {
  monsterPicList: Atlas | null = null;
  deadAnimal: Prefab | null = null;
  /** The row of its kind. */
  monsterInfo!: MonsterRow;
  mind!: Mind;
  /** The own player, while this client drives it or waits for its turn to. */
  _controlPlayer: Node | null = null;
  /** The other player whose client drives it, or 0. */
  _controlOtherPlayer = 0;
  private GamePVPBattleRole!: FieldBattleRole;
  private mapScript!: GamePVPBattleMap;
  /** It lives only from its making on, and one of an unknown kind never does. */
  private monsterDie = true;
  /**
   * Also hangs on the node as monsterInfo. Its hpMax and attack are read for as long as it lives,
   * but the health of the moment is kept in node.monsterHp, not here.
   */
  private record!: BattleMonster;
  private body!: Body;
  private voice!: Voice;
  private presence!: Presence;

  setMapScript(map: GamePVPBattleMap): void {
    this.mapScript = map;
  }

  setRoleScript(role: FieldBattleRole): void {
    this.GamePVPBattleRole = role;
  }

  /** A boss who isn't `quiet` makes himself known. */
  initData(record: BattleMonster, quiet = false): void {
    const { node } = this;
    const { monsterId, hp, hpMax } = record;
    const kind = gameFBDataModel.getMonsterInfoById(record.tid);
    if (!kind) {
      gameLog(`no monster is of the kind ${record.tid}`);
      node.destroy();
      return;
    }
    // Must come before enter: a summoned monster may be moved by jumpTo, which does nothing while
    // monsterDie is true.
    this.monsterDie = false;
    this.record = node.monsterInfo = record;
    this.monsterInfo = node.monsterMessage = kind;
    node.monsterHp = hp;
    node.selectInfo = { type: targetTypes.monster, id: `monster${monsterId}`, roleID: monsterId };
    this.body = new Body(node, kind, this.monsterPicList);
    this.voice = new Voice(this, kind);
    this.presence = new Presence(node, this.monsterName, (hp / hpMax) * 100);
    this.mind = new Mind(this, kind, this.body);
    this.enter(record);
    // After enter, so that the sound source stands where the monster was put before a boss is
    // announced below; the first update would be too late for that.
    this.voice.follow();
    this.initRoleRigidBody();
    registEvent('initMapDataOver', this, this.initRoleRigidBody);
    this.every(thoughtSeconds, this.lookForPlayer);
    if (kind.type === bossType && !quiet) this.announce();
  }

  initRoleRigidBody(): void {
    this.body.isSolid = true;
  }

  override update(): void {
    if (this.monsterDie) return;
    this.voice.follow();
    this.body.show();
    const playerId = this._controlPlayer?.playerId;
    // Without a player nothing is asked of the mind. It is asked before userIsDie is looked at, so
    // it still decides on strikes while the own player is dead, but none of them is queued.
    if (playerId === undefined || !this.mind.strikes() || gameFBDataModel.userIsDie) return;
    // This is no more than a claim to attack. The damage follows in enemyAttackSendData, once the
    // server has passed the attack on.
    this.GamePVPBattleRole._enemyAttackData.push({ monsterId: this.record.monsterId, playerId, skillId: 0 });
  }

  override onDestroy(): void {
    // A monster of an unknown kind is destroyed before it has a voice.
    this.voice?.source.release();
  }

  /** What the server is to hear of it; nothing unless this client drives it. */
  getMoveData(): DrivenMove | null {
    const player = this._controlPlayer;
    if (this.monsterDie || !player?.isValid || !this.isDrivenHere) return null;
    // The release is sent once. letGo sets the state to 9 and clears the player, so the report
    // below carries role 9 and playerId 0; the next call finds no player and returns null.
    if (this.mind.monsterAction === states.asleep) this.letGo();
    return {
      ...toWire(this.node, this.body.icon.angle),
      monsterId: this.record.monsterId,
      role: this.mind.monsterAction,
      mosterHp: this.node.monsterHp ?? 0,
      playerId: this._controlPlayer?.playerId ?? 0,
    };
  }

  enemyUpdateMove({ posX, posY, angle, role, controller }: MonsterMove): void {
    if (this.monsterDie) return;
    // Done before the controller is looked at, so the client that drives the monster also gets its
    // steps and breath from the echo of its own moves.
    this.voice.soundAs(role);
    if (role === states.unclaimed) this.presence.forgetBand();
    this.node._controlPlayerID = controller;
    if (controller === this.ownId) {
      this._controlOtherPlayer = 0;
      return;
    }
    // Somebody else has it: the own claim is given up, also one that was merely waiting.
    // lookForPlayer may note the player again, but will not think for the monster while
    // _controlOtherPlayer is set.
    if (controller !== 0 && this._controlPlayer) this.letGo();
    this._controlOtherPlayer = controller;
    // The echo of a release may find it claimed again.
    if (!this.isDrivenHere) this.mirror(fromWire(posX, posY), angle / 1000);
  }

  /** The server has let its attack pass; the client that drives it says that it has hit. */
  enemyAttackSendData({ monsterId, playerId, skillId }: MonsterAttack): void {
    // On the other clients _controlOtherPlayer holds the driver's number, so they leave the
    // confirming to him.
    if (this.monsterDie || this._controlOtherPlayer) return;
    const hurt = this.record.attack;
    this.GamePVPBattleRole._enemyAttackConfirmData.push({ monsterId, playerId, hurt, playerHP: 0, skillId });
    this.voice.source.play(this.monsterInfo.shooting_sound);
    this.body.attack();
  }

  underAttack({ monsterHp, playerId, skillId }: MonsterHit): void {
    if (this.monsterDie) return;
    this.node.monsterHp = monsterHp;
    // The presence takes percent: 450 left of 500 makes 90.
    this.presence.health = (monsterHp / this.record.hpMax) * 100;
    this.voice.source.play(this.monsterInfo.Affected_sound, { suffix: `_${skillId}` });
    if (playerId === this.ownId) this.presence.tellOfHit();
  }

  enemyUnderAoeAttack({ info }: Pick<Weapon, 'info'>): void {
    this.voice.source.burst(info.role_sound);
  }

  enemyUseSkill({ skillId }: MonsterSkill): void {
    if (!this.monsterDie) this.voice.source.play(gameFBDataModel.getMonsterSkillInfoById(skillId)?.sound);
  }

  enemyDie({ playerId }: Pick<MonsterDeath, 'playerId'>): void {
    if (this.monsterDie) return;
    // State 99 is no walking state and is among the quiet ones, so this ends both the steps and
    // the breath before the sound of death.
    this.voice.soundAs(states.dead);
    this.voice.source.burstNow();
    this.voice.source.play(this.monsterInfo.die_music);
    if (playerId === this.ownId) this.GamePVPBattleRole.audioScript.playkillOtherAudio();
    leaveDeathEffect(this.deadAnimal, this.node);
    this.leave();
  }

  enemyDisappear(): void {
    if (this.monsterDie) return;
    if (!this.record.parentId) {
      say(followedBy(this.monsterName, 8500021));
      this.voice.source.play(400002);
    }
    this.leave();
  }

  showEnemy(): void {
    this.presence.show();
  }

  hideEnemy(): void {
    this.presence.hide();
  }

  selectEnemy(quiet = false): void {
    this.presence.select(quiet);
  }

  unSelectEnemy(): void {
    this.presence.unselect();
  }

  /** Puts it somewhere else at once; a way that it was on would pull it back. */
  jumpTo(place: Point): void {
    if (this.monsterDie) return;
    const state = this.mind.monsterAction;
    // Patrolling and searching fall back to ready; any other state is kept, so one in pursuit
    // stays in pursuit from its new place.
    this.mind.become(state === states.patrolling || state === states.searching ? states.ready : state);
    put(this.node, place);
  }

  private get monsterName(): string {
    return getStringByTag(this.monsterInfo.name);
  }

  private get ownId(): number | undefined {
    return this.GamePVPBattleRole.userPlayerInfo?.playerId;
  }

  private get isDrivenHere(): boolean {
    return (
      this._controlPlayer !== null &&
      !this._controlOtherPlayer &&
      this.mind.monsterAction !== states.unclaimed
    );
  }

  private enter({ posX, posY, angle, parentId, frame }: BattleMonster): void {
    const role = this.GamePVPBattleRole;
    // Without a parent, a frame or a summoner that can be found there is nobody to take a place or
    // a driver from; then it sleeps where the record puts it.
    const summoner = parentId && frame ? role.monsterById(parentId)?.component(enemyFBPrefab) : null;
    this.body.place(fromWire(posX, posY, angle));
    if (summoner && role.playerScript) summon(this, summoner, role.playerScript);
    else this.body.sleep();
  }

  private lookForPlayer(): void {
    const [player] = this.GamePVPBattleRole._playerList;
    if (!player) return;
    const distance = distanceBetween(player, this.node) + misjudged;
    // The bound itself is out: with a bt_distance of 300 a player 298 away counts as 300.5 and
    // isn't near. A summoned monster uses 999 whatever its row says.
    const isNear = distance < (this.record.parentId ? summonedReach : this.monsterInfo.bt_distance);
    if (isNear && !this._controlPlayer) {
      this._controlPlayer = player;
      this.body.wake();
    }
    if (!this._controlPlayer || this._controlOtherPlayer) return;
    // Cleared when out of range; summon takes a missing distance for 999 and then lays no trap
    // around the player.
    this.node.pAndmDistance = isNear ? distance : undefined;
    if (isNear) this.mind.think(player);
    else {
      // The player is kept until getMoveData has seen this state; were he cleared here, the server
      // would not be told of the release.
      this.mind.become(states.asleep);
      this.body.sleep();
    }
  }

  private letGo(): void {
    this._controlPlayer = null;
    this.mind.become(states.unclaimed);
  }

  private mirror(to: Point, turnTo: number): void {
    const heardAt = this.voice.cashAudioPos;
    this.body.halt();
    this.body.icon.run({ seconds: 0.1, turnTo });
    this.node.run({ seconds: 0.09, to });
    // The place told is compared with where it was last heard: the same place means that it
    // stands, as after a turn on the spot.
    if (to.x === heardAt.x && to.y === heardAt.y) this.body.stand();
    else this.body.walk();
  }

  private announce(): void {
    const { bossText } = this.GamePVPBattleRole.rules;
    if (!bossText) return;
    const region = this.mapScript.regionNameAt(this.node);
    const text = region ? bossText(this.monsterName, region) : followedBy(this.monsterName, 8500020);
    thrice(this, () => say(text));
    this.voice.source.play(200040);
  }

  private leave(): void {
    // Set first, so that a second death, or a disappearance after it, is turned away.
    this.monsterDie = true;
    this.mind.become(states.dead);
    this.presence.go();
    this.node.destroy();
  }
}
