/** How far the player has come in the Lone Hero. */
import { GdStagecfg, type StageRow } from '../config/GdStagecfg';
import type { S2C_GD_STAGE_INFO_RESPONSE, S2C_GD_STAGE_LIST_RESPONSE } from '../proto/MessageGudan_pb';

/** What he has done on one stage, in both difficulties. */
export interface StageProgress {
  stageId: number;
  info: StageRow | null;
  normalClearNum: number;
  eliteClearNum: number;
  normalstar: number;
  eliteStar: number;
}

export const mapDataModel = {
  /** By stage; those that he hasn't cleared are missing. */
  stageInfo: {} as Record<number, StageProgress>,

  initStageInfo({ List }: S2C_GD_STAGE_LIST_RESPONSE): Record<number, StageProgress> {
    mapDataModel.stageInfo = {};
    for (const stage of List) mapDataModel.updateStageInfo(stage);
    return mapDataModel.stageInfo;
  },

  updateStageInfo(stage: S2C_GD_STAGE_INFO_RESPONSE): StageProgress {
    const progress = {
      stageId: stage.Stageid,
      info: mapDataModel.getLevelInfoById(stage.Stageid),
      normalClearNum: stage.Normalclearnum,
      eliteClearNum: stage.Eliteclearnum,
      normalstar: stage.Normalstar,
      eliteStar: stage.Elitestar,
    };
    mapDataModel.stageInfo[stage.Stageid] = progress;
    return progress;
  },

  /** A stage opens when the one before it has been cleared. */
  CheckLevelUnlockById(id: number): boolean {
    const stage = mapDataModel.getLevelInfoById(id);
    if (!stage) return false;
    return stage.front_id === 0 || mapDataModel.stageInfo[stage.front_id]?.normalClearNum > 0;
  },

  getLevelInfoById(id: number): StageRow | null {
    return GdStagecfg[id] ?? null;
  },
};
