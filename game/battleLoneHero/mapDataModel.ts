/** How far the player has come in the Lone Hero. */
import { type ChapterRow, GdCampaigncfg } from '../config/GdCampaigncfg';
import { GdStagecfg, type StageRow } from '../config/GdStagecfg';
import { sum } from '../config/numbers';
import { range } from '../config/rows';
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

/** A stage as its chapter lists it: one that was never played has no clears and no stars. */
export interface StageEntry extends StageProgress {
  info: StageRow;
}

export interface Chapter {
  info: ChapterRow;
  stageList: StageEntry[];
  /** The stars won in it. */
  start: number;
  unlock: boolean;
}

/** Three in each difficulty. */
export const starsOfAStage = 6;

export function starsWon({ normalstar, eliteStar }: StageProgress): number {
  return normalstar + eliteStar;
}

const unplayed = { normalClearNum: 0, eliteClearNum: 0, normalstar: 0, eliteStar: 0 };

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

  /** All chapters as they stand now. */
  initChapterInfo(): Chapter[] {
    return Object.values(GdCampaigncfg).map((info) => {
      const stageList = range(info.screening_begin, info.screening_finish).map((stageId) => ({
        ...(mapDataModel.getStageMessageById(stageId) ?? unplayed),
        stageId,
        info: GdStagecfg[stageId],
      }));
      const start = sum(stageList.map(starsWon));
      return { info, stageList, start, unlock: mapDataModel.CheckChapterUnlockById(info.id) };
    });
  },

  CheckChapterUnlockById(id: number): boolean {
    return id in GdCampaigncfg && isPassed(GdCampaigncfg[id].opening_condition);
  },

  /** A stage opens when the one before it has been cleared. */
  CheckLevelUnlockById(id: number): boolean {
    return id in GdStagecfg && isPassed(GdStagecfg[id].front_id);
  },

  getStageMessageById(id: number): StageProgress | null {
    return mapDataModel.stageInfo[id] ?? null;
  },

  getLevelInfoById(id: number): StageRow | null {
    return GdStagecfg[id] ?? null;
  },

  /** The furthest stage that he has cleared; 1 before the first. */
  getMaxStageProgress(): number {
    const cleared = Object.values(mapDataModel.stageInfo).filter(
      (stage) => stage.normalClearNum > 0 || stage.eliteClearNum > 0,
    );
    return Math.max(1, ...cleared.map((stage) => stage.stageId));
  },
};

/** Only a normal clear opens the way; stage 0 stands in nobody's way. */
function isPassed(stage: number): boolean {
  return stage === 0 || mapDataModel.stageInfo[stage]?.normalClearNum > 0;
}
