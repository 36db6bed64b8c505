/** The result of a survival battle. */
import { gameFBDataModel } from '../battle/gameFBDataModel';
import type { Rewarded, SurvivalReport } from '../lobby/reports';
import { ResultPanel, raidFigures } from '../lobby/resultPanel';
import { AudioManager } from '../Manager/core/AudioManager';

const gotOutCue = 200042;

export class SingleSurviveVictoryPanel extends ResultPanel {
  protected readonly lobby = 'battleSingleSurvive/SingleSurviveMainPanel';
  /**
   * Unset until `argsPanelData` has run; kept because `demo15` later hands the whole report to the
   * log.
   */
  private result!: Rewarded<SurvivalReport>;

  argsPanelData(result: Rewarded<SurvivalReport>): void {
    this.result = result;
    // The flag is read before it is cleared. Left set, it would play the cue again after the next
    // battle, even one that wasn't quit.
    if (gameFBDataModel.userQucikExit) AudioManager.getInstance().playCue(gotOutCue);
    gameFBDataModel.userQucikExit = false;
    this.show({
      demo13: 2070020,
      demo14: raidFigures(result),
      demo12: this.showRewards(result.reward),
      demo15: 2070045,
    });
  }

  actions = {
    demo15: () => this.openLog('battleSingleSurvive/SingleSurvivePointsDetailListPanel', this.result),
  };
}
