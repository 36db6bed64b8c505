/** What the start and the end of a battle mean for the whole game, whichever panel is open. */
import { platform } from '../../platform/platform';
import { globalData, type SceneName } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { letBeHeard } from '../Manager/core/speech/speech';
import { getStringByTag } from '../texts/stringGet';
import { BattleType } from './battleType';

/** What the start of every field battle tells. */
export interface BattleStart {
  /** The battle's clock, in milliseconds. */
  stime: number;
  mapId: number;
}

/**
 * The entry is spent and the battle runs, so the player goes there from any menu. A start that is told again
 * after a login leads nowhere: the battle data that follows it does.
 */
export function enterBattle(scene: SceneName): void {
  if (platform.scenes.root?.name !== 'GameStartScene' || globalData.GlobalData_ReConetPanel) return;
  SceneManager.getInstance().goLoadScene(scene);
  GlobalTTSManager.TTSSpeak(getStringByTag('lobby_battleBegins'));
  letBeHeard();
}

/** Passes a battle's report on; whoever hears it finds that no battle runs any more. */
export function battleOver<Report>(report: Report): Report {
  globalData.GlobalGameData_StageType = BattleType.none;
  return report;
}
