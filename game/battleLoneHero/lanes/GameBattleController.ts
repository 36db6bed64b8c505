/*
 * Turns gestures into deeds for the server, and the server's answers into state, sound and signs.
 * Most gestures put an entry into the shared deeds, and moves, changes and reloads also keep the
 * player's hands busy for a while. A timer sends what has gathered ten times a second, and
 * applyPack sets lane, gun and rounds from the reply. No gesture sends anything until a start or
 * rejoin answer has passed through setUp, which also starts the timers.
 */
import { Component, type Timer } from '../../../platform/platform';
import { nothingCarried, skillCues, weakShot } from '../../battle/cues';
import { say, sayTag } from '../../battle/field/speech';
import { GunHeat } from '../../battle/role/gunHeat';
import { gunName } from '../../battle/usual';
import { type Range, rangeAt } from '../../config/ranges';
import { writeLabel } from '../../Manager/core/commonUtils';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { gameLog } from '../../Manager/core/log';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { gameGDDataModel } from '../gameGDDataModel';
import { gamePlayerHandler } from '../gamePlayerHandler';
import type { BattleModel, CarriedArm, Deeds, Pack } from '../records';
import type { GameBattleShowController } from './GameBattleShowController';
import type { GameEnemyScript } from './GameEnemyScript';
import type { GameGDPlayerAudio } from './GameGDPlayerAudio';
import { partOfScene } from './parts';
import { laneBeside } from './places';

const lineReached = 300000;
/** It leads the way on a field, and has nothing to do here. */
const scoutDrone = 15003;
/** Milliseconds beyond its time after which a reload that the server hasn't answered is given up. */
const patience = 2000;

/**
 * The player in his lane. Lanes, guns and reloads are asked of the server and count when it has answered;
 * shots are counted and heard at once.
 */
export class GameBattleController extends Component {
  /** 0 until the battle has begun. */
  playerPos = 0;
  private playerPosMax = 0;
  private battle: BattleModel | null = null;
  private playerWeapon: CarriedArm | undefined;
  /**
   * Rounds in the gun in hand. A shot lowers it at once; the server's count replaces it after a
   * reload or a change of guns.
   */
  private clipNumber = 0;
  private playerActionSpeed = gameGDDataModel.getGDRoleSpeedById();
  /** What his cards do for him. */
  private autoReload = false;
  private autoChange = false;
  private deeds = noDeeds();
  /** He does one of these at a time, and can't shoot meanwhile. */
  private busy: { with: 'moving' | 'changing' | 'reloading'; end: Timer } | null = null;
  private isFireCD = false;
  private heldFire: Timer | undefined;
  private heat!: GunHeat;
  private sound!: GameGDPlayerAudio;
  private display!: GameBattleShowController;
  private enemies!: GameEnemyScript;

  override onLoad(): void {
    gameLog('The battle in lanes is entered');
    this.sound = partOfScene('GameGDPlayerAudio');
    this.display = partOfScene('GameBattleShowController');
    this.enemies = partOfScene('GameEnemyScript');
    registEvent(S2CMsgDefine.S2C_PVE_BATTLE_START_RESPONSE, this, this.begin);
    registEvent(S2CMsgDefine.S2C_PVE_REJOIN_RESPONSE, this, this.rejoin);
    registEvent(S2CMsgDefine.S2C_PVE_BATTLE_INFO_PACK_RESPONSE, this, this.applyPack);
    registEvent('underBottomAttack', this, this.underBottomAttack);
  }

  // What the gestures ask for

  playerStartMove(step: 1 | -1): void {
    if (!this.battle || this.busy) return;
    // He stays in the old lane for now: playerPos changes in standIn, when the server confirms.
    // That answer doesn't free his hands, which stay busy for the whole tunnel_speed.
    const x = laneBeside(this.playerPos, step, this.playerPosMax);
    this.deeds.playerMoveInfo.push({ XLast: this.playerPos, x });
    this.keepBusy('moving', this.playerActionSpeed.tunnel_speed);
    this.sound.playPlayerMoveAudio();
  }

  changeArms(step: 1 | -1): void {
    const guns = this.playerWeaponList;
    // Goes round the list. With three guns, a step back from index 0 gives -1 % 3 = -1, which at()
    // reads as the last gun; a step on from 2 gives 3 % 3 = 0.
    if (this.freeGun) this.addChangeArmsMessage(guns.at((this.playerWeaponIndex + step) % guns.length));
  }

  openfire(): void {
    const gun = this.freeGun;
    if (!gun || this.isFireCD) return;
    if (this.clipNumber > 0) this.shoot(gun);
    else if (this.autoReload) this.reload();
    else this.sound.playAudio(gun.info.clip_null_sound);
  }

  /** Fires until it is stopped, the gun is too hot or the player turns to something else. */
  holdfire(): void {
    // Drops the timer of the previous turn, so that two chains of shots can't run side by side.
    this.stopfire();
    const gun = this.freeGun;
    // Busy hands end the chain here. It doesn't resume by itself when they are free again.
    if (!gun) return;
    if (this.heat.isTooHot(gun)) {
      this.sound.playAudio(gun.info.overheat_null_sound);
      this.display.flash('tooHot');
      return;
    }
    // Looks again after half the gun's interval: with a rate of 200 it comes back after 0.1
    // seconds, while isFireCD blocks shots for 0.2. The cooldown sets the pace, not this timer.
    this.heldFire = this.after(gun.rate / 2000, () => this.holdfire());
    // Tests what openfire is about to test, so that a turn without a shot adds no heat. It must
    // come first, since the shot itself raises isFireCD and lowers clipNumber.
    if (!this.isFireCD && this.clipNumber > 0) this.heat.raise(gun);
    this.openfire();
  }

  stopfire(): void {
    this.heldFire?.cancel();
  }

  reload(): void {
    const gun = this.freeGun;
    if (!gun) return;
    this.deeds.playerreLoadInfo.push({ weaponId: gun.tid, clipleft: this.clipNumber });
    // The answer lifts this lock early, in reloaded. With a reload_speed of 1500, an unanswered
    // reload holds him for 3500 milliseconds.
    this.keepBusy('reloading', this.playerActionSpeed.reload_speed + patience);
    this.sound.playPlayerReLoadingAudio(gun.info.change_clip_sound);
  }

  useBoom(): void {
    const boom = this.battle?.boom;
    // A scout drone counts as nothing carried, so use refuses it.
    this.use(boom?.tid === scoutDrone ? undefined : boom);
    this.display.flash('grenade');
  }

  useHealing(): void {
    this.use(this.battle?.healing);
    this.display.flash('healing', 'zhiliao');
  }

  private get playerWeaponList(): CarriedArm[] {
    return this.battle?.armsList ?? [];
  }

  private get playerWeaponIndex(): number {
    return this.playerWeapon ? this.playerWeaponList.indexOf(this.playerWeapon) : -1;
  }

  /** The gun in his hands, unless they are busy. */
  private get freeGun(): CarriedArm | undefined {
    return this.busy ? undefined : this.playerWeapon;
  }

  /**
   * Callers make sure that he isn't busy already: an earlier timer isn't cancelled here and would
   * end the new action too soon.
   */
  private keepBusy(action: 'moving' | 'changing' | 'reloading', ms: number): void {
    this.busy = { with: action, end: this.after(ms / 1000, () => this.endBusy()) };
  }

  private endBusy(): void {
    // Matters when reloaded ends the wait early: a timer left running would cut short whatever he
    // does next.
    this.busy?.end.cancel();
    this.busy = null;
  }

  /**
   * Asks for the gun; the one in hand is replaced in drawn, when the server has answered. When
   * autoChangeArms finds no fitting gun, nothing is asked.
   */
  private addChangeArmsMessage(gun?: CarriedArm): void {
    if (!gun) return;
    this.deeds.playerChangeArmsInfo.push({ weaponId: gun.tid });
    this.keepBusy('changing', this.playerActionSpeed.changing_speed);
    this.sound.playPlayerChangeArmsAudio(gun.info.replace_firearms_sound);
  }

  private shoot(gun: CarriedArm): void {
    this.isFireCD = true;
    this.after(gun.rate / 1000, () => {
      this.isFireCD = false;
    });
    // Noted before the count falls, so the server gets the rounds as they were before the shot:
    // from a clip of 5 it hears 5, and 4 are left.
    this.noteAttack(gun, this.clipNumber);
    this.clipNumber -= 1;
    const distance = this.enemies.getMosterPosY(this.playerPos);
    const range = rangeAt(distance);
    // Weak means that there is a range but the gun is of another type, or that the distance isn't
    // positive. Where rangeAt gives null, the gun sounds as usual.
    const isWeak = range !== null && (range !== gun.type || distance <= 0);
    this.sound.playAudio(isWeak ? weakShot : gun.info.remote_sound);
    if (isWeak) this.display.flash('weakShot');
    this.display.playFireAnimation(gun.type, this.clipNumber);
    this.labelGun();
    if (isWeak && distance > 0 && this.autoChange) this.autoChangeArms(range);
  }

  private autoChangeArms(range: Range): void {
    this.addChangeArmsMessage(this.playerWeaponList.filter(({ type }) => type === range).at(-1));
  }

  /** Supplies are used however busy he is; the server knows how many are left. */
  private use(supply?: CarriedArm): void {
    // This clock moves when the server sends a message. With a use_time of 5000, a supply used at
    // 20000 is refused until a message brings the clock to 25000.
    const now = gameGDDataModel.GDBattleStime;
    if (!supply || supply.num <= 0 || now - supply.fireTime < supply.info.use_time) {
      this.sound.playAudio(supply ? supply.info.clip_null_sound : nothingCarried);
      this.display.flash('notReady');
    } else {
      this.noteAttack(supply, supply.num);
      supply.fireTime = now;
      this.sound.playAudio(supply.info.remote_sound);
    }
  }

  private noteAttack({ tid }: CarriedArm, clipleft: number): void {
    this.deeds.playerAttackInfo.push({ weaponId: tid, playerhp: this.battle?.playerHp ?? 0, clipleft });
  }

  private sendPlayerMessage(): void {
    const { deeds } = this;
    if (Object.values(deeds).every((list) => list.length === 0)) return;
    // Fresh lists take over before the old ones go out, so that no deed is sent twice.
    this.deeds = noDeeds();
    gamePlayerHandler.C2S_PVE_BATTLE_INFO_PACK_REQUEST(deeds);
  }

  // What the server says

  private begin(battle: BattleModel): void {
    if (this.setUp(battle)) this.sound.playPlayerReadyAudio();
  }

  private rejoin(battle: BattleModel | null): void {
    if (battle && this.setUp(battle)) this.showGun();
  }

  /** Begins anew with every answer. False while no stage is chosen. */
  private setUp(battle: BattleModel): boolean {
    // Set by the start request or the rejoin answer. GameBattleScene clears both at the end, so a
    // start heard after that begins nothing.
    const { GlobalGameData_StageNum: stage, GlobalGameData_StageDiff: difficulty } = globalData;
    if (!stage) return false;
    // Must precede the two repeating timers below: a second start would otherwise double them, and
    // old timers could free his hands in the new battle.
    this.cancelTimers();
    this.initPlayerInfo(battle, gameGDDataModel.getGDRoadNumById(stage, difficulty));
    this.initPlayerMusic(stage);
    this.initBattleShowIcon(stage);
    this.showHealth(battle.playerHp);
    this.every(0.1, () => this.sendPlayerMessage());
    this.every(0.1, () => this.enemies.updateMosterMoveAudio(this.playerPos));
    return true;
  }

  private initPlayerInfo(battle: BattleModel, lanes: number): void {
    // Comes first, because gunOf and the list of guns below read it.
    this.battle = battle;
    this.busy = null;
    // The timer that would have lowered it may just have been cancelled, and then he could not
    // shoot again.
    this.isFireCD = false;
    this.heat = new GunHeat(this, this.sound);
    // Moves not yet sent start from a lane that no longer counts. The other lists are kept.
    this.deeds.playerMoveInfo = [];
    this.playerPos = battle.playerX;
    this.playerPosMax = lanes;
    this.playerActionSpeed = gameGDDataModel.getGDRoleSpeedById();
    const perks = gameGDDataModel.getPlayerAutoChangeAndReload();
    this.autoReload = perks.haveweek;
    this.autoChange = perks.autoChange;
    const drawn = this.gunOf(battle.weaponId);
    // When the server names a gun he doesn't carry, the first in the list is taken and asked for
    // below, so that both sides mean the same one. Without guns the count is 0 and nothing is
    // asked.
    this.playerWeapon = drawn ?? this.playerWeaponList[0];
    this.clipNumber = this.playerWeapon?.clipLeft ?? 0;
    if (!drawn && this.playerWeapon)
      this.deeds.playerChangeArmsInfo.push({ weaponId: this.playerWeapon.tid });
  }

  private initPlayerMusic(stage: number): void {
    this.sound.setPlayerBackGroundPos(this.playerPos);
    this.sound.playBattleGroundAudio();
    this.sound.playAudio(gameGDDataModel.getGDBackGroundSoundById(stage));
    this.sound.playStatusAudio();
  }

  private initBattleShowIcon(stage: number): void {
    this.display.initShowPosNum(this.playerPosMax, this.playerPos);
    void this.display.initGameBackGroundPic(gameGDDataModel.getGDBackGroundMapPicById(stage));
  }

  private applyPack(pack: Pack): void {
    if (!this.battle) return;
    // Takes the first move, hit, reload and change of a pack; attacks are gone through one by one.
    const [[move], [hit], [reload], [change]] = [
      pack.playermove,
      pack.playerunderattack,
      pack.playerreload,
      pack.playerchangearms,
    ];
    if (move) this.standIn(move.x);
    for (const { skillid, weaponId, playerhp } of pack.playerattack) {
      this.sound.playAudio(skillCues[skillid]);
      if (weaponId === this.battle.healing?.tid) this.showHealth(playerhp);
    }
    if (hit) {
      this.showHealth(hit.playerHp);
      this.sound.playPlayerUnderAttackAudio();
    }
    // The reload goes before the change, since both write clipNumber: a reload to 30 and a change
    // to a gun with 7 rounds must end at 7.
    if (reload) this.reloaded(reload.weaponId, reload.clipleft);
    if (change) this.drawn(change.weaponId, change.clipleft);
    if (pack.playerdie.length > 0) this.sound.playChangeStatusSwitchAudio(0);
    if (pack.enemyDisappear.length > 0) this.sound.playAudio(lineReached);
    // Sends at once what has gathered, stamped with the time that this pack has just brought.
    this.sendPlayerMessage();
  }

  private standIn(lane: number): void {
    this.playerPos = lane;
    sayTag(8001008, { number: lane });
    this.sound.setPlayerBackGroundPos(lane);
    this.display.updatePlayerPos(lane);
  }

  private reloaded(weaponId: number, rounds: number): void {
    if (this.gunOf(weaponId)) this.clipNumber = rounds;
    // A late answer must not end a move or a change that he has begun since.
    if (this.busy?.with === 'reloading') this.endBusy();
    this.display.playerClipNumberAnimation(this.clipNumber);
    this.labelGun();
  }

  private drawn(weaponId: number, rounds: number): void {
    // An unknown id leaves him the gun and the count he had.
    const gun = this.gunOf(weaponId) ?? this.playerWeapon;
    if (!gun) return;
    this.playerWeapon = gun;
    if (gun.tid === weaponId) this.clipNumber = rounds;
    say(gunName(gun) + getStringByTag(8200001, { number: this.clipNumber }));
    this.heat.tell(gun);
    this.showGun();
    this.labelGun(`\n Attack:${gun.hurt}`);
  }

  private underBottomAttack({ playerHp, audio }: { playerHp: number; audio: number }): void {
    this.showHealth(playerHp);
    this.sound.playAudio(audio);
    this.display.flash('chudi');
  }

  private gunOf(id: number): CarriedArm | undefined {
    return this.playerWeaponList.find(({ tid }) => tid === id);
  }

  // What is shown of him

  private showHealth(health: number): void {
    // 150 of 200 gives 75. The percentage stays within 0 and 100, while the label shows the number
    // as it came.
    const percent = gameGDDataModel.shareOfHealth(health) * 100;
    writeLabel(this.sound.node, 'hp', `${health}/${this.battle?.playerMaxHp}`);
    this.sound.playChangeStatusSwitchAudio(percent);
    this.display.updateHpProgress(percent);
  }

  private showGun(): void {
    if (!this.playerWeapon) return;
    this.display.playChangeArmsAnimation(this.clipNumber, this.playerWeaponList, this.playerWeaponIndex);
  }

  /** For developers: players don't see this label. */
  private labelGun(more = ''): void {
    writeLabel(this.sound.node, 'weapon', `id:${this.playerWeapon?.tid}\n num:${this.clipNumber}${more}`);
  }
}

function noDeeds(): Deeds {
  return { playerMoveInfo: [], playerAttackInfo: [], playerreLoadInfo: [], playerChangeArmsInfo: [] };
}
