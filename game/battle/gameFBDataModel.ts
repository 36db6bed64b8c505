/** What the actors, scenes and panels of a field battle share, and which row of which table holds for them. */
import type { MonsterRow } from '../config/field/monsters';
import type { PhaseRow } from '../config/field/phases';
import type { RoleRow } from '../config/field/role';
import { type GroundRow, map_areacfg } from '../config/map_areacfg';
import { map_partcfg, type PlaceRow } from '../config/map_partcfg';
import { type MapRow, map_picAndWallcfg } from '../config/map_picAndWallcfg';
import { map_regioncfg, type RegionRow } from '../config/map_regioncfg';
import { map_sourcecfg, type SourceRow } from '../config/map_sourcecfg';
import { PveGroupMonstercfg } from '../config/PveGroupMonstercfg';
import { PveGroupRolecfg } from '../config/PveGroupRolecfg';
import { PvepMapChangecfg } from '../config/PvepMapChangecfg';
import type { MonsterSkillRow } from '../config/PvepSkillcfg';
import { PvpArmscfg, type PvpArmsRow } from '../config/PvpArmscfg';
import { PvpArmsSuitparametercfg, type PvpSuitLevelRow } from '../config/PvpArmsSuitparametercfg';
import { userDataModel } from '../net/userDataModel';
import { getPlayerAutoChangeAndReload, getRoleMoveSpeed, getRoleSpeedByRoleData } from './advantages';
import type { FieldTables } from './mode';

/** Where the own player stands and which way he looks. */
export interface Pose {
  x: number;
  y: number;
  /** Degrees, clockwise. */
  rotation: number;
  faceX: number;
  faceY: number;
}

/** The raid's tables, which also hold while no battle runs. */
export const usualTables: FieldTables = {
  roles: PveGroupRolecfg,
  monsters: PveGroupMonstercfg,
  skills: {},
  phases: PvepMapChangecfg,
};

const usualRole = 10001;

export const gameFBDataModel = {
  /** Those of the mode that is being played. */
  tables: usualTables,
  /** The player whose id names the voice channel of the running raid or boss fight; 0 while none is known. */
  masterId: 0,
  playerPos: null as Pose | null,
  /** The player is dead, or held still while the server moves him. */
  userIsDie: false,
  userIsAutoMove: false,
  /** He has left the battle by its exit, which the result greets with a sound. */
  userQucikExit: false,

  getRoleSpeedByRoleData,
  getRoleMoveSpeed,
  getPlayerAutoChangeAndReload,

  getIsplayerByID(userId?: number): boolean {
    return Boolean(userId) && userId === userDataModel.model.id;
  },

  setPlayerPos(pose: Pose): void {
    gameFBDataModel.playerPos = pose;
  },

  getPlayerPos(): Pose | null {
    return gameFBDataModel.playerPos;
  },

  /** A copy, which the caller may change. */
  getFBRoleMoveInfoByID(roleId = usualRole): RoleRow {
    const { roles } = gameFBDataModel.tables;
    return { ...(roles[roleId] ?? roles[usualRole]) };
  },

  getMonsterInfoById(tid: number): MonsterRow | undefined {
    return gameFBDataModel.tables.monsters[tid];
  },

  getMonsterSkillInfoById(id: number): MonsterSkillRow | undefined {
    return gameFBDataModel.tables.skills[id];
  },

  getPvepMapChangeData(id: number): PhaseRow | undefined {
    return gameFBDataModel.tables.phases[id];
  },

  getLoadMapDataByID(mapId: number): MapRow | undefined {
    return map_picAndWallcfg[mapId];
  },

  getMapSourceInfoById(name: string): SourceRow | undefined {
    return map_sourcecfg[name];
  },

  getMoveAudioByName(tileset = ''): GroundRow | undefined {
    return map_areacfg[tileset];
  },

  getRegionNameByName(tileset = ''): RegionRow | undefined {
    return map_regioncfg[tileset];
  },

  /** By rising id. */
  getAutoMovePosByID(mapId: number): PlaceRow[] {
    return Object.values(map_partcfg).filter((place) => place.mao_id === mapId);
  },

  /** A weapon that can lie on the ground. */
  getBattleArmsDataByID(id: number): PvpArmsRow | undefined {
    return PvpArmscfg[id];
  },

  getsuitDataByid(suitId: number): PvpSuitLevelRow | undefined {
    return PvpArmsSuitparametercfg[suitId];
  },
};
