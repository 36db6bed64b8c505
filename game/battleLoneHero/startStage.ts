import type { StageRow } from '../config/GdStagecfg';
import { SceneManager } from '../Manager/core/SceneManager';
import { chooseStage } from './gameGDDataModel';

export interface StageToPlay {
  info: StageRow;
  stageDiff: number;
}

/** Leads to the battlefield, where a panel asks the server for the battle. */
export function startStage(stage: StageToPlay): void {
  chooseStage(stage.info.id, stage.stageDiff);
  SceneManager.getInstance().goLoadScene('GameGDBattleScene', 'battleLoneHero/LoneHeroStartCGPanel', stage);
}
