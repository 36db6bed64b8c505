import { Component, type Node, type Prefab } from '../../../platform/platform';
import { OneAtATime } from '../../battle/field/sound/OneAtATime';
import { say, sayTag } from '../../battle/field/speech';
import { Range, rangeAt } from '../../config/ranges';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { gameLog } from '../../Manager/core/log';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { gameGDDataModel } from '../gameGDDataModel';
import type { BattleModel, Enemy, Pack } from '../records';
import { monsterPrefab } from './monsterPrefab';
import { nextRangeEntered } from './nextRange';
import { partOfScene } from './parts';

const alarms = { [Range.long]: 400003, [Range.medium]: 400004, [Range.short]: 400005 };
const rangeWords = { [Range.long]: 8001009, [Range.medium]: 8001010, [Range.short]: 8001011 };
/** The distance of the nearest enemy where there is none. */
const nobody = 9999999.99;

/** All enemies on the field, and what the player is told of the nearest: words, an alarm, footsteps. */
export class GameEnemyScript extends Component {
  /** The scene's data fills this. */
  monsterPrefab: Prefab | null = null;
  /** Those who are in a lane, by id, in the order in which they came there. */
  private readonly enemies = new Map<number, monsterPrefab>();
  /** The one enemy of whose approach the player is warned, until he is gone. */
  private _mosterShowWarning: { id: number; told: Range } | null = null;
  private readonly _mosterWarning = new OneAtATime();

  override onLoad(): void {
    registEvent(S2CMsgDefine.S2C_PVE_BATTLE_INFO_PACK_RESPONSE, this, this.applyPack);
    registEvent(S2CMsgDefine.S2C_PVE_REJOIN_RESPONSE, this, this.restore);
    registEvent('updateMosterPos', this, this.forget);
  }

  /** Says where the nearest enemy is; without one, where the player is. */
  playBattleMessage(playerLane: number): void {
    const enemy = this.nearest();
    if (!enemy) sayTag(8001008, { number: playerLane });
    else this.point(enemy, enemy.whereFrom(playerLane), rangeAt(enemy.distance));
  }

  getMosterPosY(lane: number): number {
    return this.nearest(lane)?.distance ?? nobody;
  }

  /** Only the one at whom the player would shoot is heard walking. */
  updateMosterMoveAudio(lane: number): void {
    const target = this.nearest(lane);
    for (const enemy of this.enemies.values()) enemy.updateMosterMoveAudioStatus(enemy === target);
  }

  private applyPack(pack: Pack): void {
    const each = <Told extends { enemyId: number }>(
      list: Told[],
      apply: (to: monsterPrefab, told: Told) => void,
    ) => {
      for (const told of list) {
        const enemy = this.enemies.get(told.enemyId);
        if (enemy) apply(enemy, told);
      }
    };
    for (const enemy of pack.enemyAppear) this.create(enemy)?.enter();
    each(pack.enemySkill, (enemy, { skillid, x }) => enemy.mosterShowSkill(skillid, x));
    for (const move of pack.enemyMove) this.move(move);
    if (pack.enemyMove.length > 0) {
      this.updateMosterWarningAudio();
      this.playBattleMessageCheck();
    }
    each(pack.enemyAttack, (enemy) => enemy.mosterAttack());
    each(pack.enemyUnderAttack, (enemy, hit) => enemy.mosterUnderAttack(hit));
    each(pack.enemyDisappear, (enemy, { playerHp }) => enemy.mosterUnderBottom(playerHp));
    each(pack.enemyDie, (enemy, { enemyId, sum }) => {
      if (sum <= 0) this.enemies.delete(enemyId);
      enemy.mosterDeadAttack(sum);
    });
  }

  /** A player who has asked twice is told twice. */
  private restore(battle: BattleModel | null): void {
    if (!battle) return;
    gameLog('断线重连');
    this._mosterShowWarning = null;
    for (const enemy of this.enemies.values()) enemy.deadAndRemove();
    for (const enemy of gameGDDataModel.GDEnemyBattleModel) this.create(enemy);
  }

  private create(record: Enemy): monsterPrefab | null {
    const unit = gameGDDataModel.getenemyDataById(record.tid);
    const road = this.road(record.x);
    const node = unit && road && this.monsterPrefab?.create();
    const enemy = node?.component(monsterPrefab);
    if (!unit || !road || !enemy) {
      gameLog('敌兵出现失败，data：');
      return null;
    }
    this.enemies.get(record.id)?.deadAndRemove();
    this.enemies.set(record.id, enemy);
    road.add(enemy.node);
    enemy.initMosterData(record, unit);
    return enemy;
  }

  private move({ id, x, y }: Pack['enemyMove'][number]): void {
    const enemy = this.enemies.get(id);
    const road = this.road(x);
    if (!enemy || !road) return;
    if (x !== enemy.lane) {
      this.enemies.delete(id);
      this.enemies.set(id, enemy);
      road.add(enemy.node);
    }
    enemy.updateMosterPos(x, y);
  }

  /** Null for a lane that this stage doesn't have. */
  private road(lane: number): Node | null {
    const lanes = gameGDDataModel.getGDRoadNumById(
      globalData.GlobalGameData_StageNum,
      globalData.GlobalGameData_StageDiff,
    );
    return lane >= 1 && lane <= lanes ? this.node.find(`monsterNode/road${lane}`) : null;
  }

  private forget({ id }: { id: number }): void {
    this.enemies.delete(id);
    if (this._mosterShowWarning?.id !== id) return;
    this._mosterShowWarning = null;
    this.playBattleMessageCheck();
  }

  /** Of two at one distance, the one in the lower lane. */
  private nearest(lane?: number): monsterPrefab | undefined {
    const among = [...this.enemies.values()].filter((enemy) => lane === undefined || enemy.lane === lane);
    return among.sort((one, other) => one.distance - other.distance || one.lane - other.lane)[0];
  }

  private playBattleMessageCheck(): void {
    const enemy = this.nearest();
    if (!enemy) return;
    if (enemy.distance !== 0) this._mosterShowWarning ??= { id: enemy.monsterId, told: Range.long };
    if (this._mosterShowWarning?.id !== enemy.monsterId) return;
    const entered = nextRangeEntered(this._mosterShowWarning.told, enemy.distance);
    if (!entered) return;
    this._mosterShowWarning.told = entered;
    this.point(enemy, getStringByTag(8001008, { number: enemy.lane }), entered);
  }

  private point(enemy: monsterPrefab, where: string, at: Range | null): void {
    say(where + enemy.mosterName + (at ? getStringByTag(rangeWords[at]) : ''));
    enemy.playMosterShowAnimaion();
  }

  /** Sounds again and again, faster the nearer, as long as anybody is within reach. */
  private updateMosterWarningAudio(): void {
    const at = rangeAt(this.nearest()?.distance ?? nobody);
    if (!at || this._mosterWarning.isPlaying) return;
    const notices = this._mosterWarning.begin(() => this.updateMosterWarningAudio());
    partOfScene('GameGDPlayerAudio').source.play(alarms[at], { notices });
  }
}
