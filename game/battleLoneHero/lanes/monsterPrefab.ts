import { Component, type Prefab } from '../../../platform/platform';
import { OneAtATime } from '../../battle/field/sound/OneAtATime';
import { SoundSource } from '../../battle/field/sound/SoundSource';
import { followedBy, say } from '../../battle/field/speech';
import type { UnitRow } from '../../config/PveUnitcfg';
import { Range, rangeAt } from '../../config/ranges';
import { sendEvent } from '../../Manager/core/event';
import { gameLog } from '../../Manager/core/log';
import { letBeHeard } from '../../Manager/core/speech/speech';
import { getStringByTag } from '../../texts/stringGet';
import { gameGDDataModel } from '../gameGDDataModel';
import type { Enemy, Pack } from '../records';
import { EnemyFigure } from './enemyFigure';
import { nextRangeEntered } from './nextRange';
import { partOfScene } from './parts';
import { heardAt } from './places';

declare module '../../Manager/core/event' {
  interface EventData {
    /** A group has reached the player's line: the health that it has left him, and how its blow sounds. */
    underBottomAttack: { playerHp: number; audio: number };
    /** A group has gone from the field. */
    updateMosterPos: { id: number };
  }
}

const laneJump = 2;
const wipedOut = 200035;
/** Seconds after which the fallen go, even if their last sound hasn't reported its end. */
const lingering = 2;
/** By distance alone a gun in the next lane would have 13 per cent of its strength, and drown in the player's own. */
const carryingAcrossLanes = 2.5;

/** One group of enemies. The server moves it and fights it; here it is heard and seen. */
export class monsterPrefab extends Component {
  /** The prefab's data fills this. */
  deadAnimal: Prefab | null = null;
  mosterName = '';
  private serverData!: Enemy;
  private mosterinfo!: UnitRow;
  private source!: SoundSource;
  private figure!: EnemyFigure;
  /** The nearest range in which it has shown itself. */
  private posStatus: Range = Range.long;
  private jump: { to: number; done: number } | null = null;
  /** Only the player's target is heard walking. */
  private playMoveAudio = false;
  private readonly step = new OneAtATime();
  private isRemoved = false;

  get monsterId(): number {
    return this.serverData.id;
  }

  get lane(): number {
    return this.serverData.x;
  }

  get distance(): number {
    return this.serverData.y / 100;
  }

  initMosterData(record: Enemy, unit: UnitRow): void {
    this.serverData = { ...record };
    this.mosterinfo = unit;
    this.mosterName = getStringByTag(unit.name);
    this.posStatus = rangeAt(this.distance) ?? Range.long;
    this.node.name = String(record.id);
    this.source = new SoundSource(this, this.instanceId, `MosterAudio${this.instanceId}`);
    this.figure = new EnemyFigure(this.node, unit, this.lane);
    this.figure.show(this.serverData);
    this.place();
    this.log('appears');
    say(followedBy(this.whereFrom(partOfScene('GameBattleController').playerPos) + this.mosterName, 8500020));
    // Others may appear at the same moment.
    letBeHeard();
  }

  /** Left out for those who were there before the player came back. */
  enter(): void {
    this.source.play(this.mosterinfo.birth_sound);
    this.playMosterShowAnimaion();
  }

  /** The beginning of a sentence about it. */
  whereFrom(playerLane: number): string {
    return this.lane === playerLane
      ? getStringByTag(8001007)
      : getStringByTag(8001008, { number: this.lane });
  }

  playMosterShowAnimaion(): void {
    this.figure.standOut();
  }

  updateMosterPos(x: number, y: number): void {
    if (x === this.jump?.to || this.jump?.done === 1) this.jump = null;
    this.change({ x, y });
    this.place();
    const entered = nextRangeEntered(this.posStatus, this.distance);
    if (!entered) return;
    this.posStatus = entered;
    this.playMosterShowAnimaion();
  }

  /** A jump is heard and seen at once; the lane is the new one only with the next move. */
  mosterShowSkill(skill: number, lane: number): void {
    this.log('uses a skill');
    this.source.play(this.mosterinfo.skill_sound);
    if (skill !== laneJump) return;
    this.jump = { to: lane, done: 0 };
    this.figure.turnTo(lane, this.mosterinfo.skill_time / 1000);
  }

  override update(seconds: number): void {
    if (!this.jump) return;
    this.jump.done = Math.min(1, this.jump.done + (seconds * 1000) / (this.mosterinfo.skill_time || 1));
    this.place();
  }

  mosterAttack(): void {
    this.log('attacks');
    this.source.play(this.mosterinfo.attack_sound1);
    partOfScene('GameGDPlayerAudio').playAudio(this.mosterinfo.attack_hit_sound);
    this.figure.attack();
  }

  mosterUnderAttack({ enemyHp, weaponId, skillId }: Pack['enemyUnderAttack'][number]): void {
    this.log('is hit');
    this.source.play(this.mosterinfo.Affected_sound, { suffix: `_${skillId}` });
    this.source.play(gameGDDataModel.getUnderAttackAudioByWeaponId(weaponId));
    this.change({ hp: enemyHp });
  }

  /** A member of the group has fallen, and `sum` members are left. */
  mosterDeadAttack(sum: number): void {
    this.log('falls');
    this.change({ sum });
    if (sum > 0) {
      this.source.play(this.mosterinfo.dead_sound);
      return;
    }
    this.playMoveAudio = false;
    this.figure.fall(this.deadAnimal);
    this.source.play(wipedOut, { notices: () => this.deadAndRemove() });
    this.after(lingering, () => this.deadAndRemove());
  }

  /** The more of them are left, the harder the blow sounds. */
  mosterUnderBottom(playerHp: number): void {
    this.log('reaches the line');
    const { remaining_percentage, percentage_sound } = this.mosterinfo;
    const share = (this.serverData.sum * 10000) / this.serverData.sumMax;
    const reached = remaining_percentage.filter((threshold) => share >= threshold).length;
    sendEvent('underBottomAttack', { playerHp, audio: percentage_sound[Math.max(0, reached - 1)] });
    this.deadAndRemove();
  }

  /** Whether the player would shoot at it; he may also have changed lanes since the last call. */
  updateMosterMoveAudioStatus(isTarget: boolean): void {
    this.playMoveAudio = isTarget;
    this.place();
    this.playMosterMoveAudio();
  }

  deadAndRemove(): void {
    if (this.isRemoved) return;
    this.isRemoved = true;
    this.playMoveAudio = false;
    this.node.destroy();
    sendEvent('updateMosterPos', { id: this.monsterId });
  }

  override onDestroy(): void {
    this.source.release();
  }

  /** One step follows the other as long as it is the target. */
  private playMosterMoveAudio(): void {
    if (this.step.isPlaying) return;
    const isHeard = this.playMoveAudio && this.mosterinfo.foot_sound !== 0;
    this.figure.mark(isHeard);
    if (!isHeard) return;
    this.source.play(this.mosterinfo.foot_sound, {
      notices: this.step.begin(() => this.playMosterMoveAudio()),
    });
  }

  private change(news: Partial<Enemy>): void {
    this.figure.show(Object.assign(this.serverData, news));
  }

  private place(): void {
    const lane = this.jump ? this.lane + (this.jump.to - this.lane) * this.jump.done : this.lane;
    const aside = Math.min(1, Math.abs(lane - partOfScene('GameBattleController').playerPos));
    this.source.placeAt(heardAt(lane, this.distance));
    this.source.setVolume(1 + (carryingAcrossLanes - 1) * aside);
  }

  private log(event: string): void {
    gameLog(`Enemy ${this.monsterId} ${event}`);
  }
}
