/** Another player, mate or opponent. He decides nothing here: what the server tells of him is made heard and seen. */
import {
  type Atlas,
  Collider,
  Component,
  type Node,
  type Prefab,
  Sprite,
} from '../../../../platform/platform';
import type { RoleRow } from '../../../config/field/role';
import { WEAPONTYEP } from '../../../equip/arms';
import { skillCues } from '../../cues';
import { gameFBDataModel } from '../../gameFBDataModel';
import { healthBand } from '../../health';
import type {
  Attack,
  BattlePlayer,
  Death,
  MonsterHit,
  Move,
  PickUp,
  PlayerHit,
  Reload,
  Revive,
  Roll,
  Weapon,
} from '../../records';
import { componentOf, partOf, targetTypes } from '../actorNodes';
import { keepWalking, playClip, showFlash } from '../clips';
import type { FieldBattleRole } from '../FieldBattleRole';
import { distanceBetween, fromWire } from '../geometry';
import { soundsOfHit } from '../hitSounds';
import { leaveDeathEffect } from '../MonsterDead';
import type { GamePVPBattleMap } from '../map/GamePVPBattleMap';
import { enemyFBPrefab } from '../monster/enemyFBPrefab';
import { Presence } from '../Presence';
import { rollCodes } from '../player/Legs';
import { Revival } from '../Revival';
import { type GamePVPBattleSound, switches } from '../sound/GamePVPBattleSound';
import { SoundSource } from '../sound/SoundSource';
import { sayTag } from '../speech';
import { Gait } from './Gait';

/**
 * rules.others picks the row, and names the picture in initData as well.
 */
const looks = {
  mate: { moveAnim: 'AnimationPlayerFMove', attackAnim: 'AnimationPlayerFFire' },
  opponent: { moveAnim: 'AnimationPlayerEMove', attackAnim: 'AnimationPlayerEFire' },
};
/** Nobody can hide by keeping still: after this many seconds his gun gives him away. */
const waitTime = 5;

/**
 * The setters and the pictures must be there before initData, which reads the rules, the map and
 * the atlas. Moves go to the gait, health and selection to the presence, and sounds to the one
 * source that the gait shares.
 */
export class otherPlayerFBPrefab extends Component {
  pictures: Atlas | null = null;
  deadAnimal: Prefab | null = null;
  private GamePVPBattleRole!: FieldBattleRole;
  private mapScript!: GamePVPBattleMap;
  private audioScript!: GamePVPBattleSound;
  /**
   * pickUpWeaponChangeData writes a new hpMax into this same record, and setHealth divides by it.
   */
  private playerMseeage!: BattlePlayer;
  private playerInfo!: RoleRow;
  /**
   * The band of health at the last hit; unset at first, so the first hit that has a band counts as
   * a change.
   */
  private changeHpStatus?: string;
  private nowWeaponIdleAudio = 0;
  /** Seconds since he has last done anything. */
  private nowTime = 0;
  private source!: SoundSource;
  private gait!: Gait;
  private presence!: Presence;
  /** All that he has been seen with: a shot from a gun that he has given up may still be on its way. */
  private readonly weapons = new Map<number, Weapon>();
  private isDead = false;
  private readonly revival = new Revival(this, {
    place: () => {
      playClip(partOf(this.node, 'icon'), 'enemyFBShow');
      this.source.placeAt(this.node);
    },
    rise: ({ hp }) => {
      // Before beSolid, which leaves the collider off as long as isDead holds.
      this.isDead = false;
      this.setHealth(hp);
      this.presence.comeBack();
      this.beSolid();
    },
  });

  setMapScript(map: GamePVPBattleMap): void {
    this.mapScript = map;
  }

  setAudioScript(facade: GamePVPBattleSound): void {
    this.audioScript = facade;
  }

  setRoleScript(role: FieldBattleRole): void {
    this.GamePVPBattleRole = role;
  }

  initData(record: BattlePlayer): void {
    const { node } = this;
    const { playerId, name, hp, hpMax } = record;
    this.playerMseeage = record;
    this.learnOf(record);
    this.playerInfo = gameFBDataModel.getFBRoleMoveInfoByID(record.roleId);
    node.playerId = playerId;
    node.selectInfo = { type: targetTypes.player, id: `player${playerId}`, roleID: playerId, name };
    componentOf(this.body, Sprite).frame = this.pictures?.frame(this.GamePVPBattleRole.rules.others) ?? null;
    this.source = new SoundSource(this, this.instanceId, `oherPlayerAudio${this.instanceId}`);
    this.presence = new Presence(node, name, (hp / hpMax) * 100);
    this.gait = new Gait(node, this.source, this.playerInfo, this.mapScript);
    // Places both the node and the sound source. It must precede the entry sound below and the
    // first glideTo, which starts by going back to the last known stance.
    this.gait.jumpTo(fromWire(record.posX, record.posY, record.angle));
    this.every(0.1, this.measure);
    // One who comes in alive becomes solid when the entry sound reports back, or at his first move
    // if that comes sooner. One with no health is taken in as dead.
    if (hp > 0) this.source.play(this.playerInfo.admission, { notices: () => this.beSolid() });
    else this.fall();
  }

  addPlayerAppearTTS(): void {
    sayTag(8500036, { num1: this.playerMseeage.name });
    this.audioScript.playMessageTipsAudio();
  }

  override update(seconds: number): void {
    this.nowTime += seconds;
    if (this.nowTime < waitTime) return;
    this.nowTime = 0;
    // The count has started again even if no weapon has been wielded yet, so the next chance is
    // five seconds later.
    if (!this.nowWeaponIdleAudio) return;
    this.source.play(140000);
    this.source.play(this.nowWeaponIdleAudio);
  }

  override onDestroy(): void {
    this.source?.release();
  }

  playerUpdateMove({ x, y, angle }: Pick<Move, 'x' | 'y' | 'angle'>, teleport = false): void {
    this.nowTime = 0;
    const stance = fromWire(x, y, angle);
    // Death is asked first: even a teleport of a dead player must leave the sound source where it
    // is.
    if (this.isDead) this.gait.carryTo(stance);
    else if (teleport) this.gait.jumpTo(stance);
    else this.gait.glideTo(stance);
    keepWalking(this.body, this.look.moveAnim);
    this.beSolid();
  }

  playerRoll({ roll }: Pick<Roll, 'roll'>): void {
    const { change_others, distance_others } = this.playerInfo;
    this.nowTime = 0;
    this.source.play(roll === rollCodes.turnBack ? change_others : distance_others);
  }

  playerAttack(attack: Attack): void {
    const weapon = this.weapon(attack);
    if (weapon) {
      // A thrown weapon isn't wielded: the waiting sound stays that of the gun he had, and the
      // count of seconds runs on.
      if (weapon.message.type === WEAPONTYEP.THROW) this.blast(attack, weapon);
      else this.wield(weapon);
      this.source.play(weapon.info.remote_other_sound);
      this.playOtherFireAnimation(weapon.type);
    }
    // Also reached when the weapon is unknown, so the cue of the skill doesn't depend on it.
    this.source.play(skillCues[attack.skillId]);
  }

  playerReloading(reload: Pick<Reload, 'weaponId'>): void {
    const weapon = this.weapon(reload);
    if (!weapon) return;
    this.nowTime = 0;
    this.source.play(weapon.info.change_clip_sound1, { suffix: 1 });
  }

  playerChange(change: Pick<Reload, 'weaponId'>): void {
    const weapon = this.weapon(change);
    if (!weapon) return;
    this.wield(weapon);
    this.source.play(weapon.info.replace_firearms_sound1, { suffix: 1 });
  }

  playerHealing(healing: Pick<MonsterHit, 'hp' | 'weaponId'>): void {
    this.nowTime = 0;
    this.setHealth(healing.hp);
    this.source.play(this.weapon(healing)?.info.remote_other_sound);
  }

  pickUpWeaponChangeData(pick: PickUp): void {
    // Without weaponLast the whole message is passed over, its health included.
    if (!pick.weaponLast) return;
    this.learnOf(pick);
    // Before setHealth, which divides by it: 150 points are 75 percent of a new 200, but would be
    // 150 percent of an old 100.
    this.playerMseeage.hpMax = pick.hpMax;
    this.setHealth(pick.hp);
  }

  playerUnderAttack(hit: PlayerHit): void {
    const { third_person_injury, Affected_music } = this.playerInfo;
    this.nowTime = 0;
    // First, because the band is worked out from presence.health.
    this.setHealth(hit.playerHp);
    const state = healthBand(this.presence.health)?.state;
    // Without a band neither the cry nor the hit is heard, and the last band stays as it was.
    if (!state) return;
    if (state !== this.changeHpStatus && third_person_injury) {
      // Set before the cry is played, so that the cry fits the new band.
      this.source.setSwitch(switches.health, state);
      this.source.play(third_person_injury);
    }
    this.changeHpStatus = state;
    const { variant, cue } = soundsOfHit(hit);
    this.source.play(cue);
    this.source.play(Affected_music, { suffix: `_${variant}` });
    if (hit.playerIdAttack === this.ownId) this.presence.tellOfHit();
  }

  playerUnderAoeAttack({ info }: Pick<Weapon, 'info'>): void {
    this.source.burst(info.role_sound);
  }

  playerDie({ ReviveNum, attackPlayerId }: Pick<Death, 'ReviveNum' | 'attackPlayerId'>): void {
    const { die_music } = this.playerInfo;
    this.fall();
    this.source.burstNow();
    leaveDeathEffect(this.deadAnimal, this.node);
    // With a revival to come the node stays, and the revival is handed the playing of the dying
    // sound. No kill cue is given; that belongs to a final death, after which the node is
    // destroyed.
    if (ReviveNum) {
      this.revival.begin((notices) => this.source.play(die_music, { notices }));
      return;
    }
    if (attackPlayerId === this.ownId) this.audioScript.playkillOtherAudio();
    this.source.play(die_music);
    this.node.destroy();
  }

  playerRevives(revive: Revive): void {
    this.learnOf(revive);
    // Puts the node at the new place without a sound. The source follows in the revival's place
    // step, which reads the node, so this must come before take.
    this.gait.carryTo(fromWire(revive.bornX, revive.bornY, revive.angle));
    this.revival.take(revive);
  }

  quitsOtherPlayer(): void {
    this.presence.go();
    this.node.destroy();
  }

  showPlayer(): void {
    this.presence.show();
  }

  hidePlayer(): void {
    this.presence.hide();
  }

  selectEnemy(quiet = false): void {
    this.presence.select(quiet);
  }

  unSelectEnemy(): void {
    this.presence.unselect();
  }

  private get body(): Node {
    return partOf(this.node, 'icon/playerAnim');
  }

  private get look(): (typeof looks)['mate'] {
    return looks[this.GamePVPBattleRole.rules.others];
  }

  private get ownId(): number | undefined {
    return this.GamePVPBattleRole.userPlayerInfo?.playerId;
  }

  /** A weapon that isn't known here would fire unheard. */
  private learnOf({ weaponList }: { weaponList: Weapon[] }): void {
    // The same tid replaces the older entry, and none is ever taken out.
    for (const weapon of weaponList) this.weapons.set(weapon.tid, weapon);
  }

  private weapon({ weaponId }: { weaponId: number }): Weapon | undefined {
    return this.weapons.get(weaponId);
  }

  private wield({ info }: Weapon): void {
    this.nowWeaponIdleAudio = info.Standby_sound;
    this.nowTime = 0;
  }

  private playOtherFireAnimation(weaponType: number): void {
    playClip(this.body, this.look.attackAnim);
    showFlash(partOf(this.node, 'icon/fireAnim'), weaponType);
  }

  private blast({ monsterId, otherPlayerID }: Attack, weapon: Weapon): void {
    const role = this.GamePVPBattleRole;
    // A target that isn't a monster is sought among the other players; one who isn't found gets no
    // burst from here.
    if (monsterId) role.monsterById(monsterId)?.component(enemyFBPrefab)?.enemyUnderAoeAttack(weapon);
    else role.otherPlayerById(otherPlayerID)?.component(otherPlayerFBPrefab)?.playerUnderAoeAttack(weapon);
  }

  private setHealth(hp: number): void {
    this.presence.health = (hp / this.playerMseeage.hpMax) * 100;
  }

  private fall(): void {
    this.isDead = true;
    this.presence.go();
    // Within this class the collider comes back through beSolid, which asks isDead; so a move told
    // of a dead player cannot make him solid.
    componentOf(this.node, Collider).enabled = false;
  }

  private beSolid(): void {
    componentOf(this.node, Collider).enabled = !this.isDead;
  }

  private measure(): void {
    const [player] = this.GamePVPBattleRole._playerList;
    // While there is no own player the last distance stays.
    if (player) this.node.pAndmDistance = distanceBetween(player, this.node);
  }
}
