/** What the server says of a battle in lanes, as plain records. Lanes count from 1, distances are in hundredths. */
import type { ArmsRow } from '../config/armscfg';
import type { ArmsLevelRow } from '../config/armslevelcfg';
import { GdStagecfg, type StageRow } from '../config/GdStagecfg';
import { WEAPONTYEP } from '../equip/arms';
import { equipDataModel } from '../equip/equipDataModel';
import { gameLog } from '../Manager/core/log';
import type { S2C_GD_FIGHT_END_RESPONSE } from '../proto/MessageGudan_pb';
import type {
  PVE_ARMS_INFO,
  PVE_ENEMY_INFO,
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
} from '../proto/MessagePve_pb';

/** Something that the player carries. */
export interface CarriedArm {
  tid: number;
  level: number;
  /** The slot in which it is worn. */
  type: number;
  hurt: number;
  /** Milliseconds between two shots. */
  rate: number;
  clipLeft: number;
  /** Shots of held fire until it is too hot, and the milliseconds until it has cooled down. */
  overheat: number;
  cooling: number;
  /** When a throwable or a medical kit was last used, and how many there are. */
  fireTime: number;
  num: number;
  info: ArmsLevelRow;
  message: ArmsRow;
}

/** The player as he enters the battle, or comes back into it; what happens later isn't written here. */
export interface BattleModel {
  playerHp: number;
  playerMaxHp: number;
  playerX: number;
  /** 0 when no gun has been drawn yet. */
  weaponId: number;
  /** His guns, from the long to the short one. */
  armsList: CarriedArm[];
  armors?: CarriedArm;
  boom?: CarriedArm;
  healing?: CarriedArm;
}

/** Enemies of one kind who march and are hit together. */
export interface Enemy {
  id: number;
  tid: number;
  x: number;
  y: number;
  hp: number;
  hpMax: number;
  /** How many still stand, and how many they were. */
  sum: number;
  sumMax: number;
}

export interface FightEnd {
  /** 1 for a victory. */
  result: number;
  stageId: number;
  normal: number;
  /** The second and the third star, "1" each when it is won. */
  starStr: string;
  /** In milliseconds. */
  time: number;
  killnum: number;
  playerhp: number;
  /** How many groups have reached the player's line. */
  bottomnum: number;
  info: StageRow | null;
}

/** What has happened since the last pack. */
export type Pack = ReturnType<typeof readPack>;

/** What the player has done since the last pack. */
export interface Deeds {
  playerMoveInfo: { XLast: number; x: number }[];
  playerAttackInfo: { weaponId: number; playerhp: number; clipleft: number }[];
  playerreLoadInfo: { weaponId: number; clipleft: number }[];
  playerChangeArmsInfo: { weaponId: number }[];
}

export function readBattle(start: S2C_PVE_BATTLE_START_RESPONSE): BattleModel {
  const arms = start.Armslist.flatMap(readArm);
  const worn = (slot: number) => arms.filter(({ type }) => type === slot).at(-1);
  return {
    playerHp: start.Playerhp,
    playerMaxHp: start.Playermaxhp,
    playerX: start.Playerx,
    weaponId: start.Weaponid,
    armsList: arms.filter(({ type }) => type < WEAPONTYEP.ARMOR).sort((one, other) => one.tid - other.tid),
    armors: worn(WEAPONTYEP.ARMOR),
    boom: worn(WEAPONTYEP.THROW),
    healing: worn(WEAPONTYEP.MEDICAL),
  };
}

/** An arm that no table knows has neither sound nor picture, and is left out. */
function readArm(arm: PVE_ARMS_INFO): CarriedArm[] {
  const message = equipDataModel.getEquipMessageById(arm.Tid);
  const info = equipDataModel.getEquipInfoByIdAndLevel(arm.Tid, arm.Lv);
  if (!message || !info) {
    gameLog(`There is no weapon ${arm.Tid} of level ${arm.Lv}`);
    return [];
  }
  return [
    {
      message,
      info,
      type: message.type,
      tid: arm.Tid,
      level: arm.Lv,
      hurt: arm.Hurt,
      rate: arm.Rate,
      clipLeft: arm.ClipLeft,
      overheat: arm.Overheat,
      cooling: arm.Cooling,
      fireTime: arm.FireTime,
      num: arm.Num,
    },
  ];
}

export function readEnemy({ Id, Tid, X, Y, Hp, Hpmax, Sum, SumMax }: PVE_ENEMY_INFO): Enemy {
  return { id: Id, tid: Tid, x: X, y: Y, hp: Hp, hpMax: Hpmax, sum: Sum, sumMax: SumMax };
}

export function readPack(pack: S2C_PVE_BATTLE_INFO_PACK_RESPONSE) {
  const gun = (one: { Weaponid: number; Clipleft: number }) => ({
    weaponId: one.Weaponid,
    clipleft: one.Clipleft,
  });
  return {
    enemyAppear: pack.Enemyappear.map((one) => readEnemy({ ...one, SumMax: one.Sum })),
    enemyMove: pack.Enemymove.map((one) => ({ id: one.Id, x: one.X, y: one.Y })),
    enemyAttack: pack.Enemyattack.map((one) => ({ enemyId: one.Enemyid })),
    enemyUnderAttack: pack.Enemyunderattack.map((one) => ({
      enemyId: one.Enemyid,
      enemyHp: one.Enemyhp,
      weaponId: one.Weaponid,
      skillId: one.Skillid,
    })),
    enemyDie: pack.Enemydie.map((one) => ({ enemyId: one.Enemyid, sum: one.Sum })),
    enemyDisappear: pack.Enemydisappear.map((one) => ({ enemyId: one.Enemyid, playerHp: one.Playerhp })),
    enemySkill: pack.Enemyskill.map((one) => ({ enemyId: one.Enemyid, skillid: one.Skillid, x: one.X })),
    playermove: pack.Playermove.map((one) => ({ x: one.X })),
    playerattack: pack.Playerattack.map((one) => ({
      ...gun(one),
      skillid: one.Skillid,
      playerhp: one.Playerhp,
    })),
    playerunderattack: pack.Playerunderattack.map((one) => ({ playerHp: one.Playerhp })),
    playerdie: pack.Playerdie.map((one) => ({ stime: one.Stime })),
    playerreload: pack.Playerreload.map(gun),
    playerchangearms: pack.Playerchangearms.map(gun),
  };
}

export function readFightEnd(end: S2C_GD_FIGHT_END_RESPONSE): FightEnd {
  return {
    result: end.Result,
    stageId: end.Stageid,
    normal: end.Normal,
    starStr: end.Starstr,
    time: end.Time,
    killnum: end.Killnum,
    playerhp: end.Playerhp,
    bottomnum: end.Bottomnum,
    info: GdStagecfg[end.Stageid] ?? null,
  };
}
