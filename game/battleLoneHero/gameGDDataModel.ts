/** The battle in lanes that runs, and what the tables say about it. */
import { getPlayerAutoChangeAndReload, shortened } from '../battle/advantages';
import { Gd_rolecfg, type HeroRow } from '../config/Gd_rolecfg';
import { GdStagecfg, termsOf } from '../config/GdStagecfg';
import { clamp } from '../config/numbers';
import { type BattlefieldRow, PveBattlecfg } from '../config/PveBattlecfg';
import { type UnitRow, unitOf } from '../config/PveUnitcfg';
import { globalData } from '../Manager/core/globalData';
import type {
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
  S2C_PVE_REJOIN_RESPONSE,
} from '../proto/MessagePve_pb';
import { trainingBonuses } from '../trainingBase/trainingBonuses';
import {
  type BattleModel,
  type Enemy,
  type Pack,
  readBattle,
  readEnemy,
  readFightEnd,
  readPack,
} from './records';

const hero = 10001;
/** Stands for a star's condition that a battlefield doesn't name. */
const unnamed = 999;

export const gameGDDataModel = {
  GDBattleModel: null as BattleModel | null,
  /** The enemies that the player found when he last came back into a battle. */
  GDEnemyBattleModel: [] as Enemy[],
  /** The server's time in milliseconds and its frame, as of its last message: they stand still in between. */
  GDBattleStime: 0,
  GDBattleFrame: 0,

  // What the server tells

  getGDStartData(start: S2C_PVE_BATTLE_START_RESPONSE): BattleModel {
    setClock(start);
    gameGDDataModel.GDBattleModel = readBattle(start);
    return gameGDDataModel.GDBattleModel;
  },

  /** Null when the message doesn't say which stage is fought: without it there are no lanes to come back to. */
  getGDReJoinData(snapshot: S2C_PVE_REJOIN_RESPONSE): BattleModel | null {
    const fought = readParams(snapshot.Params);
    if (!fought) return null;
    chooseStage(fought.stageId, fought.normal);
    gameGDDataModel.GDEnemyBattleModel = snapshot.Enemylist.map(readEnemy);
    return gameGDDataModel.getGDStartData(snapshot);
  },

  getGDBattleData(pack: S2C_PVE_BATTLE_INFO_PACK_RESPONSE): Pack {
    setClock(pack);
    return readPack(pack);
  },

  getGDOverData: readFightEnd,

  /** From 0 to 1, whatever the server has said. */
  shareOfHealth(health: number): number {
    const full = gameGDDataModel.GDBattleModel?.playerMaxHp ?? 0;
    return full > 0 ? clamp(health / full, 0, 1) : 0;
  },

  // What the tables tell

  getenemyDataById(id: number): UnitRow | null {
    return unitOf(id) ?? null;
  },

  /** 0 for a stage that doesn't exist. */
  getGDRoadNumById(stage: number | null, difficulty: number | null): number {
    return battlefieldOf(stage, difficulty)?.road_num ?? 0;
  },

  getGDBackGroundSoundById(stage: number): number {
    return GdStagecfg[stage]?.ambient_sound ?? 0;
  },

  getGDBackGroundMapPicById(stage: number): string {
    return GdStagecfg[stage]?.map_base ?? '';
  },

  getGDStarById(stage: number, difficulty: number): Omit<BattlefieldRow, 'id' | 'road_num'> {
    const field = battlefieldOf(stage, difficulty);
    return {
      condition_number1: field?.condition_number1 || unnamed,
      condition_number2: field?.condition_number2 || unnamed,
    };
  },

  getGDRoleById(id = hero): HeroRow {
    return Gd_rolecfg[id];
  },

  /** The milliseconds that the player's training has left of his three actions. */
  getGDRoleSpeedById(id = hero) {
    const { changing_speed, reload_speed, tunnel_speed } = Gd_rolecfg[id];
    const { change, reload, lane } = trainingBonuses();
    return {
      changing_speed: shortened(changing_speed, change),
      reload_speed: shortened(reload_speed, reload),
      tunnel_speed: shortened(tunnel_speed, lane),
    };
  },

  /** Only a throwable has a sound of its own where it hits; 0 for anything else. */
  getUnderAttackAudioByWeaponId(weaponId: number): number {
    const boom = gameGDDataModel.GDBattleModel?.boom;
    return boom?.tid === weaponId ? boom.info.role_sound : 0;
  },

  getPlayerAutoChangeAndReload() {
    return getPlayerAutoChangeAndReload(gameGDDataModel.GDBattleStime);
  },
};

/** Says for the whole game which stage is fought; nothing after its end. */
export function chooseStage(stage: number | null, difficulty: number | null): void {
  globalData.GlobalGameData_StageNum = stage;
  globalData.GlobalGameData_StageDiff = difficulty;
}

function setClock({ Stime, Frame }: { Stime: number; Frame: number }): void {
  gameGDDataModel.GDBattleStime = Stime;
  gameGDDataModel.GDBattleFrame = Frame;
}

function battlefieldOf(stage: number | null, difficulty: number | null): BattlefieldRow | undefined {
  const row = GdStagecfg[stage ?? 0];
  return row && PveBattlecfg[termsOf(row, difficulty ?? 0).battlefield];
}

function readParams(params: string): { stageId: number; normal: number } | null {
  try {
    const { stageId, normal } = JSON.parse(params);
    const isSound = Number.isInteger(stageId) && stageId in GdStagecfg && Number.isInteger(normal);
    return isSound ? { stageId, normal } : null;
  } catch {
    return null;
  }
}
