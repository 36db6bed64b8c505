/** The result of a battle for hegemony, and what it has done to the player's tier. */
import type { TierRow } from '../config/ranklevelcfg';
import type { Text } from '../framework/touch';
import type { HegemonyReport } from '../lobby/reports';
import { ResultPanel } from '../lobby/resultPanel';
import { gameBWDataModel } from './gameBWDataModel';
import { showStanding } from './showTier';

interface HegemonyResult extends HegemonyReport {
  /** The tier before the battle. */
  cashZxData: TierRow;
}

export class HegemonyVictoryPanel extends ResultPanel {
  protected readonly lobby = 'battleHegemony/HegemonyMainPanel';
  /**
   * Unset until the panel has got its arguments; kept because the log is opened with it later.
   */
  private result!: HegemonyResult;

  /**
   * The old tier comes with the result, the new one from the model. The model must therefore have
   * taken in the battle's merit before this runs, or no change shows. A merit of 0 gets the same
   * caption as a gain. Figures are turned into strings, since bare numbers are tags here.
   */
  argsPanelData(result: HegemonyResult): void {
    const { zhanxun, killnum, attScore, time } = result;
    const tier = gameBWDataModel.getRankLevelByZx();
    this.result = result;
    showStanding(this, this.find('demo14'), tier);
    this.show({
      demo13: result.result ? 1500024 : 2070020,
      demo14: {
        ...{ LabelChange: changeText(result.cashZxData, tier), LabelTier: tier.name },
        ...{ Label1: zhanxun < 0 ? 2600025 : 2600024, Label5: `${zhanxun}` },
        ...{ Label2: 2600026, Label6: `${killnum}` },
        ...{ Label3: 2600027, Label7: `${attScore}` },
        ...{ Label4: 2600028, Label8: `${time}` },
      },
      demo15: 2070045,
    });
  }

  actions = { demo15: () => this.openLog('battleHegemony/HegemonyPointsDetailListPanel', this.result) };
}

/**
 * Goes by the ids, which rise with the tiers: from 3 to 4 gives 2094102, from 4 to 3 gives
 * 2094103. An unchanged tier leaves the label blank.
 */
function changeText(before: TierRow, now: TierRow): Text {
  if (now.id === before.id) return ' ';
  return now.id > before.id ? 2094102 : 2094103;
}
